namespace GreyBastion.Domain;

/// <summary>Which servers a build offers. A preset whose value is a server's index pins that server.</summary>
public enum ServerPreset
{
    /// <summary>Every server.</summary>
    None = 0,

    /// <summary>All but the test servers.</summary>
    Live = 1,
    Test = 7,
    Mena = 8,
    Virginia = 9,
    China = 10,
}
