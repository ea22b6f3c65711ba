/*
 * Checks how MyJsonConverter turns game records into JSON and back. Most tests write an object
 * with ToUtf8 or ClassToJson, or start from hand-written JSON, and let JsonToClass fill an object
 * that the caller has already created. The callback passed to JsonToClass receives each value that
 * could not be used; without one, unusable input can throw a FormatException. The small row
 * classes at the end cover hidden fields, init-only properties and records that have no
 * parameterless constructor.
 */
using System.Text;
using System.Text.Json.Nodes;
using GreyBastion.Desktop;

namespace GreyBastion.Tests;

public sealed class JsonTests
{
    [Fact]
    public void AProfileSurvivesARoundTrip()
    {
        using var world = new World();
        var profile = EndGameProfile.Create(weapons: 3);
        var text = MyJsonConverter.ToUtf8(profile);

        var read = new UserProfile();
        MyJsonConverter.JsonToClass(read, text);

        // Comparing the two texts covers each field the converter writes. The checks below add
        // what equal text can't prove: that entries came back as their derived types.
        Assert.Equal(Encoding.UTF8.GetString(text.Span), Encoding.UTF8.GetString(MyJsonConverter.ToUtf8(read).Span));
        var sword = Assert.IsType<GameWeapon>(read.userWarriorMap[1].warriorGearSlot[1]);
        Assert.Equal((EffectType.AddIceAtk, 0.1f), (sword.addOnEffect[0].effectType, sword.addOnEffect[0].effectValue));
        Assert.Equal(2.5f, sword.stone[1].addOnEffect[EffectType.CritDef]);
        Assert.Equal(long.MaxValue, read.userGameID);
        Assert.IsType<MailingFriendGift>(read.mailingGifts[0]);
        Assert.Equal(7u, Assert.IsType<SpecialEvent>(read.events[0]).rd[CounterType.BossKilledTotal]);
        Assert.Equal(12, read.getPlayerEnergyMax());
    }

    [Fact]
    public void NothingOfAFoundRuneIsLeftOut()
    {
        using var world = new World();
        var (profile, read) = (SampleProfiles.New(), new UserProfile());
        var rune = InventoryDataManager.AddItemToInventory(profile, StaticRuneData.stoneMap.Keys.First(), 2)!;
        // Assert.Fail as the callback turns any value that is dropped while reading into a failed
        // test.
        MyJsonConverter.JsonToClass(read, MyJsonConverter.ToUtf8(profile), Assert.Fail);
        Assert.Equal(2, read.userWarriorMap[1].warriorItemSlot[rune.itemId].carryNumber);
    }

    /// <summary>The form that servers and older saves rely on.</summary>
    [Fact]
    public void EveryKindOfValueHasItsForm()
    {
        var item = new GameWeapon
        {
            itemId = 11001,
            itemType = ItemType.Weapon,
            weight = 1.5f,
            weaponType = WeaponType.SamuraiSword,
            addOnEffect = [new()],
        };

        var node = MyJsonConverter.ClassToJson(item)!.AsObject();

        // The order is part of the form: the weapon's own entries come before bagId and itemId.
        Assert.Equal(["weaponType", "weaponAttack", "stone", "addOnEffect", "bagId", "itemId"], node.Select(field => field.Key).Take(6));
        // Enums are written as numbers, floats as strings and booleans as plain JSON values.
        Assert.Equal("""{"effectType":0,"effectValue":"0","locked":true}""", node["addOnEffect"]![0]!.ToJsonString());
        Assert.Equal("\"1.5\"", node["weight"]!.ToJsonString());
        Assert.Equal(
            """{"101":"9"}""",
            MyJsonConverter.ClassToJson(new Dictionary<CounterType, uint> { [CounterType.BossKilledTotal] = 9 })!.ToJsonString()
        );
        Assert.Equal("8", node["weaponType"]!.ToJsonString());
    }

    /// <summary>
    /// A quoted number is parsed, 7.9 loses its fraction, and text that is no number gives 0. A
    /// null leaves the 5 that the item already held, and the unknown name beside it does no harm.
    /// </summary>
    [Theory]
    [InlineData("""{"itemId":"12"}""", 12)]
    [InlineData("""{"itemId":7.9}""", 7)]
    [InlineData("""{"itemId":"abc"}""", 0)]
    [InlineData("""{"itemId":null,"other":1}""", 5)]
    public void NumbersAreReadLeniently(string json, int expected)
    {
        var item = new GameItem { itemId = 5 };
        MyJsonConverter.JsonToClass(item, JsonNode.Parse(json));
        Assert.Equal(expected, item.itemId);
    }

    [Fact]
    public void OnlyTheInvalidValuesAreDropped()
    {
        const string json =
            """{"userGameID":"x","userGem":5,"userLv":"many","mailingGifts":3,"retired":1,"userCountDown":{"1":"bad","2":"20"},"userRanking":{"0":"3"},"events":[{"evid":20000},{"evid":28}]}""";
        var profile = new UserProfile();
        var problems = new List<string>();

        MyJsonConverter.JsonToClass(profile, Encoding.UTF8.GetBytes(json), problems.Add);

        // Each message starts with the name or key and a colon, and they arrive in the order of
        // the JSON. The event with evid 20000 is dropped without a message, so only the one with
        // 28 remains.
        Assert.Equal(["userGameID", "userLv", "mailingGifts", "retired", "1"], problems.Select(static problem => problem.Split(':')[0]));
        Assert.Equal((5, 20, 3), (profile.userGem, profile.userCountDown[2], profile.userRanking[RankingType.PVP_Ranking]));
        Assert.IsType<LoginEvent>(Assert.Single(profile.events));
        Assert.Throws<FormatException>(() => MyJsonConverter.JsonToClass(new UserProfile(), JsonNode.Parse(json)));
    }

    [Fact]
    public void PropertiesAreKeyedByNameAndAHiddenFieldIsLeftOut()
    {
        var json = MyJsonConverter.ToUtf8(
            new RankedRow
            {
                level = 7,
                Name = "Mara",
                Best = new(3, 40),
            }
        );
        // Both classes declare level, but the name appears once, with the 7 of the derived class.
        // The inherited Name follows the entries of RankedRow.
        Assert.Equal("""{"level":7,"Best":{"Floor":3,"Seconds":40},"Name":"Mara"}""", Encoding.UTF8.GetString(json.Span));

        var read = new RankedRow();
        MyJsonConverter.JsonToClass(read, json);
        Assert.Equal((7, "Mara", new Run(3, 40)), (read.level, read.Name, read.Best));
    }

    /// <summary>
    /// Its only public constructor takes both values, so reading can't depend on an empty one.
    /// </summary>
    private sealed record Run(int Floor, int Seconds);

    private class PlainRow
    {
        public int level = 1;

        public string Name { get; set; } = "";
    }

    private sealed class RankedRow : PlainRow
    {
        public new int level;

        public Run? Best { get; init; }
    }
}
