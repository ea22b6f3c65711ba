/*
 * Describes a human-bodied boss: body, sword, poses and strikes come from properties that build a
 * new value on each read, while Dress and AddParts write into the builders passed to them.
 * LongSword is not called here but handed to the weapon as a method, and it draws around the grip
 * at its own origin. The builder remembers the bone chosen with On, so all the parts in AddParts
 * hang on the head picked in its first statement.
 */
using static GreyBastion.Art.BossStrikes;

namespace GreyBastion.Art;

/// <summary>The Operator: a swordsman with a monitor for a head, a mane of cables and a very long charged blade.</summary>
internal sealed class OperatorDesign() : BossDesign(2401001)
{
    public override BodyRecipe Body =>
        new()
        {
            Size = 1.24f,
            Shape = ShapeValues.Build(0.5f, -0.4f),
            Chest = 14016,
            Legs = 19017,
            Hair = 0,
        };

    /// <summary>
    /// The second grip at -0.15 repeats GripOffset in the first pose, and it has to stay on the
    /// hilt, which LongSword runs from -0.28 to 0.07.
    /// </summary>
    public override BossWeapon Weapon => new(WeaponModelKind.Samurai, LongSword, new(0, 1.5f, -0.08f)) { SecondGrip = new(0, -0.15f, 0) };

    public override BossStyle Style =>
        new(
            BossStyle.Ready with
            {
                HipOffset = new(0, -0.16f, 0),
                RightHand = Hand.At(0.22f, -0.04f, 0.22f, 20),
                RightBlade = new(20, 80),
                Grip = 1,
                GripOffset = -0.15f,
            },
            BossStyle.Ready with
            {
                Hips = new(0, 0),
                Chest = new(-8, 0),
                RightHand = Hand.At(0.56f, -0.16f, 0.14f),
                RightBlade = new(75, -14),
                LeftHand = Hand.At(-0.06f, -0.08f, 0.28f, 10),
            }
        )
        {
            Combo = [Sweep, Scoop, Chop],
            Heavy = Scoop with { Power = 1.6f, Step = 0.9f },
            Charge = Thrust,
            Shots = [BossShotPose.Slash, BossShotPose.Thrust, BossShotPose.Summon],
            Entrance = BossEntrance.Rise,
            Death = BossDeath.Kneel,
            StrikeTime = 0.75f,
            Rhythm = new(Heavy: 0.1f) { IsHeavyFeinted = true },
        };

    public override void Dress(ClothingBuilder clothes) => Skirt(clothes, Fabric.Cloth(0x3A2E58), 0.82f, 0.17f, 165);

    public override void AddParts(PartBuilder parts)
    {
        parts
            .On(Humanoid.Head)
            .Wedge(Fabric.Paint(0x9A9484), new(0, 0.12f, 0.01f), new(0.34f, 0.28f, 0.28f), new(0.34f, 0.26f))
            .Box(Lightning, new(0, 0.125f, 0.145f), new(0.27f, 0.2f, 0.02f), 0.02f);
        // The screen's front lies at 0.145 + 0.01 = 0.155, so the bar, which reaches 0.159, stands
        // just clear of it.
        parts.Box(Black, new(0, 0.125f, 0.156f), new(0.2f, 0.018f, 0.006f), 0.002f).Ball(Black, new(0, 0.125f, 0.14f), 0.04f);
        foreach (var x in PartBuilder.Sides)
            parts.Pipe(Steel, 0.008f, new(0.02f * x, 0.25f, 0), new(0.26f * x, 0.62f, 0)).Ball(Lightning, new(0.26f * x, 0.62f, 0), 0.028f);
        // In C# -1 % 2 is -1, so testing against 0 makes both odd cables red. The cables fan out
        // as they fall, and the outer ones end higher: -0.5 in the middle, -0.36 at the edges.
        for (var i = -2; i <= 2; i++)
            parts.Pipe(
                i % 2 == 0 ? Black : Red,
                0.014f,
                new(i * 0.05f, 0.14f, -0.12f),
                new(i * 0.09f, 0.1f, -0.28f),
                new(i * 0.13f, -0.14f, -0.34f),
                new(i * 0.14f, -0.5f + Math.Abs(i) * 0.07f, -0.3f)
            );
    }

    private static void LongSword(PartBuilder parts)
    {
        parts.Tube(Black, new(0, -0.28f, 0), new(0, 0.07f, 0), 0.018f).Tube(Brass, new(0, 0.07f, 0), new(0, 0.085f, 0), 0.06f);
        // The outline climbs one edge to the tip at (-0.11, 1.54) and returns down the other. It
        // starts at 0.08, inside the guard that ends at 0.085, so no gap shows.
        parts.Plate(
            Steel,
            0.014f,
            [(-0.022f, 0.08f), (0.026f, 0.08f), (0.02f, 0.7f), (-0.02f, 1.25f), (-0.11f, 1.54f), (-0.07f, 1.22f), (-0.032f, 0.7f)],
            rim: Lightning
        );
    }
}
