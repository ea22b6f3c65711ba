/*
 * Checks the names and descriptions of items, both for item objects and by text id. A text id is
 * derived from an item id: cards add 500 for the description, and accessories add 88800000. Each
 * test opens its own World before it reads the static maps.
 */
namespace GreyBastion.Tests;

public class NameTests
{
    [Fact]
    public void Every_item_has_a_unique_name_and_a_description()
    {
        using var world = new World();
        // Head icons are left out, so neither check applies to them.
        GameItem[] all =
        [
            .. StaticWeaponData.itemMap.Values.Where(item => item.itemType != ItemType.HeadIcon),
            .. StaticWeaponData.accessoryMap.Values,
            .. StaticWeaponData.weaponMap.Values,
            .. StaticWeaponData.equipMap.Values,
            .. StaticRuneData.stoneMap.Values,
            .. StaticCardData.cardIdList.Select(id => StaticCardData.GetCardById(id)!),
        ];
        // Counts equal names over all kinds together, so a weapon and a card may not share one
        // either.
        Assert.DoesNotContain(all.CountBy(ItemNames.Name), name => name.Value > 1 || name.Key.Length == 0);
        Assert.All(all, item => Assert.NotEmpty(ItemNames.Describe(item)));
    }

    /// <summary>
    /// Covers fixed texts, texts with amounts filled in, card texts that keep their placeholders,
    /// and an unknown id, which gives null.
    /// </summary>
    [Theory]
    [InlineData(711204, "A one-handed axe. Deals fire damage.")]
    [InlineData(711205, "The handle is warm. It was warm when we found it. Deals fire damage.")]
    [InlineData(709003, "Raises Stamina by 1 for good.")]
    [InlineData(709094, "Contains 2,000 coins.")]
    [InlineData(708008, "Upgrades the basement stores. Found in the dark zone, and won by defending the basement.")]
    [InlineData(708009, "Only good for selling.")]
    [InlineData(708105, "Raises the level cap of gear. Found on hard floors and in the dark zone, and sold by the Broker.")]
    [InlineData(708106, "Only good for selling.")]
    [InlineData(24587, "On hit: poison takes about <VALUE> of the enemy's health in <TIME> s. Chance: <CHANCE>%.")]
    [InlineData(11999, null)]
    public void Pages_find_names_and_descriptions_by_text_id(int textId, string? text)
    {
        using var world = new World();
        Assert.Equal(text, ItemNames.Find(textId));
    }

    [Fact]
    public void Names_and_amounts_come_from_the_sheets()
    {
        using var world = new World();
        var (charm, weapon) = (StaticWeaponData.accessoryMap[10003], Sheet.Load("Weapons").First());
        Assert.Equal(weapon.Text("name"), ItemNames.Find(weapon.Key));
        Assert.Equal($"Health +{charm.itemEffect}.", ItemNames.Find(88800000 + charm.itemId));
    }

    [Fact]
    public void Every_card_says_what_it_does()
    {
        foreach (var card in StaticCardData.cardIdList)
        {
            var text = ItemNames.Find(card + 500);
            Assert.Contains("<VALUE>", text);
            // The second placeholder must be there exactly when the card has a second effect. Card
            // 24080 is the exception: its text must not contain it.
            Assert.Equal(CardSkill.instance.SkillList[card].effect2 != default && card != 24080, text!.Contains("<VALUE2>"));
        }
    }
}
