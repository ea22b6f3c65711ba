namespace GreyBastion.Fight;

/// <summary>The shots of the shotgun and laser skills. Both start at the hand, so that they also hit at point-blank range.</summary>
public static class SkillShots
{
    private const float BarrelLength = 0.6f,
        PelletSpeed = 40,
        LaserRange = 18,
        LaserWidth = 0.45f,
        LaserTime = 0.55f;

    private static readonly float[] pelletFan = [-0.2f, -0.08f, 0, 0.08f, 0.2f];

    /// <summary>Fires a fan of pellets.</summary>
    /// <param name="record">Empty for the sender's own skill; a follower's carries its damage.</param>
    public static void Shotgun(DetectorHandler sender, Muzzle muzzle, DamageInfo record)
    {
        record.skillType = SkillTreeType.Skill_SuperShotGun;
        foreach (var aside in pelletFan)
            PSEffectManager
                .CreatePSEffect("GunBullet", muzzle.Position)
                ?.Get<FarDetectorHandler>()
                ?.LaunchMissile(sender, false, PelletSpeed, muzzle.Position + muzzle.Forward + muzzle.Right * aside, false, record);
        Flash(muzzle, "Skill_ShotgunBlast", "Gun/Cannon_1");
    }

    /// <summary>Fires a beam through everything up to the next wall.</summary>
    /// <inheritdoc cref="Shotgun"/>
    public static void Laser(DetectorHandler sender, Muzzle muzzle, DamageInfo record)
    {
        record.skillType = SkillTreeType.Skill_LaserBeam;
        var wall = World.Current.Physics.Cast(muzzle.Position, muzzle.Forward, LaserRange, Layers.Walls | 1u << Layers.Door);
        var length = wall is { } hit ? MathF.Max(0.1f, Vector3.Distance(hit.Point, muzzle.Position)) : LaserRange;
        var beam = LaserDetectorHandler.Make(length, LaserWidth, Colour.Hex(0xB56BFF));
        (beam.Position, beam.Rotation) = (muzzle.Position, RotationOf(muzzle));
        World.Current.Add(beam);
        beam.Get<LaserDetectorHandler>()!.LaunchLaser(sender, LaserTime, record);
        beam.Destroy(LaserTime);
        Flash(muzzle, "Skill_LaserMuzzle", "Weapon_Laser_1");
    }

    private static Quaternion RotationOf(Muzzle muzzle) => FormulaManager.getLookAtTargetRotationNonFixedY(muzzle.Along, muzzle.Position);

    private static void Flash(Muzzle muzzle, string effect, string sound)
    {
        PSEffectManager.PSEffectWithPositionOnly(effect, muzzle.Position + muzzle.Forward * BarrelLength, RotationOf(muzzle));
        SoundHandler.Play3DSound(muzzle.Position, sound, 1);
    }
}
