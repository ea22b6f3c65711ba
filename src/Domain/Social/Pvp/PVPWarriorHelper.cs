namespace GreyBastion.Domain;

/// <summary>Converts between a warrior and its snapshot for PvP. Gear is copied; cards and their slots are shared.</summary>
public static class PVPWarriorHelper
{
    private const int CardsPerTeam = 5;

    /// <summary>Fills a new snapshot with a warrior's attributes, look, equipped gear and current card team.</summary>
    public static void CopyFrom(PvpUserWarrior target, UserWarrior content)
    {
        (target.warriorRank, target.warriorName, target.warriorLv) = (content.warriorRank, content.warriorName, content.warriorLv);
        (target.warriorVigor, target.warriorStrength, target.warriorStamina) = (
            content.warriorVigor,
            content.warriorStrength,
            content.warriorStamina
        );
        (target.warriorResistance, target.warriorIntelligence) = (content.warriorResistance, content.warriorIntelligence);
        (target.warriorBodyId, target.gender) = (content.warriorBodyId, content.gender);
        (target.combatItemlevel, target.warriorCurrentWeapon) = (content.combatItemlevel, content.warriorCurrentWeapon);
        (target.skillCardSlot, target.combatSlot) = (content.skillCardSlot, content.combatSlot);
        if (content.skillCardSlot.TryGetValue((int)CardSlotType.CurrentCardTeam, out var team))
            foreach (var slot in Enumerable.Range(CardsPerTeam * team + 1, CardsPerTeam))
                if (
                    content.skillCardSlot.TryGetValue(slot, out var cardId)
                    && content.skillCard.TryGetValue(cardId, out var card)
                    && CardSkill.instance.SkillList.ContainsKey(cardId)
                )
                    target.skillCard.TryAdd(cardId, card);
        Merge(content.warriorWeaponSlot, target.warriorWeaponSlot);
        Merge(content.warriorEquipSlot, target.warriorEquipSlot);
        Merge(content.warriorMorph, target.warriorMorph);
        CopyGear(target, content.warriorGearSlot, target.warriorGearSlot);
    }

    /// <summary>
    /// Writes a snapshot into a warrior, who should wear nothing: a slot that is taken is replaced and logged. His cards are replaced too, so
    /// never use it on the player's own warrior.
    /// </summary>
    public static void CopyTo(PvpUserWarrior content, UserWarrior target)
    {
        (target.warriorRank, target.warriorName, target.warriorLv) = (content.warriorRank, content.warriorName, content.warriorLv);
        (target.warriorVigor, target.warriorStrength, target.warriorStamina) = (
            content.warriorVigor,
            content.warriorStrength,
            content.warriorStamina
        );
        (target.warriorResistance, target.warriorIntelligence) = (content.warriorResistance, content.warriorIntelligence);
        (target.warriorBodyId, target.gender) = (content.warriorBodyId, content.gender);
        (target.combatItemlevel, target.warriorCurrentWeapon) = (content.combatItemlevel, content.warriorCurrentWeapon);
        (target.skillCard, target.skillCardSlot, target.combatSlot) = (content.skillCard, content.skillCardSlot, content.combatSlot);
        Merge(content.warriorWeaponSlot, target.warriorWeaponSlot, nameof(target.warriorWeaponSlot));
        Merge(content.warriorEquipSlot, target.warriorEquipSlot, nameof(target.warriorEquipSlot));
        Merge(content.warriorMorph, target.warriorMorph);
        CopyGear(content, content.warriorGearSlot, target.warriorGearSlot);
    }

    /// <summary>A copy of an item, of the same kind.</summary>
    public static GameItem CloneItem(GameItem item)
    {
        var copy = GameItem.OfKind(item.itemType);
        copy.copyFrom(item);
        return copy;
    }

    /// <param name="logsAs">The name under which replaced entries are logged; null if they are expected.</param>
    private static void Merge<TKey, TValue>(Dictionary<TKey, TValue> source, Dictionary<TKey, TValue> target, string? logsAs = null)
        where TKey : notnull
    {
        foreach (var (key, value) in source)
        {
            if (logsAs != null && target.ContainsKey(key))
                Debug.LogError($"錯誤：target.{logsAs} 已有 entry.Key : {key}");
            target[key] = value;
        }
    }

    private static void CopyGear(PvpUserWarrior slots, Dictionary<int, GameItem> source, Dictionary<int, GameItem> target)
    {
        foreach (var bagId in slots.warriorWeaponSlot.Values.Concat(slots.warriorEquipSlot.Values))
            if (source.TryGetValue(bagId, out var item) && !target.ContainsKey(bagId))
                target.Add(bagId, CloneItem(item));
    }
}
