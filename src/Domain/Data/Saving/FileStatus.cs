namespace GreyBastion.Domain;

/// <summary>The result of loading a saved file.</summary>
public enum FileStatus
{
    /// <summary>The file was read.</summary>
    Loaded,

    /// <summary>There is no such file.</summary>
    Missing,

    /// <summary>The file was read, but its content is unusable.</summary>
    Damaged,

    /// <summary>The file or its key can't be opened now. It may be intact, so it must not be replaced.</summary>
    Unreadable,
}
