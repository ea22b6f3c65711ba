namespace GreyBastion.Art;

/// <summary>One blow of a fighting style.</summary>
internal interface IBlow
{
    /// <summary>How much longer than an ordinary blow it takes.</summary>
    float Duration => 1;

    /// <summary>What it calls: a weapon hurts while it sweeps.</summary>
    ClipEvent[] Calls(FightingStyle style) => [new(0.26f, "PlayWeaponSound", (int)style.Kind), new(0.3f, "EnableWeaponDetection"), new(0.5f, "DisableWeaponDetection")];

    /// <summary>Its key stances.</summary>
    /// <param name="style">Who strikes.</param>
    /// <param name="from">The stance in which the blow before left the fighter.</param>
    /// <param name="length">How long it takes.</param>
    /// <returns>The keys, and the stance out of which the next blow can begin, on the spot.</returns>
    (List<(float At, Stance Stance)> Keys, Stance End) Write(FightingStyle style, Stance from, float length);
}
