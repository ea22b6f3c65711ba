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
        World.Current.Scenes.Load(Hub);
    }

    /// <summary>Gives the player back his health, bullets and potions.</summary>
    public void RefreshPlayer()
    {
        if (player is not { } own)
            return;
        own.currentHp = own.MaxHp;
        own.RefillAllAmmo();
        own.RefillCombatItem();
    }
}
