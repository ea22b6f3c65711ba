namespace GreyBastion.Game;

/// <summary>Queues notices of gains and losses, which change the profile as they are shown.</summary>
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
            Line(InGame("Gain", () => Queue(Read(amount))), InGame("Lose", () => Queue(-Read(amount)))),
        ];

    private void Queue(int change)
    {
        var (value, notices) = ((GameValueType)kind.Selected, UINoticeManager.instance);
        if (UINoticeManager.getIsSkillExperience(value))
        {
            var weapon = (WeaponType)(value - GameValueType.PunchExperience);
            var level = SaveDataManager.GetProfile().userExpSkillMap.GetValueOrDefault(weapon)?.expLevel ?? 1;
            notices.AddNotice(value, change, level, SkillPointFormula.CalNextSkillPointLevel(level));
        }
        else
            notices.AddNotice(value, change);
    }
}
