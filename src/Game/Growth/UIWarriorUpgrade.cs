using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Spends attribute points. Their effect is previewed on a copy of the warrior until the player confirms.</summary>
public sealed class UIWarriorUpgrade : FullPage
{
    private const string Whole = "n0",
        Tenths = "#,0.#",
        Percent = "0.#'%'";

    private static readonly (int Name, Func<WarriorInfo, float> Read, string Format)[] stats =
    [
        (AttributeTexts.Health, static sheet => MathF.Ceiling(sheet.hp), Whole),
        (AttributeTexts.Ap, static sheet => sheet.fp, Whole),
        (AttributeTexts.Attack, static sheet => sheet.attack, Tenths),
        (AttributeTexts.Defense, static sheet => sheet.defense, Whole),
        (AttributeTexts.CriticalChance, static sheet => MathF.Min(FormulaManager.MaxCriticalChance, sheet.criticalChangeRate), Percent),
        (AttributeTexts.CriticalDamage, static sheet => sheet.criticalDamageRate, Percent),
        (CommonTexts.Effect(EffectType.BombDamage), static sheet => sheet.skillDamage, Whole),
        (AttributeTexts.CriticalDefense, static sheet => sheet.criticalResist, Percent),
    ];

    private readonly int[] addedValues = new int[WarriorAttributes.All.Count];
    private readonly WarriorCard card = new();
    private readonly AttributeRow[] attributes;
    private readonly StatRow[] statRows = [.. stats.Select(static stat => new StatRow(stat.Name) { Format = stat.Format, Grow = 1 })];
    private readonly Heading freePoints = new(size: Style.Title) { Wraps = false },
        power = new(size: 40) { Align = Align.Centre };
    private readonly TextButton confirmButton;
    private readonly Label powerGain = new()
    {
        Align = Align.Centre,
        Colour = Style.Gain,
        IsBold = true,
        Height = 24,
    };

    /// <summary>The page, with no points added.</summary>
    public UIWarriorUpgrade()
        : base(UpgradeTexts.Attributes)
    {
        attributes = [.. WarriorAttributes.All.Select(MakeRow)];
        FirstFocus = attributes[0].AddButton;
        Content =
        [
            card,
            new Section
            {
                Width = 550,
                Children =
                [
                    new Row(12, across: Align.Centre) { Children = [new Heading(UpgradeTexts.FreePoints, 18) { Grow = 1 }, freePoints] },
                    .. attributes,
                ],
            },
            new Section
            {
                Width = 320,
                Children =
                [
                    new Column(0) { Children = [new Note(UpgradeTexts.Power) { Align = Align.Centre }, power, powerGain] },
                    .. statRows,
                    confirmButton = new TextButton(CommonTexts.Confirm)
                    {
                        IsMain = true,
                        Height = 46,
                        DisabledReason = () =>
                            (resetMode ? PointsLeft == 0 : addedValues.Sum() > 0) ? default(Text)
                            : PointsLeft > 0 ? UpgradeTexts.SpendAPoint
                            : UpgradeTexts.NoPointsLeft,
                        Clicked = OnConfirmUpgrade,
                    },
                ],
            },
        ];
    }

    /// <summary>Runs after points were spent and the page has closed.</summary>
    public Action? Upgraded { get; init; }

    private static UserWarrior Warrior => StaticHelper.GetCurrentWarrior();

    /// <summary>Whether it only previews placing every earned point anew.</summary>
    private bool resetMode { get; init; }

    private int PointsLeft => GameUpgradeCenter.FreePoints(SaveDataManager.GetProfile(), WorkingCopy()) - addedValues.Sum();

    /// <inheritdoc/>
    public override void Refresh()
    {
        var newWarrior = WorkingCopy();
        foreach (var (attribute, row, added) in WarriorAttributes.All.Zip(attributes, addedValues))
            row.Show(newWarrior.Attribute(attribute) += added, added > 0);
        var (oldInfo, newInfo) = (QP_WarriorHelper.SheetOf(WorkingCopy()), QP_WarriorHelper.SheetOf(newWarrior));
        foreach (var (stat, row) in stats.Zip(statRows))
        {
            var gain = stat.Read(newInfo) - stat.Read(oldInfo);
            row.Show(stat.Read(newInfo), gain);
            row.ValueColour = gain > 0 ? Style.Accent : Style.TextColour;
        }
        var (before, after) = (MathF.Round(oldInfo.power), MathF.Round(newInfo.power));
        (power.Text, powerGain.Text) = ($"{after:n0}", after > before ? $"+{after - before:n0}" : "");
        (freePoints.Text, freePoints.Colour) = ($"{PointsLeft}", PointsLeft > 0 ? Style.Price : Style.Dim);
        card.Refresh();
        confirmButton.IsCostly = !resetMode;
    }

    /// <inheritdoc/>
    protected override void OnBack()
    {
        if (resetMode || addedValues.Sum() == 0)
            Close();
        else
            UIMessageManager.MakeYesNoBox(KeyTexts.LeaveUnsaved, "", PressCost.Loss, Close);
    }

    [HubButton(HubSlot.Upgrade)]
    private static HubLink InHub() =>
        new(static () => new UIWarriorUpgrade().Open())
        {
            Badge = static () => GameUpgradeCenter.FreePoints(SaveDataManager.GetProfile(), Warrior),
        };

    [PageSample]
    private static void Sample() => new UIWarriorUpgrade().Open();

    [PageSample]
    private static void ShowForReset() => new UIWarriorUpgrade { resetMode = true }.Open();

    private UserWarrior WorkingCopy()
    {
        var copy = Warrior.CopyForTrial();
        if (resetMode)
        {
            UserCustomizationHelper.AssignWarriorBasicAbility(copy, copy.warriorCharacterType);
            copy.allocatedLevelPoint = 0;
        }
        return copy;
    }

    private AttributeRow MakeRow(WarriorAttribute attribute) =>
        new(
            attribute,
            step =>
            {
                addedValues[(int)attribute] += Math.Clamp(step, -addedValues[(int)attribute], PointsLeft);
                Refresh();
                if (step > 0 && PointsLeft == 0)
                    LeadTo(confirmButton);
            },
            cannotAdd: () => PointsLeft < 1 ? UpgradeTexts.NoPointsLeft : default(Text),
            cannotRemove: () => addedValues[(int)attribute] < 1 ? UpgradeTexts.NothingAdded : default(Text)
        );

    private void OnConfirmUpgrade()
    {
        if (resetMode)
        {
            Close();
            return;
        }
        int[] added = [.. addedValues];
        Array.Clear(addedValues);
        if (!MessageUpgradeHandler.SendUpgradeRequest(added))
            return;
        Close();
        SoundHandler.Play("Notice/warrior_charge_up");
        SoundHandler.Play("SoundEffect/Menu_Gain_Confirm");
        if (BattleManager.instance?.player is { } player)
        {
            player.bodyNode?.PlaySuccessEffect();
            if (MapManager.IsAtHome && !MapManager.IsInHub)
                player.animatorHandler?.CrossFade(States.PowerUp, 0.15f);
        }
        Upgraded?.Invoke();
    }
}
