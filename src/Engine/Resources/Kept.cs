namespace GreyBastion.Engine;

/// <summary>
/// Something that is made when it is first needed, and kept while scenes ask for it now and then. After that it goes as soon as nobody uses it
/// any more, and is made again when it is next needed. Thread-safe.
/// </summary>
public sealed class Kept<T>(Func<T> make) : Kept
    where T : class
{
    private readonly WeakReference<T> made = new(null!);
    private volatile T? held;

    /// <summary>The thing itself.</summary>
    public T Value
    {
        get
        {
            Use();
            return held ?? Get();
        }
    }

    private T Get()
    {
        lock (made)
        {
            if (!made.TryGetTarget(out var value))
                made.SetTarget(value = make());
            if (held == null)
                Hold();
            return held = value;
        }
    }

    private protected override void Release() => held = null;
}

/// <summary>All that is kept, whatever it is.</summary>
public abstract class Kept
{
    /// <summary>The scenes of the last six missions and of the home between them.</summary>
    private const int Scenes = 12;

    private static readonly List<Kept> all = [];
    private static int scene;

    private int lastUse;

    /// <summary>Lets go what hasn't been used for many scenes.</summary>
    public static void BeginScene()
    {
        lock (all)
        {
            scene++;
            all.RemoveAll(static kept =>
            {
                var isOld = scene - kept.lastUse > Scenes;
                if (isOld)
                    kept.Release();
                return isOld;
            });
        }
    }

    private protected void Use() => lastUse = scene;

    private protected void Hold()
    {
        lock (all)
            all.Add(this);
    }

    private protected abstract void Release();
}
