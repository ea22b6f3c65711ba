namespace GreyBastion.Art;

/// <summary>How a boss launches a ranged attack.</summary>
internal enum BossShotPose
{
    /// <summary>Aims, and fires once.</summary>
    Fire,

    /// <summary>Aims, and keeps firing for four seconds.</summary>
    Volley,

    /// <summary>Throws overarm with the left hand.</summary>
    Throw,

    /// <summary>Lifts a foot high and stamps.</summary>
    Stamp,

    /// <summary>Whirls forward with the weapon held out.</summary>
    Spin,

    /// <summary>Crouches, then strikes its signature pose.</summary>
    Summon,

    /// <summary>Sends the shot off its quick attack.</summary>
    Slash,

    /// <summary>Sends the shot off the strike of its charge.</summary>
    Thrust,
}
