namespace GreyBastion.Desktop;

/// <content>The free gear of the first mission.</content>
public sealed partial class Bot
{
    /// <summary>The red chest that keeps the first mission's door shut; null once it is open.</summary>
    private static TreasureBoxHandler? FreeChest =>
        TreasureBox_Payable.instance?.treasureBox is { } chest && chest.Get<RedChestDoor>() != null
            ? chest.Get<TreasureBoxHandler>()
            : null;

    /// <summary>Moves the focus to the price, which is nothing, and accepts.</summary>
    private void TakeFreeGear()
    {
        if (World.Current.Interface.Focused is PriceButton)
            Press(Roll, ReadingTime);
        else if (World.Current.Interface.Focused is TextButton)
            wanted[StickX] = 1;
        else
            wanted[StickY] = -1;
    }
}
