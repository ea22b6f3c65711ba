/*
 * Builds the console tab that adds or takes an amount of a chosen kind and shows the matching
 * notice. Both buttons end in Change, with the sign telling gain from loss.
 */
namespace GreyBastion.Game;

/// <summary>Gives and takes what the player has, and shows it as notices.</summary>
internal sealed class GainsTab : ToolTab
{
    private readonly TextField amount = Number(100);
    private readonly DropDown kind = new()
    {
        Width = 300,
        Options = [.. Enum.GetValues<GameValueType>().Select(static kind => (Text)$"{kind}")],
    };

    public GainsTab(DeveloperConsole console)
        : base(console) =>
        Children = [
            Line(Caption("Kind"), kind, Caption("Amount or item"), amount),
            Line(InGame("Gain", () => Change(Read(amount))), InGame("Lose", () => Change(-Read(amount)))),
        ];

    /// <summary>
    /// The selected index is cast straight to GameValueType, so its values must run from 0 without
    /// gaps. Likewise, skill experience kinds must follow PunchExperience in WeaponType's order:
    /// two after it means weapon type 2.
    /// </summary>
    private void Change(int change)
    {
        var (value, notices) = ((GameValueType)kind.Selected, UINoticeManager.instance);
        NoticeValues.Add(value, change);
        if (UINoticeManager.getIsSkillExperience(value))
        {
            var weapon = (WeaponType)(value - GameValueType.PunchExperience);
            var level = SaveDataManager.GetProfile().userExpSkillMap.GetValueOrDefault(weapon)?.expLevel ?? 1;
            notices.AddNotice(value, change, level, SkillPointFormula.CalNextSkillPointLevel(level));
            UINoticeManager.RefreshSkillExp();
        }
        else
            notices.AddNotice(value, change);
    }
}
