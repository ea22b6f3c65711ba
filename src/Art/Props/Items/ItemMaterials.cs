/*
 * Turns a short text into the surface of a model part, and a rarity number into the surface of a
 * whole item. Of looks the text up in one shared table and, if it is not there, reads it as a
 * hexadecimal colour. OfRarity picks by range and borrows gold from the same table. Nothing here
 * changes the table after it is built.
 */
using System.Globalization;

namespace GreyBastion.Art;

/// <summary>The materials and colours of small models, by name.</summary>
public static class ItemMaterials
{
    /// <summary>
    /// Keys match by exact case, so "Gold" misses and goes on to the hex parse, which throws a
    /// FormatException. A missing key made only of hex digits is taken as a colour instead. Writing
    /// a key twice here keeps the later entry without an error. Keep "gold", since OfRarity indexes
    /// it directly and would throw without it.
    /// </summary>
    private static readonly Dictionary<string, Surface> all = new()
    {
        ["gold"] = new(Colour.Hex(0xFFC545), 0.26f, 1, 0.1f),
        ["silver"] = new(Colour.Hex(0xE4E8EE), 0.2f, 1, 0.05f),
        ["platinum"] = new(Colour.Hex(0xC9DCE6), 0.16f, 1, 0.12f),
        ["copper"] = new(Colour.Hex(0xD0703C), 0.32f, 1, 0.05f),
        ["bronze"] = new(Colour.Hex(0xA8743A), 0.38f, 0.9f),
        ["brass"] = new(Colour.Hex(0xD0A648), 0.34f, 0.9f),
        ["tin"] = new(Colour.Hex(0xAEB4BC), 0.5f, 0.7f),
        ["iron"] = new(Colour.Hex(0x6A717C), 0.5f, 0.8f),
        ["steel"] = new(Colour.Hex(0xA3B4C8), 0.3f, 0.9f),
        ["titanium"] = new(Colour.Hex(0x7E9CC4), 0.26f, 0.9f, 0.06f),
        ["star"] = new(Colour.Hex(0x7A6BFF), 0.2f, 0.7f, 0.7f),
        ["hot"] = new(Colour.Hex(0xE8521A), 0.4f, 0.3f, 0.35f),
        ["wood"] = new(Colour.Hex(0x9A6A3C), 0.7f),
        ["leather"] = new(Colour.Hex(0x7A5236), 0.75f),
        ["card"] = new(Colour.Hex(0xB98F5E), 0.9f),
        ["paper"] = new(Colour.Hex(0xEFE6D2), 0.8f),
        ["cord"] = new(Colour.Hex(0xA88A62), 0.9f),
        ["stone"] = new(Colour.Hex(0x8A8D92), 0.85f),
        ["black"] = new(Colour.Hex(0x1B1D23), 0.3f, 0.2f),
        ["white"] = new(Colour.Hex(0xF2F3F5), 0.5f),
        ["ruby"] = new(Colour.Hex(0xF0203A)),
        ["sapphire"] = new(Colour.Hex(0x2356F0)),
        ["jade"] = new(Colour.Hex(0x2FB56E), 0.25f, 0.1f, 0.1f),
        ["blood"] = new(Colour.Hex(0xE5473C)),
        ["leaf"] = new(Colour.Hex(0x6FCB5A)),
        ["sea"] = new(Colour.Hex(0x3FA9E0)),
        ["sand"] = new(Colour.Hex(0xC79A5E)),
        ["sun"] = new(Colour.Hex(0xFFD23F)),
        ["fire"] = new(Palette.Fire),
        ["ice"] = new(Palette.Ice),
        ["lightning"] = new(Palette.Lightning),
    };

    /// <summary>The material of a name, or a dull one of a colour such as C88A48.</summary>
    public static Surface Of(string name) =>
        all.TryGetValue(name, out var known) ? known : new(Colour.Hex(int.Parse(name, NumberStyles.HexNumber, CultureInfo.InvariantCulture)), 0.6f);

    /// <summary>Iron, bronze, steel, silver, gold, and a red metal that glows, for rarities from 1 to 6.</summary>
    public static Surface OfRarity(int rarity) =>
        rarity switch
        {
            <= 1 => new(Colour.Hex(0x767C86), 0.55f, 0.7f),
            2 => new(Colour.Hex(0xB07A45), 0.42f, 0.9f),
            3 => new(Colour.Hex(0x8FB4DA), 0.34f, 0.9f),
            4 => new(Colour.Hex(0xDCD3EE), 0.24f, 1),
            5 => all["gold"],
            _ => new(Colour.Hex(0xE8432E), 0.26f, 0.8f, 0.5f),
        };
}
