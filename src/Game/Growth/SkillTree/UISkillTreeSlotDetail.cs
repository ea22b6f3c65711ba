using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>What the selected slot gives and costs, with the button that learns it.</summary>
internal sealed class UISkillTreeSlotDetail : Section
{
    private readonly Image icon = new() { Height = 150 };
    private readonly Heading title = new(size: 26) { Align = Align.Centre };
    private readonly Note level = new(size: Style.Body) { Align = Align.Centre };
    private readonly Label gain =
            new()
            {
                Align = Align.Centre,
                Colour = Style.Gain,
                TextSize = 18,
            },
        total = new() { Align = Align.Centre },
        state = new() { Align = Align.Centre, IsBold = true };
    private readonly Note totalHeading = new(UpgradeTexts.Total) { Align = Align.Centre };
    private readonly Heading stars = new(size: 26) { Wraps = false };
    private readonly CrossableIcon star = new(Icons.Star, Style.Price, 28);
    private readonly Row price;
    private readonly TextButton learnButton;

    public UISkillTreeSlotDetail(Action learn)
    {
        Grow = 1;
        price = new Row(8, Align.Centre, Align.Centre) { Children = [star, stars] };
        learnButton = new TextButton(UpgradeTexts.Learn)
        {
            IsMain = true,
            AsksFirst = true,
            Height = 46,
            Clicked = learn,
        };
        AddRange([icon, title, level, gain, new Spacer(), totalHeading, total, new Spacer(), state, price, learnButton]);
    }

    /// <summary>The button that learns the slot; hidden unless the slot is available.</summary>
    public Button LearnButton => learnButton;

    public void Show(UISkillTreeSlotData slot)
    {
        var (skill, number) = (slot.skillType, slot.skillLevel);
        var cost = SkillTreeServerManager.getSkillTreeUnlockByStarCount(skill, number);
        (icon.Picture, icon.IsGrey) = (Sprites.getSkillIcon(skill), slot.Status == SkillSlotStatus.Locked);
        (title.Text, title.Colour) = (SkillDescriptions.Title(skill), slot.Colour);
        level.Text = $"{(Text)CommonTexts.Level} {number}/{SkillTreeServerManager.getMaxSkillLevel(skill)}";
        (gain.Text, total.Text) = (SkillDescriptions.Describe(skill, 1), SkillDescriptions.Describe(skill, number));
        totalHeading.IsActive = total.IsActive = number > 1;
        star.IsMissing = cost > SkillTreeServerManager.FreeStars(SaveDataManager.GetProfile());
        (stars.Text, stars.Colour) = ($"{cost}", star.IsMissing ? Style.Error : Style.TextColour);
        (price.IsActive, learnButton.IsActive) = (slot.Status != SkillSlotStatus.Unlocked, slot.Status == SkillSlotStatus.Available);
        state.IsActive = !learnButton.IsActive;
        (state.Text, state.Colour) =
            slot.Status == SkillSlotStatus.Locked && SkillTreeServerManager.Requirement(skill, number) is var (needed, neededLevel)
                ? (
                    (Text)
                        GameLanguageManager.Format(
                            UpgradeTexts.Requires,
                            ("<NAME>", $"{(Text)SkillDescriptions.Title(needed)}"),
                            ("<LEVEL>", neededLevel)
                        ),
                    Style.Error
                )
                : ((Text)UpgradeTexts.Learned, Style.Gain);
    }
}
