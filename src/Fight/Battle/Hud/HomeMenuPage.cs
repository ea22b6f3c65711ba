using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Everything that can be opened in the basement, by name.</summary>
public sealed class HomeMenuPage : DialogPage
{
    private const int Columns = 5;
    private const float TileWidth = 128,
        TileHeight = 92;

    private readonly Grid tiles = new(Columns, 14);

    public HomeMenuPage()
        : base(HubTexts.Basement, Columns * (TileWidth + 14) + 40) => (Content, OpenedBy) = ([tiles], PlayerAction.Pages);

    /// <inheritdoc/>
    public override void Refresh()
    {
        List<HubSlot> slots = [.. HomePages.Open];
        List<HubTile> pages = slots.ConvertAll(static slot => HomePages.Tile(slot, TileWidth, TileHeight));
        FirstFocus = pages.ElementAtOrDefault(slots.FindIndex(static slot => HomePages.Waiting(slot) > 0));
        tiles.SetChildren([
            .. pages,
            new HubTile(Icons.Tower, HubTexts.BackToHub, Style.TextColour, TileWidth, TileHeight)
            {
                Clicked = () =>
                {
                    Close();
                    MapManager.TeleportFloor(MapManager.Hub);
                },
            },
        ]);
    }
}
