namespace GreyBastion.Art;

/// <summary>The looks of all floors.</summary>
public static class Themes
{
    private static readonly Theme[] all = [new Gatehouse(), new Boilers(), new Foundry(), new SwitchHalls(), new Barracks(), new ColdStores(), new BurningWards(), new FrozenDocks(), new CellBlock(), new SignalDeck(), new Refinery(), new IceLaboratory(), new Arsenal(), new MachineHalls(), new Lantern()];

    /// <summary>How many floors have looks of their own.</summary>
    public static int Floors => all.Length;

    /// <summary>The home base below the tower.</summary>
    public static Theme Home { get; } = new Basement();

    /// <summary>What lies outside the tower.</summary>
    public static Theme Outside { get; } = new Wasteland();

    /// <summary>The theme of a floor of the tower, from 1.</summary>
    public static Theme Of(int floor) => all[Math.Clamp(floor, 1, all.Length) - 1];
}
