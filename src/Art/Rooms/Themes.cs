namespace GreyBastion.Art;

/// <summary>The themes of all floors.</summary>
public static class Themes
{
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

    /// <summary>The theme of a floor of the tower, from 1.</summary>
    public static Theme Of(int floor) => all[Math.Clamp(floor, 1, all.Length) - 1];
}
