namespace GreyBastion.Game;

/// <summary>Brings the player to the hub.</summary>
internal static class HubArrival
{
    [Places]
    private static Place[] Places() => [new(MapManager.Hub) { Enter = Enter }];

    private static IEnumerator<Wait> Enter(BattleManager battle)
    {
        MapManager.ClearMission(battle);
        BattleQuestCounterManager.instance.Clear();
        var player = PlayerRoot.Enter(HubStage.Position, HubStage.Heading);
        PlayerRoot.Suspend(player);
        v3rdPersonCamera.instance!.SetMainCameraEnabled(false);
        player.animatorHandler!.EyesFollow = Camera.Main?.Owner;
        InterfaceManager.instance?.HideAllMainUI();
        PlayEvents.Current.RaiseHubEntered();
        MapManager.ShowProgress(1, LoadingTexts.Loading);
        yield return Wait.Seconds(0.3f);

        yield return MapManager.HideLoadingScreen();
    }
}
