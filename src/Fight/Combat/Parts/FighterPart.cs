namespace GreyBastion.Fight;

/// <summary>One of a fighter's abilities, with the state that belongs to it. Clips call its methods by name.</summary>
public abstract class FighterPart : Behaviour
{
    /// <summary>All parts of a new fighter.</summary>
    public static FighterPart[] MakeAll() =>
        [
            new FighterAction(),
            new HitBoxes(),
            new GunFire(),
            new EnergyShield(),
            new Finishers(),
            new CardTriggers(),
            new Potions(),
            new ClipEffects(),
        ];

    /// <summary>The fighter that the part belongs to.</summary>
    protected DetectorHandler fighter => field ??= Get<DetectorHandler>()!;
}
