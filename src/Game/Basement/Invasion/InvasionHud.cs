namespace GreyBastion.Game;

/// <summary>The hit points of the four stores during an invasion.</summary>
internal sealed class InvasionHud : SafeArea
{
    private readonly List<(DetectorHandler Store, Bar Bar)> bars = [];

    public InvasionHud(IReadOnlyList<DetectorHandler> stores)
    {
        Tier = Tier.Hud;
        var panel = Add(
            new Section
            {
                Left = Style.Margin,
                Top = 150,
                Width = 230,
                Padding = 14,
                Layout = Layout.Column(6),
            }
        );
        foreach (var (store, shop) in stores.Zip(BaseShops.All))
        {
            panel.Add(new Label(BaseShops.NameOf(shop), Style.Small));
            bars.Add((store, panel.Add(new Bar { Fill = 1, ShowsLoss = true })));
        }
    }

    public void Refresh()
    {
        IsShown = InterfaceManager.instance is { IsInControl: true };
        foreach (var (store, bar) in bars)
            (bar.Fill, bar.Colour) = (store.Stats.HpBarValue, store.Stats.HpBarValue > VitalsPanel.LowHealth ? Style.Gain : Style.Error);
    }
}
