using System.Globalization;
using GreyBastion.Art;

namespace GreyBastion.Ui;

/// <summary>The picture and the backdrop colour of every card.</summary>
public static partial class CardLooks
{
    private const int FirstBoss = 2400000;

    /// <summary>The rows by the card's id.</summary>
    public static IReadOnlyDictionary<int, SheetRow> All { get; } = Sheet.Read(Rows).ToDictionary(static row => row.Key);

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

    public static Picture? MakePicture(int cardId)
    {
        var (row, rarity) = (All[cardId], (int)CardSkill.instance.SkillList[cardId].rarity);
        var shape = row.Text("shape");
        if (int.TryParse(shape, NumberStyles.None, CultureInfo.InvariantCulture, out var id))
            return id > FirstBoss ? ItemPictures.OfPerson(id) : Sprites.GetSpriteDirectly(id);
        return Enum.TryParse<WeaponModelKind>(shape, out var weapon)
            ? ItemPictures.OfWeapon(weapon, rarity)
            : ItemPictures.Of(ItemLooks.Read(row, rarity, ColourOf(cardId)));
    }
}
