using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A floor's model from above, with a room for each mission. A drag across it asks for the next floor.</summary>
public sealed class UIMissionFloor : Button
{
    private const int PictureWidth = 1200,
        PictureHeight = 720,
        RoomSide = 4;
    private const float DragDistance = 120;

    private static readonly (int X, int Z)[] rooms = [(26, 30), (29, 36), (33, 30), (37, 36), (40, 30)];
    private static readonly Viewpoint eye = new(
        new Vector3(35, 0, 34.6f) * RoomPlan.Tile - Vector3.Transform(Vector3.UnitZ * 62, Angles.Rotation(70, 0, 0)),
        Angles.Rotation(70, 0, 0),
        28
    );
    private static readonly WorldLocal<Dictionary<int, Picture>> pictures = new(static () => []);

    private float dragged;

    /// <summary>A view that reports a drag as one floor up or down.</summary>
    public UIMissionFloor(Action<int> moved)
    {
        IsFocusable = false;
        Bounces = false;
        Sound = null;
        Clips = true;
        (DragStarted, Dragged) = (() => dragged = 0, by => dragged += by.X);
        Dropped = _ =>
        {
            if (MathF.Abs(dragged) > DragDistance)
                moved(-MathF.Sign(dragged));
        };
    }

    /// <summary>The floor's number.</summary>
    public int Floor { get; set; } = 1;

    /// <summary>Whether its lights are on.</summary>
    public bool IsLit { get; set; }

    /// <summary>The anchor of a mission's room.</summary>
    public static Box AreaOf(int session)
    {
        var (x, z) = rooms[session - 1];
        var at = eye.Project(new Vector3(x + RoomSide / 2f, 0, z + RoomSide / 2f) * RoomPlan.Tile, PictureWidth / (float)PictureHeight);
        return new(at.X, at.Y, 0, 0);
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        var (box, picture) = (
            new Box(0, 0, Size.X, Size.Y),
            pictures.Value.GetValueOrDefault(Floor) ?? (pictures.Value[Floor] = Render(Floor))
        );
        painter.Fill(box, Colour.Hex(0x0B1018));
        painter.Picture(picture, box, Colour.White * (IsLit ? 1 : 0.4f), !IsLit);
        for (var session = 1; session < rooms.Length; session++)
            painter.Stroke(AreaOf(session).Centre * Size, AreaOf(session + 1).Centre * Size, Style.Accent.Fade(IsLit ? 0.6f : 0.15f), 2);
        painter.Border(box, Style.Line);
    }

    private static Picture Render(int floor)
    {
        var theme = Themes.Of(floor);
        return new(
            PictureWidth,
            PictureHeight,
            new Portrait(() => Model(theme))
            {
                Eye = eye,
                Mood = theme.Mood with
                {
                    Fog = Colour.Hex(0x0B1018),
                    FogDensity = 0,
                    KeyStrength = 0.55f,
                    FillStrength = 0.9f,
                    AmbientParticles = null,
                },
            }
        );
    }

    private static SceneObject Model(Theme theme)
    {
        var plan = new RoomPlan();
        var chambers = rooms
            .Select(room => plan.AddChamber(ChamberRole.Hall, room.X, room.Z, RoomSide, RoomSide, 4.5f, isOnMainPath: false))
            .ToArray();
        var props = chambers.SelectMany(
            (chamber, index) =>
                FloorPictures.Furnish(chamber, theme, index).Where(static placed => placed.Prop.Placement != PropPlacement.Centre)
        );
        return RoomFactory.Scenery(plan, theme, [.. props], hasCeiling: false);
    }
}
