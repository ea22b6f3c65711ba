namespace GreyBastion.Tests;

/// <summary>Every card with a trigger does in a fight what its text says, and every other card changes the stat sheet.</summary>
public sealed class CardEffectTests : IDisposable
{
    private const int Attempts = 150,
        Weapon = 11102;

    private readonly EnemyArena arena = new();
    private readonly DetectorHandler player,
        enemy;
    private readonly UserWarrior warrior;
    private int gunCardHits;

    public CardEffectTests()
    {
        SaveDataManager.LoadUserProfile_Locally();
        player = arena.Player;
        player.warrior = warrior = StaticHelper.GetCurrentWarrior();
        var controller = arena.Spawn<EnemyAIController>(20001, new(0, 0, 20), isHunting: false);
        controller.onAI = false;
        enemy = controller.Get<DetectorHandler>()!;
        enemy.Stats.InitEnemyAbilitiesData(new() { hp = 1_000_000, attack = 10 }, isRefilled: true);
    }

    public static TheoryData<int> TriggeredCards => [.. CardsWhere(static skill => skill.conditionType != ConditionType.None)];

    public void Dispose() => arena.Dispose();

    [Theory, MemberData(nameof(TriggeredCards))]
    public void A_triggered_card_has_its_effect(int cardId)
    {
        var skill = Equip(cardId);
        var (before, after) = (0f, 0f);
        for (var attempt = 0; attempt < Attempts && before == after; attempt++)
        {
            (player.Stats.currentHp, player.Stats.currentFP, player.Stats.currentSp) = (
                player.Stats.MaxHp * (skill.condition == ConditionType.LowHpSelf ? 0.6f : 0.1f),
                0,
                0
            );
            (player.Stats.currentHpPotionCarry, player.Stats.rifleAmmo.currentMagazineAmmo) = (1, 0);
            var read = Reading(skill);
            before = read();
            Trigger(skill.condition);
            if (skill.effectType is SkillEffectType.Shield or SkillEffectType.Atk or SkillEffectType.Poison or SkillEffectType.Freezing)
                arena.Run(0.1f);
            after = read();
        }
        Assert.True(after > before, $"{skill.effectType} on {skill.condition}: {before} became {after}");
    }

    /// <summary>A potion at full health is kept, unless it triggers a card. The last one is the last that the mission allows.</summary>
    [Theory]
    [InlineData(24215, 3, 0, false)]
    [InlineData(24093, 3, 0, true)]
    [InlineData(24096, 3, 0, true)]
    [InlineData(24096, 1, 0, false)]
    [InlineData(24096, 3, 7, false)]
    public void A_potion_at_full_health_is_wasted_without_a_card_for_it(int card, int potions, int drunk, bool isWasted)
    {
        Equip(card);
        (player.Stats.currentHp, player.Stats.currentSp, player.Stats.currentHpPotionCarry) = (player.Stats.MaxHp, 0, potions);
        BattleQuestCounterManager.instance.AddCounter(QuestCounterType.No_UseHpPotion, drunk);
        Assert.Equal(isWasted, player.Potions.IsWasted);
        player.Potions.DrinkPotionRPC();
        Assert.Equal(isWasted, player.Stats.currentSp <= 0);
    }

    [Fact]
    public void Only_a_hit_by_someone_else_spends_the_shield_of_a_card()
    {
        player.toRoar = 50;
        player.TakeDamage(player, player.Owner.Position, new(1, DamageType.Bleeding), default);
        Assert.Equal(50, player.toRoar);
        Wound(1);
        Assert.Equal(0, player.toRoar);
    }

    /// <summary>Two cards that fire at the same moment do together what each does alone.</summary>
    [Theory]
    [InlineData(24086, 24121)]
    [InlineData(24123, 24088)]
    [InlineData(24202, 24085)]
    [InlineData(24076, 24099)]
    [InlineData(24078, 24095)]
    [InlineData(24079, 24203)]
    [InlineData(24087, 24089)]
    [InlineData(24208, 24087)]
    public void Cards_of_the_same_trigger_do_not_cancel_each_other(int one, int other)
    {
        FormulaManagerNew.MethodRandom = new LowestRolls();
        var trigger = CardSkill.instance.SkillList[one].conditionType;
        var (first, second) = (GainsOf(one), GainsOf(other));
        Assert.True(first.Length() > 0 && second.Length() > 0, $"{first} and {second}");
        Assert.All(
            [GainsOf(one, other), GainsOf(other, one)],
            both => Assert.True((first + second - both).Length() <= both.Length() / 100, $"{first} + {second} became {both}")
        );

        Vector4 GainsOf(params int[] cards) => Measure(cards) - Measure();

        Vector4 Measure(params int[] cards)
        {
            Equip(cards);
            player.Stats.RefillCombatItem();
            player.buffDetector.RemoveAllBuff();
            enemy.buffDetector.RemoveAllBuff();
            (player.Stats.MaxHp, player.Stats.currentHp, player.Stats.currentSp, player.Stats.currentHpPotionCarry) = (10_000, 5000, 0, 0);
            // Room for the rage of both.
            player.Stats.MaxSp = 1000;
            enemy.Stats.currentHp = enemy.Stats.MaxHp;
            Trigger(trigger);
            arena.Run(0.1f);
            return new(
                player.Stats.currentHp,
                player.Stats.currentSp * 100,
                player.Stats.currentAttack * 100 + player.Stats.currentHpPotionCarry * 1000,
                (enemy.Stats.currentHp + enemy.Stats.MaxHp * enemy.Stats.buffData.FreezeSpd) / 100
            );
        }
    }

    [Fact]
    public void Rage_that_a_card_gives_once_a_battle_waits_for_room()
    {
        var gain = (int)Equip(24088).effectValue;
        player.Stats.currentSp = player.Stats.MaxSp;
        Trigger(ConditionType.Roll);
        Assert.Equal(player.Stats.MaxSp, player.Stats.currentSp);
        player.Stats.currentSp = 0;
        Trigger(ConditionType.Roll);
        Assert.Equal(gain, player.Stats.currentSp);
    }

    [Fact]
    public void A_shield_card_throws_the_next_hit_back_and_is_then_spent()
    {
        var share = Equip(24100).effectValue;
        Trigger(ConditionType.Rage);
        arena.Run(0.1f);
        var (own, theirs) = (player.Stats.currentHp, enemy.Stats.currentHp);
        Wound(100);
        arena.Run(2);
        Assert.Equal(100 * share, theirs - enemy.Stats.currentHp, 1.5f);
        Assert.Equal(100 * (1 - share), own - player.Stats.currentHp, 1.5f);
        Assert.Equal(0, player.toRoar);
    }

    [Fact]
    public void Every_other_card_changes_the_stat_sheet()
    {
        var fields = typeof(WarriorInfo).GetFields().Where(static field => field.Name != nameof(WarriorInfo.CardSpecialEffect)).ToList();
        var bare = QP_WarriorHelper.SheetOf(warrior);
        Assert.All(
            CardsWhere(static skill => skill.conditionType == ConditionType.None),
            cardId =>
            {
                Equip(cardId);
                var sheet = QP_WarriorHelper.SheetOf(warrior);
                Assert.Contains(fields, field => !Equals(field.GetValue(sheet), field.GetValue(bare)));
            }
        );
    }

    private static IEnumerable<int> CardsWhere(Func<PreSkill, bool> isWanted) =>
        CardSkill.instance.SkillList.Where(entry => isWanted(entry.Value)).Select(static entry => entry.Key);

    private PassiveSkill Equip(params int[] cards)
    {
        for (var slot = 1; slot <= 2; slot++)
            CardSlots.Clear(warrior, slot);
        foreach (var (index, cardId) in cards.Index())
        {
            warrior.skillCard[cardId] = new()
            {
                cardId = cardId,
                level = 10,
                cardStar = 7,
            };
            Assert.Null(CardSlots.Place(warrior, index + 1, cardId));
        }
        player.Stats.InitPlayerWeaponAndEquipment();
        player.Stats.InitAbilitiesData(isRefilled: true);
        player.Stats.RefillAllAmmo();
        player.bodyNode!.ChangeWeaponVisual(Weapon);
        CardTeam.TryGetSkill(warrior, 0, out var skill, out _);
        return skill;
    }

    /// <summary>A number that only this effect raises; ordinary hits give a little rage and deal damage by themselves.</summary>
    private Func<float> Reading(PassiveSkill skill) =>
        skill.effectType switch
        {
            SkillEffectType.HpUp => () => player.Stats.currentHp,
            SkillEffectType.FpUp => () => player.Stats.currentFP,
            SkillEffectType.SpUp or SkillEffectType.SpUpOnce or SkillEffectType.SpRestore => () =>
                player.Stats.currentSp >= (int)skill.effectValue ? 1 : 0,
            SkillEffectType.Shield => () => player.toRoar,
            SkillEffectType.Atk when skill.condition == ConditionType.LowHpEnemy => () =>
                enemy.Stats.MaxHp / 100 - enemy.Stats.currentHp is var lost && lost > 100 ? lost : 0,
            SkillEffectType.Atk or SkillEffectType.GetItem => () => player.Stats.currentAttack,
            SkillEffectType.Poison => () => enemy.Stats.currentHp < enemy.Stats.MaxHp * 0.99f && enemy.buffDetector.buffs.Count > 0 ? 1 : 0,
            SkillEffectType.Freezing => () => -enemy.Stats.runSpeed,
            SkillEffectType.FpDeduct => () => enemy.Stats.currentFP <= enemy.Stats.MaxFP * (1.01f - skill.effectValue) ? 1 : 0,
            SkillEffectType.ReactiveArmor => () => -enemy.Stats.currentHp,
            SkillEffectType.Ammo or SkillEffectType.Refill => () => player.Stats.rifleAmmo.currentMagazineAmmo,
            SkillEffectType.GunUp => () => player.Stats.CheckGunCard() ? ++gunCardHits : gunCardHits,
            _ => throw new NotSupportedException($"{skill.effectType}"),
        };

    private void Trigger(ConditionType condition)
    {
        switch (condition)
        {
            case ConditionType.LowHpSelf:
                Wound((int)(player.Stats.MaxHp * 0.4f));
                break;
            case ConditionType.OnGetHit:
                Wound(1);
                break;
            case ConditionType.LowHpEnemy:
                enemy.Stats.currentHp = enemy.Stats.MaxHp / 100;
                enemy.TakeDamage(player, enemy.Owner.Position, new(100, DamageType.Normal), default);
                break;
            case ConditionType.Roll:
                player.Action.isRollInvincible = true;
                player.GetHit(enemy, player.Owner.Position);
                break;
            case ConditionType.UseItem or ConditionType.UseUp:
                player.PlayerRegenHP(-player.Stats.currentHp / 2, false);
                player.Potions.DrinkPotionRPC();
                break;
            default:
                enemy.GetHit(player, enemy.Owner.Position, new DamageInfo { skillType = SkillOf(condition) });
                break;
        }
    }

    private static SkillTreeType SkillOf(ConditionType condition) =>
        condition switch
        {
            ConditionType.Rage => SkillTreeType.RageAttack,
            ConditionType.Dash => SkillTreeType.SprintAttack,
            ConditionType.BackStab => SkillTreeType.Backstab,
            ConditionType.SkillAttack => SkillTreeType.Skill_SuperShotGun,
            _ => SkillTreeType.None,
        };

    /// <summary>Every chance comes true, and every hit is the same.</summary>
    private sealed class LowestRolls : IRandom
    {
        public int Range(int low, int high) => low;

        public float Range(float low, float high) => low;
    }

    private void Wound(int damage) => player.TakeDamage(enemy, player.Owner.Position, new(damage, DamageType.Normal), default);
}
