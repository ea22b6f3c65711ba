using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>
/// A handle to an animated value or a delayed call. It keeps running while its owner is inactive, and is cancelled when the owner is
/// destroyed.
/// </summary>
public readonly record struct Tween(int Index, int Serial)
{
    private static Tweens All => World.Current.Tweens;

    /// <summary>Whether it still runs or waits.</summary>
    public bool IsRunning
    {
        get
        {
            All.Find(this, out var exists);
            return exists;
        }
    }

    /// <summary>Animates a number from one value to another; the last step is the exact end value.</summary>
    public static Tween Value(Entity? owner, float from, float to, float seconds, Action<float> step) =>
        All.Add(owner, from, to, seconds, step);

    /// <summary>Animates a number from the value it has when the tween begins.</summary>
    public static Tween To(Entity? owner, Func<float> read, float to, float seconds, Action<float> write)
    {
        var start = 0f;
        return All.Add(owner, 0, 1, seconds, t => write(t == 1 ? to : start + (to - start) * t)).Begin(() => start = read());
    }

    /// <summary>Animates a vector from the value it has when the tween begins.</summary>
    public static Tween To(Entity? owner, Func<Vector3> read, Vector3 to, float seconds, Action<Vector3> write)
    {
        var start = Vector3.Zero;
        return All.Add(owner, 0, 1, seconds, t => write(t == 1 ? to : start + (to - start) * t)).Begin(() => start = read());
    }

    /// <summary>Moves an object to a world position.</summary>
    public static Tween Move(SceneObject target, Vector3 to, float seconds) =>
        To(target, () => target.Position, to, seconds, v => target.Position = v);

    /// <summary>Moves an object to a local position.</summary>
    public static Tween MoveLocal(SceneObject target, Vector3 to, float seconds) =>
        To(target, () => target.LocalPosition, to, seconds, v => target.LocalPosition = v);

    /// <summary>Calls once after so many seconds of game time.</summary>
    public static Tween Delay(Entity? owner, float seconds, Action call) => All.Add(owner, 0, 1, 0, null).After(seconds).Then(call);

    /// <summary>Ends all tweens and delayed calls of an owner, not its children's; no completion runs.</summary>
    public static void Cancel(Entity owner) => All.Cancel(owner);

    /// <summary>Ends this one; a finished one is left alone, and no completion runs.</summary>
    public void Cancel() => All.Cancel(this);

    /// <summary>Waits before it begins.</summary>
    public Tween After(float seconds) => Set(seconds, static (ref Tweens.Slot slot, float value) => slot.Delay = value);

    /// <summary>Follows a curve of <see cref="Engine.Ease"/>.</summary>
    public Tween WithEase(Func<float, float> curve) =>
        Set(curve, static (ref Tweens.Slot slot, Func<float, float> value) => slot.Curve = value);

    /// <summary>Runs once when it is over, never when it was cancelled.</summary>
    public Tween Then(Action done) => Set(done, static (ref Tweens.Slot slot, Action value) => slot.Done += value);

    /// <summary>Plays it again and again.</summary>
    public Tween Repeat() => Set(-1, static (ref Tweens.Slot slot, int rounds) => slot.Rounds = rounds);

    /// <summary>Plays it forwards and backwards, the given number of passes in all, or for ever.</summary>
    public Tween PingPong(int passes = -1) =>
        Set(passes, static (ref Tweens.Slot slot, int value) => (slot.Rounds, slot.IsPingPong) = (value, true));

    private Tween Begin(Action begin) => Set(begin, static (ref Tweens.Slot slot, Action value) => slot.Begin = value);

    /// <summary>Changes the tween's slot through a static function, which avoids allocating a closure.</summary>
    private Tween Set<T>(T value, Change<T> change)
    {
        ref var slot = ref All.Find(this, out var exists);
        if (exists)
            change(ref slot, value);
        return this;
    }

    private delegate void Change<T>(ref Tweens.Slot slot, T value);
}
