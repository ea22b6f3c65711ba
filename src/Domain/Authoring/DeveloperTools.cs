namespace GreyBastion.Domain;

/// <summary>Whether this game was started with the developer tools.</summary>
public static class DeveloperTools
{
    private static readonly WorldLocal<State> state = new(static () => new());

    /// <summary>While off, the built-in server refuses the developers' requests.</summary>
    public static bool IsOn
    {
        get => state.Value.IsOn;
        set => state.Value.IsOn = value;
    }

    /// <summary>Keeps the save as it was before any tool first changed it.</summary>
    public static void BackUpSave() => ProfileFile.KeepCopy(".before-tools");

    private sealed class State
    {
        public bool IsOn { get; set; }
    }
}
