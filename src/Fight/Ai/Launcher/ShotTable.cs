using static GreyBastion.Fight.ShotAiming;

namespace GreyBastion.Fight;

/// <summary>The shots by shooting id.</summary>
public static class ShotTable
{
    private const float Light = 0.05f,
        Long = 0.1f,
        Brief = 0.05f;

    private static readonly Shot heavyBullet = new BulletShot("GunBigBullet", 26),
        blueBolt = new BulletShot("LaserBullet_Blue", 16),
        redBolt = new BulletShot("LaserBullet_Red", 16),
        pistol = new BulletShot("GunBullet", 26) { IsGunFire = true, FlashTime = Long },
        rocket = new LobbedShot("RocketMissile", 1.6f) { Shake = Light, NeedsTarget = true },
        bothBeams = new LaserShot(8, 2),
        storm = new FlurryShot(3.5f) { Shake = 0.8f };

    private static readonly Dictionary<int, Shot> all = new()
    {
        // Thrown kitchen objects.
        [180001] = Thrown("BreakableItem_Box", 0.3f, "Throw_BreakableItem_Box_Explosion"),
        [180002] = Thrown("Tomato", 0.2f, "Throw_Tomato_Explosion"),
        [180003] = Thrown("Orange", 0.2f, "Throw_Orange_Explosion"),
        [180004] = Thrown("TomatoBox", 0.2f, "Throw_Tomato_Explosion"),
        [180005] = Thrown("OrangeBox", 0.2f, "Throw_Orange_Explosion"),
        [180006] = new FlurryShot(2.7f) { Shake = 0.2f },
        [180007] = Thrown("LPGCylinder", 0.2f, "OilExplosion_NoFire"),

        // Guns, rocket pods and lasers of robots.
        [200030] = heavyBullet,
        [200081] = heavyBullet,
        [200091] = heavyBullet,
        [200031] = new LaserShot(3),
        [200040] = blueBolt,
        [200041] = blueBolt,
        [200080] = blueBolt,
        [200042] = redBolt,
        [200043] = redBolt,
        [200082] = redBolt,
        [200050] = new BulletShot("MissilePurple", 10),
        [200090] = new SalvoShot(4, 0.2f, rocket) { NeedsTarget = true },
        [200112] = new SalvoShot(4, 0.2f, rocket) { NeedsTarget = true },
        [200123] = new SalvoShot(6, 0.2f, rocket) { NeedsTarget = true },
        [200100] = new FlurryShot(-0.5f, "Shooting_0"),
        [200101] = new FlurryShot(-0.5f, "Shooting_1"),
        [200102] = new FlurryShot(-1, "Shooting_2"),
        [200110] = new BulletShot("GunBullet_3", 26) { Aim = Along },
        [200111] = new BulletShot("LaserBullet_Blue", 16) { Aim = Along },
        [200120] = bothBeams,
        [200122] = bothBeams,
        [200121] = new LaserShot(4, 2),

        // Stones and lightning.
        [310021] = new LobbedShot("Stone", 0.65f, "StoneGroundExplosion")
        {
            Aim = OverTarget,
            Height = (1, 1.5f),
            NeedsTarget = true,
        },
        [400011] = new AreaShot("FallingLightning_Explosion", 1) { Shake = Light, NeedsTarget = true },
        [400012] = new LobbedShot("LightningBall", 0.8f, "FireGroundExplosion") { Height = (1, 3), NeedsTarget = true },
        [400013] = new SalvoShot(6, 0.25f, new LobbedShot("LightMissile", 0.8f, "Explosion_Weak") { NeedsTarget = true })
        {
            Shake = Light,
            NeedsTarget = true,
        },
        [400021] = new BulletShot("GunBullet", 35) { IsGunFire = true, FlashTime = Long },

        // Bosses, by their card ids.
        [24003011] = new LobbedShot("FireBall", 0.8f, "FireGroundExplosion") { Height = (1, 3), NeedsTarget = true },
        [24003012] = storm,
        [24005011] = pistol,
        [24005012] = new BulletShot("GunBullet", 26)
        {
            Aim = Along,
            Fan = new float[10],
            Scatter = (new(-5, -3, 0), new(5, 0.5f, 0)),
            IsGunFire = true,
            IsBig = true,
            FlashTime = Long,
            Shake = Light,
        },
        [24005031] = new HomingRocket(),
        [24006010] = new AreaShot("Ice_Explosion", 0) { Shake = Light, NeedsTarget = true },
        [24007011] = new BulletShot("GunBullet", 26)
        {
            Muzzles = [0],
            Aim = Along,
            Fan = new float[5],
            Scatter = (new(-5, -3, 0), new(5, 0.5f, 0)),
            IsGunFire = true,
            IsBig = true,
            FlashTime = Long,
            Shake = Light,
        },
        [24008011] = new AreaShot("Ice_Explosion", 0) { Shake = Light, NeedsTarget = true },
        [24009011] = new BulletShot("Knife", 30) { Aim = Along, Fan = [5, 0, -5] },
        [24009012] = new BulletShot("Knife", 30) { Aim = Along, Fan = [8, 6, 4, 2, 0, -2, -4] },
        [24010011] = new BulletShot("LightCleave_Sword", 18)
        {
            Aim = Along,
            Fan = [10, 0, -10],
            IsPenetrating = true,
            Shake = Light,
        },
        [24010012] = new BulletShot("LightSlash_Sword", 30)
        {
            Aim = Along,
            IsPenetrating = true,
            Shake = Light,
        },
        [24011011] = new BulletShot("GunBullet", 26)
        {
            Muzzles = [0, 1],
            Aim = Along,
            IsGunFire = true,
            IsBig = true,
            FlashTime = Long,
            Shake = Light,
        },
        [24012011] = new BulletShot("Laser_Purple", 36)
        {
            Aim = AtBody,
            IsPenetrating = true,
            FlashTime = Brief,
        },
        [24012012] = new SalvoShot(15, 0.25f, new LobbedShot("RocketMissile", 0.8f) { NeedsTarget = true })
        {
            Shake = Light,
            NeedsTarget = true,
        },
        [24012013] = new BulletShot("Laser_Purple_s", 36)
        {
            Aim = AtBody,
            IsPenetrating = true,
            FlashTime = Brief,
        },
        [24014011] = new SummonShot(2401402, MaxAlive: 2) { Shake = Light, NeedsTarget = true },
        [24015011] = new AreaShot("FallingLightning_Explosion 1", 0.1f) { Shake = Light, NeedsTarget = true },
        [24016011] = new BulletShot("GunBullet", 26)
        {
            Muzzles = [0],
            Aim = AtChest,
            Fan = new float[10],
            Scatter = (new(-3, 0, -3), new(3, 0, 3)),
            IsGunFire = true,
            IsBig = true,
            FlashTime = Long,
            Shake = Light,
        },
        [24017011] = storm,
        [24017012] = new LobbedShot("RocketMissile", 1)
        {
            Muzzles = [0, 1, 0, 1],
            Aim = NearTarget,
            Shake = Light,
            NeedsTarget = true,
        },
        [24020011] = pistol,
        [24020012] = new SalvoShot(6, 0.2f, new LobbedShot("RocketMissile", 1.6f) { Aim = NearPlayer, Shake = Light }),
    };

    /// <summary>The shot of an id; null for one that does nothing.</summary>
    public static Shot? Of(int shootingId) => all.GetValueOrDefault(shootingId);

    private static LobbedShot Thrown(string thing, float seconds, string end) =>
        new("Throw_" + thing, seconds, end)
        {
            Aim = TenMetresAhead,
            Height = (1, 1.1f),
            NeedsTarget = true,
        };
}
