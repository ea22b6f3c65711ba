using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A shot, blast or beam. Nobody can be hit during a cut-scene, so it waits unseen and then goes on.</summary>
public abstract class InterruptibleShot : Behaviour
{
    private readonly List<Behaviour> hidden = [];

    /// <summary>The components that show it.</summary>
    protected virtual IEnumerable<Behaviour> Visuals => VisualsOf(Owner);

    /// <summary>Runs every tick in which the fight goes on.</summary>
    protected abstract void Advance();

    /// <inheritdoc/>
    protected sealed override void OnFrame()
    {
        if (!Cutscene.IsPlaying)
            Show();
        else if (hidden.Count == 0)
            Hide();
        if (!BattleManager.AreTimersHeld)
            Advance();
    }

    /// <inheritdoc/>
    protected override void OnDisable() => Show();

    /// <summary>The components that show an object.</summary>
    protected static IEnumerable<Behaviour> VisualsOf(SceneObject shown) =>
        shown.Components.Where(static part => part is { IsEnabled: true } and (Renderer or Beam or ParticleEffect));

    private void Hide()
    {
        hidden.AddRange(Visuals);
        foreach (var part in hidden)
            part.IsEnabled = false;
    }

    private void Show()
    {
        foreach (var part in hidden)
            part.IsEnabled = true;
        hidden.Clear();
    }
}
