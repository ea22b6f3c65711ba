namespace GreyBastion.Fight;

/// <content>Leaving a mission early.</content>
public sealed partial class BattleManager
{
    /// <summary>Leaves the mission, as its mode has it.</summary>
    public void GiveUpMission()
    {
        ResumeBattle();
        if (BattleBase.instance is { } mission)
            mission.GiveUp();
        else
            GoHome();
    }

    /// <summary>Returns to where the mission began.</summary>
    internal void GoHome()
    {
        RefreshPlayer();
        MapManager.ReturnHome();
    }

    /// <summary>Restores the player's health, ammo and potions.</summary>
    public void RefreshPlayer()
    {
        if (player is not { } hero)
            return;
        hero.RespawnCharacter(true);
        hero.RegenAllHp(false);
        hero.Stats.RefillAllAmmo();
        hero.Stats.RefillCombatItem();
    }
}
