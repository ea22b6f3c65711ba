namespace GreyBastion.Game;

/// <summary>A progress bar with a sound for a timed action, such as defusing a bomb. It can be interrupted.</summary>
public sealed class UILoadingAction : Panel
{
    private const string Sound = "Environment/defusebomb";

    private static readonly Singleton<UILoadingAction> singleton = new();

    private readonly Label actionText = new() { IsBold = true, Align = Align.Centre };
    private readonly Bar loadingBar = new() { Height = 6 };
    private SoundSource? audioSrc;

    public UILoadingAction()
    {
        (Tier, Width, Bottom, Padding, Layout, IsSolid, IsActive) = (Tier.Hud, 320, 190, new(22, 14), Layout.Column(10), false, false);
        Add(actionText);
        Add(loadingBar);
    }

    /// <summary>The instance of the running game.</summary>
    public static UILoadingAction instance => singleton.Value ??= World.Current.Add(new UILoadingAction());

    /// <summary>Starts an action, cancelling the current one.</summary>
    public void StartAction(Action done, string name, float seconds)
    {
        CancalAction();
        TextInputHelper.InputText(actionText, name);
        IsActive = true;
        audioSrc = SoundHandler.Play(Sound, isLoop: true);
        Tween
            .Value(this, 0, 1, seconds, part => loadingBar.Fill = part)
            .Then(() =>
            {
                CancalAction();
                done();
            });
    }

    /// <summary>Cancels the current action.</summary>
    public void CancalAction()
    {
        Tween.Cancel(this);
        IsActive = false;
        loadingBar.Fill = 0;
        audioSrc.Alive()?.Stop();
        audioSrc = null;
    }
}
