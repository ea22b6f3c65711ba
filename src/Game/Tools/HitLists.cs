/*
 * Measures how many blows the warrior survives from himself under varied equipment, and saves the
 * results as three text files. WriteAll puts a deep copy of the warrior into the player, lets
 * Cards, Runes and AddOns change that copy, and puts the real one back. Each list sets up a
 * combination and calls Line, which recalculates the stats and strikes one blow. The lists share
 * the copy and run in a fixed order, so what one leaves behind counts in the next.
 */
using System.Text;

namespace GreyBastion.Game;

/// <summary>Writes how many of his own blows kill the warrior, with each card, each pair of runes and each pair of add-ons.</summary>
public static class HitLists
{
    private const int CardSlots = 5,
        CardTeamKey = 5002,
        AddOnsPerPiece = 4;

    /// <summary>Writes the three lists. They are measured on a copy of the warrior, so the profile stays as it is.</summary>
    public static void WriteAll(DetectorHandler player, UserFiles folder, Action<string> report)
    {
        // The warrior must exist. Health is saved separately because it belongs to the player's
        // stats and not to the copied warrior.
        var (real, health) = (player.warrior!, player.Stats.currentHp);
        var warrior = player.warrior = Clone.DeepClone(real);
        try
        {
            foreach (var piece in warrior.warriorGearSlot.Values)
                piece.SetBackStaticContent();
            TableTools.Save(folder, "CardsHit.txt", Cards(player, warrior));
            TableTools.Save(folder, "RunesHit.txt", Runes(player, warrior));
            TableTools.Save(folder, "AddOnsHit.txt", AddOns(player, warrior));
            report($"The hit lists are in {TableTools.Folder}.");
        }
        finally
        {
            // This also runs when a list fails. The real warrior has to be back before the stats
            // are recalculated from him, and the health is set last so that the recalculation
            // can't override it.
            player.warrior = real;
            player.Stats.InitPlayerWeaponAndEquipment();
            player.Stats.currentHp = health;
        }
    }

    private static string Cards(DetectorHandler player, UserWarrior warrior)
    {
        var lines = new StringBuilder();
        warrior.skillCardSlot[CardTeamKey] = 0;
        foreach (var id in StaticCardData.cardIdList)
        {
            // Each card gets the same level and stars, whatever the warrior owns, so that the
            // lines can be compared.
            warrior.skillCard[id] = new()
            {
                cardId = id,
                level = 10,
                cardStar = 5,
            };
            // The same card fills all five slots, so a line shows the effect of five copies. The
            // last card stays in them for the lists that follow.
            for (var slot = 1; slot <= CardSlots; slot++)
                warrior.skillCardSlot[slot] = id;
            lines.Append(Line(player, (Text)id));
        }
        return lines.ToString();
    }

    private static string Runes(DetectorHandler player, UserWarrior warrior)
    {
        var lines = new StringBuilder();
        // Keeps the ids that are multiples of 5 in two ranges: 20135 and 21110 pass, while 20137
        // and 21100 don't.
        var runes = StaticRuneData
            .stoneMap.Values.Where(static rune => rune.itemId % 5 == 0 && rune.itemId is <= 20140 or (>= 21105 and <= 21135))
            .ToList();
        // A count of 0 only empties the add-ons, so the two default effects are never used and the
        // runes are measured without add-ons.
        SetAddOns(warrior, default, default, count: 0);
        foreach (var attack in runes.Where(static rune => rune.stoneType is not (StoneType.DefArmor or StoneType.HpArmor)))
        foreach (var defence in runes.Where(static rune => rune.stoneType != StoneType.Weapon))
        {
            // Weapons take the attack rune. Armour that raises health takes a defence rune unless
            // it is of type DefArmor, and other armour takes one unless it is of type HpArmor.
            foreach (var piece in warrior.warriorGearSlot.Values)
            {
                if (piece is GameWeapon weapon)
                    weapon.stone[1] = attack;
                else if (
                    piece is GameEquip armour
                    && defence.stoneType != (armour.effectType == EffectType.HpUp ? StoneType.DefArmor : StoneType.HpArmor)
                )
                    armour.stone[1] = defence;
            }
            lines.Append(Line(player, $"{(Text)attack.itemId} against {(Text)defence.itemId}"));
        }
        // Removes the runes from the copy, so that the add-ons, which are listed next, are
        // measured without them. Pieces that are neither weapon nor armour are passed over.
        foreach (var piece in warrior.warriorGearSlot.Values)
            ((piece as GameWeapon)?.stone ?? (piece as GameEquip)?.stone)?.Clear();
        return lines.ToString();
    }

    private static string AddOns(DetectorHandler player, UserWarrior warrior)
    {
        var lines = new StringBuilder();
        foreach (var attack in RuneStoneHelper.randomAttack)
        foreach (var defence in RuneStoneHelper.randomDefense)
        {
            SetAddOns(warrior, attack, defence, AddOnsPerPiece);
            lines.Append(Line(player, $"{(Text)CommonTexts.Effect(attack)} against {(Text)CommonTexts.Effect(defence)}"));
        }
        return lines.ToString();
    }

    /// <summary>
    /// Replaces the add-ons of each piece by count equal ones: weapons get the attack effect, all
    /// other pieces the defence effect.
    /// </summary>
    private static void SetAddOns(UserWarrior warrior, EffectType attack, EffectType defence, int count)
    {
        foreach (var piece in warrior.warriorGearSlot.Values)
        {
            var addOn = new AddonEffectClass
            {
                effectType = piece is GameWeapon ? attack : defence,
                effectValue = 5,
                locked = false,
            };
            piece.AddOns.Clear();
            piece.AddOns.AddRange(Enumerable.Repeat(addOn, count));
        }
    }

    private static string Line(DetectorHandler player, string subject)
    {
        // The stats must be recalculated after each change of equipment, or the blow would be
        // measured with the previous combination.
        player.Stats.InitPlayerWeaponAndEquipment();
        StaticGetHitHelper.CalculateDamage(out var hit, out _, player, player, default);
        // Full health is divided by the damage of one blow, so current health plays no part: 1000
        // health and 250 damage make 4 hits.
        return FormattableString.Invariant($"{subject}: {player.Stats.MaxHp / hit.damage} hits\n");
    }
}
