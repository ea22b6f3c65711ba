using GreyBastion.Desktop;

namespace GreyBastion.Tests;

/// <summary>
/// Whoever opens something with E, Enter or a gamepad's A, and taps on without choosing anything, has spent and lost nothing.
/// <c>PAGE=Mail ./test PressingOn</c> tries only the pages whose name holds that word, or one of several joined by commas.
/// </summary>
public abstract class PressingOnTests(Func<UserProfile> makeProfile, string key)
{
    private static readonly string[] wanted = (Environment.GetEnvironmentVariable("PAGE") ?? "").Split(',');

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Pressing_on_through_any_page_takes_nothing(bool byPad)
    {
        using var walker = new PressOnWalker(makeProfile, byPad ? "A" : key);
        foreach (var sample in PageSample.All.Where(static sample => wanted.Any(sample.Name.Contains)))
            walker.Try(sample);
        Assert.True(walker.Problems.Count == 0, string.Join('\n', walker.Problems));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Pressing_on_in_the_basement_takes_nothing(bool byPad)
    {
        using var walker = new PressOnWalker(makeProfile, byPad ? "A" : key);
        foreach (var spot in Enum.GetValues<BasementSpot>())
            walker.Try(spot);
        Assert.True(walker.Problems.Count == 0, string.Join('\n', walker.Problems));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Pressing_on_from_the_main_menu_takes_nothing(bool byPad)
    {
        using var walker = new PressOnWalker(makeProfile, byPad ? "A" : key);
        walker.TryHub();
        Assert.True(walker.Problems.Count == 0, string.Join('\n', walker.Problems));
    }

    public sealed class NewPlayer() : PressingOnTests(SampleProfiles.New, "E");

    public sealed class MiddlePlayer() : PressingOnTests(static () => ProgressedProfile.ReadyFor(100403), "Enter");

    /// <summary>He can rank up, and has something for every follower and exchange.</summary>
    public sealed class RichPlayer() : PressingOnTests(Make, "E")
    {
        private static UserProfile Make()
        {
            var profile = SampleProfiles.Rich();
            (profile.userWarriorMap[1].warriorLv, profile.userReachFloor) = (CommonUtil.MaxLevelWarrior, TowerProgress.Floors);
            foreach (var item in FollowerGrowth.Manuals.Keys.Concat(FollowerGrowth.Gifts.Keys).Append(EventExchange.Token.ItemId))
                profile.AddThisGameItem(DisplayItems.Of(item, 500));
            return profile;
        }
    }
}
