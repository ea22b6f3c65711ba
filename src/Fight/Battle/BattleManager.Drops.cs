namespace GreyBastion.Fight;

/// <content>Loot drops.</content>
public sealed partial class BattleManager
{
    private const int EventMission = 100205,
        UnlockOdds = 3,
        UnlockLevels = 10;
    private const float EventRange = 0.3f;

    /// <summary>Whether kills drop anything: only in missions that are played alone, and not in the arena.</summary>
    public static bool IsDropItemMissionMode =>
        CurrentGameMode == MultiPlayMode.None && BattleBase.instance is { questType: not QuestType.Arena };

    /// <summary>The items that lie on the floor.</summary>
    public List<DropItemHandler> dropItems { get; } = [];

    /// <summary>The coins that lie on the floor.</summary>
    public List<CollectItemHandler> coins { get; } = [];

    /// <summary>Scatters coins that share an amount, each worth at least one.</summary>
    public void DropCoin(float in_coin, Vector3 in_position, float in_dropAreaRange, int in_numberOfCoins)
    {
        for (var left = in_numberOfCoins; left > 0; left--)
            DropCollectible(
                new CollectItemHandler { type = CollectItemType.Coin, coin = Math.Max(1, Rounding.Nearest(in_coin / in_numberOfCoins)) },
                "CollectItem_Coin",
                in_position,
                new(in_dropAreaRange, 0, in_dropAreaRange)
            );
    }

    /// <summary>Drops one item at an exact position.</summary>
    /// <param name="isIntro">Whether it is part of the intro.</param>
    public DropItemHandler DropItem(GameItem in_item, Vector3 in_position, bool isIntro = false)
    {
        var drop = new DropItemHandler { gameItem = in_item, isIntroDropItem = isIntro };
        var dropObject = new SceneObject($"DropItem_{in_item.itemType}")
        {
            Tag = "DropItem",
            Layer = Layers.IgnoreRaycast,
            LocalPosition = in_position,
            Components = [drop],
        };
        AddToRoom(dropObject);
        dropItems.Add(drop);
        return drop;
    }

    /// <summary>Rolls and drops a killed enemy's loot.</summary>
    public void DropItem(Vector3 position, RoleType role, ZombieType zombieType)
    {
        if (MapManager.IsInStreet)
            return;
        if (LootOf(role, zombieType) is { itemId: > 0 } item)
        {
            var isLocked =
                item.itemType is ItemType.Equipment or ItemType.Weapon
                && BattleBase.instance is { droppedMissionAdc: false }
                && SeededRandom.Shared.Range(0, UnlockOdds) == 0;
            if (isLocked)
            {
                item.itemMainLevel += UnlockLevels;
                BattleBase.instance!.droppedMissionAdc = true;
            }
            item.carryNumber = MissionRules.NumberOfMaterial(item);
            DropItem(item, position).isLock = isLocked;
        }
        // A boss that is the only enemy is the only one who can drop the mission's card.
        if (role == RoleType.Enemy_Boss && BattleKillBossStory.StartsAtOnce && MissionItemGenerator.GenerateCard(role) is { } card)
            DropItem(card, position);
        DropEventItem(position);
    }

    /// <summary>Drops pistol ammo.</summary>
    /// <param name="in_firstTimeCanPick">Whether the first touch picks it up.</param>
    public void DropGunBullets(int in_itemId, Vector3 in_position, Vector3 in_range, int in_count, bool in_firstTimeCanPick) =>
        DropBullets("CollectItem_GunBullet", in_itemId, in_position, in_range, in_count, in_firstTimeCanPick);

    /// <summary>Drops rifle ammo.</summary>
    /// <inheritdoc cref="DropGunBullets"/>
    public void DropRifleBullets(int in_itemId, Vector3 in_position, Vector3 in_range, int in_count, bool in_firstTimeCanPick) =>
        DropBullets("CollectItem_RifleBullet", in_itemId, in_position, in_range, in_count, in_firstTimeCanPick);

    private static void AddToRoom(SceneObject item)
    {
        if (MapGroupRef.instance?.Owner is { } room)
            room.Add(item);
        else
            World.Current.Add(item);
    }

    private static void DropCollectible(CollectItemHandler item, string name, Vector3 position, Vector3 range)
    {
        var random = SeededRandom.Shared;
        var scattered = position + new Vector3(random.Range(-range.X, range.X), range.Y, random.Range(-range.Z, range.Z));
        AddToRoom(
            new SceneObject(name)
            {
                Layer = Layers.IgnoreRaycast,
                LocalPosition = scattered,
                Components = [item],
            }
        );
    }

    private void DropBullets(string name, int itemId, Vector3 position, Vector3 range, int count, bool firstTimeCanPick)
    {
        if (StaticWeaponData.instance.CloneItem(itemId) is not { } item)
            return;
        item.carryNumber = Math.Max(1, count) + (player?.Stats.ammoPickup ?? 0);
        DropCollectible(
            new CollectItemHandler
            {
                type = CollectItemType.Item,
                item = item,
                firstTimeCanPick = firstTimeCanPick,
            },
            name,
            position,
            range
        );
    }

    private GameItem? LootOf(RoleType role, ZombieType zombieType) =>
        (missionAreaType, role) switch
        {
            (MissionAreaType.MainMission, RoleType.Enemy_Boss) => MissionItemGenerator.GenerateGear(role, missionId),
            (MissionAreaType.ZombieMission, RoleType.Enemy_Boss) => StaticWeaponData.instance.CloneItem(MissionLoot.dropCardLoot),
            (MissionAreaType.MainMission, _) => MissionItemGenerator.DetermineHasDropItem(
                role,
                Mission,
                bonus: player?.Stats.rareItemBonus ?? 0
            )
                ? MissionItemGenerator.GenerateGear(role, missionId)
                : MissionItemGenerator.GenerateCard(role),
            (MissionAreaType.ZombieMission, _) when StaticRuneData.DrawZombieItem(zombieType) is { } drawn =>
                StaticWeaponData.instance.CloneItem(drawn.itemId),
            _ => null,
        };

    private void DropEventItem(Vector3 position)
    {
        if (
            !MapGroupRef.eventDropping
            || MissionLoot.eventDropItemLoot == 0
            || !SaveDataManager.GetProfile().userMissionData.ContainsKey(EventMission)
            || SeededRandom.Shared.Range(0, Math.Max(0, 7 - missionFloorNumber % TowerProgress.HardFloors / 3)) != 0
            || StaticWeaponData.instance.CloneItem(MissionLoot.eventDropItemLoot) is not { } item
        )
            return;
        item.carryNumber = 1;
        DropItem(
            item,
            position
                + new Vector3(SeededRandom.Shared.Range(-EventRange, EventRange), 0, SeededRandom.Shared.Range(-EventRange, EventRange))
        );
    }
}
