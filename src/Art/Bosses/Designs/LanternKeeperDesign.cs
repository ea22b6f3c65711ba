/*
 * Describes a robed boss whose head is a lighthouse top and whose staff carries a lantern.
 * AddParts turns the tower from one profile and then adds a rail and bars whose numbers are taken
 * from that profile, so a change to the profile has to be carried over to them. Weapon passes on
 * Crook, which hangs the lantern on the end of the staff in the same way. Dress adds the robe's
 * skirt separately as clothing.
 */
using static GreyBastion.Art.BossStrikes;

namespace GreyBastion.Art;

/// <summary>The first Keeper: a robed figure with the top of a lighthouse for a head, and a lantern on a tall crook.</summary>
internal sealed class LanternKeeperDesign() : BossDesign(2401501)
{
    public override BodyRecipe Body =>
        new()
        {
            Size = 1.45f,
            Shape = ShapeValues.Build(0.4f, 0),
            Chest = 304,
            Legs = 19002,
            Hair = 0,
            Cloak = 15008,
        };

    public override BossWeapon Weapon => new(WeaponModelKind.Spear, Crook, new(0, 1.35f, 0.1f));

    /// <summary>
    /// Both poses hold the staff at the same blade angle, (0, 86); only the hands and chest move.
    /// </summary>
    public override BossStyle Style =>
        new(
            BossStyle.Upright with
            {
                RightHand = Hand.At(0.5f, -0.22f, 0.14f, 10),
                RightBlade = new(0, 86),
                LeftHand = Hand.At(-0.1f, -0.2f, 0.26f, 10),
            },
            BossStyle.Upright with
            {
                Chest = new(0, -10),
                RightHand = Hand.At(0.3f, 0.4f, 0.14f, 10),
                RightBlade = new(0, 86),
                LeftHand = Hand.At(-0.54f, 0.1f, 0.16f, 10, -60),
            }
        )
        {
            Combo = [Sweep, Backhand, Thrust],
            Heavy = Smash,
            Charge = Thrust,
            Shots = [BossShotPose.Summon, BossShotPose.Volley, BossShotPose.Summon],
            Entrance = BossEntrance.Drop,
            Death = BossDeath.Kneel,
            StrikeTime = 1,
            Rhythm = new(Heavy: 1.6f),
        };

    public override void Dress(ClothingBuilder clothes) => Skirt(clothes, Fabric.Cloth(0xC8C4B8), 0.98f, 0.16f);

    public override void AddParts(PartBuilder parts)
    {
        // Pairs are height, then radius, and ring n is the band from point n to point n + 1. Ring
        // 6 is therefore the lit glass from 0.165 to 0.38, and ring 8 the red roof. Two points at
        // one height make a flat ledge, as at 0.14, where the gallery steps out to 0.22. Adding a
        // point shifts the ring numbers after it.
        parts
            .On(Humanoid.Head)
            .Lathe(
                White,
                new(0, -0.1f, 0),
                Vector3.UnitY,
                [
                    (0, 0),
                    (0, 0.17f),
                    (0.08f, 0.15f),
                    (0.14f, 0.14f),
                    (0.14f, 0.22f),
                    (0.165f, 0.22f),
                    (0.165f, 0.125f),
                    (0.38f, 0.125f),
                    (0.38f, 0.18f),
                    (0.52f, 0.03f),
                    (0.68f, 0),
                ],
                12,
                ring =>
                    ring switch
                    {
                        6 => Lamp,
                        2 or 8 => Red,
                        1 => White,
                        _ => Iron,
                    }
            );
        // The rail stands above the gallery, whose top is at y = -0.1 + 0.165 = 0.065.
        parts.Ring(Iron, new(0, 0.14f, 0), Vector3.UnitY, 0.215f, 0.008f);
        for (var i = 0; i < 6; i++)
        {
            // The half step puts the bars at 30, 90, 150 degrees and so on, so none stands in
            // front of the glass at 0 degrees. The inner bars, at 0.13, clear the glass radius of
            // 0.125; the outer posts end at the rail's height.
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / 6);
            parts
                .Pipe(Iron, 0.01f, new(sin * 0.13f, 0.06f, cos * 0.13f), new(sin * 0.13f, 0.28f, cos * 0.13f))
                .Pipe(Iron, 0.007f, new(sin * 0.215f, 0.06f, cos * 0.215f), new(sin * 0.215f, 0.14f, cos * 0.215f));
        }
    }

    private static void Crook(PartBuilder parts)
    {
        parts.Pipe(Brass, 0.018f, new(0, -0.95f, 0), new(0, 1.1f, 0), new(0, 1.3f, 0.05f), new(0, 1.38f, 0.18f), new(0, 1.32f, 0.32f), new(0, 1.2f, 0.34f));
        // The lantern is 0.34 tall from y = 0.86, so its top meets the staff's last point at (0,
        // 1.2, 0.34). Ring 2, from 0.05 to 0.22, is the glowing pane.
        parts.Lathe(
            Iron,
            new(0, 0.86f, 0.34f),
            Vector3.UnitY,
            [(0, 0), (0.02f, 0.08f), (0.05f, 0.08f), (0.22f, 0.105f), (0.22f, 0.13f), (0.34f, 0)],
            6,
            ring => ring == 2 ? Lightning : Iron
        );
    }
}
