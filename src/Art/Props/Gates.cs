/*
 * Makes the models that close a doorway: barred gates, a wing of planks, a sliding panel and one
 * shutter for each ShutterKind. Each sits in a Lazy, so it is built on first read and then shared
 * by later readers. The gates and doors are plain models, while a shutter is an AnimatedProp whose
 * Close and Open motions move the whole model up and down. Shapes take the surface last set on the
 * builder, so the order of statements in the build code matters.
 */
namespace GreyBastion.Art;

/// <summary>Models of gates and doors.</summary>
public static class Gates
{
    /// <summary>The height of a lowered gate, in metres.</summary>
    public const float Height = 3.5f;

    /// <summary>The width of what shuts a doorway, in metres.</summary>
    public const float Width = 5.2f;

    /// <summary>
    /// Half a doorway, 2.6 m, so that a pair of wings or panels fills the 5.2 m.
    /// </summary>
    private const float PanelWidth = Width / 2,
        BarSpacing = 0.4f;

    private static readonly Surface iron = new(Colour.Hex(0x2A2C32), 0.4f, 0.85f),
        red = new(Colour.Hex(0xFF2A1E), 0.3f, 0, 5),
        steel = new(Colour.Hex(0x5A6068), 0.4f, 0.7f),
        yellow = new(Colour.Hex(0xC89A20), 0.5f);

    /// <summary>
    /// Eight bars at 0.4 m make the 3.2 m gate. For the doorway the cast drops any fraction, so the
    /// bars never take up more than Width.
    /// </summary>
    private static readonly Lazy<Model> portcullis = new(static () => Bars(8)),
        widePortcullis = new(static () => Bars((int)(Width / BarSpacing))),
        slidingPanel =
            new(static () =>
                Model.Of(static builder =>
                {
                    builder.Surface = steel;
                    builder.Box(new(0, 1.75f, 0), new(PanelWidth, 3.5f, 0.14f), 0.03f, Sides.Bottom);
                    builder.Surface = iron;
                    // The same two plates go on both faces, each standing 3 cm proud of the slab.
                    // They leave a bare band from 1.5 to 1.9 m, where the yellow stripe runs.
                    for (var side = -1; side <= 1; side += 2)
                    {
                        builder.Box(new(0, 0.85f, side * 0.08f), new(PanelWidth - 0.3f, 1.3f, 0.04f), 0.02f);
                        builder.Box(new(0, 2.6f, side * 0.08f), new(PanelWidth - 0.3f, 1.4f, 0.04f), 0.02f);
                    }
                    builder.Surface = yellow;
                    // The stripe is 2 cm thicker than the slab, so it shows on both faces, and 2
                    // cm shorter, so its ends stay inside the panel's edges.
                    builder.Box(new(0, 1.66f, 0), new(PanelWidth - 0.02f, 0.12f, 0.16f), 0.01f);
                })
            );

    private static readonly Lazy<Model> hingedDoor = new(static () =>
        Model.Of(static builder =>
        {
            var wood = new Surface(Colour.Hex(0x5E4630), 0.85f);
            const int planks = 6;
            for (var i = 0; i < planks; i++)
            {
                // The shade depends on the plank's index rather than on a random draw, so
                // neighbours differ without any stored state.
                builder.Surface = wood with { Albedo = wood.Albedo * (0.85f + 0.3f * Noise.Hash(i)) };
                // The planks run from x = 0, the hinge, to PanelWidth, so turning the model about
                // its own y axis swings the wing. Each is about 0.43 m wide less a 1 cm gap, and
                // they hang from 0.02 to 3.18 m, clear of the floor.
                builder.Box(new((i + 0.5f) * PanelWidth / planks, 1.6f, 0), new(PanelWidth / planks - 0.01f, 3.16f, 0.1f), 0.012f);
            }
            builder.Surface = iron;
            foreach (var y in (ReadOnlySpan<float>)[0.5f, 1.6f, 2.7f])
                builder.Box(new(PanelWidth / 2, y, 0), new(PanelWidth, 0.16f, 0.15f), 0.02f);
            // A ring on each face near the free edge. At 0.1 m from the middle they clear the iron
            // bands, which reach 0.075 m.
            builder.Ring(new(PanelWidth - 0.3f, 1.35f, 0.1f), 0.12f, 0.02f, 10);
            builder.Ring(new(PanelWidth - 0.3f, 1.35f, -0.1f), 0.12f, 0.02f, 10);
        })
    );

    /// <summary>
    /// Enum.GetValues gives the kinds in order of value and Shutter indexes with (int)kind, so the
    /// values of ShutterKind must run from 0 without gaps or duplicates. Otherwise a kind would get
    /// another's model or fall outside the array.
    /// </summary>
    private static readonly Lazy<AnimatedProp>[] shutters =
    [
        .. Enum.GetValues<ShutterKind>()
            .Select(static kind => new Lazy<AnimatedProp>(() =>
                AnimatedProp.Of(
                    [new("Foot", -1, Vector3.Zero)],
                    [Model.Of(builder => BuildShutter(builder, kind))],
                    new(States.Close, 1.2f, static (part, pose) => pose.RootOffset = new(0, RaisedBy * (1 - Ease.InQuad(part)), 0)),
                    new(States.Open, 1.8f, static (part, pose) => pose.RootOffset = new(0, RaisedBy * Ease.InOutQuad(part), 0))
                )
            )),
    ];

    /// <summary>
    /// The lift of an open shutter. Close starts from this height and ends at 0, Open does the
    /// reverse; sharing the value keeps the shutter from jumping when one motion follows the other.
    /// </summary>
    private const float RaisedBy = 3.45f;

    /// <summary>A gate of iron bars, 3.2 m wide, standing on its spikes.</summary>
    public static Model Portcullis => portcullis.Value;

    /// <summary>The same for a doorway.</summary>
    public static Model WidePortcullis => widePortcullis.Value;

    /// <summary>One wing of a door of planks, with its origin at the hinge. Two of them fill a doorway.</summary>
    public static Model HingedDoor => hingedDoor.Value;

    /// <summary>A heavy shutter; "Open" lifts it.</summary>
    public static AnimatedProp Shutter(ShutterKind kind) => shutters[(int)kind].Value;

    /// <summary>One panel of a sliding door. Two of them fill a doorway.</summary>
    public static Model SlidingPanel => slidingPanel.Value;

    /// <summary>
    /// Adds the shape for one kind. Each case keeps the underside at or just above y = 0, because
    /// the motions take an offset of 0 as closed.
    /// </summary>
    private static void BuildShutter(ModelBuilder builder, ShutterKind kind)
    {
        // 5 cm wider than the doorway on each side, so no slit shows at the edges.
        const float Full = Width + 0.1f;
        switch (kind)
        {
            case ShutterKind.Bars:
                builder.Surface = iron;
                for (var i = 0; i < 12; i++)
                    builder.Box(new((i - 5.5f) * 0.45f, 1.75f, 0), new(0.13f, 3.5f, 0.13f), 0.02f);
                for (var i = 0; i < 4; i++)
                    builder.Box(new(0, 0.35f + i * 0.95f, 0), new(Full, 0.16f, 0.2f), 0.02f);
                break;
            case ShutterKind.Blast:
                builder.Surface = steel;
                builder.Box(new(0, 1.75f, 0), new(Full, 3.5f, 0.24f), 0.05f);
                foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                {
                    // Thirteen stripes of 0.4 m cover 5.2 m; the odd count puts yellow at both
                    // ends.
                    for (var i = 0; i < 13; i++)
                    {
                        builder.Surface = i % 2 == 0 ? yellow : iron;
                        builder.Box(new((i - 6) * 0.4f, 0.24f, side * 0.13f), new(0.4f, 0.36f, 0.03f), 0);
                    }
                    builder.Surface = iron;
                    foreach (var x in (ReadOnlySpan<float>)[-1.75f, 1.75f])
                        builder.Box(new(x, 2, side * 0.14f), new(0.5f, 2.7f, 0.06f), 0.02f);
                    builder.Ring(new(0, 1.95f, side * 0.16f), 0.85f, 0.07f, 24);
                    // Each bolt crosses the whole wheel, so three of them at 60° steps make six
                    // spokes. The rotation comes first in the product: the bolt turns about its
                    // own middle and is then moved to the wheel's centre.
                    for (var bolt = 0; bolt < 3; bolt++)
                        builder.At(
                            Matrix4x4.CreateRotationZ(bolt * MathF.PI / 3) * Matrix4x4.CreateTranslation(0, 1.95f, side * 0.15f),
                            () => builder.Box(Vector3.Zero, new(1.6f, 0.1f, 0.06f), 0.02f)
                        );
                }
                break;
            case ShutterKind.Panels:
                for (var i = 0; i < 4; i++)
                {
                    builder.Surface = new(Colour.Hex(0x98A4AA), 0.4f, 0.1f);
                    // Centres are spaced evenly about 0: with i - 1.5, four panels of 1.325 m sit
                    // at ±0.66 and ±1.99 m. The 3 cm taken off each width leaves the seams.
                    builder.Box(new((i - 1.5f) * Full / 4, 1.75f, 0), new(Full / 4 - 0.03f, 3.5f, 0.18f), 0.04f);
                    builder.Surface = new(Colour.Hex(0xA8D8E8), 0.2f, 0, 0.7f);
                    foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                        builder.Box(new((i - 1.5f) * Full / 4, 2.3f, side * 0.09f), new(0.7f, 0.9f, 0.02f), 0.005f);
                }
                builder.Surface = iron;
                foreach (var y in (ReadOnlySpan<float>)[0.12f, 1.4f, 3.38f])
                    builder.Box(new(0, y, 0), new(Full, 0.1f, 0.22f), 0.01f);
                break;
            case ShutterKind.Timber:
                for (var i = 0; i < 12; i++)
                {
                    builder.Surface = new(Colour.Hex(0x76563A) * (0.8f + 0.35f * Noise.Hash(i)), 0.85f);
                    builder.Box(new((i - 5.5f) * Full / 12, 1.75f, 0), new(Full / 12 - 0.015f, 3.5f, 0.18f), 0.02f);
                }
                builder.Surface = iron;
                foreach (var y in (ReadOnlySpan<float>)[0.5f, 1.75f, 3])
                    builder.Box(new(0, y, 0), new(Full, 0.2f, 0.24f), 0.02f);
                break;
            // Kinds without a case of their own get seven slats, 0.5 m apart and 0.48 m high,
            // which fill 0.01 to 3.49 m. The fourth, in the middle, is yellow.
            default:
                for (var i = 0; i < 7; i++)
                {
                    builder.Surface = i == 3 ? yellow : steel;
                    builder.Box(new(0, 0.25f + i * 0.5f, 0), new(Full, 0.48f, 0.22f), 0.05f);
                }
                builder.Surface = iron;
                foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                    builder.Box(new(0, 1.75f, side * 0.12f), new(0.5f, 3.4f, 0.05f), 0.015f);
                break;
        }
    }

    /// <summary>
    /// Builds a gate whose nominal width is count * BarSpacing, centred on x = 0.
    /// </summary>
    private static Model Bars(int count) =>
        Model.Of(builder =>
        {
            builder.Surface = iron;
            for (var i = 0; i < count; i++)
            {
                // Dividing by 2f keeps the half: eight bars run from -1.4 to 1.4 m. Whole-number
                // division would shift an even row by half a spacing.
                var x = (i - (count - 1) / 2f) * BarSpacing;
                builder.Box(new(x, Height / 2 + 0.1f, 0), new(0.1f, Height - 0.2f, 0.1f), 0.015f);
                // The bar ends at 0.2 m and the spike goes on from 0.24 m down to a near point at
                // the floor. The 4 cm overlap hides the joint.
                builder.Lathe(new(x, 0.2f, 0), [(-0.2f, 0.004f), (0.04f, 0.06f)], 4);
            }
            for (var i = 0; i < 4; i++)
                builder.Box(new(0, 0.55f + i * 0.9f, 0), new(count * BarSpacing - 0.1f, 0.13f, 0.15f), 0.02f);
            builder.Surface = red;
            // The red strips lie on the front and back of the second crossbar, at 0.55 + 0.9 =
            // 1.45 m. Move them along if the crossbars move.
            builder.Box(new(0, 1.45f, 0.085f), new(0.9f, 0.05f, 0.02f), 0.005f);
            builder.Box(new(0, 1.45f, -0.085f), new(0.9f, 0.05f, 0.02f), 0.005f);
        });
}
