namespace GreyBastion.Domain;

/// <summary>What one more level of a weapon skill adds to the warrior with that weapon in hand.</summary>
public readonly record struct WeaponGainEffect(EffectType effectType, int effectValue);
