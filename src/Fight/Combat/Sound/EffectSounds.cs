namespace GreyBastion.Fight;

/// <summary>The sounds that play when a visual effect starts: explosions and enemy projectiles.</summary>
internal static class EffectSounds
{
    private static readonly SoundSet blast = new("Environment/Blast_", 3),
        weak = new("Environment/Squib_", 3),
        ground = new("Environment/Ground_", 3),
        burning = new("Environment/Fireball_", 2),
        splat = new("Attack/Blood", 4),
        crate = new("Environment/wood_crate_break", 2),
        cannon = new("Gun/Cannon_", 2),
        bullet = new("IvoSound/Gun_Smg_", 3),
        laser = new("Weapon_Laser_", 2),
        rocket = new("Gun/Rocket_", 2),
        thrown = new("IvoSound/Whoosh_", 2),
        knife = new("Attack/Weapon_Light", 4),
        spark = new("Environment/Spark_", 2),
        call = new("Environment/Thunderbolt_", 1),
        quick = new("Environment/Lightning_", 2),
        ice = new("Environment/Ice_", 2),
        muzzle = new("Gun/Rifle_Fire_", 3);

    private static readonly Dictionary<string, (SoundSet Sounds, float Volume)> all = new(StringComparer.OrdinalIgnoreCase)
    {
        ["Explosion"] = (blast, 1),
        ["Explosion_Weak"] = (weak, 0.8f),
        ["OilExplosion_NoFire"] = (blast, 1),
        ["FireGroundExplosion"] = (burning, 1),
        ["StoneGroundExplosion"] = (ground, 1),
        ["Throw_BreakableItem_Box_Explosion"] = (crate, 0.8f),
        ["Throw_Tomato_Explosion"] = (splat, 0.8f),
        ["Throw_Orange_Explosion"] = (splat, 0.8f),
        ["FallingLightning_Explosion"] = (call, 1),
        ["FallingLightning_Explosion 1"] = (quick, 1),
        ["Ice_Explosion"] = (ice, 1),
        ["GunBigBullet"] = (cannon, 0.9f),
        ["GunBullet_3"] = (muzzle, 0.7f),
        ["GunBullet_Small"] = (bullet, 0.7f),
        ["LaserBullet_Blue"] = (laser, 0.8f),
        ["LaserBlueBullet"] = (laser, 0.7f),
        ["LaserBullet_Red"] = (laser, 0.8f),
        ["Laser_Purple"] = (laser, 0.9f),
        ["Laser_Purple_s"] = (laser, 0.6f),
        ["MissilePurple"] = (rocket, 0.8f),
        ["RocketMissile"] = (rocket, 0.9f),
        ["LightMissile"] = (spark, 0.6f),
        ["LightningBall"] = (spark, 0.9f),
        ["FireBall"] = (burning, 0.6f),
        ["Knife"] = (knife, 0.7f),
        ["MIniStone"] = (thrown, 0.5f),
        ["Stone"] = (thrown, 0.9f),
        ["LightCleave_Sword"] = (thrown, 1),
        ["LightSlash_Sword"] = (thrown, 1),
        ["Throw_BreakableItem_Box"] = (thrown, 0.8f),
        ["Throw_TomatoBox"] = (thrown, 0.8f),
        ["Throw_OrangeBox"] = (thrown, 0.8f),
        ["Throw_Tomato"] = (thrown, 0.5f),
        ["Throw_Orange"] = (thrown, 0.5f),
        ["Throw_LPGCylinder"] = (thrown, 0.9f),
    };

    /// <summary>Plays the sound of an effect at a position.</summary>
    public static void Play(string effect, Vector3 position)
    {
        if (all.TryGetValue(effect, out var sound))
            SoundHandler.Play3DSound(position, sound.Sounds.Next(), sound.Volume);
    }
}
