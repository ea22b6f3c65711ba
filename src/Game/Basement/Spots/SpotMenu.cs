using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The choices at a keeper or object, beside the view of it. It waits behind the page that a choice opens.</summary>
public sealed class SpotMenu : Page
{
    private const float ChoiceHeight = 50;

    private readonly BasementSpot spot;
    private readonly Element window,
        choices;
    private IReadOnlyList<SpotLink>? shown;

    public SpotMenu(BasementSpot spot, Text title, Text trade = default, Text greeting = default)
    {
        (this.spot, OpenSound) = (spot, "MenuEffect/SmallMenu");
        Add(
            window = new Panel
            {
                Right = 72,
                Width = 400,
                Padding = 28,
                Layout = Layout.Column(Style.Gap),
                Shadow = 36,
                Children =
                [
                    new Column(2)
                    {
                        Children =
                        [
                            new Label(trade, Style.Small)
                            {
                                Colour = Style.Accent,
                                IsBold = true,
                                IsActive = !trade.IsEmpty,
                            },
                            new Heading(title, Style.Title),
                        ],
                    },
                    new Label(greeting, Style.Hud) { LineSpacing = 1.2f, IsActive = !greeting.IsEmpty },
                    choices = new Column(10),
                    new TextButton(BasementTexts.Leave, Icons.Back) { Height = ChoiceHeight, Clicked = Close },
                ],
            }
        );
    }

    /// <summary>Opens what an object offers, or a menu if that is more than one thing; false when it offers nothing.</summary>
    public static bool TryOpen(BasementSpot spot, Text title)
    {
        var links = SpotLink.At(spot);
        if ((links.FirstOrDefault(static link => link.Interrupts) ?? (links is [var only] ? only : null)) is { } direct)
            direct.Open();
        else if (links.Count > 0)
            new SpotMenu(spot, title).Open();
        return links.Count > 0;
    }

    /// <inheritdoc/>
    protected override void OnOpen() => PlayEvents.Current.RaiseChoicesOpened(spot);

    /// <inheritdoc/>
    public override void Refresh()
    {
        var links = SpotLink.At(spot).Where(static link => !link.Interrupts).ToList();
        if (shown?.SequenceEqual(links) != true)
        {
            var open = links.FindAll(static link => link.LockedReason?.Invoke().IsEmpty != false);
            var main = open.Find(static link => link.Badge?.Invoke() > 0) ?? open.FirstOrDefault();
            choices.SetChildren(links.Select(link => Choice(link, link == main)));
        }
        (shown, choices.IsActive) = (links, links.Count > 0);
    }

    /// <inheritdoc/>
    protected override void OnTick() => window.IsShown = ReferenceEquals(PageStack.Top, this);

    private static TextButton Choice(SpotLink link, bool isMain) =>
        new(link.Name, link.Icon)
        {
            Height = ChoiceHeight,
            IsMain = isMain,
            Clicked = link.Open,
            DisabledReason = link.LockedReason,
            Children = link.Badge is { } count ? [new Badge(count)] : [],
        };

    [PageSample]
    private static void Sample() => new SpotMenu(BasementSpot.MissionBoard, BasementTexts.MissionBoard).Open();
}
