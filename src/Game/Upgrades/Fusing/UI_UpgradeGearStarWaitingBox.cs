using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>One slot of a fuse queue: locked, empty, counting down or ready to collect.</summary>
public sealed class UI_UpgradeGearStarWaitingBox : TextButton
{
    private const float PictureSize = 72;

    /// <summary>The slot at a position of the player's queue.</summary>
    public UI_UpgradeGearStarWaitingBox(SavePreGameItemQueue kind, int index)
    {
        (Width, Height) = (136, 112);
        Padding = 6;
        Layout = Layout.Column(4, Align.Centre, Align.Centre);
        TextSize = Style.Small;
        var queue = new FuseQueue(SaveDataManager.GetProfile(), kind);
        if (index < queue.Entries.Count)
            FillData(queue.Entries[index], () => StarFuseRequests.SendCollect(kind, index));
        else if (index < queue.Slots)
        {
            Text = ForgeTexts.EmptySlot;
            Icon = Icons.Hammer;
            Colour = Style.Sunk;
            TextColour = Style.Dim;
            DisabledReason = static () => ForgeTexts.AboutEmptySlot;
        }
        else
            FillLocked(queue.SlotPrice, () => StarFuseRequests.SendOpenSlot(kind));
    }

    /// <summary>Entries move up when one is collected, so a second request could hit another one.</summary>
    private static void Collect(SimpleGameItemClass entry, Action send)
    {
        if (RequestNotices.ReportBusy())
            return;
        if (FuseQueue.CollectPrice(entry).Amount is > 0 and var gems)
            UIActionMessageManager.ActionMessage(
                GameLanguageManager.Format(ForgeTexts.FinishQuestion, ("<GEM>", gems)),
                Cost.Gems(gems),
                send
            );
        else
            send();
    }

    private void FillLocked(Cost price, Action send)
    {
        (Text, Icon, Colour) = (BagTexts.Unlock, Icons.Lock, Style.Sunk);
        (IsCostly, AsksFirst, IsAside) = (true, true, true);
        Add(new Price(price, Style.Small));
        Clicked = () =>
            UIActionMessageManager.ActionMessage(
                GameLanguageManager.Format(ForgeTexts.UnlockSlotQuestion, ("<VALUE>", price.Amount)),
                price,
                send
            );
    }

    private void FillData(SimpleGameItemClass entry, Action send)
    {
        var item = CommonUtil.SimpleGameItemToGameItem(entry);
        (Label.IsActive, Tooltip, Clicked) = (false, ItemLabels.Name(item), () => Collect(entry, send));
        var cell = Add(new UICardUpgrade(item, PictureSize) { IsFocusable = false, BlocksTouches = false });
        cell.MoveToIndex(0);
        cell.Add(
            new Image(Icons.Star, Style.Price, 18)
            {
                Right = -24,
                Top = 0,
                Components = [LoopEffect.Ripple(1.5f, seconds: 1)],
            }
        );
        var countdown = Add(new QP_CountDownLabel { TextSize = Style.Small, IsBold = true });
        if (FuseQueue.SecondsLeft(entry) is > 0 and var seconds)
            countdown.InitTimer(ShowReady, 0, seconds + 1);
        else
            ShowReady();

        void ShowReady() => (countdown.IsActive, Label.IsActive, Text, Colour) = (false, true, ForgeTexts.Collect, Style.Gain * 0.45f);
    }
}
