namespace GreyBastion.Fight;

/// <content>Leaving a mission early.</content>
public sealed partial class BattleManager
{
    /// <summary>Returns to where the mission began, discarding the mission's experience.</summary>
    public void GiveUpMission()
    {
        ResumeBattle();
        if (BattleBase.instance is InvasionBasementManager { isEnd: false } invasion)
        {
            invasion.EndMission(isWin: false);
            return;
        }
        if (IntroStepPortal.instance is { } street)
        {
            street.MoveToBasement();
            return;
        }
        BattleBase.instance?.ClearXP();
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
