namespace GreyBastion.Game;

/// <summary>Sends the player to a keeper from any page or room.</summary>
public static class BasementVisit
{
    /// <summary>Closes the open pages, travels to the basement if need be, and walks to a spot.</summary>
    public static void GoTo(BasementSpot spot)
    {
        foreach (var page in PageStack.Pages.Reverse().Where(static page => page is not ScenePage).ToList())
            page.Close();
        if (MapManager.Scene != MapManager.Basement)
            MapManager.TeleportFloor(MapManager.Basement);
        BattleManager.instance!.StartRoutine(Walk(spot));
    }

    private static IEnumerator<Wait> Walk(BasementSpot spot)
    {
        yield return Wait.Until(static () => !MapManager.onLoading && !PageStack.HasJustClosed);
        UIBasementGuidelineHandler.instance?.Move(spot);
    }
}
