namespace GreyBastion.Art;

/// <summary>One attack of a fighting style.</summary>
internal interface IAttackMove
{
    /// <summary>Its length as a multiple of a normal attack's.</summary>
    float Duration => 1;

    /// <summary>Its animation events, which enable the weapon's hitbox during the swing.</summary>
    ClipEvent[] Events(FightingStyle style) =>
        [
            new(0.26f, AnimationEvent.PlayWeaponSound, (int)style.Kind),
            new(0.3f, AnimationEvent.EnableWeaponDetection),
            new(0.5f, AnimationEvent.DisableWeaponDetection),
        ];

    /// <summary>Its key stances.</summary>
    /// <param name="style">The attacker's fighting style.</param>
    /// <param name="from">The stance in which the previous attack ended.</param>
    /// <param name="length">The length in seconds.</param>
    /// <returns>The keys, and the stance from which the next attack starts, without root motion.</returns>
    (List<(float At, Stance Stance)> Keys, Stance End) BuildKeys(FightingStyle style, Stance from, float length);
}
