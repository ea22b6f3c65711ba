namespace GreyBastion.Game;

/// <summary>An effect of a pool: it plays for a while and then waits, inactive, to be used again.</summary>
public sealed class PooledEffect : Behaviour
{
    private float left = float.PositiveInfinity;
    private ParticleEffect? particles;

    /// <summary>Plays from its beginning for so many seconds, or until there is nothing left to see.</summary>
    /// <param name="parent">What it moves along with.</param>
    public void Play(float seconds, SceneObject? parent = null, float size = 1)
    {
        left = seconds;
        particles ??= Get<ParticleEffect>();
        Owner.LocalScale = new(size);
        if (parent != null)
            Owner.SetParent(parent, keepWorldPose: true);
        Owner.IsActive = true;
    }

    /// <summary>Comes out of the pool, to a point, ready to be made active.</summary>
    internal void Wait(Vector3 position)
    {
        left = float.PositiveInfinity;
        Owner.SetParent(null);
        Owner.LocalScale = Vector3.One;
        Owner.Position = position;
    }

    /// <inheritdoc/>
    protected override void OnEnable() => EffectSounds.Play(Owner.Name, Owner.Position);

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (float.IsPositiveInfinity(left) || BattleManager.instance?.isPauseBattle == true || (left -= Clock.Delta) > 0 && particles?.IsOver != true)
            return;
        Owner.IsActive = false;
        Owner.SetParent(null);
    }
}
