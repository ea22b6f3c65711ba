namespace GreyBastion.Game;

/// <summary>Fuses three pieces into one, and shows the odds of its rarity.</summary>
public sealed class QP_FuseGear : FusePage
{
    private readonly StatRow[] odds =
    [
        .. Enum.GetValues<RarityType>()
            .Select(static rarity => new StatRow(RarityColor.ConvertRarityToString(rarity))
            {
                Format = "0.#'%'",
                BarColour = RarityColor.ConvertRarityToColor(rarity),
            }),
    ];
    private readonly StatRow level = new(CommonTexts.Level),
        stars = new(ForgeTexts.Stars);
    private readonly DropDown resultKind = new() { Width = 170, Height = 34 };
    private readonly Note cloakNote = new(ForgeTexts.CloakHasNoStats) { Align = Align.Centre, Colour = Style.Price };
    private readonly PriceButton confirmButton;

    /// <summary>The page, on a kind of gear.</summary>
    public QP_FuseGear(FuseKind kind)
        : base(ForgeTexts.Fuse, ForgeTexts.AboutFusing, kind, GearFuseCenter.Pieces)
    {
        resultKind.Changed = _ => Refresh();
        Summary.AddRange([
            new Row(across: Align.Centre) { Height = 34, Children = [new Heading(ForgeTexts.Result, 18) { Grow = 1 }, resultKind] },
            cloakNote,
            new Column(8) { Children = [level, stars, .. odds] },
            new Spacer(),
            confirmButton = new PriceButton(ForgeTexts.Fuse)
            {
                IsMain = true,
                DisabledReason = WhyNotReady,
                Clicked = () => MessageInventoryManager.AskToFuse(Picks, () => QP_ForgeGearWarnningPopup.Ask(ForgeTexts.Fuse, Picks, Fuse)),
            },
        ]);
    }

    /// <inheritdoc/>
    public override void Refresh()
    {
        base.Refresh();
        var weights = GearFuseCenter.WeightsOf(Picks);
        cloakNote.IsActive = Kind.Results[resultKind.Selected] == EquipmentType.Cloak;
        level.IsActive = stars.IsActive = !cloakNote.IsActive;
        foreach (var (index, row) in odds.Index())
        {
            row.Show(100.0 * weights[index] / Math.Max(1, weights.Sum()), max: 100);
            row.Opacity = weights[index] > 0 ? 1 : Style.DisabledOpacity;
        }
        (level.Value, stars.Value, confirmButton.Cost) =
            Picks.Count == 0
                ? ("-", "-", default)
                : (
                    $"{Math.Min(CommonUtil.MaxLevelWarrior, GearFuseCenter.LevelOf(Picks))}",
                    $"{GearFuseCenter.StarsOf(Picks)}",
                    GearFuseCenter.PriceOf(Picks)
                );
        confirmButton.ShowsPrice = Picks.Count > 0;
        confirmButton.AsksFirst = !MessageInventoryManager.FuseWarning(Picks).IsEmpty || Picks.Exists(static piece => piece.Rune != null);
    }

    /// <inheritdoc/>
    protected override void Show(FuseKind kind)
    {
        resultKind.Selected = 0;
        (resultKind.Options, resultKind.IsActive) = (
            [.. kind.Results.Select(static slot => (Text)new GearSlot(slot).Name)],
            kind.Results.Length > 1
        );
        base.Show(kind);
    }

    [PageSample]
    private static void Sample() => new QP_FuseGear(FuseKind.Armour).Open().PickSamples(14005, 14005, 14022);

    private void Fuse(bool keepsRunes)
    {
        GameItem[] pieces = [.. Picks];
        if (!UpgradeFeedback.Report(GearFuseCenter.HandleFuseGear(pieces, Kind.Results[resultKind.Selected], keepsRunes, out var result)))
            return;
        CloudAnalyticsManager.ForgeStart(isInstant: true);
        ShowFuse(pieces, () => UIItemInfoBox.ShowInfo(result!));
    }
}
