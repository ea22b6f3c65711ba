namespace GreyBastion.Domain;

/// <summary>
/// The live stat sheet of a fighter: his computed numbers, his pools, and what his buffs add. Values that buffs change are
/// worked out on every read, so a buff counts from the moment it is there.
/// </summary>
public partial class AbilitiesData : Behaviour
{
    /// <summary>The computed numbers behind the sheet. A new fighter has next to none.</summary>
    protected WarriorInfo stats = default(WarriorInfo) with { hp = 1, combatItemType = SubActionButtonMode.HpPotion };

    private float rageLeft = 100;
    private double rageReturns;

    // Who it is.
    public RoleType roleType;
    public ZombieType zombieType;
    public ElementType element;
    public UserWarrior? warrior;
    public int teamIndex;
    public int enemyId;

    /// <summary>Id of the unit's template.</summary>
    public int id;

    /// <summary>Machines bleed oil.</summary>
    public bool isMachineModel;

    public bool canBackstab;

    // Pools.
    public float currentHp = 1;
    public float currentFP;
    public float currentSp;

    /// <summary>Energy that cards add to the most there can be.</summary>
    public float extraAP;

    /// <summary>How many full charges of rage can be kept, and how many are.</summary>
    public int maxSkillSlot = 1, currentSkillSlot;

    /// <summary>Potions left in this battle.</summary>
    public int currentHpPotionCarry = 1;

    // Stagger and knock-down build up until they pass their limits.
    public float maxKnockDownValue = 1, currentKnockDownValue;
    public float maxGetHitValue = 40, currentGetHitValue;

    /// <summary>Seconds left in which the last hit still counts.</summary>
    public float currentHitTime;

    // What he fights with.
    public List<GameWeapon> weaponList = [new(), new(), new()];
    public GunAmmo pistalAmmo = new(), rifleAmmo = new();
    public int currentWeaponId;

    /// <summary>The combat skill on the skill button.</summary>
    public SkillTreeType CombatSkillType;

    /// <summary>A sprint attack is under way.</summary>
    public bool isSprintAttack;

    /// <summary>What the running buffs add up to.</summary>
    public ExtraAbilitiesData buffData = new();

    /// <summary>Attack that cards add in this battle, as a share.</summary>
    public float CardAtk;

    /// <summary>Card triggers that work once and did so in this battle.</summary>
    public List<ConditionType> GotOnce = [];

    /// <summary>More protection in a roll, won in this battle, in seconds.</summary>
    public float dodgeAddonTime;

    /// <summary>Multiplies the damage of the move under way.</summary>
    public float damagePower { get; private set; } = 1;

    /// <summary>The kind of weapon in hand.</summary>
    public virtual WeaponType currentWeaponType => weaponList[warrior?.warriorCurrentWeapon ?? 0].weaponType;

    /// <summary>Whether the weapon's skill is being performed.</summary>
    public virtual bool IsUsingWeaponSkill => false;

    /// <summary>
    /// How much of a rage attack with a handgun still goes through, in percent. Each one takes a quarter away;
    /// a second after the last it is back at 100.
    /// </summary>
    public float saveHandGunSkillDamagePercent => Clock.Now < rageReturns ? rageLeft : 100;

    /// <summary>One more handgun rage attack struck.</summary>
    public void WearDownHandGunSkill()
    {
        rageLeft = saveHandGunSkillDamagePercent * 0.75f;
        rageReturns = Clock.Now + 1;
    }

    /// <summary>Heals the fighter by a share of his damage, if he holds cards for that.</summary>
    public virtual void LifeSteal(ConditionType trigger, float damage) { }

    /// <summary>Sets the strength of the next move. The combo bonus makes a player's strong moves stronger.</summary>
    public void SetDamagePower(float power) => damagePower = IsGameEnemy() ? power : power + (power - 0.8f) * ComboAtk * 10;
}
