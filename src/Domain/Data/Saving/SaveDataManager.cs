using System.Globalization;

namespace GreyBastion.Domain;

/// <summary>
/// Holds the player's profile and saves it on this device. Code that changes the profile requests a save; it is written one second
/// after the last request, and at once when the game ends. A failed write is retried until it succeeds.
/// </summary>
public sealed class SaveDataManager : Behaviour
{
    private const double SaveDelay = 1,
        RetryDelay = 10;

    private static readonly WorldLocal<State> state = new(static () => new State());

    /// <summary>Whether a profile was loaded, created or received.</summary>
    public static bool HasProfile => Current.Profile != null;

    /// <summary>Whether there is a save file.</summary>
    public static bool HasSavedGame => ProfileFile.Exists;

    /// <summary>The id that the player quotes to support; empty before the login.</summary>
    public static string SupportID => Current.Profile?.userGameID.ToString(CultureInfo.InvariantCulture) ?? "";

    /// <summary>The save slot of the server in use; null for the solo game.</summary>
    internal static int? Slot => Current.Slot;

    private static State Current => state.Value;

    /// <summary>The profile. There is one from the login on.</summary>
    public static UserProfile GetProfile() => Current.Profile ?? throw new InvalidOperationException("No profile was loaded");

    /// <summary>Makes this the profile of the run, without saving.</summary>
    public static void SetProfile(UserProfile profile) => Current.Profile = profile;

    /// <summary>Plays on a copy of the profile until <see cref="EndTrial"/>. The save is neither written nor deleted meanwhile.</summary>
    public static void BeginTrial()
    {
        if (Current.BeforeTrial != null)
            return;
        SaveNow();
        Current.BeforeTrial = GetProfile();
        SetProfile(Clone.DeepClone(GetProfile()));
        foreach (var warrior in GetProfile().userWarriorMap.Values)
            warrior.SetBackStaticContent();
    }

    /// <summary>Drops the copy and returns to the player's own profile.</summary>
    public static void EndTrial() => (Current.Profile, Current.BeforeTrial) = (Current.BeforeTrial ?? Current.Profile, null);

    /// <summary>Switches to a server's save file, or with null to the solo game's. The profile in memory is never written to it.</summary>
    public static void UseSlot(int? slot)
    {
        if (slot == Current.Slot)
            return;
        EndTrial();
        if (HasProfile && Current.DueAt != null)
            BeginWrite();
        EndWrite();
        (Current.Slot, Current.Deleted, Current.IsFileProtected) = (slot, Current.Profile, false);
    }

    /// <summary>Requests a save. Further requests within a second postpone it.</summary>
    public static void SaveUserProfile_Locally() => Schedule(SaveDelay);

    /// <summary>Writes the profile now and waits for the disk.</summary>
    public static void SaveNow()
    {
        BeginWrite();
        EndWrite();
    }

    /// <summary>Loads the profile from the save file or its backup, or else creates a new one.</summary>
    public static void LoadUserProfile_Locally()
    {
        EndWrite();
        var loaded = ProfileFile.Load(out var notice);
        Current.Notice = notice;
        Current.IsFileProtected = notice == SaveNotice.Unreadable;
        SetProfile(loaded ?? UserIntroManager.InitializeNewPlayer(World.Current.Time.GetLocalNow().Ticks));
        foreach (var warrior in GetProfile().userWarriorMap.Values)
            warrior.SetBackStaticContent();
        if (loaded == null || notice == SaveNotice.Damaged)
            SaveUserProfile_Locally();
    }

    /// <summary>Takes the latest notice for the player; null when there is none.</summary>
    public static SaveNotice? TakeNotice()
    {
        var notice = Current.Notice;
        Current.Notice = null;
        return notice;
    }

    /// <summary>Deletes the save. The profile stays in memory for the open pages, but is never written again.</summary>
    public static void DelProfile()
    {
        if (Current.BeforeTrial != null)
            return;
        EndWrite();
        Current.Deleted = Current.Profile;
        ProfileFile.Delete();
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (Current.Write is { IsCompleted: true })
            EndWrite();
        if (Clock.Now >= Current.DueAt && Current.Write == null)
            BeginWrite();
    }

    /// <inheritdoc/>
    protected override void OnQuit()
    {
        EndWrite();
        if (Current.DueAt != null)
            SaveNow();
    }

    private static void Schedule(double delay)
    {
        if (Current.Writer.Alive() == null)
            World.Current.Add(new SceneObject("Saving") { SurvivesScenes = true }).Attach(Current.Writer = new SaveDataManager());
        Current.DueAt = Clock.Now + delay;
    }

    private static void BeginWrite()
    {
        EndWrite();
        Current.DueAt = null;
        if (Current.IsFileProtected || Current.BeforeTrial != null || GetProfile() == Current.Deleted)
            return;
        var write = ProfileFile.PrepareWrite(GetProfile());
        Current.Write = World.Current.Stage.IsDrawn ? Task.Run(write) : Task.FromResult(write());
    }

    /// <summary>Waits for the running write, if there is one, and schedules a retry when it failed.</summary>
    private static void EndWrite()
    {
        if (Current.Write is not { } write)
            return;
        Current.Write = null;
        var hasFailed = !write.Result;
        if (hasFailed || Current.HasFailed)
            Current.Notice = hasFailed ? SaveNotice.WriteFailed : SaveNotice.WriteRecovered;
        Current.HasFailed = hasFailed;
        if (hasFailed && Current.DueAt == null)
            Schedule(RetryDelay);
    }

    private sealed class State
    {
        public UserProfile? Profile { get; set; }

        public UserProfile? BeforeTrial { get; set; }

        public int? Slot { get; set; }

        public UserProfile? Deleted { get; set; }

        public SaveDataManager? Writer { get; set; }

        public double? DueAt { get; set; }

        public Task<bool>? Write { get; set; }

        public bool HasFailed { get; set; }

        /// <summary>Whether the save file couldn't be opened, so that writing would replace progress that may be intact.</summary>
        public bool IsFileProtected { get; set; }

        public SaveNotice? Notice { get; set; }
    }
}
