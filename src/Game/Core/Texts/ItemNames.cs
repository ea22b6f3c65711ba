namespace GreyBastion.Game;

/// <summary>Names of items that nobody has named by hand.</summary>
internal static class ItemNames
{
    public static string? Find(int id) => null;
}
