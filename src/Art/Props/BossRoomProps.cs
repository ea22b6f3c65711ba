/*
 * Builds the boss room door in code on the first read of Door and hands the same prop to later
 * readers. BuildDoor draws the whole gate into one model that hangs on a single joint, so the
 * Close and Open motions move all of it by setting the root offset alone. Close is listed first
 * and is therefore the animation the prop starts in.
 */
namespace GreyBastion.Art;

/// <summary>The door of boss rooms.</summary>
public static class BossRoomProps
{
    /// <summary>
    /// RaisedBy is less than DoorHeight: the lower edge of the raised door stops 3.5 above the
    /// floor, and its top edge reaches 7.9.
    /// </summary>
    private const float DoorWidth = 5.9f,
        DoorHeight = 4.4f,
        RaisedBy = 3.5f;

    /// <summary>The colour of the door's emblem and light.</summary>
    public static readonly Colour Warning = Colour.Hex(0xFF3A24);

    private static readonly Surface iron = new(Colour.Hex(0x2A2C32), 0.45f, 0.8f),
        brass = new(Colour.Hex(0x9A7434), 0.35f, 0.9f);

    private static readonly Lazy<AnimatedProp> door = new(static () =>
        AnimatedProp.Of(
            [new("Foot", -1, Vector3.Zero)],
            [Model.Of(BuildDoor)],
            new(
                States.Close,
                0.5f,
                static (progress, pose) => pose.RootOffset = new(0, RaisedBy * (1 - Ease.InQuad(progress)), 0),
                Events: [new(0.98f, AnimationEvent.ShakeCamera, 0.25f)]
            ),
            new(States.Open, 0.9f, static (progress, pose) => pose.RootOffset = new(0, RaisedBy * Ease.OutQuad(progress), 0))
        )
    );

    /// <summary>An iron gate with a glowing eye on both faces; "Open" lifts it.</summary>
    public static AnimatedProp Door => door.Value;

    private static void BuildDoor(ModelBuilder builder)
    {
        builder.Surface = iron;
        builder.Box(new(0, DoorHeight / 2, 0), new(DoorWidth, DoorHeight, 0.3f), 0.04f);
        foreach (var heading in (ReadOnlySpan<float>)[0, 180])
            builder.At(
                Vector3.Zero,
                heading,
                () =>
                {
                    // Set again for each face, because the pass before it ends on the glowing
                    // surface.
                    builder.Surface = brass;
                    foreach (var y in (ReadOnlySpan<float>)[0.3f, 3.5f])
                        builder.Box(new(0, y, 0.17f), new(DoorWidth, 0.22f, 0.06f), 0.02f);
                    foreach (var x in (ReadOnlySpan<float>)[-2.5f, -1.45f, 1.45f, 2.5f])
                        builder.Box(new(x, 1.9f, 0.17f), new(0.18f, 3, 0.06f), 0.02f);
                    builder.Ring(new(0, 1.9f, 0.18f), 0.8f, 0.07f, 20);
                    for (var ray = 0; ray < 12; ray++)
                    {
                        // Twelve rays stand 30 degrees apart, and 0.26 radians is about 15
                        // degrees, so no ray points straight up or sideways. They end at 1.22,
                        // short of the inner uprights, whose near edge is at 1.45 - 0.09 = 1.36.
                        var (sin, cos) = MathF.SinCos(ray * MathF.Tau / 12 + 0.26f);
                        builder.Pipe([new(cos * 0.85f, 1.9f + sin * 0.85f, 0.17f), new(cos * 1.22f, 1.9f + sin * 1.22f, 0.17f)], 0.035f, 5);
                    }
                    builder.Surface = new(Warning, 0.3f, 0, 3);
                    builder.Ring(new(0, 1.9f, 0.17f), 0.52f, 0.035f, 20);
                    builder.Box(new(0, 1.9f, 0.17f), new(0.12f, 0.7f, 0.06f), 0.02f);
                }
            );
    }
}
