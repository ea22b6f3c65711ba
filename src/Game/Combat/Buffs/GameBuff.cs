namespace GreyBastion.Game;

/// <summary>A buff or debuff that works on a fighter for a while.</summary>
public sealed class GameBuff
{
    /// <summary>What it does.</summary>
    public required BuffType buffType { get; init; }

    /// <summary>Whole seconds between two applications. For <see cref="BuffType.BloodyAtt"/> it is the share of health above which it ends.</summary>
    public float activeTime = 3;

    /// <summary>What <see cref="value"/> is worked out from when the buff is added; a percentage for most kinds.</summary>
    public float valueScale = 5;

    /// <summary>How often it applies in all.</summary>
    public int totalCount = 10;

    /// <summary>How likely it is to take hold at all, in percent.</summary>
    public float activeChance = 100;

    /// <summary>Seconds until it applies next.</summary>
    public float time = 3;

    /// <summary>How often it still applies.</summary>
    public int count = 10;

    /// <summary>How strong each application is.</summary>
    public int value;

    /// <summary>Whether it shows on the body already.</summary>
    public bool hasActive;

    /// <summary>What is seen of it.</summary>
    public SceneObject? effectObject { get => field.Alive(); set; }

    /// <summary>Who caused it: burns and poisons follow his attack.</summary>
    public DetectorHandler? sender { get => field.Alive(); init; }

    /// <summary>Its icon.</summary>
    public Picture? Sprite => field ??= Resources.Load<Picture>($"Sprites/Buff_Icon/{buffType}");

    /// <summary>How long it still works, about.</summary>
    public float SecondsLeft => buffType == BuffType.BloodyAtt ? count : activeTime * count;

    /// <summary>When it last ticked.</summary>
    internal double perTime = double.NegativeInfinity;
}
