using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>An area on the dark-zone map: its picture, name, level and stars.</summary>
internal sealed class DarkZoneAreaButton : Button, ISelectable
{
    private readonly Func<DarkZoneArea> selected;
    private readonly bool isOpen;

    public DarkZoneAreaButton(DarkZoneArea area, Func<DarkZoneArea> selected)
    {
        var profile = SaveDataManager.GetProfile();
        Zone = area;
        this.selected = selected;
        isOpen = area.IsOpen(profile);
        (Width, Height) = (176, 126);
        Sound = Style.TabSound;
        var (stars, colour) = (new StarRow(15), isOpen ? Style.TextColour : Style.Dim);
        stars.FillStar(profile.userMissionData.GetValueOrDefault(area.Number));
        Children =
        [
            new Heading($"{area.Number}", 24)
            {
                Left = 10,
                Top = 4,
                Outline = 1.5f,
                Colour = colour,
                Wraps = false,
            },
            new Image(Icons.Lock, Style.Dim, 24)
            {
                Right = 8,
                Top = 8,
                IsActive = !isOpen,
            },
            new Column(3, across: Align.Start)
            {
                Left = 10,
                Bottom = 8,
                Children =
                [
                    new Heading(DarkZoneTexts.AreaName(area.Number), Style.Small)
                    {
                        Outline = 1.5f,
                        Colour = colour,
                        Wraps = false,
                    },
                    stars,
                ],
            },
            new Label($"{(Text)MapTexts.Boss} {(Text)CommonTexts.LevelPrefix}{area.Boss.level}", Style.Tiny)
            {
                Right = 8,
                Bottom = 8,
                Outline = 1.5f,
                Colour = colour,
                Wraps = false,
            },
        ];
    }

    public DarkZoneArea Zone { get; }

    public bool IsSelected => selected() == Zone;

    /// <inheritdoc/>
    protected override bool IsChosen => IsSelected;

    protected override void Draw(Painter painter)
    {
        var box = new Box(0, 0, Size.X, Size.Y);
        painter.Shadow(box, IsSelected ? Style.Accent.Fade(0.55f) : Colour.Black.Fade(0.6f), 3, 16);
        FloorImage.Cover(painter, FloorPictures.Of(Themes.DarkZone(Zone.Number)), Size, !isOpen, new(0.5f), 1.2f);
        painter.Fill(box, Colour.Black.Fade(0), Colour.Black.Fade(0.6f));
        painter.Border(
            box,
            IsSelected ? Style.Accent
                : IsHovered ? Style.TextColour
                : Style.Line,
            3,
            IsSelected ? 2.5f : 1.5f
        );
    }
}
