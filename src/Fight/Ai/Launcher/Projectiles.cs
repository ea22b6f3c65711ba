using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>The templates of enemy projectiles: bolts, meshes, bombs and area strikes.</summary>
public static class Projectiles
{
    private const float BlastReach = 1.8f,
        SmallBlast = 1.2f,
        StrikeRadius = 1.6f;

    private static readonly Dictionary<string, Template> all = new(StringComparer.OrdinalIgnoreCase)
    {
        ["GunBigBullet"] = Bolt(0xFFB347, 0.07f),
        ["GunBullet_3"] = Bolt(0xFFC46B, 0.05f),
        ["GunBullet_Small"] = Bolt(0xFFC46B, 0.025f),
        ["LaserBullet_Blue"] = Bolt(0x3CC3FF, 0.09f),
        ["LaserBlueBullet"] = Bolt(0x6FD6FF, 0.06f),
        ["LaserBullet_Red"] = Bolt(0xFF4030, 0.09f),
        ["Laser_Purple"] = Bolt(0xC05CFF, 0.12f),
        ["Laser_Purple_s"] = Bolt(0xC05CFF, 0.06f),
        ["MissilePurple"] = MeshProjectile("Rocket", "Trail_Rocket"),
        ["Knife"] = MeshProjectile("Knife"),
        ["MIniStone"] = MeshProjectile("Pebble", "Trail_Dust"),
        ["LightCleave_Sword"] = MeshProjectile("Crescent", size: 0.7f),
        ["LightSlash_Sword"] = MeshProjectile("Crescent", size: 0.9f),

        ["RocketMissile"] = Bomb("Rocket", "Trail_Rocket", BlastReach),
        ["LightMissile"] = Bomb("Orb", "Trail_Light", SmallBlast, 0xC9B0FF),
        ["FireBall"] = Bomb("Orb", "Trail_Fire", BlastReach, 0xFF9A3C),
        ["LightningBall"] = Bomb("Orb", "Trail_Light", BlastReach, 0xC9B0FF),
        ["Stone"] = Bomb("Stone", "Trail_Dust", BlastReach),
        ["Throw_BreakableItem_Box"] = Bomb("Box", null, SmallBlast),
        ["Throw_TomatoBox"] = Bomb("Box", null, SmallBlast, 0xFF9080),
        ["Throw_OrangeBox"] = Bomb("Box", null, SmallBlast, 0xFFC080),
        ["Throw_Tomato"] = Bomb("Fruit", null, SmallBlast, 0xD8321E),
        ["Throw_Orange"] = Bomb("Fruit", null, SmallBlast, 0xFF9A1E),
        ["Throw_LPGCylinder"] = Bomb("Cylinder", null, BlastReach * 1.5f),

        ["FallingLightning_Explosion"] = AreaStrike("Call_Lightning"),
        ["FallingLightning_Explosion 1"] = AreaStrike("Call_QuickLightning"),
        ["Ice_Explosion"] = AreaStrike("Call_Ice"),
    };

    /// <summary>Registers them as effect templates.</summary>
    public static void Provide() => Resources.Provide("Prefabs/Effects/", all.GetValueOrDefault);

    /// <summary>A bullet or laser bolt.</summary>
    private static Template Bolt(int colour, float width) =>
        () =>
            new()
            {
                Tag = "Weapon",
                Layer = Layers.Weapon,
                Components =
                [
                    new SphereCollider
                    {
                        Radius = 0.07f + width,
                        IsTrigger = true,
                        IsSwept = true,
                    },
                    new Beam { Colour = Colour.Hex(colour), Width = width },
                    new FarDetectorHandler { isMultipleSameTarget = false },
                ],
            };

    private static Template MeshProjectile(string mesh, string? trail = null, float size = 0.14f) =>
        () =>
            new()
            {
                Tag = "Weapon",
                Layer = Layers.Weapon,
                Components =
                [
                    new SphereCollider
                    {
                        Radius = size,
                        IsTrigger = true,
                        IsSwept = true,
                    },
                    new FarDetectorHandler { isMultipleSameTarget = false },
                    .. Visuals(mesh, trail, 0xFFFFFF),
                ],
            };

    private static Template Bomb(string mesh, string? trail, float reach, int colour = 0xFFFFFF) =>
        () => AreaDetectorHandler.Make(reach, Visuals(mesh, trail, colour));

    private static Template AreaStrike(string effectPrefix) =>
        () => AreaDetectorHandler.Make(StrikeRadius, new ParticleEffect { Data = BattleEffects.Of(effectPrefix)! });

    private static Behaviour[] Visuals(string mesh, string? trail, int colour)
    {
        var shape = new MeshRenderer { Mesh = ProjectileMeshes.Of(mesh), Tint = Colour.Hex(colour) };
        return trail == null ? [shape] : [shape, new ParticleEffect { Data = BattleEffects.Of(trail)! }];
    }
}
