namespace GreyBastion.Game;

/// <summary>One thing that a blow, a shot or a blast met.</summary>
/// <param name="target">What was met.</param>
/// <param name="hitPosition">Where.</param>
/// <param name="damageInfo">The damage, when the sender has already decided it.</param>
/// <param name="isGunFire">Whether a bullet met it.</param>
/// <param name="isFollower">Whether a follower struck.</param>
public readonly record struct DetectData(SceneObject target, Vector3 hitPosition, DamageInfo? damageInfo = null, bool isGunFire = false, bool isFollower = false);
