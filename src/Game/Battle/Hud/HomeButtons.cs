using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The basement's page buttons along the lower edge: those that are used most, and one for all the others.</summary>
public sealed class HomeButtons : Column
{
    private const int TicksBetweenChecks = 30;
    private const float TileWidth = 84,
        TileHeight = 66;

    private static readonly HubSlot[] slots = [HubSlot.Bag, HubSlot.SkillTree, HubSlot.Cards, HubSlot.Shop];

    private readonly Element pointerHint;
    private readonly HubTile[] tiles;
    private readonly HubTile others;
    private readonly KeyCap bagKey = Cap("I"),
        othersKey = Cap("M");

    public HomeButtons()
        : base(12, across: Align.End)
    {
        tiles = [.. slots.Select(static slot => HomePages.Tile(slot, TileWidth, TileHeight))];
        others = new HubTile(Icons.Menu, BasementTexts.AllPages, Style.TextColour, TileWidth, TileHeight)
        {
            Key = Key.M,
            Clicked = static () => new HomeMenuPage().Open(),
            Children = [othersKey, new Badge(CountOthers)],
        };
        tiles[0].Key = Key.I;
        tiles[0].Add(bagKey);
        foreach (var tile in tiles.Append(others))
            tile.IsFocusable = false;
        pointerHint = Add(
            new Row(8, across: Align.Centre)
            {
                Children =
                [
                    new KeyCap { KeyName = "Alt" },
                    new Label(BasementTexts.FreePointer, Style.Small) { Outline = 1.5f, Wraps = false },
                ],
            }
        );
        Add(new Row(8) { Children = [.. tiles, others] });
    }

    /// <summary>How far above the lower edge the basement's card stands: over the status bars, and with touch over the stick.</summary>
    internal static float CardBottom => InterfaceManager.instance is { UsesTouch: true } ? 310 : 116;

    /// <summary>Shows the buttons that can be used now.</summary>
    public void Refresh()
    {
        var isHome = MapManager.Scene == MapManager.Basement;
        for (var i = 0; i < slots.Length; i++)
            tiles[i].IsActive = isHome && HomePages.IsOpen(slots[i]);
        others.IsActive = isHome;
    }

    /// <summary>The button that leads to a slot's page, if only through the menu; null while there is none.</summary>
    public Button? ButtonOf(HubSlot slot)
    {
        Refresh();
        var button = Array.IndexOf(slots, slot) is >= 0 and var index ? tiles[index] : others;
        return button.IsActive && HomePages.IsOpen(slot) ? button : null;
    }

    /// <inheritdoc/>
    protected override void ActiveChanged()
    {
        base.ActiveChanged();
        Animate();
    }

    /// <inheritdoc/>
    protected override bool Step()
    {
        var input = World.Current.Input;
        if (input.WasPressed(Key.LeftAlt) && InterfaceManager.instance is { IsInControl: true })
            input.IsPointerCaptured = !input.IsPointerCaptured;
        pointerHint.IsShown = input is { IsPointerCaptured: true, UsesPad: false } && InterfaceManager.instance is { UsesTouch: false };
        bagKey.IsActive = othersKey.IsActive = !input.UsesPad && InterfaceManager.instance is { UsesTouch: false };
        if (Clock.Ticks % TicksBetweenChecks == 0)
            Refresh();
        return true;
    }

    private static KeyCap Cap(string key) =>
        new()
        {
            KeyName = key,
            Left = 4,
            Top = 4,
        };

    private static int CountOthers() =>
        MapManager.Scene == MapManager.Basement ? HomePages.Open.Except(slots).Count(static slot => HomePages.Waiting(slot) > 0) : 0;
}
