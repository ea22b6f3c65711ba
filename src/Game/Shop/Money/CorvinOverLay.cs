namespace GreyBastion.Game;

/// <summary>Blocks the screen while a purchase is under way. It never closes by itself; after 30 seconds a click or the back key closes it.</summary>
public sealed class CorvinOverLay : Page
{
    private const float SecondsUntilDismissible = 30;

    private CorvinOverLay()
    {
        Tier = Tier.Dialog;
        IsDismissible = false;
        (OpenSound, CloseSound) = (null, null);
        Children =
        [
            new Backdrop { Clicked = GoBack },
            new Column(Style.Gap, Align.Centre, Align.Centre)
            {
                BlocksTouches = false,
                Children = [new Spinner(), new Label(ShopTexts.PleaseWait) { Wraps = false }],
            },
        ];
    }

    /// <summary>Shows the cover.</summary>
    [PageSample]
    public static void OpenLoading() => new CorvinOverLay().Open();

    /// <summary>Removes the cover.</summary>
    public static void CloseLoading() => CorvinOverLay.instance?.Close();

    /// <inheritdoc/>
    protected override void OnTick() => IsDismissible = Age >= SecondsUntilDismissible;
}
