using System.Diagnostics;

namespace GreyBastion.Desktop;

/// <summary>Measures the damage and stat formulas, which run on every hit and every page.</summary>
public static class RulesBench
{
    private const int Hits = 1_000_000,
        Sheets = 100_000;

    /// <summary>Measures the player's stat calculation, then hits against a boss.</summary>
    public static void Run()
    {
        using var world = new World();
        var warrior = GearedWarrior();
        var skills = SkillTreeServerManager
            .Nodes.Concat(QP_CombatTreeRule.Skills)
            .ToDictionary(node => node, _ => new SkillTreeData { level = 3 });
        var sheets = Measure(
            Sheets,
            () => FormulaManagerNew.CalculatePlayerAbilitiesValue(warrior, FormulaManagerNew.WeaponInHand, skills)
        );
        Console.WriteLine($"player's full sheet    {sheets.Microseconds:0.00} µs, {sheets.Bytes} bytes (20 µs allowed)");

        var player = new Combatant(
            RoleType.Player,
            warrior,
            FormulaManagerNew.CalculatePlayerAbilitiesValue(warrior, FormulaManagerNew.WeaponInHand, skills)
        );
        var boss = new Combatant(RoleType.Enemy_Boss, new() { warriorLv = 42 }, new() { defense = 900, fireResist = 200 })
        {
            element = ElementType.Light,
        };
        var hits = Measure(
            Hits,
            () =>
            {
                FormulaManager.CalculateRealDamage(player, boss, SkillTreeType.None);
                FormulaManager.CalculateElementDamage(player, boss, ElementType.Fire);
                FormulaManager.CalculateElementDamage(player, boss, ElementType.Ice);
                FormulaManager.CalculateElementDamage(player, boss, ElementType.Light);
            }
        );
        Console.WriteLine($"a million full hits    {hits.Microseconds * Hits / 1e6:0.000} s, {hits.Bytes} bytes each (0.5 s allowed)");
    }

    private static (double Microseconds, long Bytes) Measure(int times, Action work)
    {
        for (var i = 0; i < times / 10; i++)
            work();
        Thread.Sleep(200); // Lets tiered compilation finish.
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var watch = Stopwatch.StartNew();
        for (var i = 0; i < times; i++)
            work();
        var time = watch.Elapsed.TotalMicroseconds;
        return (time / times, (GC.GetAllocatedBytesForCurrentThread() - bytes) / times);
    }

    /// <summary>
    /// A warrior at the end of the tower: a weapon, a piece in every slot, each with three add-ons and a rune, and five cards.
    /// </summary>
    private static UserWarrior GearedWarrior()
    {
        var warrior = new UserWarrior
        {
            warriorLv = 40,
            warriorStrength = 60,
            warriorResistance = 40,
            warriorVigor = 50,
            warriorIntelligence = 20,
        };
        int[] gear =
        [
            11105,
            .. StaticWeaponData
                .equipMap.Values.GroupBy(piece => piece.equipType)
                .Select(pieces => pieces.MaxBy(piece => piece.itemRarity)!.itemId),
        ];
        foreach (var (bagId, itemId) in gear.Index())
        {
            var item = StaticWeaponData.instance.CloneItem(itemId)!;
            item.setItemMainLevel(40);
            warrior.warriorGearSlot[bagId] = item;
            if (item is GameWeapon weapon)
            {
                warrior.warriorWeaponSlot[0] = bagId;
                weapon.weaponAttack = EquipGrowth.CalculateNewAttackForWeapon(weapon);
                weapon.addOnEffect = [Add(EffectType.AttackUp, 20), Add(EffectType.AddFireAtk, 20), Add(EffectType.CriticalChance, 15)];
                weapon.stone = new()
                {
                    [1] = new() { effectType = EffectType.AttackUp, itemEffect = 10 },
                };
            }
            else if (item is GameEquip piece)
            {
                warrior.warriorEquipSlot[piece.equipType] = bagId;
                piece.equipDef = EquipGrowth.CalculateNewDefForEquip(piece);
                piece.addOnEffect = [Add(EffectType.HpUp, 10), Add(EffectType.DefUp, 10), Add(EffectType.AddIceDef, 10)];
                piece.stone = new()
                {
                    [1] = new() { effectType = EffectType.HpUp, itemEffect = 10 },
                };
            }
        }
        warrior.skillCardSlot[(int)CardSlotType.CurrentCardTeam] = 0;
        foreach (var (place, cardId) in StaticCardData.cardIdList.Take(CardTeam.Size).Index())
        {
            warrior.skillCardSlot[place + 1] = cardId;
            warrior.skillCard[cardId] = new()
            {
                cardId = cardId,
                level = 5,
                cardStar = 2,
            };
        }
        return warrior;
    }

    private static AddonEffectClass Add(EffectType effect, float value) =>
        new()
        {
            effectType = effect,
            effectValue = value,
            locked = false,
        };

    private sealed class Combatant : AbilitiesData
    {
        public Combatant(RoleType role, UserWarrior who, WarriorInfo numbers) => (roleType, warrior, stats) = (role, who, numbers);
    }
}
