namespace GreyBastion.Fight;

/// <summary>A timed buff or debuff on a unit.</summary>
public sealed class GameBuff
{
    /// <summary>What it does.</summary>
    public required BuffType buffType { get; init; }

    /// <summary>The item, skill or card that gives it, by id. The same one again replaces it; others add up.</summary>
    public int source { get; init; }

    /// <summary>
    /// Whole seconds between two applications. For <see cref="BuffType.BloodyAtt"/> it is the share of health above which it ends.
    /// </summary>
    public float activeTime = 3;

    /// <summary>What <see cref="value"/> is worked out from when the buff is added; a percentage for most kinds.</summary>
    public float valueScale = 5;

    /// <summary>The chance that it is applied, in percent.</summary>
    public float activeChance = 100;

    /// <summary>Seconds until it applies next.</summary>
    public float time = 3;

    /// <summary>How often it still applies.</summary>
    public int count = 10;

    /// <summary>How strong each application is.</summary>
    public int value;

    /// <summary>Whether its effect is already shown.</summary>
    public bool hasActive;

    /// <summary>Its visual effect.</summary>
    public SceneObject? effectObject
    {
        get => field.Alive();
        set;
    }

    /// <summary>The unit that caused it. Burns and poisons scale with that unit's attack.</summary>
    public DetectorHandler? sender
    {
        get => field.Alive();
        init;
    }

    /// <summary>Its icon.</summary>
    public Picture? Sprite => field ??= Resources.Load<Picture>($"Sprites/Buff_Icon/{buffType}");

    /// <summary>The approximate remaining duration.</summary>
    public float SecondsLeft => buffType == BuffType.BloodyAtt ? count : activeTime * count;

    /// <summary>When it last ticked.</summary>
    internal double perTime = double.NegativeInfinity;
}
