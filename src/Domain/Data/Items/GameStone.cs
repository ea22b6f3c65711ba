namespace GreyBastion.Domain;

/// <summary>A rune. Its kind and effects are read from the rune table by its id.</summary>
public sealed class GameStone : GameItem
{
    public Dictionary<EffectType, float> addOnEffect = [];
    [KeptByCopies] public StoneType stoneType;

    /// <summary>Takes over another rune, or the item that a rune in a saved bag is.</summary>
    public override void copyFrom(AbstractContent? source)
    {
        if (source is GameItem and not GameStone)
            RecordFields.Of(typeof(GameItem)).Copy(source, this);
        else
            base.copyFrom(source);
    }
}
