using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A button that shows a lock, and says what it needs, until the player meets a requirement.</summary>
public sealed class LockedButton : TextButton
{
    private readonly LockedButtonType lockedButtonType;
    private readonly int lockedButtonReq;
    private readonly Icon? unlockedIcon;

    /// <param name="text">The button's text.</param>
    /// <param name="type">The kind of requirement.</param>
    /// <param name="requirement">A level, a mission id, an intro step or a PvP level.</param>
    /// <param name="icon">The icon once it is unlocked.</param>
    public LockedButton(Text text, LockedButtonType type, int requirement, Icon? icon = null)
        : base(text, icon)
    {
        (lockedButtonType, lockedButtonReq, unlockedIcon) = (type, requirement, icon);
        DisabledReason = () => keepPassAction ? default : Reason(type, requirement);
    }

    /// <summary>Whether <c>Clicked</c> runs even while it is locked; the action then asks <see cref="IsUnlocked"/>.</summary>
    public bool keepPassAction { get; init; }

    /// <summary>Whether the player meets the requirement.</summary>
    public bool IsUnlocked => IsMet(lockedButtonType, lockedButtonReq);

    /// <summary>What the player still needs, as any button's <c>DisabledReason</c>; empty when the requirement is met.</summary>
    public static Text Reason(LockedButtonType type, int requirement)
    {
        if (IsMet(type, requirement))
            return default;
        var value = type == LockedButtonType.Mission ? $"{requirement % 100000 / 100}.{requirement % 100}" : $"{requirement}";
        return GameLanguageManager.Format(PageTexts.UnlocksAtLevel + (type - LockedButtonType.Level), ("<VALUE>", value));
    }

    /// <inheritdoc/>
    protected override void ActiveChanged()
    {
        base.ActiveChanged();
        Animate();
    }

    /// <inheritdoc/>
    protected override bool Step()
    {
        Icon = IsUnlocked ? unlockedIcon : Icons.Lock;
        return base.Step() | !IsUnlocked;
    }

    private static bool IsMet(LockedButtonType type, int requirement) =>
        type switch
        {
            LockedButtonType.Level => StaticHelper.GetCurrentWarrior().warriorLv >= requirement,
            LockedButtonType.Mission => SaveDataManager.GetProfile().userMissionData.ContainsKey(requirement),
            LockedButtonType.IntroStep => SaveDataManager.GetProfile().userIntroStep >= requirement,
            LockedButtonType.PVPLevel => SaveDataManager.GetProfile().pvpTotalRecord.PvpLevel >= requirement,
            _ => false,
        };
}
