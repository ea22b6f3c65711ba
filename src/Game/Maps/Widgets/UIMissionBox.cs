using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A mission as a button: its picture, number, type and stars.</summary>
public sealed class UIMissionBox : Button
{
    private readonly FloorImage picture = new();
    private readonly Image boss = new()
    {
        Top = 2,
        Right = 4,
        Bottom = 0,
        Width = 96,
    };
    private readonly Image emblem = new(Icons.Sword, null, 26) { Top = 10, Right = 10 };
    private readonly Heading areaId = new(size: 20)
    {
        Left = 12,
        Top = 8,
        Outline = 1.5f,
        Wraps = false,
    };
    private readonly Label missionTitle = new()
    {
        TextSize = Style.Small,
        IsBold = true,
        Outline = 1.5f,
        Wraps = false,
    };
    private readonly Note requirement = new(size: Style.Tiny)
    {
        Right = 12,
        Bottom = 9,
        Colour = Style.Price,
        IsBold = true,
        Outline = 1.5f,
        Wraps = false,
    };
    private readonly StarRow stars = new(16);

    /// <summary>An empty box.</summary>
    public UIMissionBox() =>
        Children = [
            picture,
            boss,
            emblem,
            areaId,
            requirement,
            new Column(3, across: Align.Start)
            {
                Left = 12,
                Bottom = 9,
                Children = [missionTitle, stars],
            },
        ];

    /// <summary>The mission that it shows.</summary>
    public MapMission Mission { get; private set; } = null!;

    /// <summary>Whether it is framed as the chosen or the next mission.</summary>
    public bool IsSelected { get; set; }

    /// <summary>A locked box greys its picture instead of fading.</summary>
    protected override bool IsDim => false;

    /// <summary>Shows a mission, locked if there is a reason.</summary>
    public void FillInMission(MapMission mission, Text lockReason = default)
    {
        (Mission, DisabledReason) = (mission, () => lockReason);
        var isLocked = !lockReason.IsEmpty;
        picture.FloorId = mission.floorId;
        picture.Session = mission.sessionId;
        picture.IsGrey = isLocked;
        boss.IsGrey = isLocked;
        boss.Picture = MissionLabels.BossPicture(mission);
        boss.Tint = Colour.White * (isLocked ? 0.5f : 1);
        (emblem.Icon, emblem.IsActive) = (isLocked ? Icons.Lock : MissionLabels.IconOf(mission), isLocked || boss.Picture == null);
        (areaId.Text, missionTitle.Text) = (MissionLabels.Number(mission), MissionLabels.TypeName(mission));
        areaId.Colour = missionTitle.Colour = emblem.Tint = isLocked ? Style.Dim : Style.TextColour;
        stars.FillStar(TowerProgress.ScoreOf(SaveDataManager.GetProfile(), mission));
    }

    /// <summary>Names what the story asks for before this mission; empty for nothing.</summary>
    public void ShowRequirement(Text text)
    {
        requirement.Text = text;
        if (!text.IsEmpty)
            (emblem.Icon, emblem.IsActive, picture.IsGrey) = (Icons.Lock, true, true);
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter) =>
        painter.Shadow(
            new(0, 0, Size.X, Size.Y),
            IsSelected ? MissionLabels.AccentOf(Mission.floorId).Fade(0.5f) : Colour.Black.Fade(0.5f),
            3,
            14
        );

    /// <inheritdoc/>
    protected override void DrawOver(Painter painter)
    {
        var line =
            IsSelected ? MissionLabels.AccentOf(Mission.floorId)
            : IsHovered ? Style.TextColour
            : Style.Line;
        painter.Border(new(-1, -1, Size.X + 2, Size.Y + 2), line, 3, IsSelected ? 2.5f : 1.5f);
        base.DrawOver(painter);
    }
}
