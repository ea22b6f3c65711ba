using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Fuses two equal pieces into one with a star more, at once for gems or in a timed queue for coins.</summary>
public sealed class UI_UpgradeGearStar : FusePage
{
    private readonly ItemDetailPanel preview = new(isTall: false)
    {
        IsReadOnly = true,
        Colour = Style.Sunk,
        Grow = 1,
        Hint = ForgeTexts.SelectPair,
    };
    private readonly StatRow needTime = new(ForgeTexts.Duration);
    private readonly FuseQueueView queue = new();
    private readonly PriceButton combineButton,
        instantButton;
    private StarFuse? fuse;

    /// <summary>The page, on a kind of gear.</summary>
    public UI_UpgradeGearStar(FuseKind kind)
        : base(ForgeTexts.StarFuse, ForgeTexts.AboutStarFusing, kind, StarFuse.Pieces)
    {
        ListsWornFirst = true;
        ListSide.Add(queue);
        Summary.Width = 470;
        Summary.AddRange([
            new Row(0, Align.Centre) { Children = [new Image(Icons.Down, Style.Accent, 22)] },
            preview,
            needTime,
            instantButton = new PriceButton(ForgeTexts.FuseNow) { DisabledReason = WhyNot, Clicked = () => Ask(isInstant: true) },
            combineButton = new PriceButton(ForgeTexts.StartFuse)
            {
                IsMain = true,
                DisabledReason = () => new FuseQueue(SaveDataManager.GetProfile(), Kind.Queue).IsFull ? ForgeTexts.QueueFull : WhyNot(),
                Clicked = () => Ask(isInstant: false),
            },
        ]);
    }

    /// <inheritdoc/>
    public override void Refresh()
    {
        base.Refresh();
        queue.Show(Kind.Queue);
        fuse = Picks is [var first, var second] ? StarFuse.Of(first, second, SaveDataManager.GetProfile()) : null;
        preview.FillInData(fuse?.Result);
        needTime.Value = fuse == null ? "-" : CommonUtil.ConvertSecToTimeString(fuse.Seconds);
        (combineButton.Cost, instantButton.Cost) = (fuse?.Coins ?? default, fuse?.Gems ?? default);
        combineButton.ShowsPrice = instantButton.ShowsPrice = fuse != null;
        combineButton.AsksFirst = instantButton.AsksFirst = IsWeaker || Picks is [_, { Rune: not null }];
    }

    /// <inheritdoc/>
    /// <remarks>Nobody could find the pairs in a full bag.</remarks>
    protected override bool Lists(GameItem piece) =>
        Picks is [var first, ..]
            ? StarFuse.Match(first, piece)
            : Kind.Tab.Source(StaticHelper.GetCurrentWarrior()).Any(other => other != piece && StarFuse.Match(piece, other));

    [PageSample]
    private static void Sample() => new UI_UpgradeGearStar(FuseKind.Weapons).Open().PickSamples(11409, 11409);

    private GameItem Best => Picks.MaxBy(static piece => piece.getEquipFinalValue())!;

    /// <summary>Whether a star doesn't make up for the levels that the better piece loses.</summary>
    private bool IsWeaker => fuse != null && fuse.Result.getEquipFinalValue() < Best.getEquipFinalValue();

    private Text WhyNot() => fuse?.WhyNot(Picks[0], Picks[1])?.TextId ?? WhyNotReady();

    /// <summary>Warns first when a star doesn't make up for the levels that the better piece loses.</summary>
    private void Ask(bool isInstant)
    {
        if (!IsWeaker)
            AskForRunes();
        else
            UIActionMessageManager.ActionMessage(
                GameLanguageManager.Format(ForgeTexts.WeakerResult, ("<VALUE>", Best.itemMainLevel)),
                PressCost.Loss,
                AskForRunes
            );

        void AskForRunes() => QP_ForgeGearWarnningPopup.Ask(ForgeTexts.StarFuse, [Picks[1]], keepsRune => Send(isInstant, keepsRune));
    }

    private void Send(bool isInstant, bool keepsRune)
    {
        if (
            RequestNotices.ReportBusy()
            || (isInstant && keepsRune && Shortage.Report(Cost.Gems(fuse!.Gems.Amount + RuneStoneManager.KeepPrice().Amount)))
        )
            return;
        var (pieces, result) = (Picks.ToArray(), fuse!.Result);
        StarFuseRequests.SendFuse(
            pieces,
            isInstant,
            keepsRune,
            WhileOpen<bool>(isDone =>
            {
                if (isDone)
                    ShowFuse(pieces, Announce);
            })
        );

        void Announce()
        {
            if (isInstant)
                UIItemInfoBox.ShowInfo(result);
            else
                UpgradeFeedback.Celebrate(ForgeTexts.FuseStarted);
        }
    }
}
