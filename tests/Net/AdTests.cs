namespace GreyBastion.Tests;

/// <summary>An ad pays the request that it was shown for, once, and only when it was watched.</summary>
public sealed class AdTests : RequestFixture
{
    private readonly List<string> paid = [];

    [Fact]
    public void TheAdBreakPaysTheLatestRequestAfterThreeSeconds()
    {
        OneAdsManager.PlayAds(() => paid.Add("first"));
        Screen.Wait(2);
        OneAdsManager.PlayAds(() => paid.Add("second"));
        Screen.Wait(2.5f);
        Assert.Empty(paid);

        Screen.Wait(2);
        Assert.Equal(["second"], paid);
        Assert.DoesNotContain("Ad break", Screen.Words);
    }

    [Fact]
    public void LeavingTheAdBreakPaysNothing()
    {
        OneAdsManager.PlayAds(() => paid.Add("success"), () => paid.Add("failure"));
        Screen.Wait(2.9f);
        Screen.Tap(Key.Escape);
        Screen.Wait(5);

        Assert.Empty(paid);
        Assert.DoesNotContain("Ad break", Screen.Words);
    }

    [Fact]
    public void AClosingInterstitialDoesNotPayTheRewardedAdThatFollowsIt()
    {
        var provider = new ScriptedProvider();
        MyAdsMediation.Setup(provider);
        OneAdsManager.Play5SecVideo(() =>
        {
            paid.Add("step");
            OneAdsManager.PlayAds(() => paid.Add("reward"), () => paid.Add("failure"));
        });
        provider.Report(0, AdEvent.Shown);
        provider.Report(0, AdEvent.Closed);
        provider.Report(1, AdEvent.ShowFailed);

        Assert.Equal(["step", "failure"], paid);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WithoutAnInterstitialTheStepRunsOnceEvenIfItThrows(bool hasAdPass)
    {
        if (hasAdPass)
        {
            MyAdsMediation.Setup(new ScriptedProvider());
            Profile.adPassPurchased = 1;
        }
        OneAdsManager.Play5SecVideo(() =>
        {
            paid.Add("step");
            throw new InvalidOperationException("broken step");
        });

        Faults.Expect("broken step");
        Assert.Equal(["step"], paid);
    }

    private sealed class ScriptedProvider : IAdProvider
    {
        private readonly List<AdRequest> shown = [];

        public event Action<AdRequest, AdEvent>? Reported;

        public void Report(int index, AdEvent what) => Reported?.Invoke(shown[index], what);

        public bool IsReady(AdsType kind) => true;

        public void Show(AdRequest request) => shown.Add(request);

        public void LoadInterstitial() { }

        public void SetBannerVisible(bool isVisible) { }
    }
}
