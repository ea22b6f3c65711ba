namespace GreyBastion.Domain;

/// <summary>What one more level of skill with a weapon kind gives its owner.</summary>
public readonly record struct WeaponGainEffect(EffectType effectType, int effectValue);
