namespace GreyBastion.Art;

/// <summary>What clips tell the animated object. Methods marked with <see cref="OnAttribute"/> answer.</summary>
public enum AnimationEvent
{
    // Attacks: the hit windows, and from when on the next move may cut in.
    EnableWeaponDetection,
    EnableRightWeaponDetection,
    EnableLeftWeaponDetection,
    DisableWeaponDetection,
    EnableRightLegDetector,
    DisableLegDetector,
    EnableOnePunchDetector,
    DisableOnePunchDetector,
    SetNextAttackTrue,
    SetNextRollTrue,
    SetNextRunTrue,
    StartCounterAttack,
    BackStabDamage,
    CounterAttackDamage,

    // Guns. The number of a shot is the hand: 0 right, 1 left.
    GunShootingBullet,
    GunReloading,
    CopyRightHandWeaponToLeftHand,
    DestroyLeftHandWeapon,

    // Skills and items.
    RaiseShield,
    AddBuff_AttackDefence,
    FireShotgun,
    FireLaser,
    SetBarrel,
    ShowSkillImpact,
    SubActionThrowItem,

    // Enemies.
    BackToIdle,
    StartTracking,
    StopTracking,
    RotateToPlayer,
    DirectionMove,
    StopDirectionMove,

    /// <summary>The number is the slot of the shot.</summary>
    EnemyLaunchShooting,

    /// <summary>The number is the joint that hits the ground.</summary>
    BreakStoneEffect,
    ChangeSkinTextureByStage,
    BoomerSelfDestruct,
    BiteBloodEffect,
    CreateMiniStone,
    ThrowMiniStone,
    EnableHpPotion,
    AIUseHpPotion,
    AIThrowItem,

    // Followers.
    CreatePath_PrefabEffect,
    DoFollowerSpecialAction,

    // Sounds. The number of a footstep is its kind, that of a weapon's sound the type of the weapon.
    LeftFootstep,
    RightFootstep,
    PlayWeaponSound,
    PunchSound,
    RollSound,

    /// <summary>The text is the sound, and its volume behind "=".</summary>
    PlaySound,

    /// <summary>The text is the volume.</summary>
    PlayZombieSound,

    // Effects. The number of a shake is its strength.
    HeavyLanding,
    PlaySparks,
    PlaySmallSparks,
    PlayWeaponSmoke,
    ShakeCamera,
    ShakePlayersCamera,

    /// <summary>Calls the running cut-scene back with the number.</summary>
    CallbackByMovie,

    // Hanging traps.
    Whoosh,
    Creak,
    Impact,
}
