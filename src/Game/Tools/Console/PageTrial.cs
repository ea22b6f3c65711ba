namespace GreyBastion.Game;

/// <summary>While it exists, the game runs on a copy of the profile, so that sample pages can't change the save.</summary>
public sealed class PageTrial : Group
{
    private const float PagesGone = 0.3f;

    private readonly Page[] openBefore = [.. PageStack.Pages];

    private PageTrial()
    {
        (Tier, BlocksTouches, SurvivesScenes) = (Tier.Cover, false, true);
        Children =
        [
            new Label("Sample: nothing is saved. F8 returns to your game.")
            {
                Bottom = 2,
                Height = 20,
                TextSize = 15,
                Align = Align.Centre,
                Colour = Style.Price,
            },
        ];
    }

    /// <summary>Switches to the copy.</summary>
    public static PageTrial Begin()
    {
        SaveDataManager.BeginTrial();
        Loadout.RefreshFromChange();
        return World.Current.Add(new PageTrial());
    }

    /// <summary>Closes the pages that were opened meanwhile and brings the player's own profile back.</summary>
    public void End()
    {
        foreach (var page in PageStack.Pages.Except(openBefore).Where(static page => page is not ScenePage).Reverse().ToArray())
        {
            // A forced notice would otherwise run its action now, on the player's own game.
            if (page is UIActionMessageManager)
                page.Closed = null;
            page.Close();
        }
        SaveDataManager.EndTrial();
        Loadout.RefreshFromChange();
        PageStack.Top?.Refresh();
        Tween.Delay(null, PagesGone, LeaveEmptyScene);
        Destroy();
    }

    /// <summary>Result pages replace the scene, so nothing is left to see when they close.</summary>
    private static void LeaveEmptyScene()
    {
        if (Camera.Main == null && PageStack.Top == null)
            MapManager.ReturnHome();
    }
}
