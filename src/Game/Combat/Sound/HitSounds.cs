namespace GreyBastion.Game;

/// <summary>The extra sounds of a hit, beside the weapon's: armour, critical hits and kills.</summary>
internal static class HitSounds
{
    private static readonly SoundSet armour = new("Attack/Armour", 4),
        critical = new("Attack/Critical", 3),
        kill = new("Attack/Kill", 3),
        wreck = new("Machine/Wreck_", 2);

    /// <summary>Plays the sounds of a hit on a fighter.</summary>
    /// <param name="wasDead">Whether the target was already dead.</param>
    public static void Play(DetectorHandler target, DetectorHandler? attacker, DamageType type, bool wasDead)
    {
        if (attacker == null || wasDead)
            return;
        if (target.currentHp <= 0)
        {
            SoundHandler.instance?.PlayWeaponHit(target.Owner, attacker.currentWeaponType, 0.8f);
            SoundHandler.Play3DSound(target.Owner, (target.isMachineModel ? wreck : kill).Next(), 0.9f);
        }
        else if (type == DamageType.Defense)
            SoundHandler.Play3DSound(target.Owner, armour.Next(), 0.8f);
        else if (type is DamageType.Critical or DamageType.Skill or DamageType.Backstab or DamageType.SprintAttack)
            SoundHandler.Play3DSound(target.Owner, critical.Next(), 0.8f);
    }
}
