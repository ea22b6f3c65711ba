namespace GreyBastion.Fight;

/// <summary>The shake of an object that was hit.</summary>
internal static class HitShake
{
    private const float Depth = 0.95f,
        Seconds = 0.2f;

    /// <summary>Shrinks the object and lets it spring back.</summary>
    public static void Play(SceneObject thing)
    {
        Tween.Cancel(thing);
        thing.LocalScale = Vector3.One;
        Tween
            .Value(thing, 0, 1, Seconds, part => thing.LocalScale = new(1 - Depth * Ease.Punch(part) * 0.25f))
            .Then(() => thing.LocalScale = Vector3.One);
    }
}
