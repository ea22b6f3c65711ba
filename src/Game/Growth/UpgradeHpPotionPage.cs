using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Sells potion levels, and shows what each would really heal.</summary>
public sealed class UpgradeHpPotionPage : DialogPage
{
    private readonly StepComparison levels = new();
    private readonly Label requirement = new() { Align = Align.Centre, Colour = Style.Error };
    private readonly Label firstGain = new() { Align = Align.Centre, Colour = Style.Price };
    private readonly PriceButton upgradeButton;

    /// <summary>The dialog, for the player's warrior.</summary>
    public UpgradeHpPotionPage()
        : base(UpgradeTexts.Potion, 600)
    {
        var rule = GameLanguageManager.Format(
            UpgradeTexts.PotionRule,
            ("<VALUE>", Rounding.Nearest((FormulaManagerNew.PotionHeal + BonusShare) * 100))
        );
        Content = [levels, new Note(rule) { Align = Align.Centre }, firstGain, requirement];
        Buttons =
        [
            FirstFocus = upgradeButton =
                new PriceButton(UpgradeTexts.Upgrade)
                {
                    IsMain = true,
                    HoldsOn = true,
                    DisabledReason = WhyNot,
                    Clicked = UpgradeHpPotion,
                },
        ];
    }

    private static UserWarrior Warrior => StaticHelper.GetCurrentWarrior();

    /// <inheritdoc/>
    public override void Refresh()
    {
        var level = Warrior.combatItemlevel;
        ButtonRow.IsActive = level < EquipGrowth.MaxPotionLevel;
        levels.Show(Icons.Potion, Style.Error, Describe(level), ButtonRow.IsActive ? Describe(level + 1) : null);
        (requirement.Text, requirement.IsActive) = (WhyNot(), !WhyNot().IsEmpty);
        upgradeButton.Cost = GameUpgradeCenter.PotionPrice(level);
        var healed = Healing(level);
        // Nor does it matter what a potion heals beyond full health.
        var better =
            healed < QP_WarriorHelper.SheetOf(Warrior).hp
                ? Enumerable.Range(1, EquipGrowth.MaxPotionLevel).FirstOrDefault(higher => AtLeast(higher) > healed)
                : 0;
        (firstGain.Text, firstGain.IsActive) = (
            better == 0 ? UpgradeTexts.PotionNoGain : GameLanguageManager.Format(UpgradeTexts.PotionFirstGain, ("<LEVEL>", better)),
            ButtonRow.IsActive && better != level + 1
        );
    }

    /// <summary>What gear and potion enhancers add to the share of health.</summary>
    private static float BonusShare =>
        QP_WarriorHelper.SheetOf(Warrior).combatItemFinalEffect + CommonUtil.PotionBoost(SaveDataManager.GetProfile());

    private static float Healing(int level) => FormulaManagerNew.PotionHealing(QP_WarriorHelper.SheetOf(Warrior).hp, BonusShare, level);

    private static float AtLeast(int level) => FormulaManagerNew.PotionHealing(0, BonusShare, level);

    private static Text[] Describe(int level) =>
        [
            $"{(Text)CommonTexts.Level} {level}",
            GameLanguageManager.Format(UpgradeTexts.PotionHeals, ("<VALUE>", $"{Healing(level):n0}")),
            GameLanguageManager.Format(UpgradeTexts.PotionAmount, ("<VALUE>", $"{AtLeast(level):n0}")),
        ];

    private static Text WhyNot() =>
        Warrior.combatItemlevel >= EquipGrowth.MaxPotionLevel ? UpgradeTexts.MaxLevel
        : Warrior.combatItemlevel >= CommonUtil.HighestLevelOf(Warrior)
            ? $"{(Text)UpgradeTexts.RequiresLevel} {Warrior.combatItemlevel + 1}"
        : default(Text);

    private static void UpgradeHpPotion()
    {
        if (!MessageUpgradeHandler.SendPotionUpgradeRequest())
            return;
        SoundHandler.Play("MenuEffect/changeRunes_sound");
        UIMessageManager.UpgradeMessage((Text)UpgradeTexts.Upgraded);
    }
}
