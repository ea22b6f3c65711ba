namespace GreyBastion.Game;

/// <summary>How a thing shakes that was hit.</summary>
internal static class Jolt
{
    private const float Depth = 0.95f, Seconds = 0.2f;

    /// <summary>Has it shrink and spring back.</summary>
    public static void Of(SceneObject thing)
    {
        Tween.Cancel(thing);
        thing.LocalScale = Vector3.One;
        Tween.Value(thing, 0, 1, Seconds, part => thing.LocalScale = new(1 - Depth * Ease.Punch(part) * 0.25f)).Then(() => thing.LocalScale = Vector3.One);
    }
}
