namespace GreyBastion.Fight;

/// <summary>An attack that an enemy's clip event fires.</summary>
public abstract record Shot
{
    /// <summary>The strength of the camera shake.</summary>
    public float Shake { get; init; }

    /// <summary>Whether it only fires with a target.</summary>
    public bool NeedsTarget { get; init; }

    /// <summary>Fires it, unless a cut-scene has interrupted the attack.</summary>
    public void Fire(ShotContext context)
    {
        if (Cutscene.IsPlaying || context.IsOver || NeedsTarget && context.Target == null)
            return;
        if (Shake > 0)
            v3rdPersonCamera.instance?.ShakeCamera(Shake);
        Execute(context);
    }

    /// <summary>Spawns the projectiles or effects.</summary>
    protected abstract void Execute(ShotContext context);
}
