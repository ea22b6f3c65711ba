using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The choice of a class, with the attributes and stats that it starts with.</summary>
internal sealed class JobStep : Column
{
    private static readonly (CharacterType Job, Icon Icon, int Colour)[] jobs =
    [
        (CharacterType.Warrior, Icons.Sword, 0xFF8A5C),
        (CharacterType.Hunter, Icons.Aim, 0x8FE36B),
        (CharacterType.Assassin, Icons.Skull, 0xFF6B8A),
        (CharacterType.Mercenary, Icons.Bullets, 0xFFD152),
        (CharacterType.Survival, Icons.Shield, 0x6BB8FF),
        (CharacterType.Scholar, Icons.Book, 0xC792FF),
    ];

    private const string Whole = "n0",
        Percent = "0'%'";

    private static readonly (int Name, Func<WarriorInfo, float> Read, float FullBar, string Format)[] stats =
    [
        (AttributeTexts.Health, static sheet => MathF.Ceiling(sheet.hp), 190, Whole),
        (CustomizationTexts.ApForActions, static sheet => sheet.fp, 130, Whole),
        (AttributeTexts.Attack, static sheet => sheet.attack, 85, Whole),
        (AttributeTexts.Defense, static sheet => sheet.defense, 75, Whole),
        (AttributeTexts.CriticalChance, static sheet => sheet.criticalChangeRate, 15, Percent),
        (AttributeTexts.CriticalDamage, static sheet => sheet.criticalDamageRate, 31.5f, Percent),
        (CommonTexts.Effect(EffectType.BombDamage), static sheet => sheet.skillDamage, 62, Whole),
    ];

    private readonly WarriorLook look;
    private readonly Label description = new() { Height = 26 };
    private readonly Label[] attributes = [.. WarriorAttributes.All.Select(static _ => new Label { IsBold = true, Wraps = false })];
    private readonly StatRow[] bars = [.. stats.Select(static stat => new StatRow(stat.Name) { Format = stat.Format })];

    public JobStep(WarriorLook look)
        : base(12)
    {
        (this.look, Grow) = (look, 1);
        Add(new Heading(CustomizationTexts.ChooseJob));
        Add(ChoiceTile.InRows(jobs.Select(Tile), 3));
        Add(description);
        Add(
            new Row(36)
            {
                Children =
                [
                    new Column(0) { Width = 210, Children = [.. WarriorAttributes.All.Select(AttributeRow)] },
                    new Column(6) { Grow = 1, Children = [.. bars] },
                ],
            }
        );
        Select(look.Job);
    }

    private static string MakeDeltaValue(int value) =>
        value > CommonUtil.BaseAttribute ? $"<color=cyan>{value} (+{value - CommonUtil.BaseAttribute})</color>" : $"{value}";

    private ChoiceTile Tile((CharacterType Job, Icon Icon, int Colour) job) =>
        new(() => look.Job == job.Job, () => Select(job.Job))
        {
            Layout = Layout.Row(10, Align.Centre, Align.Centre),
            Children =
            [
                new Image(job.Icon, Colour.Hex(job.Colour), 30),
                new Label(CustomizationTexts.NameOf(job.Job)) { IsBold = true, Wraps = false },
            ],
        };

    private Row AttributeRow(WarriorAttribute attribute) =>
        new(10, across: Align.Centre)
        {
            Grow = 1,
            Children =
            [
                new AttributeIcon(attribute, 22),
                new Note(AttributeTexts.NameOf(attribute)) { Grow = 1 },
                attributes[(int)attribute],
            ],
        };

    private void Select(CharacterType job)
    {
        (look.Job, description.Text) = (job, CustomizationTexts.DescriptionOf(job));
        // What the new warrior wears counts too, as on all later pages.
        var current = StaticHelper.GetCurrentWarrior();
        var warrior = new UserWarrior
        {
            warriorLv = 1,
            warriorGearSlot = current.warriorGearSlot,
            warriorEquipSlot = current.warriorEquipSlot,
            warriorWeaponSlot = current.warriorWeaponSlot,
        };
        UserCustomizationHelper.AssignWarriorBasicAbility(warrior, job);
        var sheet = FormulaManagerNew.CalculatePlayerAbilitiesValue(warrior);
        foreach (var attribute in WarriorAttributes.All)
            attributes[(int)attribute].Text = MakeDeltaValue(warrior.Attribute(attribute));
        foreach (var (bar, stat) in bars.Zip(stats))
            bar.Show(MathF.Round(stat.Read(sheet)), max: stat.FullBar);
    }
}
