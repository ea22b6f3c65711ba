namespace GreyBastion.Game;

/// <summary>
/// Shows in small boxes at the left edge what the player has been paid or charged. What is queued while another of its kind still waits is
/// added to that one.
/// </summary>
public sealed class UINoticeManager : NoticeLayer
{
    private const int _defaultDelayFrame = 10;

    private const float FirstTop = 24,
        FirstTopInHub = 490,
        LeftInHub = 340,
        BelowTasks = 16,
        Distance = 51;

    private static readonly Singleton<UINoticeManager> singleton = new();

    private readonly UINoticeBox[] noticeBoxes = [new(), new()];
    private readonly List<UINoticeData> noticeLists = [];
    private int _delayFrame = _defaultDelayFrame;

    private UINoticeManager() => Children = [.. noticeBoxes];

    /// <summary>The boxes stand below the tasks. In the hub these fill the left edge, and the boxes stand beside them.</summary>
    private static float UpperEdge =>
        MapManager.IsInHub ? FirstTopInHub
        : InterfaceManager.instance?.taskGroup is { IsSeen: true, Size.Y: > 0 } tasks ? tasks.Bounds.Bottom + BelowTasks
        : FirstTop;

    /// <summary>The running game's notices, created on first use.</summary>
    public static UINoticeManager instance => singleton.Value ??= World.Current.Add(new UINoticeManager());

    /// <inheritdoc/>
    /// <remarks>A full page shows the same in its purse, and its title and lists stand here.</remarks>
    protected override float DrawOpacity => PageStack.HasTitleBar ? 0 : base.DrawOpacity;

    /// <summary>A plus for gains.</summary>
    public static string getValueSymbol(double value) => value >= 1 ? "+" : "";

    /// <summary>Whether a kind is the experience of a weapon skill that shows its level. Rifles show a plain number.</summary>
    public static bool getIsSkillExperience(GameValueType kind) =>
        kind is >= GameValueType.PunchExperience and <= GameValueType.TwoHandAxeExperience;

    /// <summary>Queues an amount that the profile has gained or lost.</summary>
    public void AddNotice(GameValueType kind, double amount)
    {
        AddNotice(new UINoticeData(kind, amount));
        if (kind == GameValueType.Coin && amount < 0)
            SoundHandler.Play("PurchaseCoin");
    }

    /// <summary>Queues experience of a weapon skill, with its level and what the next one needs.</summary>
    public void AddNotice(GameValueType kind, double amount, int level, double maximum) =>
        AddNotice(new UINoticeData(kind, amount, level, maximum));

    /// <summary>Queues a notice.</summary>
    public void AddNotice(UINoticeData notice)
    {
        var isItem = notice.valueType == GameValueType.GameItem;
        if (isItem && StaticWeaponData.instance.GetItemById((int)notice.addValue) == null)
            return;
        var waiting = isItem ? -1 : noticeLists.FindIndex(other => other.valueType == notice.valueType);
        if (waiting < 0)
            noticeLists.Add(notice);
        else
            noticeLists[waiting] = noticeLists[waiting] with { addValue = noticeLists[waiting].addValue + notice.addValue };
        Animate();
    }

    /// <summary>Raises each weapon skill that has the experience by one level. What is left over is lost.</summary>
    public static void RefreshSkillExp()
    {
        var hasGrown = false;
        foreach (var (weapon, skill) in SaveDataManager.GetProfile().userExpSkillMap)
        {
            if (skill.expLevel >= SkillPointFormula.MAXLEVEL || skill.currentExp < SkillPointFormula.CalNextSkillPointLevel(skill.expLevel))
                continue;
            var (effect, value) = SkillPointFormula.GetNextEffect(skill.expLevel, weapon);
            var message = $"{(Text)CommonTexts.Weapon(weapon)} {(Text)ForgeTexts.LevelUp}";
            if (effect != EffectType.None)
            {
                skill.expEffect[effect] = skill.expEffect.GetValueOrDefault(effect) + value;
                message += $"\n{(Text)CommonTexts.Effect(effect)} + {value}";
            }
            (skill.expLevel, skill.currentExp, hasGrown) = (skill.expLevel + 1, 0, true);
            InterfaceManager.instance?.PlayerMessage(message, Style.Price);
        }
        if (hasGrown)
            BattleManager.instance?.player?.Stats.RefreshWeaponAndEquipmentAbilities(false);
    }

    /// <inheritdoc/>
    protected override bool Step()
    {
        if (noticeLists.Count == 0)
            return false;
        if (MapManager.onLoading || Cutscene.IsPlaying || _delayFrame-- > 0)
            return true;
        _delayFrame = _defaultDelayFrame;
        var free = Array.FindIndex(noticeBoxes, static box => box.noticeData == null);
        if (free < 0)
            return true;
        var next = noticeLists[0];
        noticeLists.RemoveAt(0);
        (noticeBoxes[free].Left, noticeBoxes[free].Top) = (MapManager.IsInHub ? LeftInHub : Style.Margin, UpperEdge + free * Distance);
        noticeBoxes[free].Show(next, NoticeValues.Of(next.valueType) - next.addValue);
        return true;
    }
}
