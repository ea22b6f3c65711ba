using System.Globalization;
using GreyBastion.Art;

namespace GreyBastion.Ui;

/// <summary>The picture and the backdrop colour of every card.</summary>
internal static class CardLooks
{
    private const int FirstCard = 24000,
        FirstCharacter = 20000;

    /// <summary>By the last three digits of the card's id: an item shape with its variant, a weapon kind, a piece of clothing or a character.</summary>
    private const string Subjects = """
        001=Cloth 002=Flask 003=Medal:2 109=2401501 004=Sword 005=GreatHammer 006=Rifle
        031=Spark 032=Radio 082=Crystal:3 107=2400401 025=Axe 058=Flask:1 083=2400301 028=Dagger 061=Ore:1 063=Crystal:2
        007=Glasses:1 008=Gun 009=Medal:5 104=Katar 010=GreatHammer 011=Spear 012=GreatAxe
        013=Plates 014=14020 015=14014 103=2400101 016=Canister 017=Shoes:1 018=Clock
        019=Coins 020=Pouch 021=Ingots 022=Book:1 023=Book:5 024=Book:9 034=14005 035=Medal:4 036=Stone:4
        105=Rune:4 037=14026 038=Charm:4 039=2400801 119=Tin 040=Bread 041=Meat 043=Medal 044=Box:9 045=Cards
        046=Shoes:3 047=HeavyTool 048=Medal:10 128=Stone:10 050=Box:4 074=14009 210=14028 051=Shoes 070=Rune:10 213=Charm:10
        052=Glove 053=Glasses:2 054=Axe 055=Shoes:5 056=Shoes:8 091=Dagger 067=Vase 068=Bomb:2 069=Bomb:3
        071=Tools:1 072=Tools 101=Spear 073=Glove:3 075=Glove:5 102=Katar
        076=Necklace:2 202=2401502 078=2400601 079=2400901 080=2400701 081=Flask:1 211=2401001 214=Charm:5 084=Stone:9
        205=Samurai 086=2400501 121=2400503 087=2401101 208=Shoes:6 089=Gem 090=Gun 209=Toy 206=Canister 212=2400201
        094=Charm:8 095=GreatSword 096=Vase 097=Spark 215=Flask 099=Glove:8 100=2401301 203=Medal:8 092=Dagger 077=Rune:7
        123=Shoes:2 088=Sword 085=Ticket:7 059=Ring:1 126=Shoes:4 060=Glove:4 207=Samurai 062=Rune:5 065=Medal:1 066=Stone:1
        122=2401201 026=Rune:3 125=Cloth 201=Bomb:5 030=14033 029=Stone:4 033=Ring:3 127=Tools:1 204=Shoes:7
        093=Rounds 124=Rounds:1 098=Box:6 110=Ring:2 111=Box:1 112=Necklace:1 113=Bar 114=Ore:2 115=Crystal:1 116=Gem 117=Plates 118=Charm:2
        """;

    private static readonly Dictionary<int, string> subjects = Subjects
        .Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)
        .ToDictionary(static entry => FirstCard + Number(entry[..3]), static entry => entry[4..]);

    /// <summary>The first row with a word that occurs in the name of the card's effect gives its colour.</summary>
    private static readonly (string[] Words, Colour Colour)[] colours =
    [
        (["Fire", "FA", "FD", "Bomb", "Reactive"], Palette.Fire),
        (["Ice", "IA", "ID", "Freez"], Palette.Ice),
        (["Light", "LA", "LD"], Palette.Lightning),
        (["Hp", "HP", "Atk", "Rage", "Damage"], Colour.Hex(0xE5473C)),
        (["Def", "Anti", "Shield", "Dodge"], Colour.Hex(0x3FA9E0)),
        (["Poison", "Ap", "AP", "Fp", "Dash"], Colour.Hex(0x6FCB5A)),
    ];

    public static Colour ColourOf(int cardId)
    {
        var effect = $"{CardSkill.instance.SkillList[cardId].skillEffectType}";
        return colours.FirstOrDefault(row => row.Words.Any(effect.Contains), ([], Palette.Price)).Colour;
    }

    public static Picture MakePicture(int cardId)
    {
        var rarity = (int)CardSkill.instance.SkillList[cardId].rarity;
        var parts = subjects[cardId].Split(':');
        if (char.IsDigit(parts[0][0]))
            return Number(parts[0]) is var id && id < FirstCharacter ? ItemPictures.OfGear(id)! : ItemPictures.OfPerson(id);
        return Enum.TryParse<WeaponModelKind>(parts[0], out var weapon)
            ? ItemPictures.OfWeapon(weapon, rarity)
            : ItemPictures.Of(Enum.Parse<ItemShape>(parts[0]), rarity, ColourOf(cardId), parts.Length > 1 ? Number(parts[1]) : 0);
    }

    private static int Number(string digits) => int.Parse(digits, CultureInfo.InvariantCulture);
}
