/*
 * Builds two meshes on first read and keeps them: a run of 96 steps and one segment of the shaft
 * around it. Both follow the same slope, Step, so copies of the segment placed Space apart join
 * end to end. Space is twelve steps, 3 m up and 6 m forward. A change to Tread or Riser alters
 * stairs, beams and offset together.
 */
namespace GreyBastion.Art;

/// <summary>The endless escalator between the floors. It rises along +z, and the rider's step is at the origin.</summary>
public static class Escalator
{
    private const float Tread = 0.5f,
        Riser = 0.25f;
    private const int StepsPerSegment = 12,
        StepsEachWay = 48;

    private static readonly Surface steel = new(Colour.Hex(0x565C60), 0.45f, 0.7f),
        iron = new(Colour.Hex(0x24272C), 0.55f, 0.5f),
        concrete = new(Colour.Hex(0x5A6068), 0.9f);

    /// <summary>The offset from one segment of the shaft to the next, up the stairs.</summary>
    public static Vector3 Space => Step * StepsPerSegment;

    /// <summary>The steps, which move with the rider.</summary>
    public static MeshData Stairs => field ??= Model.Of(BuildStairs).Plain!;

    /// <summary>One segment of the shaft: balustrades, walls, an arch and its lamps.</summary>
    public static MeshData Segment => field ??= Model.Of(BuildSegment).Plain!;

    private static Vector3 Step => new(0, Riser, Tread);

    private static void BuildStairs(ModelBuilder builder)
    {
        builder.Occludes = false;
        // The run reaches from 48 steps below the rider to 47 above, so it is one step longer
        // downwards.
        for (var i = -StepsEachWay; i < StepsEachWay; i++)
        {
            builder.Surface = steel;
            // Lowering the box by half a riser puts the top of step 0 at y = 0, under the rider's
            // feet. The sides named last are the ones left out.
            builder.Box(Step * i - new Vector3(0, Riser / 2, 0), new(1.9f, Riser, Tread), 0, Sides.Bottom | Sides.Left | Sides.Right);
            builder.Surface = new(Colour.Hex(0xC8962A), 0.7f);
            // The yellow nosing stands 5 mm above the tread and 5 mm in front of it, so that no
            // faces coincide and flicker.
            builder.Box(Step * i + new Vector3(0, -0.015f, 0.02f - Tread / 2), new(1.9f, 0.04f, 0.05f), 0, Sides.Bottom | Sides.Left | Sides.Right);
        }
    }

    private static void BuildSegment(ModelBuilder builder)
    {
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            Along(iron, side * 1.08f, 0.25f, 0.22f, 1.2f);
            Along(steel, side * 1.08f, 0.98f, 0.12f, 0.08f);
            Along(Walls.Light(Style.Accent, 2), side * 0.96f, 0.3f, 0.03f, 0.03f);
            Along(concrete, side * 1.9f, -0.3f, 1.5f, 0.1f);
            Along(concrete, side * 2.7f, 2, 0.1f, 4.6f);
            Along(steel, side * 2.55f, 2.9f, 0.16f, 0.16f);
            Along(new(Colour.Hex(0x7A3A24), 0.7f, 0.3f), side * 2.58f, 2.55f, 0.1f, 0.1f);
            // The arch stands at the segment's start alone; the next segment brings the one at the
            // far end.
            builder.Surface = iron;
            builder.Box(new(side * 2.5f, 2, 0), new(0.4f, 5, 0.5f), 0.05f);
            builder.Surface = Walls.Light(Colour.Hex(0xFFC478));
            builder.Box(new(side * 2.28f, 2, 0), new(0.05f, 1.1f, 0.1f));
        }
        Along(concrete, 0, 4.4f, 5.4f, 0.1f);
        builder.Surface = iron;
        builder.Box(new(0, 4.1f, 0), new(5.2f, 0.5f, 0.5f), 0.05f);
        builder.Surface = Walls.Light(Colour.Hex(0xFFC478));
        builder.Box(new(0, 3.83f, 0), new(2, 0.05f, 0.14f));

        // Runs a beam parallel to the stairs for exactly one segment. It leaves its surface set on
        // the builder, so a box that follows must choose its own.
        void Along(Surface surface, float x, float y, float width, float height)
        {
            builder.Surface = surface;
            builder.Beam(new(x, y, 0), new Vector3(x, y, 0) + Space, width, height, 0);
        }
    }
}
