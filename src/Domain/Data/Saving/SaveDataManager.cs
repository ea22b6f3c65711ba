using System.Text.Json;

namespace GreyBastion.Domain;

/// <summary>
/// Holds the one player and keeps it on this device. Whoever changes the player asks for a save;
/// it is written one second after the last request, and at once when the game ends.
/// </summary>
public sealed class SaveDataManager : Behaviour
{
    private const string FileName = "savedGames", BackupName = "savedGames.old";
    private const double Quiet = 1;

    private static readonly WorldLocal<State> state = new(() => new State(World.Current.Files));

    private static State Now => state.Value;

    /// <summary>Whether a player was loaded, created or received.</summary>
    public static bool HasProfile => Now.Profile != null;

    /// <summary>The player. There is one from the login on.</summary>
    public static UserProfile GetProfile() => Now.Profile ?? throw new InvalidOperationException("No player was loaded");

    /// <summary>Makes this the player of the run, without saving.</summary>
    public static void SetProfile(UserProfile profile) => Now.Profile = profile;

    /// <summary>Asks for a save. Further requests within a second put it off.</summary>
    public static void SaveUserProfile_Locally()
    {
        if (Now.Writer.Alive() == null)
            World.Current.Add(new SceneObject("Saving") { SurvivesScenes = true }).Attach(Now.Writer = new SaveDataManager());
        Now.DueAt = Clock.Now + Quiet;
    }

    /// <summary>Writes the player now and waits until it is on the disk.</summary>
    public static void SaveNow()
    {
        Write();
        Now.Writing.Wait();
    }

    /// <summary>
    /// Loads the player from this device. A file that can't be read is set aside and the last good copy is tried;
    /// without either a new player begins.
    /// </summary>
    public static void LoadUserProfile_Locally()
    {
        Now.Writing.Wait();
        Now.Profile = Read(FileName) ?? Read(BackupName);
        if (Now.Profile == null)
        {
            SetProfile(UserIntroManager.InitilizeNewPlayer(DateTime.Now.Ticks));
            SaveUserProfile_Locally();
        }
        foreach (var warrior in GetProfile().userWarriorMap.Values)
            warrior.SetBackStaticContent();
    }

    /// <summary>Whether the last load found a damaged file; asked once, so that the player is told once.</summary>
    public static bool TakeDamageNotice()
    {
        var wasDamaged = Now.WasDamaged;
        Now.WasDamaged = false;
        return wasDamaged;
    }

    /// <summary>Deletes the player from this device; the one in memory stays.</summary>
    public static void DelProfile()
    {
        Now.Writing.Wait();
        Now.DueAt = null;
        World.Current.Files.Delete(FileName);
        World.Current.Files.Delete(BackupName);
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (Clock.Now >= Now.DueAt)
            Write();
    }

    /// <inheritdoc/>
    protected override void OnQuit()
    {
        if (Now.DueAt != null)
            Write();
        Now.Writing.Wait();
    }

    private static void Write()
    {
        var now = Now;
        now.DueAt = null;
        var content = MyJsonConverter.ToUtf8(GetProfile());
        if (World.Current.Files.Folder == null)
            now.Files.Save(FileName, content, BackupName);
        else
            now.Writing = now.Writing.ContinueWith(_ => now.Files.Save(FileName, content, BackupName), TaskScheduler.Default);
    }

    private static UserProfile? Read(string name)
    {
        if (!World.Current.Files.Exists(name))
            return null;
        try
        {
            if (Now.Files.Load(name) is { } content)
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
        Now.WasDamaged = true;
        return null;
    }

    private sealed class State(UserFiles files)
    {
        public SecretFiles Files { get; } = new(files);

        public UserProfile? Profile { get; set; }

        public SaveDataManager? Writer { get; set; }

        public double? DueAt { get; set; }

        public Task Writing { get; set; } = Task.CompletedTask;

        public bool WasDamaged { get; set; }
    }
}
