using System.Globalization;
using System.Text.Json;

namespace GreyBastion.Domain;

/// <summary>The profile's save file and its backup.</summary>
internal static class ProfileFile
{
    private static string Name => SaveDataManager.Slot is { } slot ? $"savedGames.server{slot}" : "savedGames";

    private static string BackupName => Name + ".old";

    /// <summary>Loads the save, or else its backup; null when neither is usable. Damaged files are set aside under another name.</summary>
    /// <param name="notice">What went wrong, if anything.</param>
    public static UserProfile? Load(out SaveNotice? notice)
    {
        notice = null;
        foreach (var name in (ReadOnlySpan<string>)[Name, BackupName])
        {
            var status = EncryptedFiles.Current.Load(name, out var json);
            if (status == FileStatus.Loaded && Parse(name, json) is { } profile)
                return profile;
            if (status == FileStatus.Missing)
                continue;
            if (status != FileStatus.Unreadable && SetAside(name))
                notice ??= SaveNotice.Damaged;
            else
                notice = SaveNotice.Unreadable;
        }
        return null;
    }

    /// <summary>Serialises a profile now and returns the write, which may run on any thread and tells whether it succeeded.</summary>
    public static Func<bool> PrepareWrite(UserProfile profile)
    {
        var (files, name, backup, json) = (EncryptedFiles.Current, Name, BackupName, MyJsonConverter.ToUtf8(profile));
        return () => files.Save(name, json, backup);
    }

    /// <summary>Copies the save file under another name, unless that copy exists.</summary>
    public static void KeepCopy(string suffix)
    {
        var files = World.Current.Files;
        if (!files.Exists(Name + suffix) && EncryptedFiles.Current.Load(Name, out var json) == FileStatus.Loaded)
            EncryptedFiles.Current.Save(Name + suffix, json);
    }

    /// <summary>Whether there is a save file.</summary>
    public static bool Exists => World.Current.Files.Exists(Name) || World.Current.Files.Exists(BackupName);

    public static void Delete()
    {
        World.Current.Files.Delete(Name);
        World.Current.Files.Delete(BackupName);
    }

    /// <summary>Reads a profile and checks that the game can start with it; null when it can't.</summary>
    private static UserProfile? Parse(string name, byte[] json)
    {
        var profile = new UserProfile();
        try
        {
            MyJsonConverter.JsonToClass(profile, json, problem => Debug.LogError($"{name}: dropped {problem}"));
        }
        catch (JsonException error)
        {
            Debug.LogError($"{name}: {error.Message}");
            return null;
        }
        if (!profile.userWarriorMap.ContainsKey(StaticHelper.WarriorKey))
        {
            Debug.LogError($"{name}: the profile has no warrior");
            return null;
        }
        return profile;
    }

    private static bool SetAside(string name)
    {
        var files = World.Current.Files;
        var stem = $"{name}.damaged-{Clock.UtcNow.ToString("yyyy-MM-dd-HHmmss", CultureInfo.InvariantCulture)}";
        var newName = stem;
        for (var number = 2; files.Exists(newName); number++)
            newName = $"{stem}-{number}";
        return files.Rename(name, newName);
    }
}
