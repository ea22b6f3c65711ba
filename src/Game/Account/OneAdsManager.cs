namespace GreyBastion.Game;

/// <summary>
/// Rewards for a player's patience. Where phones show him a film, this machine lets him catch his breath: a few quiet seconds,
/// and the reward is his. He may turn away and get nothing.
/// </summary>
public sealed class OneAdsManager : Shade
{
    private const int FirstTip = 1401, Tips = 15;
    private const float Wait = 8, Fade = 0.4f;

    private static readonly Sole<OneAdsManager> sole = new();

    private readonly Action success;
    private readonly Action? failure;
    private readonly Bar bar;

    private OneAdsManager(Action success, Action? failure)
    {
        (this.success, this.failure) = (success, failure);
        (Tier, Colour, IsActive) = (Tier.Tutorial, Colour.Hex(0x05080D, 0.96f), false);
        Add(new Column(26, across: Align.Centre)
        {
            Width = 620,
            Children =
            [
                new Label(HudWords.CatchBreath, Style.Small) { Colour = Style.Dim },
                new Label(FirstTip + Chance.Shared.Range(0, Tips), 24) { Align = Align.Centre, LineSpacing = 1.25f },
                bar = new Bar { Width = 320, Height = 4 },
                new TextButton(HudWords.NeverMind) { Clicked = TurnAway },
            ],
        });
    }

    /// <summary>Asks for the player's patience. Exactly one of both is called, unless somebody is being asked already.</summary>
    public static void PlayAds(Action success, Action? failure = null)
    {
        if (sole.Value != null)
            return;
        var pause = sole.Value = World.Current.Add(new OneAdsManager(success, failure));
        BackBtnScript.StaticAddExit(pause.TurnAway);
        CommonUtil.FadeInAndShow(pause, Fade);
        Tween.Value(pause.bar, 0, 1, Wait, part => pause.bar.Fill = part).Then(pause.Reward);
    }

    private void Reward()
    {
        Close();
        success();
    }

    private void TurnAway()
    {
        if (!BlocksTouches)
            return;
        Close();
        failure?.Invoke();
    }

    private void Close()
    {
        Tween.Cancel(bar);
        BackBtnScript.StaticRemoveExit(TurnAway);
        sole.Value = null;
        CommonUtil.DestroyAfter_FadeOutAndDisable(this, this, Fade);
    }
}
