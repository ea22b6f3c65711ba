namespace GreyBastion.Art;

/// <summary>Makes weapons from their item ids.</summary>
public static class Weapons
{
    /// <summary>The weapon of an item; 0 and 10 are the plain one that stands in for whatever has no model.</summary>
    public static WeaponModel? Make(int id)
    {
        if (!Exists(id))
            return null;
        var forge = new Forge { Surface = new(Colour.Hex(0xB9C2CF), 0.3f, 1) };
        forge.Box(new(0, 0.5f, 0), new(0.01f, 0.8f, 0.05f));
        forge.Surface = new(Colour.Hex(0x3A2518));
        forge.Bar(new(0, -0.08f, 0), new(0, 0.08f, 0), 0.015f, 0.015f);
        return new() { Id = id, Kind = WeaponKind.Sword, Mesh = forge.Build(), Blade = (new(0, 0.1f, 0), new(0, 0.9f, 0)) };
    }

    /// <summary>Whether an item has a weapon model.</summary>
    public static bool Exists(int id) => id is 0 or 10 or (>= 11001 and <= 11999);
}
