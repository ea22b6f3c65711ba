namespace GreyBastion.Game;

/// <summary>The tower from outside with an icon at each floor. A drag or the wheel moves up and down.</summary>
public sealed class UIMapDragger : ScrollView
{
    private const int PictureWidth = 900,
        PictureHeight = 1400;
    private const float FloorHeight = 2,
        IconGap = 36;

    private static readonly Viewpoint eye = new(new(0, 14, -120), Angles.Rotation(-1.9f, 0, 0), 20);
    private static readonly WorldLocal<Picture[]> pictures = new(static () => [Render(Colour.Hex(0x1E2A3C)), Render(Colour.Hex(0x2C1440))]);

    /// <summary>The tower, whose icons report their floor.</summary>
    public UIMapDragger(Action<int> chosen)
    {
        Icons = [.. Enumerable.Range(1, TowerProgress.Floors).Select(floor => new UIAreaIcon(floor) { Clicked = () => chosen(floor) })];
        foreach (var icon in Icons)
        {
            icon.Area = new(0.5f, HeightOf(icon.Floor), 0, 0);
            if (icon.Floor % 2 == 0)
                icon.Left = IconGap;
            else
                icon.Right = IconGap;
        }
        Add(new Facade(this) { Height = PictureHeight, Children = [.. Icons.Reverse()] });
    }

    /// <summary>The floors' icons, from the lowest.</summary>
    public IReadOnlyList<UIAreaIcon> Icons { get; }

    /// <summary>Whether it has the look of hard mode.</summary>
    public bool IsHard { get; set; }

    /// <summary>The floor nearest to the middle of the view.</summary>
    public int FloorInView => Icons.MinBy(icon => MathF.Abs(DistanceOf(icon.Floor) - Distance))!.Floor;

    /// <summary>The scroll distance that puts a floor in the middle.</summary>
    public float DistanceOf(int floor) => HeightOf(floor) * PictureHeight - Size.Y / 2;

    private static float HeightOf(int floor) =>
        eye.Project(new(0, (floor - 0.5f) * FloorHeight, -6), PictureWidth / (float)PictureHeight).Y;

    private static Picture Render(Colour sky)
    {
        // A slow machine would stop for a moment to draw a large one.
        var size = World.Current.Stage.Level == 0 ? 0.65f : 1;
        return new(
            (int)(PictureWidth * size),
            (int)(PictureHeight * size),
            new Portrait(TitleStage.Tower)
            {
                Eye = eye,
                Mood = TitleStage.Night with
                {
                    Fog = sky,
                    Sky = sky * 2.2f,
                    FogDensity = 0.1f,
                    KeyFrom = new(0.9f, 0.55f, -0.5f),
                    AmbientParticles = null,
                },
            }
        );
    }

    private sealed class Facade(UIMapDragger view) : Element
    {
        protected override void Draw(Painter painter)
        {
            painter.Picture(
                pictures.Value[view.IsHard ? 1 : 0],
                new((Size.X - PictureWidth) / 2, 0, PictureWidth, PictureHeight),
                Colour.White
            );
            var shown = view
                .Icons.Where(static icon => icon.IsActive)
                .Select(icon => new Vector2(Size.X / 2, HeightOf(icon.Floor) * Size.Y))
                .ToArray();
            var line = (view.IsHard ? MissionLabels.HardColour : Style.Accent).Fade(0.8f);
            painter.Stroke(shown[0], shown[^1], line, 2);
            foreach (var (index, stop) in shown.Index())
            {
                painter.Stroke(stop, stop + new Vector2(index % 2 == 0 ? -IconGap : IconGap, 0), line, 2);
                painter.Fill(new(stop.X - 6, stop.Y - 6, 12, 12), line, null, 6);
            }
        }
    }
}
