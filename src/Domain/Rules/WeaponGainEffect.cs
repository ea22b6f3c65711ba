namespace GreyBastion.Domain;

/// <summary>The bonus of one weapon mastery level.</summary>
public readonly record struct WeaponGainEffect(EffectType effectType, int effectValue);
