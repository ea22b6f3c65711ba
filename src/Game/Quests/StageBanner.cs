/*
 * Draws a stage's title and area name over a floor picture, using the stage's number as the floor
 * number.
 */
namespace GreyBastion.Game;

/// <summary>A stage's name over a picture of its floor.</summary>
internal sealed class StageBanner : Panel
{
    private readonly int floor;

    public StageBanner(MainQuestStage stage)
    {
        (floor, Padding, Layout) = (stage.Number, 24, Layout.Column(2, Align.End));
        Children =
        [
            new Heading(QP_MainMission.TitleOf(stage), 38) { Outline = 2 },
            new Label(GameLanguageManager.GetAreaNameByFloorNumber(floor, 1), 18) { Outline = 1.5f },
        ];
    }

    protected override void Draw(Painter painter)
    {
        var box = new Box(0, 0, Size.X, Size.Y);
        FloorImage.Cover(painter, FloorPictures.Of(floor), Size, isGrey: false, new(0.5f));
        // Painted after the picture and before the border, this shade fades to nothing across the
        // banner, so one side of the picture stays clear.
        painter.FillAcross(box, Style.Glass, Style.Glass.Fade(0));
        painter.Border(box, Style.Line);
    }
}
