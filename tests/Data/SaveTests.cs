/*
 * Checks that progress survives delayed writes, damaged or locked files, lost keys, failed writes
 * and saves of other versions. Each World stands for one run of the game: a test loads through
 * SaveDataManager, changes the profile, saves, and disposes the World, which also writes what is
 * still pending. Opening another World on the same folder then shows what really reached the disk.
 * A save replaces the main file and keeps the previous one as the backup, so many tests save twice
 * to have two distinct good copies. SaveDataManager is static, so the World has to be open before
 * it is used.
 */
using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text;

namespace GreyBastion.Tests;

public sealed class SaveTests : IDisposable
{
    /// <summary>
    /// This constant hides System.IO.File inside the class, which is why calls to that type are
    /// written out in full.
    /// </summary>
    private const string File = "savedGames",
        Backup = "savedGames.old";

    /// <summary>
    /// The test framework creates a new instance for each test case, so no two cases share a
    /// folder.
    /// </summary>
    private readonly string folder = Path.Combine(Path.GetTempPath(), "grey-bastion-tests", Path.GetRandomFileName());

    public void Dispose()
    {
        // Some tests never create the folder, and deleting a missing one would throw.
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void ABurstOfRequestsIsWrittenOnceWhenItIsOver()
    {
        using var world = new World();
        SaveDataManager.SetProfile(new UserProfile { userGem = 1 });
        for (var request = 0; request < 3; request++)
        {
            SaveDataManager.SaveUserProfile_Locally();
            Play(world, seconds: 0.5f);
        }
        // Each request starts the wait anew. Half a second after the last one nothing is written,
        // although 1.5 seconds have passed since the first; at 1.1 seconds after the last, the
        // file is there.
        Assert.False(world.Files.Exists(File));
        Play(world, seconds: 0.6f);
        Assert.True(world.Files.Exists(File));
    }

    [Fact]
    public void RequestsThatNeverPauseAreWrittenToo()
    {
        using var world = new World();
        SaveDataManager.SetProfile(new UserProfile { userGem = 1 });
        // The pauses are as short as in the burst above, so waiting for silence alone would never
        // write. After 3.5 seconds of steady requests the file must exist.
        for (var request = 0; request < 7; request++)
        {
            SaveDataManager.SaveUserProfile_Locally();
            Play(world, seconds: 0.5f);
        }
        Assert.True(world.Files.Exists(File));
    }

    [Fact]
    public void LeavingTheGameKeepsWhatWasNotYetWritten()
    {
        using (new World(folder))
        {
            SaveDataManager.LoadUserProfile_Locally();
            SaveDataManager.GetProfile().userGem = 777;
            // No tick follows this request, so only disposing the World can write it.
            SaveDataManager.SaveUserProfile_Locally();
        }
        using (new World(folder))
        {
            SaveDataManager.LoadUserProfile_Locally();
            Assert.Equal(777, SaveDataManager.GetProfile().userGem);
        }
        // The key may be read and written by its owner alone. Windows has no Unix file modes, and
        // asking for them there throws.
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, System.IO.File.GetUnixFileMode(Path.Combine(folder, "key")));
    }

    [Theory]
    [InlineData("cut")]
    [InlineData("flipped")]
    [InlineData("empty")]
    public void ADamagedFileIsSetAsideAndTheLastGoodCopyCounts(string damage)
    {
        // The second save moves the first to the backup, so falling back shows as 1 gem instead of
        // 2.
        SaveWithGems(1);
        SaveWithGems(2);
        var path = Path.Combine(folder, File);
        var damaged = Damage(System.IO.File.ReadAllBytes(path), damage);
        System.IO.File.WriteAllBytes(path, damaged);

        using var world = new World(folder);
        SaveDataManager.LoadUserProfile_Locally();

        Assert.Equal(1, SaveDataManager.GetProfile().userGem);
        Assert.Equal(SaveNotice.Damaged, SaveDataManager.TakeNotice());
        // Taking a notice clears it, so the player is told once.
        Assert.Null(SaveDataManager.TakeNotice());
        // The damaged file is looked for only after PlayOn, and it must have kept its exact bytes.
        SaveDataManager.PlayOn();
        Assert.Equal(damaged, System.IO.File.ReadAllBytes(Directory.GetFiles(folder, File + ".damaged-*").Single()));
    }

    /// <summary>
    /// In turn: no warriors, a number in place of a warrior, a byte that is not valid UTF-8, an
    /// escaped half of a surrogate pair, and a list in place of the profile.
    /// </summary>
    [Theory]
    [InlineData("""{"userGem":2}""")]
    [InlineData("""{"userGem":2,"userWarriorMap":{"1":7}}""")]
    [InlineData("""{"userGem":2,"userWarriorMap":{"1":{"ÿ":1}}}""")]
    [InlineData("""{"userGem":2,"userWarriorMap":{"1":{}},"\ud800":1}""")]
    [InlineData("[]")]
    public void AnUnusableProfileFallsBackToTheBackup(string json)
    {
        SaveWithGems(1);
        using var world = new World(folder);
        // Saving through EncryptedFiles keeps the file itself intact, so only its content is at
        // fault. Latin1 turns ÿ into the single byte 0xFF, which UTF-8 never contains; the good
        // save with 1 gem becomes the backup.
        EncryptedFiles.Current.Save(File, Encoding.Latin1.GetBytes(json), Backup);

        SaveDataManager.LoadUserProfile_Locally();

        Assert.Equal((1, SaveNotice.Damaged), (SaveDataManager.GetProfile().userGem, SaveDataManager.TakeNotice()));
    }

    [Theory]
    [InlineData("empty")]
    [InlineData("flipped")]
    public void DamagedKeysAreKeptAndTheWorkingKeyGetsANewCopy(string damage)
    {
        SaveWithGems(1);
        // The first round damages one key file, the second the other. By then both have been hit,
        // so loading works only if the first round left a further copy of the working key.
        foreach (var path in new[] { "key", "key.old" }.Select(name => Path.Combine(folder, name)))
        {
            var damaged = Damage(System.IO.File.ReadAllBytes(path), damage);
            System.IO.File.WriteAllBytes(path, damaged);

            using var world = new World(folder);
            SaveDataManager.LoadUserProfile_Locally();
            SaveDataManager.SaveNow();

            // No notice is due, because nothing of the player's progress was lost.
            Assert.Equal((1, null), (SaveDataManager.GetProfile().userGem, SaveDataManager.TakeNotice()));
            Assert.Equal(damaged, System.IO.File.ReadAllBytes(path));
        }
    }

    [Theory]
    [InlineData("key", "key.old")]
    [InlineData(File, Backup)]
    public void WhenNothingCanBeRecoveredTheNoticeSaysSo(string first, string second)
    {
        SaveWithGems(1);
        SaveWithGems(2);
        // With both copies of the key or both copies of the save flipped, nothing is left to fall
        // back on, and the notice is Lost instead of Damaged.
        foreach (var path in new[] { first, second }.Select(name => Path.Combine(folder, name)))
            System.IO.File.WriteAllBytes(path, Damage(System.IO.File.ReadAllBytes(path), "flipped"));

        using var world = new World(folder);
        SaveDataManager.LoadUserProfile_Locally();
        Assert.Equal(SaveNotice.Lost, SaveDataManager.TakeNotice());
    }

    [Theory]
    [InlineData("key", "key.old")]
    [InlineData(File, Backup)]
    public void FilesThatCannotBeOpenedAreNeverReplaced(string first, string second)
    {
        SaveWithGems(1);
        SaveWithGems(2);
        // The World is disposed before the two handles, so its closing save meets the locked files
        // as well. Afterwards the 2 gems must still be there.
        using (OpenExclusively(first))
        using (OpenExclusively(second))
        using (new World(folder))
        {
            SaveDataManager.LoadUserProfile_Locally();
            SaveDataManager.SaveNow();
            Assert.Equal(SaveNotice.Unreadable, SaveDataManager.TakeNotice());
        }

        Assert.Equal(2, LoadGems());
    }

    [Fact]
    public void AFailedWriteIsShownAndRetried()
    {
        // A folder in the place of the temporary file makes the write fail, even for an administrator.
        var obstacle = Directory.CreateDirectory(Path.Combine(folder, File + ".new"));
        using var session = new Session(folder);
        Session.Profile.userGem = 777;
        SaveDataManager.SaveUserProfile_Locally();
        // The words on the screen need only begin with this text, as more may follow it.
        session.Until(() => session.Screen.Words.Any(words => words.StartsWith(GameLanguageManager.GetStringById(SaveTexts.WriteFailed))));

        obstacle.Delete();

        // Nothing asks for another save after the obstacle is gone, so the game has to retry by
        // itself.
        session.Until(() => session.Screen.Words.Contains(GameLanguageManager.GetStringById(SaveTexts.WriteRecovered)));
        Assert.Equal(777, LoadGems());
    }

    /// <summary>
    /// The number is the wait at which the file is released. The writer is still trying at the
    /// second wait but has given up before the hundredth.
    /// </summary>
    [Theory]
    [InlineData(2, true)]
    [InlineData(100, false)]
    public void AFileThatIsHeldForAMomentIsSaved(int waits, bool isSaved)
    {
        // The file has to exist first, because OpenExclusively opens files and doesn't create
        // them.
        new UserFiles(folder).WriteText(File + ".new", "");
        // As a virus scanner holds each new file.
        using var held = OpenExclusively(File + ".new");
        // Replacing Wait lets the test count the attempts and release the file at a chosen one,
        // with no real delay.
        var files = new UserFiles(folder)
        {
            Wait = () =>
            {
                if (--waits == 0)
                    held.Dispose();
            },
        };
        Assert.Equal((isSaved, !isSaved), (files.WriteText(File, "new"), UserFiles.IsInUse(files.Problem)));
    }

    /// <summary>A log-out ends in a new start, which must not read the older file over what is only in memory.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ProgressThatCannotBeWrittenSurvivesALogOut(bool visitsAServer)
    {
        SaveWithGems(1);
        // A folder with the name of the temporary file blocks each write, so the 777 gems exist
        // only in memory while the disk still says 1.
        var obstacle = Directory.CreateDirectory(Path.Combine(folder, File + ".new"));
        using (var world = new World(folder))
        {
            SaveDataManager.LoadUserProfile_Locally();
            SaveDataManager.GetProfile().userGem = 777;
            SaveDataManager.SaveNow();
            if (visitsAServer)
            {
                // Another slot has its own profile. SaveAll returns false there because the
                // progress of the first slot is still unwritten, and that progress must outlast
                // the visit.
                SaveDataManager.UseSlot(1);
                SaveDataManager.LoadUserProfile_Locally();
                Assert.NotEqual(777, SaveDataManager.GetProfile().userGem);
                Assert.False(SaveDataManager.SaveAll());
                SaveDataManager.UseSlot(null);
            }
            SaveDataManager.LoadUserProfile_Locally();
            Assert.Equal(777, SaveDataManager.GetProfile().userGem);
            // The obstacle goes before the World is disposed, so the closing save can succeed.
            obstacle.Delete();
        }
        Assert.Equal(777, LoadGems());
    }

    [Theory]
    [InlineData("gone")]
    [InlineData("exchanged")]
    [InlineData("gone after the last save")]
    public void KeysThatChangeWhileTheGameRunsDontLockTheSave(string change)
    {
        SaveWithGems(1);
        using (new World(folder))
        {
            SaveDataManager.LoadUserProfile_Locally();
            SaveDataManager.GetProfile().userGem = 2;
            // Here the save comes before the keys vanish and nothing changes afterwards. Only the
            // end of the run can still notice the loss and put a usable key in place.
            if (change == "gone after the last save")
                SaveDataManager.SaveNow();
            // Both copies of the key are hit, so neither can stand in for the other at the next
            // start.
            foreach (var path in new[] { "key", "key.old" }.Select(name => Path.Combine(folder, name)))
                if (change == "exchanged")
                    System.IO.File.WriteAllBytes(path, new byte[32]);
                else
                    System.IO.File.Delete(path);
            if (change != "gone after the last save")
                SaveDataManager.SaveNow();
        }
        Assert.Equal(2, LoadGems());
    }

    /// <summary>If the player quits at the question, everything stays as it was, and the next start asks again.</summary>
    [Fact]
    public void ASaveOfANewerVersionIsCopiedBeforeItLosesAnything()
    {
        SaveWithGems(1);
        byte[] newer;
        using (var world = new World(folder))
        {
            Assert.Equal(FileStatus.Loaded, EncryptedFiles.Current.Load(File, out var json));
            // Adds a field this version doesn't know. The range [1..] drops the opening brace of
            // the saved text, so {"a":1} would become {"userPets":[7],"a":1}.
            EncryptedFiles.Current.Save(File, Encoding.UTF8.GetBytes("{\"userPets\":[7]," + Encoding.UTF8.GetString(json)[1..]), Backup);
            newer = world.Files.Read(File)!;
        }
        // The first round quits without an answer: the save must not touch the file or make a
        // copy, and the second round gets the same notice. Only that round calls PlayOn.
        foreach (var playsOn in new[] { false, true })
            using (new World(folder))
            {
                SaveDataManager.LoadUserProfile_Locally();
                Assert.Equal((1, SaveNotice.Incomplete), (SaveDataManager.GetProfile().userGem, SaveDataManager.TakeNotice()));
                SaveDataManager.SaveNow();
                Assert.Equal(newer, System.IO.File.ReadAllBytes(Path.Combine(folder, File)));
                Assert.Empty(Directory.GetFiles(folder, File + ".incomplete-*"));
                if (playsOn)
                    SaveDataManager.PlayOn();
            }
        // Once the player goes on, the copy holds the newer save byte for byte. The later run in
        // LoadGems must not add a second copy.
        Assert.Equal(newer, System.IO.File.ReadAllBytes(Directory.GetFiles(folder, File + ".incomplete-*").Single()));
        Assert.Equal(1, LoadGems());
        Assert.Single(Directory.GetFiles(folder, File + ".incomplete-*"));
    }

    /// <summary>Where no folder can be made, the game starts all the same and says that it can't save.</summary>
    [Fact]
    public void AFolderThatCannotBeMadeStopsOnlyTheSaving()
    {
        Directory.CreateDirectory(folder);
        // A plain file stands where the parent folder should be, so the game's folder can't be
        // created below it.
        var file = Path.Combine(folder, "file");
        System.IO.File.WriteAllText(file, "");
        using var folderLock = FolderLock.TryAcquire(Path.Combine(file, "game"));
        using var world = new World(Path.Combine(file, "game"));
        SaveDataManager.LoadUserProfile_Locally();
        SaveDataManager.SaveNow();
        // A null would mean that another game holds the folder. Failing to create it must not look
        // the same, or the game would refuse to start.
        Assert.NotNull(folderLock);
        Assert.Equal(SaveNotice.WriteFailed, SaveDataManager.TakeNotice());
    }

    [Fact]
    public void PreferencesThatSomebodyEditedKeepWhatCanBeRead()
    {
        using var world = new World();
        // Some editors mark the encoding.
        world.Files.WriteText("preferences.json", "\ufeff" + """{"KeyBindings": null, "Volume": 3, "Name": "Ada",}""");
        // A byte order mark, a null and a trailing comma are all accepted. The null counts as
        // absent: Has is false and the text is empty.
        Assert.Equal(
            ("", false, 3, "Ada"),
            (
                world.Preferences.GetText("KeyBindings"),
                world.Preferences.Has("KeyBindings"),
                world.Preferences.GetInt("Volume"),
                world.Preferences.GetText("Name")
            )
        );
    }

    [Fact]
    public void PreferencesWithAMistakeAreKeptAndToldOf()
    {
        const string text = """
            {
                "Volume": 3
                "Name": "Ada"
            }
            """;
        using (var world = new World(folder))
        {
            world.Files.WriteText("preferences.json", text);
            Assert.Equal(0, world.Preferences.GetInt("Volume"));
            Assert.Equal("line 3.", world.Files.Rejected.Single().Reason);
            // Changing a preference leads to a new file, so the faulty text must be set aside
            // before it is replaced. The next run reads the 1 and rejects nothing.
            world.Preferences.Set("Volume", 1);
        }
        Assert.Equal(text, System.IO.File.ReadAllText(Directory.GetFiles(folder, "preferences.json.damaged-*").Single()));
        using var next = new World(folder);
        Assert.Equal((1, 0), (next.Preferences.GetInt("Volume"), next.Files.Rejected.Count));
    }

    [Fact]
    public void OnlyOneGameGetsTheFolder()
    {
        // The lock is held only for this statement. A second attempt meanwhile gets null, and once
        // the lock is disposed the folder is free again.
        using (FolderLock.TryAcquire(folder))
            Assert.Null(FolderLock.TryAcquire(folder));
        using var next = FolderLock.TryAcquire(folder);
        Assert.NotNull(next);
    }

    [Fact]
    public void ADeletedProfileIsNotSavedAgain()
    {
        SaveWithGems(1);
        using (new World(folder))
        {
            SaveDataManager.LoadUserProfile_Locally();
            SaveDataManager.DelProfile();
            // Neither this request nor the closing save may bring the profile back. The pattern
            // below also matches the backup and any file set aside.
            SaveDataManager.SaveUserProfile_Locally();
        }
        Assert.Empty(Directory.GetFiles(folder, File + "*"));
    }

    /// <summary>The files in FirstSave were written by the first playable build. Never regenerate them.</summary>
    [Fact]
    public void ASaveOfTheFirstBuildStillLoads()
    {
        // The game works on copies, so the stored files stay as they are.
        Directory.CreateDirectory(folder);
        foreach (var file in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Data", "FirstSave")))
            System.IO.File.Copy(file, Path.Combine(folder, Path.GetFileName(file)));

        using var world = new World(folder);
        SaveDataManager.LoadUserProfile_Locally();

        // Even a logged line counts as a failure: the old save has to load without complaint.
        Assert.Empty(Debug.Lines);
        var (profile, warrior) = (SaveDataManager.GetProfile(), StaticHelper.GetCurrentWarrior());
        Assert.Equal((1907, 55, 5), (profile.userCoin, profile.userGem, profile.userMissionData[100202]));
        Assert.Equal((8, 9), (warrior.warriorLv, warrior.warriorGearSlot.Count));
        var weapon = warrior.warriorGearSlot[warrior.warriorWeaponSlot[warrior.warriorCurrentWeapon]];
        Assert.Equal((11308, 7), (weapon.itemId, weapon.itemMainLevel));
        Assert.Equal(LanguageType.English, GameData.localGameLanguage);
    }

    /// <summary>
    /// EveryField.json holds a value for each field that any version has saved. A new field is added to it; what is there stays. A field
    /// that the game no longer needs stays in its class, too, or else whoever updates is told that his save is damaged.
    /// </summary>
    [Fact]
    public void EveryFieldThatWasEverSavedIsRead()
    {
        var (profile, unread) = (new UserProfile(), new List<string>());
        MyJsonConverter.JsonToClass(
            profile,
            System.IO.File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "Data", "EveryField.json")),
            unread.Add
        );
        Assert.Empty(unread);
        // A field can be listed under both keys, because many records share a class. If one weapon
        // sets its level and another doesn't, Except removes the name, so a field is missing only
        // when no record sets it.
        var fields = FieldsOf(profile).ToLookup(static field => field.IsSet, static field => field.Name);
        var missing = fields[false].Except(fields[true]).ToList();
        Assert.True(missing.Count == 0, $"Give these a value in EveryField.json: {string.Join(", ", missing)}");
    }

    [Fact]
    public void WithoutAnyGoodCopyANewPlayerBegins()
    {
        SaveWithGems(1);
        foreach (var name in new[] { File, Backup })
            System.IO.File.WriteAllText(Path.Combine(folder, name), "?");

        using var world = new World(folder);
        SaveDataManager.LoadUserProfile_Locally();

        // 50 gems and step -2 mark a new player; the lost save had 1 gem.
        Assert.Equal((50, -2), (SaveDataManager.GetProfile().userGem, SaveDataManager.GetProfile().userIntroStep));
        SaveDataManager.PlayOn();
        // Both unusable files are kept, the backup as well as the main one.
        Assert.Equal(2, Directory.GetFiles(folder, "*.damaged-*").Length);
    }

    /// <summary>
    /// Cuts the content in half, empties it, or flips the lowest bit of the middle byte: index 50
    /// of 100 bytes. A flip changes the given array itself and needs at least one byte; any word
    /// other than cut and empty leads to it.
    /// </summary>
    private static byte[] Damage(byte[] content, string damage)
    {
        if (damage == "cut")
            return content[..(content.Length / 2)];
        if (damage == "empty")
            return [];
        content[content.Length / 2] ^= 1;
        return content;
    }

    /// <summary>The fields of a record and of all records in it, and whether they hold anything but what a new record holds.</summary>
    private static IEnumerable<(string Name, bool IsSet)> FieldsOf(object? value)
    {
        // Only the values of a map are searched; its keys hold no fields.
        if (value is IDictionary map)
            value = map.Values;
        // A string is a sequence of characters, too, and must not be taken apart.
        if (value is IEnumerable entries and not string)
            return entries.Cast<object?>().SelectMany(FieldsOf);
        // Nulls, primitive values, enums and strings have no fields to report, which ends the
        // recursion.
        if (value?.GetType() is not { IsPrimitive: false, IsEnum: false } type || value is string)
            return [];
        // The blank record shows the default values. A type without a public parameterless
        // constructor gets an object whose fields are all zero or null.
        var blank = type.GetConstructor(Type.EmptyTypes)?.Invoke(null) ?? RuntimeHelpers.GetUninitializedObject(type);
        // Lists each field itself, then whatever lies inside its value. Both sides are compared as
        // JSON text, so two separate empty lists count as equal and the field as not set.
        return type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .SelectMany(field =>
                FieldsOf(field.GetValue(value))
                    .Prepend(($"{field.DeclaringType!.Name}.{field.Name}", Text(field.GetValue(value)) != Text(field.GetValue(blank))))
            );

        static string Text(object? value) => Encoding.UTF8.GetString(MyJsonConverter.ToUtf8(value).Span);
    }

    /// <summary>
    /// Moves the game forward tick by tick without sleeping, so the tests of delays run quickly and
    /// give the same result each time.
    /// </summary>
    private static void Play(World world, float seconds)
    {
        for (var tick = 0; tick < seconds * Clock.Rate; tick++)
            world.Tick();
    }

    /// <summary>
    /// Plays one short run: it loads what is there, sets the gems and saves. A second call
    /// therefore turns the first save into the backup.
    /// </summary>
    private void SaveWithGems(double gems)
    {
        using var world = new World(folder);
        SaveDataManager.LoadUserProfile_Locally();
        SaveDataManager.GetProfile().userGem = gems;
        SaveDataManager.SaveNow();
    }

    /// <summary>
    /// Reads through a new World, so the number comes from the disk and not from an earlier run's
    /// memory.
    /// </summary>
    private double LoadGems()
    {
        using var world = new World(folder);
        SaveDataManager.LoadUserProfile_Locally();
        return SaveDataManager.GetProfile().userGem;
    }

    /// <summary>
    /// FileShare.None refuses others access until the stream is disposed. The file must exist
    /// already.
    /// </summary>
    private FileStream OpenExclusively(string name) => new(Path.Combine(folder, name), FileMode.Open, FileAccess.Read, FileShare.None);
}
