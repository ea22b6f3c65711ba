using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A mission's pin on a floor's model.</summary>
public sealed class UIMissionIcon : TextButton
{
    /// <summary>The pin of a mission; one that was never won is marked as new.</summary>
    public UIMissionIcon(MapMission mission)
        : base(MissionLabels.Number(mission), MissionLabels.IconOf(mission))
    {
        var score = TowerProgress.ScoreOf(SaveDataManager.GetProfile(), mission);
        Area = UIMissionFloor.AreaOf(mission.sessionId);
        (Width, Height) = (108, 46);
        Corner = 23;
        IsMain = score == 0;
        var stars = new StarRow(20) { Top = 50 };
        stars.FillStar(score);
        Add(stars);
        if (score > 0)
            return;
        if (MapMissionHelper.CheckIfHasSpecialMark(mission.floorId, mission.sessionId, out var message))
        {
            Tooltip = message;
            Add(new Image(Icons.Warning, Style.Price, 26) { Bottom = 52 });
        }
        else
            Add(new Image(Icons.Down, Style.Price, 30) { Bottom = 50, Components = [LoopEffect.Bob(0, 8)] });
    }
}
