/*
 * Describes a crouching boss with a blade in both hands and a mane of spikes on the back. Weapon
 * builds one machete and takes its Pair, so Style gives angles for both hands, mirrored by the
 * sign of the first number. AddParts grows the mane on the chest bone from the loop index alone,
 * with no random numbers, so it comes out the same each time.
 */
using static GreyBastion.Art.BossStrikes;

namespace GreyBastion.Art;

/// <summary>Corporal Kray: a crouching scout in a gas mask and a ragged ghillie mane, with two machetes.</summary>
internal sealed class KrayDesign() : BossDesign(2400502)
{
    public override BodyRecipe Body =>
        new()
        {
            Size = 1.1f,
            Shape = ShapeValues.Build(0.6f, -0.5f),
            Chest = 14026,
            Legs = 19015,
            Hair = 0,
            Helmet = 12018,
        };

    public override BossWeapon Weapon => new BossWeapon(WeaponModelKind.Sword, Machete, new(0, 0.72f, 0.12f)).Pair;

    public override BossStyle Style =>
        new(
            BossStyle.Crouched with
            {
                RightHand = Hand.At(0.44f, -0.2f, 0.2f, 30),
                RightBlade = new(55, 10),
                LeftHand = Hand.At(-0.44f, -0.16f, 0.24f, 30),
                LeftBlade = new(-55, 10),
            },
            BossStyle.Ready with
            {
                Hips = new(0, 0),
                Chest = new(0, -6),
                RightHand = Hand.At(0.16f, 0.3f, 0.24f, 30),
                RightBlade = new(-70, 45),
                LeftHand = Hand.At(-0.16f, 0.3f, 0.24f, 30),
                LeftBlade = new(70, 45),
            }
        )
        {
            // Left turns the second sweep to the other hand, so the combo uses both blades. Its
            // two Pauses match the two gaps between three strikes.
            Combo = [Sweep, Left(Sweep), Chop],
            Heavy = Smash,
            Charge = Thrust,
            Shots = [BossShotPose.Throw, BossShotPose.Spin, BossShotPose.Throw],
            Entrance = BossEntrance.Drop,
            Death = BossDeath.Spin,
            StrikeTime = 0.7f,
            Rhythm = new(Combo: 0.9f) { Pauses = [BossRhythm.AtOnce, BossRhythm.Late] },
        };

    public override void AddParts(PartBuilder parts)
    {
        parts.On(Humanoid.Spine1);
        // A step of 2.4 radians, about 137.5 degrees, is close to the golden angle and spreads the
        // spikes without visible rows.
        for (var i = 0; i < 34; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var root = new Vector3(sin * 0.19f, 0.08f + cos * 0.12f, -0.09f);
            // The backward reach cycles through 0.16, 0.2, 0.24 and 0.28, as i % 4 is taken before
            // the multiplication. For i = 0 the spike runs from (0, 0.2, -0.09) to (0, 0.46,
            // -0.25).
            parts.Spike(
                Fabric.Cloth(i % 3 == 0 ? 0x6A7038 : 0x3E4A2A),
                root,
                root + new Vector3(sin * 0.2f, 0.1f + cos * 0.16f, -0.16f - i % 4 * 0.04f),
                0.045f,
                4
            );
        }
    }

    private static void Machete(PartBuilder parts)
    {
        parts.Tube(Black, new(0, -0.08f, 0), new(0, 0.08f, 0), 0.018f);
        // The blade starts at 0.07, inside the handle that ends at 0.08, and sweeps forward to its
        // tip at (0.19, 0.76).
        parts.Plate(
            Iron,
            0.014f,
            [(-0.022f, 0.07f), (0.025f, 0.07f), (0.04f, 0.3f), (0.15f, 0.48f), (0.19f, 0.76f), (0.05f, 0.58f), (-0.022f, 0.36f)],
            rim: Steel
        );
    }
}
