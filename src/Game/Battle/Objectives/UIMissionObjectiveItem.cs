using GreyBastion.Art;
using static GreyBastion.Domain.QuestCounterType;

namespace GreyBastion.Game;

/// <summary>One thing that a mission asks for: what, how far it is, and whether it is done or lost.</summary>
public sealed class UIMissionObjectiveItem : Row
{
    /// <summary>How things stand.</summary>
    public enum checkingQuest
    {
        Doing = 0,
        Done = 1,

        /// <summary>Lost for good.</summary>
        Cross = 2,
    }

    private readonly Image sign = new(Icons.Unticked, size: 15);
    private readonly Label title = new() { TextSize = Style.Small, Outline = 1.5f, Wraps = false }, countValue = new() { TextSize = Style.Small, IsBold = true, Outline = 1.5f, Wraps = false };
    private QuestCounterType thisQuest;
    private bool isFinish, isSettled;

    public UIMissionObjectiveItem() : base(8, across: Align.Centre)
    {
        Add(sign);
        Add(title);
        Add(countValue);
    }

    /// <summary>How it stands.</summary>
    public checkingQuest _checkingQuest { get; private set; }

    /// <summary>Whether it was met in an earlier run; it counts then, whatever happens now.</summary>
    public bool IsMetBefore => isFinish;

    private int Counter => BattleQuestCounterManager.instance.GetResultCounter(thisQuest);

    /// <summary>Takes up another one.</summary>
    /// <param name="sentence">What is asked for.</param>
    /// <param name="quest">What counts it; none for the mission itself.</param>
    /// <param name="isMet">Whether it was met in an earlier run.</param>
    public void FillInfo(string sentence, QuestCounterType quest, bool isMet)
    {
        (thisQuest, isFinish, isSettled, _checkingQuest) = (quest, isMet, false, isMet ? checkingQuest.Done : checkingQuest.Doing);
        TextInputHelper.InputText(title, sentence);
        Look();
    }

    /// <summary>Follows the counters. What is lost stays lost.</summary>
    public void MyUpdate()
    {
        if (isFinish || thisQuest == None)
            return;
        var before = _checkingQuest;
        if (before != checkingQuest.Cross)
            _checkingQuest = Judge(thisQuest, Counter);
        Look();
        if (before == _checkingQuest || before == checkingQuest.Done && _checkingQuest == checkingQuest.Doing)
            return;
        if (_checkingQuest == checkingQuest.Cross || !CanStillFail(thisQuest))
            Nod();
    }

    /// <summary>The mission is won: nothing can go wrong any more.</summary>
    public void Settle()
    {
        if (isSettled)
            return;
        isSettled = true;
        if (thisQuest == None)
            _checkingQuest = checkingQuest.Done;
        Look();
        if (_checkingQuest == checkingQuest.Done)
            Nod();
    }

    /// <summary>How a challenge stands when its counter says so much.</summary>
    public static checkingQuest Judge(QuestCounterType quest, int count)
    {
        var need = BattleQuestCounterManager.GetQuestNeedValue(quest);
        return quest switch
        {
            No_UseHpPotion or No_UseSkill or No_Dead or No_TriggerAnyTrap or GetHit_Less_20 or GetHit_Less_15 => count > need ? checkingQuest.Cross : checkingQuest.Done,
            _ when BattleQuestCounterManager.IsTimeLimit(quest) => count > need ? checkingQuest.Cross : checkingQuest.Done,
            _ when BattleQuestCounterManager.IsHealth(quest) => count < need ? checkingQuest.Cross : checkingQuest.Done,
            None or Hit_Damage or Total_Dodge_5 or Suffer_Hit_Time or Suffer_Hit_TotalDamage or Use_Turrent_Kill => checkingQuest.Doing,
            _ => count >= need ? checkingQuest.Done : checkingQuest.Doing,
        };
    }

    /// <summary>Whether it holds only as long as nothing goes wrong; such a one gets no tick before the end.</summary>
    private static bool CanStillFail(QuestCounterType quest) =>
        quest is (>= No_UseHpPotion and <= No_TriggerAnyTrap) or GetHit_Less_20 or GetHit_Less_15 || BattleQuestCounterManager.IsTimeLimit(quest) || BattleQuestCounterManager.IsHealth(quest);

    private void Nod() => Tween.Value(this, 0, 1, 0.5f, t => Scale = 1 + 0.12f * Ease.Punch(t));

    private void Look()
    {
        var isTicked = _checkingQuest == checkingQuest.Done && (isFinish || isSettled || !CanStillFail(thisQuest));
        (sign.Icon, sign.Tint) = _checkingQuest == checkingQuest.Cross ? (Icons.Cross, Style.Refusal) : isTicked ? (Icons.Tick, Style.Gain) : (Icons.Unticked, Style.Ink);
        title.Colour = _checkingQuest == checkingQuest.Cross ? Style.Refusal : isTicked ? Style.Gain : Style.Ink;
        var need = BattleQuestCounterManager.GetQuestNeedValue(thisQuest);
        countValue.IsActive = !isFinish && need > 0;
        if (!countValue.IsActive)
            return;
        countValue.Text = BattleQuestCounterManager.IsTimeLimit(thisQuest) ? CommonUtil.ConvertSecToTimeString(Counter)
            : BattleQuestCounterManager.IsHealth(thisQuest) ? $"{Counter}%"
            : $"{Counter}/{need:0}";
        countValue.Colour = _checkingQuest switch
        {
            checkingQuest.Cross => Style.Refusal,
            checkingQuest.Done => Style.Gain,
            _ => Style.Dim,
        };
    }
}
