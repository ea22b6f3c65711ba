/*
 * Registers a room whose Enter routine starts play without a mission. It places the player behind
 * the loading screen, waits until that is gone, and only then turns on the battle interface and
 * input, shows the area's name and clears the quest counter.
 */
namespace GreyBastion.Game;

/// <summary>The ranking map: a room without a mission, which only the developer console leads to.</summary>
public static class RankingMap
{
    /// <summary>Its number.</summary>
    public const int RoomId = 300301;

    [Places]
    private static Place[] Places() => [new(RoomId) { Enter = Enter }];

    private static IEnumerator<Wait> Enter(BattleManager battle)
    {
        // The room must be loaded by now, as its start point is read without a null check.
        var start = MissionRoom.instance!.playerStartPoint;
        SoundHandler.PlayBackgroundMusic("BGM/scifidemo", 1);
        var player = PlayerRoot.Enter(start.Position, start.Heading);
        MapManager.ShowProgress(1, LoadingTexts.Loading);
        yield return MapManager.HideLoadingScreen();
        MapManager.EnableInterface(InterfaceMode.Battle);
        player.characterJoystickHandler!.onInput = true;
        UIMasterMenu.ShowTitleWithName(
            GameLanguageManager.GetAreaNameByFloorNumber(battle.missionFloorNumber, battle.missionSessionId),
            HeadlineRank.Place
        );
        BattleQuestCounterManager.instance.Clear();
    }
}
