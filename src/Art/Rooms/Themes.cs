/*
 * Keeps one shared instance of each theme and finds it by number or by name. A floor's theme comes
 * from Of, an area's from DarkZone, and the rest from Home, Outside and Street. As the instances
 * are kept, the models that a Theme caches are reused wherever the same theme turns up again. Of
 * clamps its number, whereas DarkZone accepts 1 to 8 and throws for anything else.
 */
namespace GreyBastion.Art;

/// <summary>The themes of all floors.</summary>
public static class Themes
{
    /// <summary>
    /// A theme's position is its floor number less one. The order matters twice, since darkZone
    /// also picks its parts by floor number. Of(0) gives the first entry and Of(16) the fifteenth,
    /// which is the last.
    /// </summary>
    private static readonly Theme[] all =
    [
        new GatehouseTheme(),
        new BoilerRoomTheme(),
        new FoundryTheme(),
        new SwitchHallsTheme(),
        new BarracksTheme(),
        new ColdStorageTheme(),
        new BurningWardsTheme(),
        new FrozenDocksTheme(),
        new CellBlockTheme(),
        new SignalDeckTheme(),
        new RefineryTheme(),
        new IceLaboratoryTheme(),
        new ArsenalTheme(),
        new MachineHallsTheme(),
        new LanternRoomTheme(),
    ];

    /// <summary>How many floors have their own theme.</summary>
    public static int Floors => all.Length;

    /// <summary>The home base below the tower.</summary>
    public static Theme Home { get; } = new BasementTheme();

    /// <summary>What lies outside the tower.</summary>
    public static Theme Outside { get; } = new WastelandTheme();

    /// <summary>The last street before the tower.</summary>
    public static Theme Street { get; } = new StreetTheme();

    /// <summary>
    /// Has to stay below all and Outside: static fields are set in the order of the text, and this
    /// one reads both, the first through Of. Higher up, Outside would still be null and Of would
    /// throw. Area 1 is the Outside instance itself.
    /// </summary>
    private static readonly Theme[] darkZone =
    [
        Outside,
        new DarkZoneTheme(Outside, Of(5), new(Colour.Hex(0x5A4C38), 0.95f), Colour.Hex(0xF0C080), Colour.Hex(0x33281A), new(Colour.Hex(0xD8C090), 900, 0.025f)),
        new DarkZoneTheme(
            Of(11),
            Of(11),
            new(Colour.Hex(0x4A5A5A), 0.15f),
            Colour.Hex(0x88D0E0),
            Colour.Hex(0x12262C),
            new(Colour.Hex(0xC0E0F0), 1300, 0.018f, -7) { Length = 0.55f }
        ),
        new DarkZoneTheme(
            Outside,
            Of(7),
            new(Colour.Hex(0x645C58), 0.9f),
            Colour.Hex(0xFF9860),
            Colour.Hex(0x341812),
            new(Colour.Hex(0xFF8030), 700, 0.025f, 0.6f, 4)
        ),
        new DarkZoneTheme(
            Of(2),
            Of(2),
            new(Colour.Hex(0x5A5C48), 0.35f),
            Colour.Hex(0xD0E080),
            Colour.Hex(0x262C12),
            new(Colour.Hex(0xC0E060), 600, 0.03f, 0.1f, 1)
        ),
        new DarkZoneTheme(Of(8), Of(8), new(Colour.Hex(0x76848E), 0.8f), Colour.Hex(0xB0C8F8), Colour.Hex(0x222E42), new(Colour.White, 1400, 0.035f, -0.8f)),
        new DarkZoneTheme(
            Of(14),
            Of(14),
            new(Colour.Hex(0x5A5864), 0.6f),
            Colour.Hex(0xC8A8F8),
            Colour.Hex(0x2C2440),
            new(Colour.Hex(0xB8A8D0), 800, 0.025f, -0.2f)
        ),
        new DarkZoneTheme(
            Of(1),
            Of(10),
            new(Colour.Hex(0x605658), 0.85f),
            Colour.Hex(0xFF8888),
            Colour.Hex(0x2C1018),
            new(Colour.Hex(0xE0C0C0), 1000, 0.03f, -0.4f)
        ),
    ];

    /// <summary>The theme of an area of the dark zone, from 1.</summary>
    public static Theme DarkZone(int area) => darkZone[area - 1];

    /// <summary>The theme of a floor of the tower, from 1.</summary>
    public static Theme Of(int floor) => all[Math.Clamp(floor, 1, all.Length) - 1];
}
