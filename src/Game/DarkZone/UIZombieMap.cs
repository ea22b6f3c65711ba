using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The map of the dark zone, with the details of the selected area beside it.</summary>
[Template("Prefabs/UIShare/UIZombie_Prefab")]
public sealed class UIZombieMap : FullPage
{
    private readonly UIZombieDetail zombieDetail = new() { Width = 400, Shadow = 24 };
    private DarkZoneArea selectedArea =
        DarkZoneArea.All.LastOrDefault(static area => area.IsOpen(SaveDataManager.GetProfile())) ?? DarkZoneArea.All[0];

    /// <summary>The map, on the farthest area that is open.</summary>
    public UIZombieMap()
        : base(BattleTexts.DarkZone)
    {
        (Help, BarItem) = (DarkZoneTexts.Help, new EnergyCounter());
        var map = new Column(Style.Gap) { Grow = 1, Children = [new DarkZoneRoute(() => selectedArea, OnSelectArea) { Grow = 1 }] };
        if (DarkZoneHint.For(SaveDataManager.GetProfile()) is { } hint)
            map.Add(new StoryNote(hint.Lines, hint.Task));
        Content = [map, zombieDetail];
    }

    /// <inheritdoc/>
    public override void Refresh() => zombieDetail.ShowZombieDetail(selectedArea);

    /// <inheritdoc/>
    protected override void DrawBackground(Painter painter)
    {
        FloorImage.Cover(painter, FloorPictures.Of(Themes.DarkZone(selectedArea.Number)), Size, false, new(0.5f));
        painter.Fill(new(0, 0, Size.X, Size.Y), Colour.Black.Fade(0.55f), Colour.Black.Fade(0.7f));
    }

    [AtSpot(BasementSpot.Outside)]
    private static SpotLink AtGate() => new(BattleTexts.DarkZone, static () => new UIZombieMap().Open()) { Icon = Icons.Map };

    private void OnSelectArea(DarkZoneArea area)
    {
        selectedArea = area;
        Refresh();
    }
}
