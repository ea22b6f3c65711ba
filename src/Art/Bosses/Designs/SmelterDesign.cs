using static GreyBastion.Art.BossStrikes;

namespace GreyBastion.Art;

/// <summary>The Smelter: a founder in a conical hood and a bell of foil, with a long ladle of molten iron.</summary>
internal sealed class SmelterDesign() : BossDesign(2400301)
{
    public override BodyRecipe Body =>
        new()
        {
            Size = 1.32f,
            Shape = ShapeValues.Build(0.6f, 0),
            Chest = 14030,
            Legs = 19017,
            Female = true,
            Hair = 0,
        };

    public override BossWeapon Weapon => new(WeaponModelKind.Spear, Ladle, new(0, 1.5f, 0)) { SecondGrip = new(0, 0.4f, 0) };

    public override BossStyle Style =>
        new(
            BossStyle.Ready with
            {
                HipOffset = new(0, -0.05f, 0),
                Hips = new(32, 0),
                Chest = new(36, 6),
                RightHand = Hand.At(0.24f, -0.38f, 0.04f),
                RightBlade = new(-25, 32),
                Grip = 1,
                GripOffset = 0.4f,
            },
            BossStyle.Upright with
            {
                Chest = new(0, -10, -8),
                RightHand = Hand.At(0.26f, 0.36f, 0.1f, 20),
                RightBlade = new(-70, 35),
                LeftHand = Hand.At(-0.5f, -0.2f, 0.1f, 20),
            }
        )
        {
            Combo = [Sweep, Backhand, Thrust],
            Heavy = Smash,
            Charge = Scoop,
            Shots = [BossShotPose.Slash, BossShotPose.Spin, BossShotPose.Throw],
            Entrance = BossEntrance.Turn,
            Death = BossDeath.Kneel,
            StrikeTime = 1,
        };

    public override void AddParts(PartBuilder parts)
    {
        var foil = Fabric.Steel(0xB8AC98, 0.42f);
        parts
            .On(Humanoid.Head)
            .Lathe(
                foil,
                new(0, -0.12f, 0),
                Vector3.UnitY,
                [(0, 0), (0, 0.27f), (0.03f, 0.27f), (0.12f, 0.16f), (0.3f, 0.125f), (0.66f, 0.03f), (0.7f, 0.045f), (0.7f, 0)],
                14
            );
        parts
            .Box(Iron, new(0, 0.1f, 0.125f), new(0.17f, 0.085f, 0.05f))
            .Box(Fire, new(0, 0.1f, 0.148f), new(0.14f, 0.04f, 0.02f))
            .Ring(Brass, new(0, -0.1f, 0), Vector3.UnitY, 0.27f, 0.016f)
            .Ring(Brass, new(0, 0.24f, 0), Vector3.UnitY, 0.11f, 0.014f);
        for (var i = 0; i < 4; i++)
            parts
                .On(Humanoid.Hips)
                .Lathe(
                    foil.Tone(1 - i * 0.12f),
                    new(0, 0.1f - i * 0.19f, 0.02f),
                    -Vector3.UnitY,
                    [(0, 0), (0, 0.18f + i * 0.11f), (0.21f, 0.34f + i * 0.1f), (0.225f, 0.345f + i * 0.1f), (0.2f, 0)],
                    16,
                    ring => ring == 2 ? Fire : foil.Tone(1 - i * 0.12f)
                );
        Flames(parts.On(Humanoid.Head), new(0, 0.57f, 0), 0.04f, 0.16f);
    }

    private static void Ladle(PartBuilder parts)
    {
        parts.Tube(Iron, new(0, -0.6f, 0), new(0, 1.22f, 0), 0.02f).Ring(Brass, new(0, -0.66f, 0), Vector3.UnitX, 0.06f, 0.014f);
        parts
            .Lathe(
                Iron,
                new(0, 1.38f, -0.16f),
                Vector3.UnitZ,
                [(0, 0), (0.02f, 0.11f), (0.12f, 0.18f), (0.3f, 0.2f), (0.3f, 0.17f), (0.27f, 0.165f), (0.27f, 0)],
                14,
                ring => ring >= 4 ? Fire : Iron
            )
            .Ring(Fire, new(0, 1.38f, 0), Vector3.UnitZ, 0.185f, 0.014f);
        parts.Spike(Fire, new(0, 1.54f, 0.13f), new(0, 1.68f, 0.24f), 0.04f);
    }
}
