namespace GreyBastion.Fight;

/// <summary>The page on which combat skills are unlocked, upgraded and put into the three slots.</summary>
[Template("Prefabs/UIShare/QP_CombatTree")]
public sealed class QP_CombatTree : FullPage
{
    private readonly CombatTreeView tree;
    private readonly QP_CombatTreeUpgrade upgradePage = new();
    private readonly CombatSlotButton[] slots;
    private SkillTreeType selected = SkillTreeType.Skill_Grenade;
    private int selectedSlot;
    private bool isTutorialDue;

    public QP_CombatTree()
        : base(CombatSkillTexts.Title)
    {
        Help = CombatSkillTexts.Help;
        tree = new(Select) { Grow = 1 };
        slots =
        [
            .. Enumerable.Range(0, CombatSkillSlots.Count).Select(slot => new CombatSlotButton(slot) { Clicked = () => SelectSlot(slot) }),
        ];
        (upgradePage.UnlockButton.Clicked, upgradePage.EquipButton.Clicked) = (Unlock, Equip);
        Content = [new Column(Style.Gap) { Grow = 1, Children = [tree, new Row(Style.Gap) { Children = [.. slots] }] }, upgradePage];
    }

    /// <summary>Whether the first skill, which is free, is unlocked.</summary>
    private static bool HasGrenade => QP_CombatTreeRule.LevelOf(SaveDataManager.GetProfile(), SkillTreeType.Skill_Grenade) > 0;

    /// <inheritdoc/>
    public override void Refresh()
    {
        tree.Show(selected);
        FirstFocus = tree.BoxOf(selected);
        upgradePage.FillData(selected, selectedSlot);
        foreach (var (index, slot) in slots.Index())
            slot.Show(index == selectedSlot);
    }

    /// <inheritdoc/>
    protected override void OnOpen()
    {
        SelectEmptySlot();
        selected = tree.Skills.FirstOrDefault(CanBuy, selected);
        isTutorialDue = !HasGrenade;
    }

    /// <inheritdoc/>
    protected override void OnTick()
    {
        if (!isTutorialDue || Age < 0.1f)
            return;
        isTutorialDue = false;
        Tutorial(0);
    }

    /// <inheritdoc/>
    protected override void OnClose() => TutorialArrow2DPrefab.ClosePage();

    [HubButton(HubSlot.Skills)]
    private static HubLink InHub() => new(static () => new QP_CombatTree().Open()) { Badge = static () => HasGrenade ? 0 : 1 };

    /// <summary>Whether the next level can be had and paid, so that the page has something to offer there.</summary>
    private static bool CanBuy(SkillTreeType skill)
    {
        var profile = SaveDataManager.GetProfile();
        return QP_CombatTreeRule.CheckNextLevel(profile, skill) == null
            && Shortage.Of(QP_CombatTreeRule.DetermineUnlockCost(skill, QP_CombatTreeRule.LevelOf(profile, skill))) == 0;
    }

    private void Select(SkillTreeType skill)
    {
        selected = skill;
        Refresh();
    }

    private void SelectSlot(int slot)
    {
        var isAgain = selectedSlot == slot;
        selectedSlot = slot;
        Refresh();
        if (isAgain)
            LeadTo(MainButton);
    }

    private void SelectEmptySlot() =>
        selectedSlot = Enumerable
            .Range(0, CombatSkillSlots.Count)
            .FirstOrDefault(static slot => CombatSkillSlots.Equipped(slot) == SkillTreeType.None, selectedSlot);

    private void Unlock()
    {
        if (CombatSkillManager.HandleUnlockCombatTree(selected) is { } refusal)
        {
            refusal.Show();
            return;
        }
        var isNew = QP_CombatTreeRule.LevelOf(SaveDataManager.GetProfile(), selected) == 1;
        UIMessageManager.StartMessage((Text)(isNew ? CombatSkillTexts.Unlocked : CombatSkillTexts.Upgraded), 1);
        SoundHandler.Play(isNew ? "MenuEffect/MissionAccept" : "MenuEffect/WeaponLevelUp");
        tree.BoxOf(selected).Flash();
        if (isNew)
            SelectEmptySlot();
        Refresh();
        if (upgradePage.EquipButton.IsMain)
            LeadTo(upgradePage.EquipButton);
    }

    private void Equip()
    {
        if (CombatSkillManager.HandleEquipCombatSkill(selected, selectedSlot) is { } refusal)
            refusal.Show();
        else
            SoundHandler.instance?.PlayChangeSlot();
        Refresh();
    }

    /// <summary>Leads a new player through choosing, unlocking and equipping the grenade.</summary>
    private void Tutorial(int step)
    {
        (Button Target, TutorialArrow Arrow, int Hint)[] steps =
        [
            (tree.BoxOf(SkillTreeType.Skill_Grenade), TutorialArrow.Up, CombatSkillTexts.ChooseGrenade),
            (upgradePage.UnlockButton, TutorialArrow.Down, CombatSkillTexts.UnlockGrenade),
            (upgradePage.EquipButton, TutorialArrow.Down, CombatSkillTexts.EquipGrenade),
        ];
        if (step >= steps.Length)
            return;
        var (target, arrow, hint) = steps[step];
        TutorialArrow2DPrefab.CreateTutorialArrow(arrow, target, GameLanguageManager.GetStringById(hint), Advance, TutorialButton.Hole);

        void Advance()
        {
            target.Clicked!();
            Tutorial(step + 1);
        }
    }
}
