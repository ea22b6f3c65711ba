using GreyBastion.Art;
using static GreyBastion.Domain.QuestCounterType;

namespace GreyBastion.Fight;

/// <summary>One objective line: its text, its progress, and whether it is done or failed.</summary>
public sealed class UIMissionObjectiveItem : Row
{
    /// <summary>The states of an objective.</summary>
    public enum checkingQuest
    {
        Doing = 0,
        Done = 1,

        /// <summary>Failed for good.</summary>
        Cross = 2,
    }

    private readonly Image icon = new(Icons.Unticked, size: 15);
    private readonly Label title =
            new()
            {
                TextSize = Style.Hud,
                IsBold = true,
                Outline = 2.2f,
                Wraps = false,
            },
        countValue =
            new()
            {
                TextSize = Style.Hud,
                IsBold = true,
                Outline = 2.2f,
                Wraps = false,
            };
    private QuestCounterType thisQuest;
    private bool isFinish,
        isFinal;

    public UIMissionObjectiveItem()
        : base(8, across: Align.Centre)
    {
        Add(icon);
        Add(title);
        Add(countValue);
    }

    /// <summary>Its state.</summary>
    public checkingQuest _checkingQuest { get; private set; }

    private int Counter => Challenges.GetResultCounter(thisQuest);

    private static BattleQuestCounterManager Challenges => BattleQuestCounterManager.instance;

    /// <summary>Shows an objective.</summary>
    /// <param name="sentence">Its text.</param>
    /// <param name="quest">Its counter; none for the mission itself.</param>
    /// <param name="isMet">Whether it was met in an earlier run.</param>
    public void FillInfo(string sentence, QuestCounterType quest, bool isMet)
    {
        (thisQuest, isFinish, isFinal) = (quest, isMet, false);
        _checkingQuest = isMet ? checkingQuest.Done : checkingQuest.Doing;
        TextInputHelper.InputText(title, sentence);
        UpdateLook();
    }

    /// <summary>Updates the state from the counters. A failed objective stays failed.</summary>
    public void MyUpdate()
    {
        if (isFinish || thisQuest == None)
            return;
        var before = _checkingQuest;
        _checkingQuest = Judge();
        UpdateLook();
        if (before == _checkingQuest || before == checkingQuest.Done && _checkingQuest == checkingQuest.Doing)
            return;
        if (_checkingQuest == checkingQuest.Cross)
            Challenges.Fail(thisQuest);
        if (_checkingQuest == checkingQuest.Cross || !CanStillFail(thisQuest))
            Pulse();
        if (_checkingQuest == checkingQuest.Done && !CanStillFail(thisQuest))
            PVPNoticeManager.instance.ShowNotice(new(PVP_MidPopupTextType.GetProgress));
    }

    /// <summary>
    /// Fixes the state once the mission is won. Chests and kills count until the player leaves, as the result counts them too.
    /// </summary>
    public void Finish()
    {
        if (isFinal && (_checkingQuest != checkingQuest.Doing || CanStillFail(thisQuest)))
            return;
        isFinal = true;
        if (thisQuest == None)
            _checkingQuest = checkingQuest.Done;
        else if (!isFinish)
            _checkingQuest = Judge(); // The blow that won the mission counts too.
        UpdateLook();
        if (_checkingQuest == checkingQuest.Done)
            Pulse();
    }

    /// <summary>The state of a challenge at a counter value.</summary>
    public static checkingQuest Evaluate(QuestCounterType quest, int count)
    {
        var need = BattleQuestCounterManager.GetQuestNeedValue(quest);
        return quest switch
        {
            No_UseHpPotion or No_UseSkill or No_Dead or No_TriggerAnyTrap or GetHit_Less_20 or GetHit_Less_15 => count > need
                ? checkingQuest.Cross
                : checkingQuest.Done,
            _ when BattleQuestCounterManager.IsTimeLimit(quest) => count > need ? checkingQuest.Cross : checkingQuest.Done,
            _ when BattleQuestCounterManager.IsHealth(quest) => count < need ? checkingQuest.Cross : checkingQuest.Done,
            None or Hit_Damage or Total_Dodge_5 or Suffer_Hit_Time or Suffer_Hit_TotalDamage or Use_Turrent_Kill => checkingQuest.Doing,
            _ => count >= need ? checkingQuest.Done : checkingQuest.Doing,
        };
    }

    /// <summary>Whether it holds only as long as nothing goes wrong; such a one gets no tick before the end.</summary>
    private static bool CanStillFail(QuestCounterType quest) =>
        quest is (>= No_UseHpPotion and <= No_TriggerAnyTrap) or GetHit_Less_20 or GetHit_Less_15
        || BattleQuestCounterManager.IsTimeLimit(quest)
        || BattleQuestCounterManager.IsHealth(quest);

    private checkingQuest Judge() => Challenges.HasFailed(thisQuest) ? checkingQuest.Cross : Evaluate(thisQuest, Counter);

    private void Pulse() => Tween.Value(this, 0, 1, 0.5f, t => Scale = 1 + 0.12f * Ease.Punch(t));

    private void UpdateLook()
    {
        var isTicked = _checkingQuest == checkingQuest.Done && (isFinish || isFinal || !CanStillFail(thisQuest));
        // A star that was won in an earlier run is no tick for what this one still asks for.
        var isEarned = isFinish && !isFinal;
        (icon.Icon, icon.Tint) =
            isEarned ? (Icons.Star, Style.Price)
            : _checkingQuest == checkingQuest.Cross ? (Icons.Cross, Style.Error)
            : isTicked ? (Icons.Tick, Style.Gain)
            : (Icons.Unticked, Style.TextColour);
        title.Colour =
            _checkingQuest == checkingQuest.Cross ? Style.Error
            : isTicked && !isEarned ? Style.Gain
            : Style.TextColour;
        var need = BattleQuestCounterManager.GetQuestNeedValue(thisQuest);
        // Beside a cross, the health of now would contradict it.
        var isPast = _checkingQuest == checkingQuest.Cross && BattleQuestCounterManager.IsHealth(thisQuest);
        countValue.IsActive = !isFinish && need > 0 && !isPast;
        if (!countValue.IsActive)
            return;
        countValue.Text =
            BattleQuestCounterManager.IsTimeLimit(thisQuest) ? CommonUtil.ConvertSecToTimeString(Counter)
            : BattleQuestCounterManager.IsHealth(thisQuest) ? $"{Counter}%"
            : $"{(CanStillFail(thisQuest) ? Counter : Math.Min(Counter, need))}/{need:0}";
        countValue.Colour = _checkingQuest switch
        {
            checkingQuest.Cross => Style.Error,
            checkingQuest.Done => Style.Gain,
            _ => Style.TextColour,
        };
    }
}
