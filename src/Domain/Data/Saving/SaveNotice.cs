namespace GreyBastion.Domain;

/// <summary>What the player must be told about the save file.</summary>
public enum SaveNotice
{
    /// <summary>A file is damaged; the backup is in use.</summary>
    Damaged,

    /// <summary>The save and its backup are damaged, or their keys. A new profile is in use.</summary>
    Lost,

    /// <summary>Part of the file can't be read, as when a newer version of the game wrote it.</summary>
    Incomplete,

    /// <summary>The save can't be opened. It is left untouched, and nothing is saved in this run.</summary>
    Unreadable,

    /// <summary>A write failed and will be retried.</summary>
    WriteFailed,

    /// <summary>A write succeeded after earlier ones had failed.</summary>
    WriteRecovered,
}
