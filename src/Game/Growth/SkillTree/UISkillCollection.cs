using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Lists every learned skill of both trees, with its level and what it does.</summary>
public sealed class UISkillCollection : DialogPage
{
    private const float BoxHeight = 136,
        MaxListHeight = 500;

    /// <summary>The dialog, for the player's skills.</summary>
    public UISkillCollection()
        : base(UpgradeTexts.Collection, 900)
    {
        Element[] boxes =
        [
            .. SaveDataManager
                .GetProfile()
                .userSkillTree.Where(static skill => skill.Value.level > 0)
                .Select(static skill => SkillBox(skill.Key, skill.Value.level)),
        ];
        ButtonRow.IsActive = false;
        Content =
        [
            boxes.Length == 0
                ? new Group { Height = 160, Children = [new EmptyText(UpgradeTexts.NoSkills, Icons.Star)] }
                : new ScrollView
                {
                    Height = Math.Min(MaxListHeight, (boxes.Length + 1) / 2 * (BoxHeight + Style.Space)),
                    Layout = Layout.Grid(2),
                    Children = boxes,
                },
        ];
    }

    private static ChoiceTile SkillBox(SkillTreeType skill, int level)
    {
        var icon = new Image
        {
            Picture = Sprites.getSkillIcon(skill),
            Width = 60,
            Height = 60,
        };
        if (CombatSkillLooks.All.ContainsKey(skill))
            CombatSkillLooks.Show(icon, skill);
        return new(
            static () => false,
            () => new QP_BasicPage(SkillDescriptions.Title(skill), SkillDescriptions.Describe(skill, level)).Open()
        )
        {
            IsAside = true,
            Height = BoxHeight,
            Padding = 12,
            Layout = Layout.Row(12, Align.Start, Align.Centre),
            Children =
            [
                icon,
                new Column(3)
                {
                    Grow = 1,
                    Children =
                    [
                        new Heading(
                            $"{(Text)SkillDescriptions.Title(skill)}  <color=cyan>{(Text)CommonTexts.LevelPrefix}{level}</color>",
                            Style.Body
                        ),
                        new Note(SkillDescriptions.Describe(skill, level)),
                    ],
                },
            ],
        };
    }
}
