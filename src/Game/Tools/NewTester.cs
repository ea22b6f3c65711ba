namespace GreyBastion.Game;

/// <summary>Wins and money at the press of a button, for developers. It also looks whether every thing has a name.</summary>
public sealed class NewTester : Behaviour
{
    private const int DeadlyBlow = 99999999, Coins = 10000, Gems = 1000;

    /// <summary>Kills whoever fights against the player.</summary>
    public void OnClickWinNow()
    {
        foreach (var enemy in BattleManager.instance?.enemys.ToArray() ?? [])
            if (!enemy.IsDestroyed && !enemy.IsDead())
                enemy.DoGetHit(BattleManager.instance!.player, Vector3.One, new DamageInfo { damage = DeadlyBlow }, default);
    }

    /// <summary>Makes the player rich.</summary>
    public void OnClickAddGem()
    {
        ServerCommon.AddCoin(Coins);
        ServerCommon.AddGem(Gems);
    }

    /// <inheritdoc/>
    protected override void OnStart()
    {
        foreach (var id in StaticWeaponData.weaponMap.Keys.Concat(StaticWeaponData.equipMap.Keys).Concat(StaticWeaponData.accessoryMap.Keys).Concat(StaticWeaponData.itemMap.Keys))
            if (!GameLanguageManager.HasThisLine(id))
                Debug.LogError($"{id}");
    }
}
