/*
 * Lists the quests the player holds and lets him choose the one to track. Refresh rebuilds the
 * list from MasterQuestHelper.Held: Entry lays out one quest, and StepLine one of its objectives.
 * A click on a quest's button goes to Track, which writes the choice to the profile, saves it and
 * rebuilds the list.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The quest log: each quest with its story, steps and rewards.</summary>
public sealed class UI_MasterQuestBox : DialogPage
{
    /// <summary>The setting that tells whether the log was explained.</summary>
    private const int ExplainedSetting = 5021;

    private readonly ScrollView list = new()
    {
        Left = 0,
        Top = 0,
        Right = 0,
        Bottom = 0,
    };
    private readonly EmptyText empty = new(QuestTexts.NoQuests, Icons.Waypoint);

    /// <summary>The log.</summary>
    public UI_MasterQuestBox()
        : base(QuestTexts.QuestLog, 820) => Content = [new Group { Height = 440, Children = [list, empty] }];

    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <inheritdoc/>
    public override void Refresh()
    {
        list.SetChildren(MasterQuestHelper.Held.Select(Entry));
        empty.IsActive = Profile.masterQuestMap.Count == 0;
        // Being listed once counts as being seen, so the mark goes as soon as the entries are
        // made.
        foreach (var quest in MasterQuestHelper.Held)
            quest.isNewQuest = false;
    }

    /// <inheritdoc/>
    protected override void OnOpen()
    {
        // TryAdd both asks and marks: it succeeds only while the key is missing, so the tutorial
        // opens once per profile.
        if (Profile.userSettingMap.TryAdd(ExplainedSetting, 1))
            new UIMasterQuest_Tutorial().Open();
        SaveDataManager.SaveUserProfile_Locally();
    }

    [PageSample]
    private static void Sample()
    {
        // Set beforehand so that OnOpen doesn't put the tutorial over the sample.
        Profile.userSettingMap[ExplainedSetting] = 1;
        StaticMasterQuest.AddMasterQuest(Profile, 60020000);
        StaticMasterQuest.AddMasterQuest(Profile, 60030000);
        new UI_MasterQuestBox().Open();
    }

    /// <summary>
    /// With currentObjectiveId 2, steps 0 and 1 are ticked and dim, step 2 is unticked in full
    /// colour, and step 3 is unticked and dim.
    /// </summary>
    private static Row StepLine(GameMasterQuest quest, int index) =>
        new(10, across: Align.Centre)
        {
            Children =
            [
                index < quest.currentObjectiveId ? new Image(Icons.Tick, Style.Gain, 18) : new Image(Icons.Unticked, Style.Dim, 18),
                new Label(MasterQuestHelper.Describe(quest, index))
                {
                    Grow = 1,
                    Colour = index == quest.currentObjectiveId ? Style.TextColour : Style.Dim,
                },
            ],
        };

    private Section Entry(GameMasterQuest quest)
    {
        var isTracked = quest == MasterQuestHelper.Tracked;
        Text kind = quest.questPriority == QuestPriority.MainQuest ? QuestTexts.MainQuest : QuestTexts.SideQuest;
        // A suggested level of 0 or less is shown as 1.
        var level = GameLanguageManager.Format(QuestTexts.SuggestedLevel, ("<VALUE>", Math.Max(1, quest.suggestedLv)));
        var track = new TextButton(isTracked ? QuestTexts.Tracked : QuestTexts.Track)
        {
            Width = 140,
            IsOn = isTracked,
            Clicked = () => Track(quest.questId),
        };
        // Track relies on this to find the button again after a rebuild.
        if (isTracked)
            FirstFocus = track;
        return new Section
        {
            Line = isTracked ? Style.Accent : Style.Line,
            Children =
            [
                new Row(across: Align.Centre) { Children = [new Heading(quest.questId, 18) { Grow = 1 }, new Note($"{kind}  ·  {level}")] },
                new Note(QuestTexts.Story(quest.questId)),
                .. quest.objectiveMap.Keys.Select(index => StepLine(quest, index)),
                new Row(24, across: Align.Centre) { Children = [.. QuestRewardBox.Of(quest.questRewardMap.Values), new Spacer(), track] },
            ],
        };
    }

    private void Track(int questId)
    {
        Profile.targetedMasterQuest = questId;
        SaveDataManager.SaveUserProfile_Locally();
        // The rebuild replaces the clicked button and points FirstFocus at its successor, so the
        // focus can only be led there afterwards.
        Refresh();
        LeadTo(FirstFocus);
    }
}
