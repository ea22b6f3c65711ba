namespace GreyBastion.Game;

/// <content>Ways out of a mission.</content>
public sealed partial class BattleManager
{
    private const string Hub = "BaseUIPage";

    /// <summary>Leaves the mission for the hub, without what was learnt in it.</summary>
    public void GiveUpMission()
    {
        ResumeBattle();
        BattleBase.instance?.ClearXP();
        RefreshPlayer();
        InterfaceManager.instance?.HideAllMainUI();
        if (World.Current.Scenes.Load(Hub).HasFailed)
            InterfaceManager.instance?.ResumeAllMainUI();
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
