namespace GreyBastion.Game;

/// <summary>Developer commands to win and add money. It also checks that every item has a name.</summary>
public sealed class NewTester : Behaviour
{
    private const int LethalDamage = 99999999,
        Coins = 10000,
        Gems = 1000;

    /// <summary>Kills all enemies and wins the mission.</summary>
    public void OnClickWinNow()
    {
        KillEnemies();
        if (BattleBase.instance is { onMission: true } mission)
            mission.WinNow();
    }

    /// <summary>Kills the enemies that are there.</summary>
    public static void KillEnemies()
    {
        foreach (var enemy in BattleManager.instance?.enemys.ToArray() ?? [])
            if (!enemy.IsDestroyed && !enemy.IsDead())
                enemy.TakeDamage(BattleManager.instance!.player, Vector3.One, new DamageInfo { damage = LethalDamage }, default);
    }

    /// <summary>Adds coins and gems.</summary>
    public void OnClickAddGem()
    {
        ServerCommon.AddCoin(Coins);
        ServerCommon.AddGem(Gems);
    }

    /// <inheritdoc/>
    protected override void OnStart()
    {
        foreach (
            var id in StaticWeaponData
                .weaponMap.Keys.Concat(StaticWeaponData.equipMap.Keys)
                .Concat(StaticWeaponData.accessoryMap.Keys)
                .Concat(StaticWeaponData.itemMap.Keys)
        )
            if (!GameLanguageManager.HasThisLine(id))
                Debug.LogError($"{id}");
    }
}
