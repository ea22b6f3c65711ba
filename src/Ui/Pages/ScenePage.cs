namespace GreyBastion.Ui;

/// <summary>The lowest page of a menu scene. It comes and goes with its scene, so it is never opened or closed on its own.</summary>
public abstract class ScenePage : Page
{
    /// <summary>An empty page that opens in silence.</summary>
    protected ScenePage() => (OpenSound, CloseSound) = (null, null);

    /// <summary>What the back key does instead of closing.</summary>
    protected abstract override void OnBack();
}
