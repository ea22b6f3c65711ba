namespace GreyBastion.Game;

/// <summary>Sends the player to the basement from any page or room.</summary>
public static class BasementVisit
{
    /// <summary>Closes the open pages, travels to the basement if need be, and walks to a spot.</summary>
    public static void GoTo(BasementSpot spot) => GoHome(() => UIBasementGuidelineHandler.instance?.Move(spot));

    /// <summary>Closes the open pages and travels to the basement if need be.</summary>
    /// <param name="arrived">Runs there.</param>
    public static void GoHome(Action arrived)
    {
        foreach (var page in PageStack.Pages.Reverse().Where(static page => page is not ScenePage).ToList())
            page.Close();
        if (MapManager.Scene != MapManager.Basement)
            MapManager.TeleportFloor(MapManager.Basement);
        BattleManager.instance!.StartRoutine(Arrive(arrived));
    }

    private static IEnumerator<Wait> Arrive(Action arrived)
    {
        yield return Wait.Until(static () => !MapManager.onLoading && !PageStack.HasJustClosed);
        arrived();
    }
}
