/*
 * Describes a gunner boss with a shoulder launcher and a pack of spare rockets. AddParts makes the
 * wide helmet on the head, then the pack and a fan of rockets on the chest, and Weapon passes on
 * Launcher for the tube with its loaded rocket. Both methods mix the same olive paint for
 * themselves, so a new colour has to be set in both. In Style the launcher stays in the right
 * hand, and the left is placed separately in each pose.
 */
using static GreyBastion.Art.BossStrikes;

namespace GreyBastion.Art;

/// <summary>Private Mull: a stocky gunner under an oversized helmet, with spare rockets on her back and a launcher on her shoulder.</summary>
internal sealed class MullDesign() : BossDesign(2400503)
{
    public override BodyRecipe Body =>
        new()
        {
            Size = 1.16f,
            Shape = ShapeValues.Build(1, 1.5f),
            Chest = 14012,
            Legs = 19006,
            Female = true,
            Hair = 102,
            Head = 206,
            HairColour = LookColours.Hair[72],
            Skin = LookColours.Skin[10],
        };

    /// <summary>
    /// The point lies on the tube's axis at y = 0.15, just behind the rocket's tip at z = -0.68 +
    /// 1.5 = 0.82.
    /// </summary>
    public override BossWeapon Weapon => new(WeaponModelKind.Rifle, Launcher, new(0, 0.15f, 0.8f));

    public override BossStyle Style =>
        new(
            BossStyle.Ready with
            {
                Hips = new(10, 2),
                Chest = new(8, 2, -5),
                RightHand = Hand.At(0.27f, -0.1f, 0.22f, 10),
                RightBlade = new(0, 16),
                LeftHand = Hand.At(-0.34f, -0.36f, 0.12f, 30),
            },
            BossStyle.Upright with
            {
                Chest = new(0, -8),
                RightHand = Hand.At(0.34f, 0.1f, 0.2f, 10),
                RightBlade = new(10, 65),
                LeftHand = Hand.At(-0.36f, 0.34f, 0.1f, 30),
            }
        )
        {
            // Aim sets no Grip; it places the left hand well forward instead, at 0.44.
            Combo = [Boot, Left(Jab)],
            Heavy = Boot,
            Charge = Boot,
            Shots = [BossShotPose.Fire, BossShotPose.Volley, BossShotPose.Throw],
            Entrance = BossEntrance.Rise,
            Death = BossDeath.FallForward,
            StrikeTime = 1,
            Rhythm = new(Heavy: 1.1f),
            Aim = BossStyle.Crouched with
            {
                Hips = new(20, 8),
                Chest = new(20, 10),
                RightHand = Hand.At(0.26f, -0.08f, 0.26f, 10),
                RightBlade = new(0, -2),
                LeftHand = Hand.At(-0.02f, -0.04f, 0.44f, 10),
            },
        };

    public override void AddParts(PartBuilder parts)
    {
        var olive = Fabric.Paint(0x4C5238, 0.8f);
        // The axis leans back by 0.1, which lifts the front of the brim. The brim is 0.2 in radius
        // against 0.125 where the bowl begins.
        parts
            .On(Humanoid.Head)
            .Lathe(
                olive,
                new(0, 0.125f, 0),
                new(0, 1, -0.1f),
                [(0, 0), (0, 0.2f), (0.015f, 0.2f), (0.035f, 0.125f), (0.1f, 0.105f), (0.14f, 0.05f), (0.145f, 0)],
                16
            );
        parts.On(Humanoid.Spine1).Box(olive, new(0, -0.06f, -0.24f), new(0.48f, 0.42f, 0.2f), 0.03f);
        // Base and lean both grow with i, which fans the rockets out: x starts at -0.02, -0.12 and
        // -0.22, with leans of -0.05, -0.29 and -0.53. Their bases are inside the pack. Ring 4,
        // from 0.6 to 0.8, is the red nose.
        for (var i = 0; i < 3; i++)
            parts.Lathe(
                olive,
                new(-0.02f - i * 0.1f, 0, -0.25f),
                new(-0.05f - i * 0.24f, 1, 0),
                [(0, 0), (0, 0.03f), (0.42f, 0.03f), (0.5f, 0.075f), (0.6f, 0.075f), (0.8f, 0)],
                10,
                ring => ring == 4 ? Red : olive
            );
    }

    private static void Launcher(PartBuilder parts)
    {
        var olive = Fabric.Paint(0x4C5238, 0.8f);
        // The iron box is a sight, set 0.09 to one side and above the tube's axis.
        parts.Box(Black, new(0, 0.02f, 0), new(0.03f, 0.16f, 0.045f)).Box(Iron, new(-0.09f, 0.24f, 0.16f), new(0.05f, 0.08f, 0.1f));
        // One profile makes tube and rocket. The rear bell narrows from 0.13 to 0.07, and the
        // muzzle collar ends at 1.22, where the radius drops from 0.095 to 0.08. Ring 6 begins
        // after that drop, so only the rocket is red.
        parts.Lathe(
            olive,
            new(0, 0.15f, -0.68f),
            Vector3.UnitZ,
            [(0, 0), (0, 0.13f), (0.16f, 0.07f), (1.1f, 0.07f), (1.12f, 0.095f), (1.22f, 0.095f), (1.22f, 0.08f), (1.3f, 0.085f), (1.5f, 0)],
            12,
            ring => ring >= 6 ? Red : olive
        );
    }
}
