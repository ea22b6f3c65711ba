namespace GreyBastion.Game;

/// <content>Ways out of a mission.</content>
public sealed partial class BattleManager
{
    /// <summary>Leaves the mission for home, without what was learnt in it.</summary>
    public void GiveUpMission()
    {
        ResumeBattle();
        BattleBase.instance?.ClearXP();
        RefreshPlayer();
        MapManager.TeleportFloor(MapManager.Basement);
    }

    /// <summary>Gives the player back his health, bullets and potions.</summary>
    public void RefreshPlayer()
    {
        if (player is not { } own)
            return;
        own.RespawnCharacter(true);
        own.RegenAllHp(false);
        own.RefillAllAmmo();
        own.RefillCombatItem();
    }
}
