namespace GreyBastion.Game;

/// <summary>Plays effects by their names, out of a pool.</summary>
public static class PSEffectManager
{
    private const float Reach = 15, Seconds = 3;

    private static readonly WorldLocal<Dictionary<string, List<SceneObject>>> pools = new(static () => []);

    /// <summary>Plays an effect at a point, unless that is too far away for anybody to see.</summary>
    public static void PSEffect(string name, Vector3 position, SceneObject? parent = null, float size = 1)
    {
        if (!IsNear(position) || CreatePSEffect(name, position) is not { } effect)
            return;
        effect.LocalScale = new(size);
        if (parent != null)
            effect.SetParent(parent, keepWorldPose: true);
        Play(effect);
    }

    /// <summary>Plays an effect at a point, turned as given, however far away.</summary>
    public static void PSEffectWithPositionOnly(string name, Vector3 position, Quaternion rotation)
    {
        if (CreatePSEffect(name, position) is not { } effect)
            return;
        effect.Rotation = rotation;
        Play(effect);
    }

    /// <summary>An effect that waits at a point until it is made active; inactive again, it goes back into the pool. Null for an unknown name.</summary>
    public static SceneObject? CreatePSEffect(string name, Vector3 position)
    {
        if (Resources.Load<EffectData>("Prefabs/Effects/" + name) is not { } data)
            return null;
        if (!pools.Value.TryGetValue(name, out var pool))
            pools.Value.Add(name, pool = []);
        pool.DropDestroyed();
        var effect = pool.Find(static waiting => !waiting.IsActive);
        if (effect == null)
            pool.Add(effect = World.Current.Add(new SceneObject(name) { IsActive = false, Components = [new ParticleEffect { Data = data }] }));
        effect.SetParent(null);
        effect.LocalScale = Vector3.One;
        effect.Position = position;
        return effect;
    }

    /// <summary>A floating text that leaps up and fades.</summary>
    public static void TextEffect(string text, Colour colour, Vector3 position, int size)
    {
        if (!World.Current.Tweens.HasFreeSlot)
            return;
        var words = new FloatingText { Text = text, Colour = colour, Size = size, KeepsSize = true };
        var effect = World.Current.Add(new SceneObject("Text") { Position = position, Components = [words] });
        Tween.Value(effect, 0, 1, 0.3f, t => effect.LocalScale = new(1 + 0.2f * Ease.Punch(t)));
        Tween.Move(effect, position + new Vector3(0, 0.7f, 0), 1.2f).Along(Ease.OutQuad);
        Tween.Value(effect, 1, 0, 0.5f, t => words.Colour = colour.Fade(t)).After(0.7f).Then(effect.Destroy);
    }

    private static bool IsNear(Vector3 position) =>
        (v3rdPersonCamera.instance?.target?.Position ?? position) is var seen && MathF.Abs(position.X - seen.X) + MathF.Abs(position.Z - seen.Z) <= Reach;

    private static void Play(SceneObject effect)
    {
        Tween.Cancel(effect);
        effect.IsActive = true;
        Tween.Delay(effect, Seconds, () => effect.IsActive = false);
    }
}
