using System.Globalization;

namespace GreyBastion.Domain;

/// <summary>
/// Holds the player's profile and saves it on this device. Code that changes the profile requests a save; it is written one second
/// after the last request, three seconds after the first one at the latest, and at once when the game ends. A failed write is retried until it succeeds.
/// </summary>
public sealed class SaveDataManager : Behaviour
{
    private const double SaveDelay = 1,
        LongestDelay = 3,
        RetryDelay = 10;

    /// <summary>A player who leaves before he has passed this step of the intro has nothing to save.</summary>
    private const int FirstSavedStep = 2;

    private static readonly WorldLocal<State> state = new(static () => new State());

    /// <summary>Whether a profile was loaded, created or received.</summary>
    public static bool HasProfile => Current.Profile != null;

    /// <summary>Whether there is a save file.</summary>
    public static bool HasSavedGame => ProfileFile.Exists(Current.Slot) || IsUnwritten;

    /// <summary>Whether the profile is a remote server's.</summary>
    public static bool IsForServer => Current.Slot != null;

    /// <summary>Set during a mission, so that quitting doesn't save.</summary>
    public static bool Global_Save_Lock_Use_Carefully
    {
        get => Current.IsLocked;
        set => Current.IsLocked = value;
    }

    /// <summary>The id that the player quotes to support; empty before the login.</summary>
    public static string SupportID => Current.Profile?.userGameID.ToString(CultureInfo.InvariantCulture) ?? "";

    /// <summary>Whether the profile in memory is newer than its file.</summary>
    private static bool IsUnwritten =>
        Current is { Profile: not null, BeforeTrial: null }
        && Current.Profile != Current.Deleted
        && (Current.DueAt != null || Current.HasFailed || Current.IsFileProtected);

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

    /// <summary>
    /// Switches to a server's save file, or with null to the solo game's. The profile in memory is never written to it. If it can't be
    /// written to its own, it is kept until it can, or until the slot is used again.
    /// </summary>
    public static void UseSlot(int? slot)
    {
        if (slot == Current.Slot)
            return;
        EndTrial();
        FinishWrites();
        if (IsUnwritten)
            Current.Left[new(Current.Slot)] = new(Current.Profile!, Current.IsFileProtected);
        (Current.Slot, Current.Deleted, Current.IsFileProtected) = (slot, Current.Profile, false);
        (Current.HasFailed, Current.DueAt, Current.FirstRequest, Current.Originals) = (false, null, null, []);
    }

    /// <summary>Requests a save. Further requests within a second postpone it, but not for ever.</summary>
    public static void SaveUserProfile_Locally()
    {
        Current.FirstRequest ??= Clock.Now;
        Schedule(Math.Min(SaveDelay, Current.FirstRequest.Value + LongestDelay - Clock.Now));
    }

    /// <summary>Requests a save without a delay, which further requests don't postpone.</summary>
    public static void SaveInBackground()
    {
        Current.FirstRequest = Clock.Now - LongestDelay;
        SaveUserProfile_Locally();
    }

    /// <summary>Writes the profile now and waits for the disk.</summary>
    public static void SaveNow()
    {
        BeginWrite();
        EndWrite();
    }

    /// <summary>Writes all progress and waits for the disk, for a player who leaves. What fails is tried once more.</summary>
    /// <returns>False when something could not be written.</returns>
    public static bool SaveAll()
    {
        if (HasProfile && StaticHelper.HasWarrior && !Global_Save_Lock_Use_Carefully && GetProfile().userIntroStep > FirstSavedStep)
            SaveUserProfile_Locally();
        FinishWrites();
        if (Current.HasFailed)
            FinishWrites();
        WriteLeft();
        return (!IsUnwritten || Current.IsFileProtected) && Current.Left.Values.All(static left => left.IsFileProtected);
    }

    /// <summary>
    /// Loads the profile from the save file or its backup, or else creates a new one. A profile in memory that can't be written stays:
    /// its file is older. After a notice about the file, nothing is written until the player decides to <see cref="PlayOn"/>.
    /// </summary>
    public static void LoadUserProfile_Locally()
    {
        StartWriter();
        EndTrial();
        FinishWrites();
        if (Current.Left.Remove(new(Current.Slot), out var left))
        {
            (Current.Profile, Current.IsFileProtected, Current.Deleted) = (left.Profile, left.IsFileProtected, null);
            SaveUserProfile_Locally();
        }
        if (IsUnwritten)
            return;
        var loaded = ProfileFile.Load(Current.Slot, out var notice, out var originals);
        (Current.Notice, Current.Originals) = (notice, originals);
        Current.IsFileProtected = notice == SaveNotice.Unreadable;
        SetProfile(loaded ?? UserIntroManager.InitializeNewPlayer(World.Current.Time.GetLocalNow().Ticks));
        foreach (var warrior in GetProfile().userWarriorMap.Values)
            warrior.SetBackStaticContent();
        if (loaded == null)
            SaveUserProfile_Locally();
    }

    /// <summary>Saves from now on, although the file couldn't be read whole. It is kept under another name first.</summary>
    public static void PlayOn()
    {
        if (Current.IsFileProtected || Current.Originals.Count == 0)
            return;
        if (Current.Originals.TrueForAll(static keep => keep()))
            SaveUserProfile_Locally();
        else
            (Current.IsFileProtected, Current.Notice) = (true, SaveNotice.Unreadable);
        Current.Originals = [];
    }

    /// <summary>Takes the latest notice for the player; null when there is none.</summary>
    public static SaveNotice? TakeNotice()
    {
        var notice = Current.Notice;
        Current.Notice = null;
        return notice;
    }

    /// <summary>Deletes the save. The profile stays in memory for the open pages, but is never written again.</summary>
    /// <returns>False when the file can't be removed; the game goes on saving then.</returns>
    public static bool DelProfile()
    {
        if (Current.BeforeTrial != null)
            return false;
        EndWrite();
        if (!ProfileFile.Delete(Current.Slot))
            return false;
        Current.Deleted = Current.Profile;
        Current.Left.Remove(new(Current.Slot));
        return true;
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (Current.Write is { IsCompleted: true })
            EndWrite();
        if (Clock.Now >= Current.DueAt && Current.Write == null)
            BeginWrite();
        if (Current.Left.Count > 0 && Clock.Now >= Current.NextLeftWrite)
            WriteLeft();
    }

    /// <inheritdoc/>
    protected override void OnQuit()
    {
        FinishWrites();
        WriteLeft();
        // Someone may have cleaned the folder up since the last write.
        if (HasProfile && !ProfileFile.Exists(Current.Slot))
            SaveNow();
        EncryptedFiles.Current.KeepKey();
    }

    /// <summary>Writes what was requested, or couldn't be written, and waits for the disk.</summary>
    private static void FinishWrites()
    {
        EndWrite();
        if (HasProfile && (Current.DueAt != null || Current.HasFailed))
            SaveNow();
    }

    private static void Schedule(double delay)
    {
        StartWriter();
        Current.DueAt = Clock.Now + delay;
    }

    private static void StartWriter()
    {
        if (Current.Writer.Alive() == null)
            World.Current.Add(new SceneObject("Saving") { SurvivesScenes = true }).Attach(Current.Writer = new SaveDataManager());
    }

    private static void BeginWrite()
    {
        EndWrite();
        Current.DueAt = Current.FirstRequest = null;
        if (Current.IsFileProtected || Current.Originals.Count > 0 || Current.BeforeTrial != null || GetProfile() == Current.Deleted)
            return;
        var write = ProfileFile.PrepareWrite(Current.Slot, GetProfile());
        Current.Write = World.Current.Stage.IsDrawn ? Task.Run(write) : Task.FromResult(write());
    }

    /// <summary>Tries again to write the profiles of other slots.</summary>
    private static void WriteLeft()
    {
        Current.NextLeftWrite = Clock.Now + RetryDelay;
        foreach (var (key, left) in Current.Left.ToArray())
        {
            if (left.IsFileProtected)
                continue;
            var isWritten = ProfileFile.PrepareWrite(key.Slot, left.Profile)();
            Current.Notice = isWritten ? SaveNotice.WriteRecovered : SaveNotice.WriteFailed;
            if (isWritten)
                Current.Left.Remove(key);
        }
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

    /// <summary>Names a save file; unlike a bare null, it can be a key.</summary>
    private readonly record struct SlotKey(int? Slot);

    private sealed record LeftProfile(UserProfile Profile, bool IsFileProtected);

    private sealed class State
    {
        public UserProfile? Profile { get; set; }

        public UserProfile? BeforeTrial { get; set; }

        public int? Slot { get; set; }

        public UserProfile? Deleted { get; set; }

        /// <summary>The profiles of other slots that are not on disk yet.</summary>
        public Dictionary<SlotKey, LeftProfile> Left { get; } = [];

        public double NextLeftWrite { get; set; }

        public SaveDataManager? Writer { get; set; }

        public double? DueAt { get; set; }

        /// <summary>When the first request came that isn't written yet.</summary>
        public double? FirstRequest { get; set; }

        public Task<bool>? Write { get; set; }

        public bool HasFailed { get; set; }

        /// <summary>Whether the save file couldn't be opened, so that writing would replace progress that may be intact.</summary>
        public bool IsFileProtected { get; set; }

        /// <summary>What keeps the files that can't be read whole. Nothing is written before the player has decided to play on.</summary>
        public List<Func<bool>> Originals { get; set; } = [];

        public SaveNotice? Notice { get; set; }

        public bool IsLocked { get; set; }
    }
}
