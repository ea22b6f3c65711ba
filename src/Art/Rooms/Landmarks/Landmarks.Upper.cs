/*
 * Models a leaking acid tank, an ice machine, a double gun, a clock of gears and an orrery by
 * adding shapes to a ModelBuilder. Prop runs the chosen method after adding a plinth whose top is
 * at y = 0.4, so the standing pieces start near that height. The builder's Surface is shared
 * state: a shape takes the one set last, so moving a line can recolour what follows it.
 */
namespace GreyBastion.Art;

/// <content>Floors 11 to 15.</content>
public static partial class Landmarks
{
    private static void BurstTank(ModelBuilder builder)
    {
        var centre = new Vector3(0, 3.7f, -0.2f);
        builder.Surface = yellow;
        Ball(builder, centre, 1.85f);
        builder.Surface = iron;
        // Ring lies in the plane that faces the room, so the 90 degree tip lays it flat as a band
        // round the tank. Its 1.87 against the ball's 1.85 keeps it visible.
        Tipped(builder, centre, 90, () => builder.Ring(Vector3.Zero, 1.87f, 0.1f, 24));
        builder.Cylinder(centre + Vector3.UnitY * 1.8f, 0.4f, 0.6f);
        BothSides(side =>
        {
            // The nested calls give four legs. Each top is 1.55 aside and 1 ahead or behind, about
            // 1.845 from the centre, so it meets the ball's skin.
            BothSides(ahead => builder.Beam(new(side * 1.9f, 0.4f, ahead * 1.1f), centre + new Vector3(side * 1.55f, 0, ahead), 0.24f, 0.24f));
            builder.Pipe([new(0, 5.8f, -0.2f), new(side * 1.9f, 5.8f, -0.2f), new(side * 2.5f, 5.1f, -0.2f), new(side * 2.5f, 0.4f, -0.2f)], 0.18f);
        });
        // About 1.80 from the ball's centre, just under its skin, so the 0.15 deep disc of acid
        // shows through the front.
        var hole = new Vector3(0, 3.1f, 1.5f);
        for (var shard = 0; shard < 8; shard++)
            builder.Beam(hole + Spoke(shard * 45) * 0.5f, hole + Spoke(shard * 45 + 10) * 0.9f + Vector3.UnitZ * 0.3f, 0.3f, 0.06f);
        builder.Lathe(new(0, 0.4f, 0.4f), [(0, 1.1f), (0.4f, 1.2f)], 16);
        builder.Surface = new(acid, 0.3f, 0, 2.5f);
        Disc(builder, hole, 0.55f, 0.15f);
        builder.Pipe([hole, new(0, 2.7f, 1.8f), new(0, 1.9f, 1.6f), new(0, 0.8f, 1)], 0.2f);
        builder.Cylinder(new(0, 0.8f, 0.4f), 1.08f, 0.02f, 16);
    }

    private static void IceCore(ModelBuilder builder)
    {
        var centre = new Vector3(0, 3.7f, -0.2f);
        builder.Surface = white;
        builder.Lathe(new(0, 0.4f, 0), [(0, 1.5f), (0.5f, 1.4f), (0.7f, 1.1f)], 16);
        builder.Ring(centre, 2.5f, 0.25f, 28);
        BothSides(side => builder.Beam(new(side * 2.4f, 0.4f, -0.2f), centre + Spoke(270 + side * 50) * 2.5f, 0.6f, 0.45f));
        for (var emitter = 0; emitter < 6; emitter++)
        {
            // The angles run from -10 to 190, which leaves the bottom of the ring open for the
            // ice.
            var spoke = Spoke(emitter * 40 - 10);
            builder.Surface = iron;
            builder.Pipe([centre + spoke * 2.8f, centre + spoke * 1.9f], 0.22f);
            builder.Surface = Walls.Light(frost, 4);
            builder.Pipe([centre + spoke * 1.9f, centre], 0.045f, 5);
        }
        // Keeps the frost light that the last emitter set; the offset brings this thin ring out of
        // the thick one's front.
        builder.Ring(centre + Vector3.UnitZ * 0.24f, 2.5f, 0.05f, 28);
        IceSpikes(builder, new(0, 0.9f, 0), 4.4f, 10);
    }

    private static void SiegeGun(ModelBuilder builder)
    {
        builder.Surface = iron;
        builder.Cylinder(new(0, 0.4f, 0), 1.45f, 0.7f, 20);
        builder.Surface = new(Colour.Hex(0x59604A), 0.55f, 0.3f);
        builder.TaperedBox(new(0, 1.1f, -0.1f), new(3.6f, 2, 2.6f), 0.45f);
        builder.Surface = new(alarm, 0.4f, 0, 3);
        builder.Box(new(0, 1.7f, 1.1f), new(1.8f, 0.14f, 0.1f));
        BothSides(side =>
        {
            // Each barrel is built upright from its own origin and then tipped, so its profile
            // reads as height and radius. At 32 degrees its 4.5 length ends about 6.2 high, below
            // the 6.6 of size.
            Tipped(
                builder,
                new(side * 0.7f, 2.4f, 0),
                32,
                () =>
                {
                    builder.Surface = steel;
                    builder.Lathe(Vector3.Zero, [(0, 0.56f), (1.5f, 0.52f), (1.6f, 0.38f), (3.9f, 0.3f), (3.95f, 0.44f), (4.5f, 0.44f)], 16);
                    builder.Surface = brass;
                    builder.Cylinder(new(0, 1.2f, 0), 0.57f, 0.2f, 16);
                    builder.Cylinder(new(0, 3, 0), 0.38f, 0.15f, 16);
                }
            );
            for (var shell = -1; shell <= 1; shell++)
            {
                var foot = new Vector3(side * 2.3f, 0.4f, shell * 0.85f);
                builder.Surface = brass;
                builder.Cylinder(foot, 0.32f, 1.4f, 12);
                builder.Surface = red;
                builder.Lathe(foot, [(1.4f, 0.32f), (1.8f, 0.24f), (2.2f, 0)]);
            }
        });
    }

    private static void Clockwork(ModelBuilder builder)
    {
        var centre = new Vector3(0, 4.3f, 0.3f);
        builder.Surface = iron;
        builder.TaperedBox(new(0, 0.4f, -0.6f), new(2.6f, 4, 1.4f), 0.4f);
        Gear(builder, new(-1.5f, 1.75f, 0.2f), 1.15f, copper);
        Gear(builder, new(1.6f, 1.6f, 0.2f), 0.95f, steel);
        Gear(builder, centre, 2, brass);
        builder.Surface = new(lamplight, 0.5f, 0, 0.9f);
        Disc(builder, centre, 1.6f, 0.2f);
        builder.Surface = iron;
        // This is 0.04 in front of the dial, so the marks and hands aren't buried in it.
        var face = centre + Vector3.UnitZ * 0.24f;
        for (var hour = 0; hour < 12; hour++)
            builder.Pipe([face + Spoke(hour * 30) * 1.2f, face + Spoke(hour * 30) * 1.52f], 0.06f, 4);
        builder.Pipe([face, face + Spoke(55) * 1.35f], 0.07f, 4);
        builder.Pipe([face, face + Spoke(100) * 0.9f], 0.1f, 4);
        Disc(builder, face, 0.2f, 0.12f);
    }

    private static void Gear(ModelBuilder builder, Vector3 centre, float radius, Surface surface)
    {
        builder.Surface = surface;
        builder.Ring(centre, radius - 0.17f, 0.19f, 24);
        Disc(builder, centre, radius * 0.2f, 0.18f);
        // A multiple of three, so that the spokes, one tooth in three, are evenly spaced: radius
        // 1.15 gives 4 * 3 = 12 teeth and 4 spokes. Below 0.25 there are none.
        var teeth = (int)(radius * 4) * 3;
        for (var tooth = 0; tooth < teeth; tooth++)
        {
            var (from, to) = (tooth % 3 == 0 ? 0 : radius - 0.1f, radius + 0.24f);
            builder.At(
                Matrix4x4.CreateRotationZ(tooth * MathF.Tau / teeth) * Matrix4x4.CreateTranslation(centre),
                () => builder.Box(new(0, (from + to) / 2, 0), new(0.24f, to - from, 0.26f))
            );
        }
    }

    private static void Orrery(ModelBuilder builder)
    {
        var centre = new Vector3(0, 5.1f, 0);
        builder.Surface = iron;
        builder.Lathe(Vector3.Zero, [(0.4f, 1.4f), (0.7f, 1.3f), (0.9f, 0.5f), (1.7f, 0.2f), (3, 0.2f), (3.3f, 0.5f)], 16);
        builder.Surface = brass;
        builder.Ring(centre, 1.7f, 0.11f, 32);
        // Steps of 0.45 radians reach about 129 degrees to either side of the top and leave the
        // bottom free for the stand.
        for (var ray = 0; ray < 11; ray++)
            builder.At(
                Matrix4x4.CreateRotationZ((ray - 5) * 0.45f) * Matrix4x4.CreateTranslation(centre),
                () => builder.Lathe(Vector3.Zero, [(1.75f, 0.13f), (ray % 2 == 0 ? 2.3f : 2.05f, 0)], 4)
            );
        // The radii 1.4, 1.2 and 1 nest inside the brass ring. The tilt comes before the turn
        // about z, so each orbit leans its own way, and its ball is placed in the tilted frame to
        // stay on it.
        for (var orbit = 0; orbit < 3; orbit++)
            builder.At(
                Matrix4x4.CreateRotationX(1.05f) * Matrix4x4.CreateRotationZ(0.5f + orbit * 1.05f) * Matrix4x4.CreateTranslation(centre),
                () =>
                {
                    builder.Surface = brass;
                    builder.Ring(Vector3.Zero, 1.4f - orbit * 0.2f, 0.06f, 28);
                    builder.Surface = white;
                    Ball(builder, Spoke(orbit * 150) * (1.4f - orbit * 0.2f), 0.22f);
                }
            );
        builder.Surface = Walls.Light(lamplight, 3);
        Ball(builder, centre, 0.58f);
    }
}
