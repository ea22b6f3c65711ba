namespace GreyBastion.Tests;

public sealed class SaveTests : IDisposable
{
    private const string File = "savedGames",
        Backup = "savedGames.old";

    private readonly string folder = Path.Combine(Path.GetTempPath(), "grey-bastion-tests", Path.GetRandomFileName());

    public void Dispose()
    {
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
        Assert.False(world.Files.Exists(File));
        Play(world, seconds: 0.6f);
        Assert.True(world.Files.Exists(File));
    }

    [Fact]
    public void LeavingTheGameKeepsWhatWasNotYetWritten()
    {
        using (new World(folder))
        {
            SaveDataManager.LoadUserProfile_Locally();
            SaveDataManager.GetProfile().userGem = 777;
            SaveDataManager.SaveUserProfile_Locally();
        }
        using (new World(folder))
        {
            SaveDataManager.LoadUserProfile_Locally();
            Assert.Equal(777, SaveDataManager.GetProfile().userGem);
        }
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, System.IO.File.GetUnixFileMode(Path.Combine(folder, "key")));
    }

    [Theory]
    [InlineData("cut")]
    [InlineData("flipped")]
    [InlineData("empty")]
    public void ADamagedFileIsSetAsideAndTheLastGoodCopyCounts(string damage)
    {
        SaveWithGems(1);
        SaveWithGems(2);
        var path = Path.Combine(folder, File);
        var damaged = Damage(System.IO.File.ReadAllBytes(path), damage);
        System.IO.File.WriteAllBytes(path, damaged);

        using var world = new World(folder);
        SaveDataManager.LoadUserProfile_Locally();

        Assert.Equal(1, SaveDataManager.GetProfile().userGem);
        Assert.True(SaveDataManager.TakeDamageNotice());
        Assert.False(SaveDataManager.TakeDamageNotice());
        Assert.Equal(damaged, System.IO.File.ReadAllBytes(Directory.GetFiles(folder, File + ".damaged-*").Single()));
    }

    [Fact]
    public void ALostKeyDoesNotLoseThePlayer()
    {
        SaveWithGems(1);
        System.IO.File.WriteAllText(Path.Combine(folder, "key"), "");

        using var world = new World(folder);
        SaveDataManager.LoadUserProfile_Locally();

        Assert.Equal(1, SaveDataManager.GetProfile().userGem);
    }

    [Fact]
    public void WithoutAnyGoodCopyANewPlayerBegins()
    {
        SaveWithGems(1);
        foreach (var name in new[] { File, Backup })
            System.IO.File.WriteAllText(Path.Combine(folder, name), "?");

        using var world = new World(folder);
        SaveDataManager.LoadUserProfile_Locally();

        Assert.Equal((50, -2), (SaveDataManager.GetProfile().userGem, SaveDataManager.GetProfile().userIntroStep));
        Assert.Equal(2, Directory.GetFiles(folder, "*.damaged-*").Length);
    }

    private static byte[] Damage(byte[] content, string damage)
    {
        if (damage == "cut")
            return content[..(content.Length / 2)];
        if (damage == "empty")
            return [];
        content[content.Length / 2] ^= 1;
        return content;
    }

    private static void Play(World world, float seconds)
    {
        for (var tick = 0; tick < seconds * Clock.Rate; tick++)
            world.Tick();
    }

    private void SaveWithGems(double gems)
    {
        using var world = new World(folder);
        SaveDataManager.SetProfile(new UserProfile { userGem = gems });
        SaveDataManager.SaveNow();
    }
}
