using GreyBastion.Art;

namespace GreyBastion.Fight;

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
    private readonly KeyCap bagKey = new() { Left = 2, Top = -8 },
        othersKey = new() { Left = 2, Top = -8 },
        pointerKey = new();

    public HomeButtons()
        : base(12, across: Align.End)
    {
        tiles = [.. slots.Select(static slot => HomePages.Tile(slot, TileWidth, TileHeight))];
        others = new HubTile(Icons.Menu, BasementTexts.AllPages, Style.TextColour, TileWidth, TileHeight)
        {
            Clicked = static () => new HomeMenuPage().Open(),
            Children = [othersKey, new Badge(CountOthers)],
        };
        tiles[0].Add(bagKey);
        foreach (var tile in tiles.Append(others))
            tile.IsFocusable = false;
        pointerHint = Add(
            new Row(8, across: Align.Centre)
            {
                Children = [pointerKey, new Label(BasementTexts.FreePointer, Style.Small) { Outline = 1.5f, Wraps = false }],
            }
        );
        Add(new Row(8) { Children = [.. tiles, others] });
        Attach(new WindowSwitch());
    }

    /// <summary>How far above the lower edge the basement's card stands: over the status bars, and with touch over the stick.</summary>
    public static float CardBottom => World.Current.Input.UsesTouch ? 310 : 116;

    /// <summary>The button for all other pages.</summary>
    public Button PagesButton => others;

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
        if (KeyBindings.Current.WasPressed(PlayerAction.FreePointer) && InterfaceManager.instance is { IsInControl: true })
            SwitchPointer();
        pointerKey.Show(PlayerAction.FreePointer);
        pointerHint.IsShown = input.IsPointerCaptured && pointerKey.IsActive;
        bagKey.Show(PlayerAction.Bag);
        othersKey.Show(PlayerAction.Pages);
        if (Clock.Ticks % TicksBetweenChecks == 0)
            Refresh();
        return true;
    }

    private static void SwitchPointer() => World.Current.Input.IsPointerCaptured = !World.Current.Input.IsPointerCaptured;

    private static int CountOthers() =>
        MapManager.Scene == MapManager.Basement ? HomePages.Open.Except(slots).Count(static slot => HomePages.Waiting(slot) > 0) : 0;

    /// <summary>Takes the free pointer back when the key that freed it was the Alt of Alt+Tab.</summary>
    private sealed class WindowSwitch : Behaviour
    {
        protected override void OnFocus(bool hasFocus)
        {
            if (!hasFocus && KeyBindings.Current.IsDown(PlayerAction.FreePointer) && InterfaceManager.instance is { IsInControl: true })
                SwitchPointer();
        }
    }
}
