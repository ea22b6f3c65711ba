namespace GreyBastion.Game;

/// <summary>
/// Shows gains and losses of the player's values in boxes that slide in and count. A notice also applies its amount to the
/// profile: when its box starts, or earlier if the game saves or ends first.
/// </summary>
public sealed class UINoticeManager : Behaviour
{
    private const int DelayFrames = 10;
    private const int BoxCount = 4;

    private static readonly Singleton<UINoticeManager> singleton = new();

    private readonly UINoticeBoxData[] noticeBoxes = [.. Enumerable.Range(0, BoxCount).Select(static slot => new UINoticeBoxData(slot))];
    private readonly List<UINoticeData> noticeLists = [];
    private int delayFrame = DelayFrames;

    /// <summary>The running game's notice queue, created on first use.</summary>
    public static UINoticeManager instance => singleton.Value ??= Create();

    /// <summary>Queues a gain, or a loss when the amount is negative. For an item the amount is its id.</summary>
    public void AddNotice(GameValueType type, double amount)
    {
        AddNotice(new(type, amount));
        if (type == GameValueType.Coin && amount < 0)
            SoundHandler.Play("PurchaseCoin");
    }

    /// <summary>Queues weapon skill experience, shown with the skill's level and the experience needed for the next.</summary>
    public void AddNotice(GameValueType type, double amount, int level, double max) => AddNotice(new(type, amount, level, max));

    /// <summary>Queues a notice, or merges it into a waiting one of its kind. Item notices are never merged.</summary>
    public void AddNotice(UINoticeData notice)
    {
        if (notice.valueType != GameValueType.GameItem && noticeLists.Find(other => other.valueType == notice.valueType) is { } waiting)
            waiting.addValue += notice.addValue;
        else
            noticeLists.Add(notice);
    }

    /// <summary>Raises each weapon skill that has enough experience by one level; surplus experience is dropped.</summary>
    public static void RefreshSkillExp()
    {
        foreach (var (weapon, skill) in SaveDataManager.GetProfile().userExpSkillMap)
        {
            if (skill.expLevel >= SkillPointFormula.MAXLEVEL || skill.currentExp < SkillPointFormula.CalNextSkillPointLevel(skill.expLevel))
                continue;
            var (effect, value) = SkillPointFormula.GetNextEffect(skill.expLevel, weapon);
            skill.expEffect[effect] = skill.expEffect.GetValueOrDefault(effect) + value;
            (skill.expLevel, skill.currentExp) = (skill.expLevel + 1, 0);
            var message = GameLanguageManager.Format(
                NoticeTexts.WeaponSkillLevelUp,
                ("<WEAPON>", GameLanguageManager.GetStringById(CommonTexts.Weapon(weapon)))
            );
            InterfaceManager.instance?.PlayerMessage(
                value > 0 ? $"{message}\n{GameLanguageManager.GetStringById(CommonTexts.Effect(effect))} +{value}" : message,
                Style.Price
            );
            BattleManager.instance?.player?.RefreshWeaponAndEqiupmentAbilities(false);
            SaveDataManager.SaveUserProfile_Locally();
        }
    }

    /// <inheritdoc/>
    protected override void OnCreate() => ProfileEvents.Current.Saving += ApplyBeforeSave;

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (noticeLists.Count == 0 || delayFrame-- > 0)
            return;
        delayFrame = DelayFrames;
        if (Array.Find(noticeBoxes, static box => box.isDone) is not { } free)
            return;
        var notice = noticeLists[0];
        noticeLists.RemoveAt(0);
        if (notice.Apply())
            SaveDataManager.SaveUserProfile_Locally();
        free.Play(notice, notice.IsSkillExperience ? RefreshSkillExp : null);
    }

    /// <inheritdoc/>
    protected override void OnQuit() => SaveQueued();

    /// <inheritdoc/>
    protected override void OnDestroy()
    {
        ProfileEvents.Current.Saving -= ApplyBeforeSave;
        SaveQueued();
    }

    private static UINoticeManager Create()
    {
        var manager = new UINoticeManager();
        World.Current.Add(
            new NoticeLayer
            {
                Name = "GainNotices",
                Components = [manager],
                Children = [.. manager.noticeBoxes],
            }
        );
        return manager;
    }

    private void ApplyBeforeSave() => noticeLists.ForEach(static notice => notice.Apply());

    private void SaveQueued()
    {
        if (noticeLists.Count == 0)
            return;
        ApplyBeforeSave();
        SaveDataManager.SaveNow();
    }
}
