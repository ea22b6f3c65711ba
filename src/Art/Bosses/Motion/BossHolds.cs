namespace GreyBastion.Art;

/// <summary>The seconds for which a boss holds the wind-up of each attack, in sight of the player.</summary>
internal sealed record BossHolds(float Quick = 0.25f, float Combo = 0.35f, float Heavy = 0.65f, float Charge = 0.45f);
