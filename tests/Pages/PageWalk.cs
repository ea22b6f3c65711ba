using GreyBastion.Desktop;

namespace GreyBastion.Tests;

/// <summary>
/// Walks through every page that exists, as a new and as a rich player. <c>PAGE=Mail ./test PageWalk</c> walks only the pages whose
/// name holds that word, or one of several joined by commas.
/// </summary>
public abstract class PageWalk(Func<UserProfile> makeProfile)
{
    public static TheoryData<string> Pages =>
        [
            .. PageSample
                .All.Select(static sample => sample.Name)
                .Where(static name => (Environment.GetEnvironmentVariable("PAGE") ?? "").Split(',').Any(name.Contains)),
        ];

    [Theory]
    [MemberData(nameof(Pages))]
    public void The_page_fits_answers_every_button_and_closes(string page)
    {
        using var walker = new PageWalker(PageSample.All.Single(sample => sample.Name == page), makeProfile);
        var problems = walker.Walk();
        Assert.True(problems.Count == 0, string.Join("\n", problems));
    }

    public sealed class NewPlayer() : PageWalk(SampleProfiles.New);

    public sealed class RichPlayer() : PageWalk(SampleProfiles.Rich);
}
