namespace GreyBastion.Game;

/// <summary>Warns that runes are about to be destroyed, and offers to keep them for gems.</summary>
public sealed class QP_ForgeGearWarnningPopup : PromptDialog
{
    private QP_ForgeGearWarnningPopup(Text title, List<GameItem> pieces, Action<bool> goOn)
        : base(title, ForgeTexts.RunesAtRisk)
    {
        Window.Width = 620;
        Content =
        [
            new Row(24, Align.Centre)
            {
                Children = [.. pieces.Select(static piece => new RewardRow([piece, DisplayItems.Of(piece.Rune!.itemId)!]))],
            },
        ];
        Buttons =
        [
            CancelButton(CommonTexts.Cancel),
            new TextButton(ForgeTexts.DestroyRunes) { IsCostly = true, Clicked = () => Answer(() => goOn(false)) },
            new PriceButton(ForgeTexts.KeepRunes, RuneStoneManager.KeepPrice(pieces.Count))
            {
                IsMain = true,
                DisabledReason = () =>
                    RuneStoneManager.WhyNotKeep(pieces.Select(static piece => piece.Rune).OfType<GameStone>())?.TextId ?? 0,
                Clicked = () => Answer(() => goOn(true)),
            },
        ];
    }

    /// <summary>Goes on with whether the pieces' runes are kept; at once when they hold none.</summary>
    public static void Ask(Text title, IEnumerable<GameItem> pieces, Action<bool> goOn)
    {
        List<GameItem> withRunes = [.. pieces.Where(static piece => piece.Rune != null)];
        if (withRunes.Count == 0)
            goOn(false);
        else
            new QP_ForgeGearWarnningPopup(title, withRunes, goOn).Open();
    }

    [PageSample]
    private static void Sample()
    {
        var piece = SampleGear.Add(11352);
        (piece.itemResearchLv, piece.Rune) = (1, StaticRuneData.CloneItem(StaticRuneData.stoneMap.Keys.First()));
        Ask(ForgeTexts.Fuse, [piece], static _ => { });
    }
}
