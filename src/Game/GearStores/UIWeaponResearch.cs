namespace GreyBastion.Game;

/// <summary>The weapon store's list in its research mode: what research on the warrior's weapons costs. Only the developer console opens it.</summary>
public sealed class UIWeaponResearch : FullPage
{
    private readonly ItemGrid weapons;
    private readonly Section details = new() { Width = 460 };

    /// <summary>The page, with the first weapon picked.</summary>
    public UIWeaponResearch()
        : base(ResearchTexts.Title) =>
        Content = [new Section { Grow = 1, Children = [weapons = new ItemGrid { Clicked = ShowDetails }] }, details];

    /// <inheritdoc/>
    public override void Refresh()
    {
        weapons.Items = [.. StaticHelper.GetCurrentWarrior().warriorGearSlot.Values.OfType<GameWeapon>()];
        if (weapons.Items.Count > 0)
            ShowDetails(weapons.Selected ??= weapons.Items[0]);
        else
            details.SetChildren([new Note(ResearchTexts.PickWeapon)]);
    }

    private void ShowDetails(GameItem item)
    {
        var (rarity, level) = (item.itemRarity, item.itemMainLevel);
        var weapon = (GameWeapon)item;
        var effect = weapon.addOnEffect.FirstOrDefault()?.effectType ?? EffectType.None;
        var materials = new[] { ResearchFormula.MapWeaponToRareMaterial(weapon.weaponType), ResearchFormula.MapAbilityToMaterial(effect) };
        details.SetChildren([
            new Heading(ItemLabels.Name(item)),
            Line(ResearchTexts.Purchase, Cost.Coins(ResearchFormula.CostOfPurchaseWeapon(item.itemPurchaseCost, level))),
            new Heading(ResearchTexts.Unlock, 18),
            Line(ResearchTexts.Unlock, Cost.Coins(ResearchFormula.CostOfUnlockItem(item))),
            new StatRow(ResearchTexts.UnlockTime, Time(ResearchFormula.GetUnlockTime(item))),
            new StatRow(ResearchTexts.Blueprints, $"{item.carryNumber:n0}/{ResearchFormula.GetBlueprintRequiredNumber(rarity):n0}"),
            Line(ResearchTexts.UnlockNow, Cost.Gems(ResearchFormula.CostOfBuyNowGem(item))),
            new Heading(ResearchTexts.NextLevel, 18),
            Line(ResearchTexts.NextLevel, Cost.Coins(ResearchFormula.CostOfResearchNextMainLevel(item))),
            new StatRow(ResearchTexts.ResearchTime, Time(ResearchFormula.CalculateTimeToUpgrade(item))),
            new StatRow(
                $"{(Text)ResearchTexts.Weapons} ({(Text)CommonTexts.Rarity(ResearchFormula.MapLowerRarity(rarity))})",
                $"{ResearchFormula.NumberOfLowerLevelRequire(rarity, level):n0}"
            ),
            .. materials
                .Where(static material => material != MaterialType.None)
                .Select(material => new StatRow(
                    ResearchTexts.Material(material),
                    $"{ResearchFormula.NumberOfMaterialRequire(rarity, level, effect):n0}"
                )),
        ]);
    }

    private static Row Line(Text name, Cost cost) =>
        new(10, across: Align.Centre) { Children = [new Note(name) { Grow = 1 }, new Price(cost)] };

    private static string Time(int seconds) => ShopNotices.Countdown(TimeSpan.FromSeconds(seconds));
}
