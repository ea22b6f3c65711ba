using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Shows what some more levels would make of a piece, and offers them for coins and materials or for gems.</summary>
public abstract class LevelDialog : DialogPage
{
    private readonly UICardUpgrade cell = new(null, 112) { IsFocusable = false, BlocksTouches = false };
    private readonly Element changes = new Column(9, Align.Centre) { Grow = 1 },
        materials = new Row(12);
    private readonly AmountStepper stepper;
    private readonly PriceButton forCoins,
        forGems;

    /// <summary>A dialog for one level.</summary>
    protected LevelDialog(Text title, GameItem item)
        : base(title, width: 560)
    {
        Item = item;
        Content =
        [
            new Row(0, Align.Centre) { Children = [new Purse(Currency.Coins, Currency.Gems)] },
            new Row(20) { Children = [cell, changes] },
            stepper = new AmountStepper(1) { Changed = Refresh },
            new Section
            {
                Padding = 14,
                Layout = Layout.Row(12, across: Align.Centre),
                Colour = Style.Sunk,
                Children = [materials, new Spacer(), Links],
            },
        ];
        Buttons =
        [
            forGems = new PriceButton(ForgeTexts.UseGems)
            {
                DisabledReason = () => WhyNot(Steps)?.TextId ?? 0,
                Clicked = () => Buy(Steps, withGems: true),
            },
            FirstFocus = forCoins =
                new PriceButton(title)
                {
                    IsMain = true,
                    DisabledReason = WhyNotForCoins,
                    Clicked = () => Buy(Steps, withGems: false),
                },
        ];
    }

    /// <summary>The piece.</summary>
    protected GameItem Item { get; }

    /// <summary>The place for buttons that lead to more materials.</summary>
    protected Element Links { get; } = new Column(6);

    /// <summary>The most steps that can be bought at once.</summary>
    protected abstract int MostSteps { get; }

    private int Steps => stepper.Amount;

    /// <inheritdoc/>
    public override void Refresh()
    {
        stepper.Most = MostSteps;
        stepper.Affordable = Enumerable.Range(1, stepper.Most).TakeWhile(CanPay).LastOrDefault();
        cell.FillInCard(Item);
        cell.IsNew = false;
        var (next, price) = (Item.Copy(), PriceOf(Steps));
        next.setItemMainLevel(Item.itemMainLevel + Steps);
        next.setMaxLevelCap(Math.Max(next.itemMainLevel, Item.maxLevelCap));
        next.SetBackStaticContent();
        var valueName =
            Item is GameWeapon ? BagTexts.Attack
            : Item.effectType == EffectType.HpUp ? ForgeTexts.Health
            : BagTexts.Defence;
        changes.SetChildren([
            new Heading(ItemLabels.Name(Item), 18) { Colour = RarityColor.ConvertRarityToColor(Item.itemRarity).Mix(Colour.White, 0.2f) },
            Change(CommonTexts.Level, $"{Item.itemMainLevel} / {Item.maxLevelCap}", $"{next.itemMainLevel} / {next.maxLevelCap}"),
            new Bar { Fill = (float)Item.itemMainLevel / next.maxLevelCap, Preview = (float)next.itemMainLevel / next.maxLevelCap },
            .. Item is GameEquip { equipType: EquipmentType.Necklace or EquipmentType.Ring }
                ? [Change(ItemStats.NameOf(EffectType.BombDamage), SkillDamage(Item), SkillDamage(next))]
                : Array.Empty<Element>(),
            Change(valueName, MainValue(Item), MainValue(next)),
        ]);
        materials.SetChildren(price.Materials.Select(static cost => new MaterialCell(cost)));
        (forCoins.Cost, forGems.Cost) = (price.Coins, price.Gems);
    }

    /// <summary>The price of some steps.</summary>
    protected abstract UpgradePrice PriceOf(int steps);

    /// <summary>Why some steps can't be bought at any price.</summary>
    protected abstract Refusal? WhyNot(int steps);

    /// <summary>Buys some steps.</summary>
    protected abstract void Buy(int steps, bool withGems);

    /// <summary>Goes back to one step.</summary>
    protected void ResetSteps() => stepper.Amount = 1;

    private static string MainValue(GameItem item) =>
        item is GameWeapon weapon
            ? FormulaManager.WeaponQualityText(
                weapon.weaponAttack,
                FormulaManagerNew.CalVarianceByWeaponType(weapon.weaponType),
                weapon.weaponAttack,
                "n0"
            )
            : $"{item.getEquipFinalValue():n0}";

    private static string SkillDamage(GameItem jewel) => $"{((GameEquip)jewel).getEquipSkillDamage():n0}";

    private static Row Change(Text name, string from, string to) =>
        new(8, across: Align.Centre)
        {
            Children =
            [
                new Note(name) { Grow = 1 },
                new Label(from) { Wraps = false },
                new Image(Icons.Right, Style.Dim, 14),
                new Heading(to, Style.Body) { Colour = Style.Gain, Wraps = false },
            ],
        };

    private bool CanPay(int steps) => PriceOf(steps).Costs(withGems: false).All(static cost => Shortage.Of(cost) == 0);

    private Text WhyNotForCoins() => WhyNot(Steps) is { } refusal ? refusal.TextId : Shortage.Describe(PriceOf(Steps).Materials);
}
