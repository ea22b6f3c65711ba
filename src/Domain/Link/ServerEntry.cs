namespace GreyBastion.Domain;

/// <summary>One server of the settings file.</summary>
/// <param name="Index">Its place in the game's server list, which decides its save slot.</param>
/// <param name="Address">Its host and port, as wss://host:port.</param>
public sealed record ServerEntry(int Index, string Name, Uri Address)
{
    /// <summary>The number under which this device keeps the save and the sign-in. Servers that share accounts share it.</summary>
    public int SaveSlot =>
        Index switch
        {
            1 or 2 or 7 or 10 => Index,
            >= 3 and <= 6 => 3,
            _ => 0,
        };
}
