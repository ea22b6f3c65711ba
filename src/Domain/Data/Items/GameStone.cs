namespace GreyBastion.Domain;

/// <summary>A rune. Its kind and effects are read from the rune table by its id.</summary>
public sealed class GameStone : GameItem
{
    public Dictionary<EffectType, float> addOnEffect = [];

    [KeptByCopies]
    public StoneType stoneType;

    /// <summary>Copies another rune, or the plain item that a saved bag stores a rune as.</summary>
    public override void copyFrom(AbstractContent? source)
    {
        if (source is GameItem and not GameStone)
            RecordFields.Of(typeof(GameItem)).Copy(source, this);
        else
            base.copyFrom(source);
    }
}
