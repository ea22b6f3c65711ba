/*
 * Shows one contract as a column under a picture of its place. FillInContractMission replaces the
 * whole content and remembers the picture, which Draw then paints behind the first group. Level is
 * static and needs no instance, so other views can show the same row.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A contract's place, name, level, description and reward.</summary>
internal sealed class ContractMissionDetail() : Column(12)
{
    /// <summary>
    /// Shared by the first group and Draw, so that the heading stays on the picture.
    /// </summary>
    private const float PictureHeight = 190;

    private Picture? picture;

    /// <summary>A contract's level, red and with a warning while the warrior is below it.</summary>
    public static Row Level(MapMission contract)
    {
        // A warrior exactly at the level gets no warning: for level 12, 11 is too low and 12 is
        // enough.
        var isHard = StaticHelper.GetCurrentWarrior().warriorLv < Contracts.LevelOf(contract);
        return new(5, across: Align.Centre)
        {
            Children =
            [
                new Image(Icons.Warning, Style.Error, 15) { IsActive = isHard },
                new Label($"{(Text)ContractTexts.RecommendedLevel} {Contracts.LevelOf(contract)}", Style.Small)
                {
                    Colour = isHard ? Style.Error : Style.Gain,
                    Wraps = false,
                },
            ],
        };
    }

    public void FillInContractMission(MapMission contract)
    {
        // Takes the look of the contract's own room, so the picture matches the place.
        picture = FloorPictures.Of(RoomRequest.For(contract.roomId, 0).Theme);
        // Expects a reward that can be displayed; the icon and the name below both need it.
        var reward = DisplayItems.Of(contract.contractReward)!;
        SetChildren([
            new Group
            {
                Height = PictureHeight,
                Children =
                [
                    new Heading(contract.missionId, 28)
                    {
                        Left = 16,
                        Bottom = 12,
                        Outline = 2,
                        Wraps = false,
                    },
                ],
            },
            new Row(10, across: Align.Centre)
            {
                Children =
                [
                    new Image(Contracts.IconOf(contract), Style.Accent, 24),
                    new Heading(GameLanguageManager.GetMissionTypeDesc(contract.missionType), Style.Body) { Grow = 1 },
                    Level(contract),
                ],
            },
            new Label(Contracts.DescriptionOf(contract)),
            new Row(12, across: Align.Centre)
            {
                Children =
                [
                    new QP_LiteIcon(reward, 64),
                    new Column(2)
                    {
                        Grow = 1,
                        Children = [new Note(ContractTexts.Reward), new Heading(ItemLabels.Name(reward), Style.Body)],
                    },
                ],
            },
        ]);
    }

    protected override void Draw(Painter painter)
    {
        // Nothing to paint until a contract has been filled in.
        if (picture == null)
            return;
        FloorImage.Cover(painter, picture, new(Size.X, PictureHeight), false, new(0.5f));
        // The shade must follow the picture, which would otherwise cover it. It deepens to 60%
        // black to keep the heading legible.
        painter.Fill(new(0, 0, Size.X, PictureHeight), Colour.Black.Fade(0), Colour.Black.Fade(0.6f));
    }
}
