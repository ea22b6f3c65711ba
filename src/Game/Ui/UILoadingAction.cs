namespace GreyBastion.Game;

/// <summary>Something that takes the player a while: a bar fills, with a sound, and then it is done. He may be kept from it.</summary>
public sealed class UILoadingAction : Panel
{
    private const string Sound = "Environment/defusebomb";

    private static readonly Sole<UILoadingAction> sole = new();

    private readonly Label actionText = new() { IsBold = true, Align = Align.Centre };
    private readonly Bar loadingBar = new() { Height = 6 };
    private Speaker? audioSrc;

    public UILoadingAction()
    {
        (Tier, Width, Bottom, Padding, Layout, IsSolid, IsActive) = (Tier.Hud, 320, 190, new(22, 14), Layout.Column(10), false, false);
        Add(actionText);
        Add(loadingBar);
    }

    /// <summary>The one of the running game.</summary>
    public static UILoadingAction instance => sole.Value ??= World.Current.Add(new UILoadingAction());

    /// <summary>Begins something, in place of what was under way.</summary>
    public void StartAction(Action done, string name, float seconds)
    {
        CancalAction();
        TextInputHelper.InputText(actionText, name);
        IsActive = true;
        audioSrc = SoundHandler.Play(Sound, isLoop: true);
        Tween.Value(this, 0, 1, seconds, part => loadingBar.Fill = part).Then(() =>
        {
            CancalAction();
            done();
        });
    }

    /// <summary>Gives it up.</summary>
    public void CancalAction()
    {
        Tween.Cancel(this);
        IsActive = false;
        loadingBar.Fill = 0;
        audioSrc.Alive()?.Stop();
        audioSrc = null;
    }
}
