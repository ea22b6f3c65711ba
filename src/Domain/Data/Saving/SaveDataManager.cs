using System.Text.Json;

namespace GreyBastion.Domain;

/// <summary>
/// Holds the player's profile and saves it to disk. A save is written one second after the last request, and at once on quit.
/// </summary>
public sealed class SaveDataManager : Behaviour
{
    private const string FileName = "savedGames",
        BackupName = "savedGames.old";
    private const double SaveDelay = 1;

    private static readonly WorldLocal<State> state = new(() => new State(World.Current.Files));

    private static State Current => state.Value;

    /// <summary>Whether a player was loaded, created or received.</summary>
    public static bool HasProfile => Current.Profile != null;

    /// <summary>The profile, available from login on.</summary>
    public static UserProfile GetProfile() => Current.Profile ?? throw new InvalidOperationException("No player was loaded");

    /// <summary>Makes a profile the active one, without saving.</summary>
    public static void SetProfile(UserProfile profile) => Current.Profile = profile;

    /// <summary>Requests a save. Another request within a second postpones it.</summary>
    public static void SaveUserProfile_Locally()
    {
        if (Current.Writer.Alive() == null)
            World.Current.Add(new SceneObject("Saving") { SurvivesScenes = true }).Attach(Current.Writer = new SaveDataManager());
        Current.DueAt = Clock.Now + SaveDelay;
    }

    /// <summary>Saves now and waits until the file is on disk.</summary>
    public static void SaveNow()
    {
        Write();
        Current.Writing.Wait();
    }

    /// <summary>
    /// Loads the profile. An unreadable file is renamed and the backup is tried; without either, a new profile is created.
    /// </summary>
    public static void LoadUserProfile_Locally()
    {
        Current.Writing.Wait();
        Current.Profile = Read(FileName) ?? Read(BackupName);
        if (Current.Profile == null)
        {
            SetProfile(UserIntroManager.InitilizeNewPlayer(DateTime.Now.Ticks));
            SaveUserProfile_Locally();
        }
        foreach (var warrior in GetProfile().userWarriorMap.Values)
            warrior.SetBackStaticContent();
    }

    /// <summary>Whether the last load found a damaged file. Reading it clears the flag, so the player is told once.</summary>
    public static bool TakeDamageNotice()
    {
        var wasDamaged = Current.WasDamaged;
        Current.WasDamaged = false;
        return wasDamaged;
    }

    /// <summary>Deletes the save files; the profile in memory stays.</summary>
    public static void DelProfile()
    {
        Current.Writing.Wait();
        Current.DueAt = null;
        World.Current.Files.Delete(FileName);
        World.Current.Files.Delete(BackupName);
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (Clock.Now >= Current.DueAt)
            Write();
    }

    /// <inheritdoc/>
    protected override void OnQuit()
    {
        if (Current.DueAt != null)
            Write();
        Current.Writing.Wait();
    }

    private static void Write()
    {
        ProfileEvents.Current.RaiseSaving();
        var current = Current;
        current.DueAt = null;
        var content = MyJsonConverter.ToUtf8(GetProfile());
        if (World.Current.Files.Folder == null)
            current.Files.Save(FileName, content, BackupName);
        else
            current.Writing = current.Writing.ContinueWith(_ => current.Files.Save(FileName, content, BackupName), TaskScheduler.Default);
    }

    private static UserProfile? Read(string name)
    {
        if (!World.Current.Files.Exists(name))
            return null;
        try
        {
            if (Current.Files.Load(name) is { } content)
            {
                var profile = new UserProfile();
                MyJsonConverter.JsonToClass(profile, content, problem => Debug.LogError($"{name}, left out {problem}"));
                return profile;
            }
        }
        catch (JsonException error)
        {
            Debug.LogError($"{name}: {error.Message}");
        }
        World.Current.Files.Rename(name, $"{name}.damaged-{DateTime.Now:yyyy-MM-dd-HHmmss}");
        Current.WasDamaged = true;
        return null;
    }

    private sealed class State(UserFiles files)
    {
        public EncryptedFiles Files { get; } = new(files);

        public UserProfile? Profile { get; set; }

        public SaveDataManager? Writer { get; set; }

        public double? DueAt { get; set; }

        public Task Writing { get; set; } = Task.CompletedTask;

        public bool WasDamaged { get; set; }
    }
}
