namespace GreyBastion.Domain;

public partial class AbilitiesData
{
    /// <summary>The cards that trigger in battle, by their condition.</summary>
    public Dictionary<ConditionType, List<PassiveSkill>> available { get; private set; } = [];

    /// <summary>Computes a player's stats from the warrior: at the start, and after every change of gear, cards, skills or level.</summary>
    /// <param name="isRefilled">Whether to refill health, energy and rage; otherwise their percentages stay.</param>
    public void InitAbilitiesData(bool isRefilled)
    {
        if (warrior == null || IsGameEnemy() && roleType != RoleType.Pvp_AI)
            return;
        SetupCards();
        var info = FormulaManagerNew.CalculatePlayerAbilitiesValue(warrior);
        FormulaManagerNew.CalculateTotalPower(ref info, warrior);
        var (health, energy) = (FractionOf(currentHp, MaxHp), FractionOf(currentFP, MaxFP));
        ApplyStats(info, isRefilled);
        if (!isRefilled)
            (currentHp, currentFP) = (MaxHp * health, MaxFP * energy);
        OnAbilitiesChanged(isRefilled);
    }

    /// <summary>Computes an enemy's stats from its base stats.</summary>
    /// <param name="baseStats">The base stats.</param>
    /// <param name="isRefilled">Whether to refill health, energy and rage.</param>
    public void InitEnemyAbilitiesData(ExtraAbilitiesData baseStats, bool isRefilled)
    {
        if (!IsGameEnemy())
            return;
        var info = EnemyFormulaManager.CalculateEnemyAbilitiesValue(baseStats);
        info.expBonus = 1;
        ApplyStats(info, isRefilled);
        OnAbilitiesChanged(isRefilled);
    }

    /// <summary>Recomputes the stats after a change of gear, cards, skills or level.</summary>
    /// <param name="isEquipMenu">Whether the change was made on the page for gear.</param>
    public virtual void RefreshWeaponAndEquipmentAbilities(bool isEquipMenu) => InitAbilitiesData(isRefilled: false);

    /// <summary>Puts the warrior's weapons into the three slots; empty slots fight with bare hands.</summary>
    public virtual void InitPlayerWeaponAndEquipment()
    {
        for (var slot = 0; slot < weaponList.Count; slot++)
            weaponList[slot] = CopyOfWeapon(warrior?.warriorWeaponSlot.GetValueOrDefault(slot) ?? 0);
        RefreshWeaponAndEquipmentAbilities(false);
    }

    /// <summary>Puts a weapon from the warrior's bag into a slot, or bare hands when the bag doesn't hold it.</summary>
    public void EquipmentWeapon(int slot, int bagId)
    {
        weaponList[slot] = CopyOfWeapon(bagId);
        RefreshWeaponAndEquipmentAbilities(true);
    }

    /// <summary>Refills potions and resets once-a-battle cards at the start of a battle.</summary>
    public virtual void RefillCombatItem()
    {
        currentHpPotionCarry = hpPotionLimit;
        GotOnce.Clear();
        CardAtk = 0;
        extraAP = 0;
    }

    /// <summary>Fills both guns and their reserves.</summary>
    public void RefillAllAmmo()
    {
        pistolAmmo.Refill(load: 7, reserve: bulletAddLimit + 21);
        rifleAmmo.Refill(load: 30, reserve: bulletAddLimit * 4 + 30);
    }

    /// <summary>Ends a reload. A player's bullets come from the reserve; enemies have unlimited ammo.</summary>
    public void GunReloading()
    {
        if (IsGameEnemy() && roleType != RoleType.Pvp_AI)
        {
            pistolAmmo.currentAmmo = pistolAmmo.maxAmmoCap;
            rifleAmmo.currentAmmo = rifleAmmo.maxAmmoCap;
        }
        else if (currentWeaponType == WeaponType.TwoHandRifle)
            rifleAmmo.Reload();
        else if (currentWeaponType == WeaponType.Gun)
            pistolAmmo.Reload();
    }

    /// <summary>Whether one of the cards for guns turns this hit into fire.</summary>
    public bool CheckGunCard()
    {
        if (available.TryGetValue(ConditionType.GunUp, out var skills))
            foreach (var skill in skills)
                if (skill.effectValue * 100 >= FormulaManagerNew.getNextMethodRandom(0, 100))
                    return true;
        return false;
    }

    /// <summary>Makes the legs as fast as the stats say.</summary>
    public virtual void ShowRunSpeed() { }

    /// <summary>Runs after the stats were recomputed, to update the animator and the HUD.</summary>
    protected virtual void OnAbilitiesChanged(bool isRefilled) { }

    private void ApplyStats(in WarriorInfo info, bool isRefilled)
    {
        if (isRefilled)
            (buffData.attack, buffData.defense) = (0, 0);
        stats = info;
        MaxSp = 100;
        if (isRefilled)
            (currentHp, currentFP, currentSp) = (MaxHp, MaxFP, StartSp);
    }

    private static float FractionOf(float amount, float max) => max > 0 ? Math.Min(1, amount / max) : 1;

    private void SetupCards()
    {
        available.Clear();
        for (var position = 0; position < CardTeam.Size; position++)
        {
            if (!CardTeam.TryGetSkill(warrior!, position, out var skill, out _) || skill.condition == ConditionType.None)
                continue;
            if (!available.TryGetValue(skill.condition, out var skills))
                available.Add(skill.condition, skills = []);
            skills.Add(skill);
        }
    }

    private GameWeapon CopyOfWeapon(int bagId)
    {
        var copy = new GameWeapon();
        copy.copyFrom(warrior?.warriorGearSlot.GetValueOrDefault(bagId));
        return copy;
    }
}
