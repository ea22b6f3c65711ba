namespace GreyBastion.Game;

/// <summary>The live warrior above his name, class, rank, level and experience.</summary>
internal sealed class WarriorCard : Column
{
    private readonly WarriorView view = new() { Grow = 1 };
    private readonly Heading name = new()
    {
        Align = Align.Centre,
        Wraps = false,
        MinTextSize = 14,
    };
    private readonly Note title = new() { Align = Align.Centre };
    private readonly StatRow experience = new(CommonTexts.Experience);

    public WarriorCard()
        : base(6)
    {
        Grow = 1;
        AddRange([view, name, title, new Row(0, Align.Centre) { Children = [experience] }]);
        experience.Width = 250;
    }

    public void Refresh()
    {
        var (profile, warrior) = (SaveDataManager.GetProfile(), StaticHelper.GetCurrentWarrior());
        view.Show(warrior);
        name.Text = warrior.warriorName;
        title.Text =
            $"{(Text)CustomizationTexts.NameOf(warrior.warriorCharacterType)} · {(Text)UpgradeTexts.Rank} {warrior.warriorRank} · "
            + $"{(Text)CommonTexts.Level} {warrior.warriorLv}/{CommonUtil.MaxLevelWarrior}";
        var needed = CommonUtil.CalNextExp(warrior.warriorLv);
        var isMaxLevel = warrior.warriorLv >= CommonUtil.MaxLevelWarrior;
        var gained = isMaxLevel ? profile.userExp : Math.Min(profile.userExp, needed);
        experience.Show(gained, max: isMaxLevel ? 0 : needed);
        experience.Value = ExperienceText.Of(profile, warrior);
    }
}
