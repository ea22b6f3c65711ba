using System.Text.Json;

namespace GreyBastion.Domain;

/// <summary>The profile's save file and its backup, for the solo game or for a server's slot.</summary>
internal static class ProfileFile
{
    /// <summary>Loads the save, or else its backup; null when neither is usable. Nothing is written.</summary>
    /// <param name="notice">What went wrong, if anything.</param>
    /// <param name="originals">
    /// Files that can't be read whole. Each entry keeps one under another name, which the next write must wait for, and is false when it fails.
    /// </param>
    public static UserProfile? Load(int? slot, out SaveNotice? notice, out List<Func<bool>> originals)
    {
        (notice, originals) = (null, []);
        foreach (var name in (ReadOnlySpan<string>)[Name(slot), BackupName(slot)])
        {
            var status = EncryptedFiles.Current.Load(name, out var json);
            if (status == FileStatus.Loaded && Parse(name, json, out var isComplete) is { } profile)
            {
                if (isComplete)
                    return profile;
                notice ??= SaveNotice.Incomplete;
                originals.Add(() => KeepCopyOf(name));
                return profile;
            }
            if (status == FileStatus.Missing)
                continue;
            if (status == FileStatus.Unreadable)
                notice = SaveNotice.Unreadable;
            notice ??= SaveNotice.Damaged;
            originals.Add(() => World.Current.Files.SetAside(name));
        }
        if (notice == SaveNotice.Damaged)
            notice = SaveNotice.Lost;
        return null;
    }

    /// <summary>Serialises a profile now and returns the write, which may run on any thread and tells whether it succeeded.</summary>
    public static Func<bool> PrepareWrite(int? slot, UserProfile profile)
    {
        var (files, name, backup, json) = (EncryptedFiles.Current, Name(slot), BackupName(slot), MyJsonConverter.ToUtf8(profile));
        return () => files.Save(name, json, backup);
    }

    /// <summary>Copies the solo game's save file under another name, unless that copy exists.</summary>
    public static void KeepCopy(string suffix)
    {
        var name = Name(null);
        if (!World.Current.Files.Exists(name + suffix) && EncryptedFiles.Current.Load(name, out var json) == FileStatus.Loaded)
            EncryptedFiles.Current.Save(name + suffix, json);
    }

    /// <summary>Whether there is a save file.</summary>
    public static bool Exists(int? slot) => World.Current.Files.Exists(Name(slot)) || World.Current.Files.Exists(BackupName(slot));

    /// <summary>Deletes the save and its backup. False when the save is still there.</summary>
    public static bool Delete(int? slot) => World.Current.Files.Delete(BackupName(slot)) && World.Current.Files.Delete(Name(slot));

    private static string Name(int? slot) => slot == null ? "savedGames" : $"savedGames.server{slot}";

    private static string BackupName(int? slot) => Name(slot) + ".old";

    /// <summary>Reads a profile and checks that the game can start with it; null when it can't.</summary>
    /// <param name="isComplete">Whether nothing had to be left out, as it is for a save of a newer version of the game.</param>
    private static UserProfile? Parse(string name, byte[] json, out bool isComplete)
    {
        var (profile, dropped) = (new UserProfile(), 0);
        isComplete = false;
        try
        {
            MyJsonConverter.JsonToClass(profile, json, Drop);
        }
        catch (JsonException error)
        {
            Debug.LogError($"{name}: {error.Message}");
            return null;
        }
        isComplete = dropped == 0;
        if (profile.userWarriorMap.ContainsKey(StaticHelper.WarriorKey))
            return profile;
        Debug.LogError($"{name}: the profile has no warrior");
        return null;

        void Drop(string problem)
        {
            dropped++;
            Debug.LogError($"{name}: dropped {problem}");
        }
    }

    /// <summary>Copies a file that was read in part, because the next save will lack the rest. False when it can't be copied.</summary>
    private static bool KeepCopyOf(string name)
    {
        var files = World.Current.Files;
        return files.Read(name) is { } content && files.Write(files.FreeName(name + ".incomplete"), content);
    }
}
