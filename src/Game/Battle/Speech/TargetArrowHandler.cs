using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>An arrow on the floor in front of the player that points along the path to the objective.</summary>
public sealed class TargetArrowHandler : Behaviour
{
    private const float Far = 16,
        Offset = 1.7f,
        SearchInterval = 0.4f,
        CornerRadius = 1.2f;

    /// <summary>Lays a standing plate on the floor, its top ahead.</summary>
    private static readonly Matrix4x4 flat = new(0, 1, 0, 0, 0, 0, 1, 0, 1, 0, 0, 0, 0, 0, 0, 1);

    private static readonly Lazy<MeshData> shape = new(static () =>
    {
        var forge = new HardSurfaceBuilder { Surface = new(Colour.White, 0.4f, 0, 1.4f), Transform = flat };
        forge.Plate([new(0, 0.34f), new(0.24f, 0), new(0.24f, -0.14f), new(0, 0.16f), new(-0.24f, -0.14f), new(-0.24f, 0)], 0.012f);
        forge.Plate(
            [new(0, 0.12f), new(0.17f, -0.12f), new(0.17f, -0.22f), new(0, -0.01f), new(-0.17f, -0.22f), new(-0.17f, -0.12f)],
            0.012f
        );
        return forge.Build();
    });

    private readonly MeshRenderer arrow = new() { Mesh = shape.Value, CastsShadow = false };
    private readonly List<Vector3> corners = [];
    private double nextSearch;
    private SceneObject? target;
    private Vector3? point;

    /// <summary>Metres from the player to the target; null without one.</summary>
    public float? Distance =>
        Goal is { } goal && BattleManager.instance?.player?.Owner is { } player ? Vector3.Distance(player.Position, goal) : null;

    private Vector3? Goal => target is { IsDestroyed: false } thing ? thing.Position : point;

    /// <summary>Points at an object that may move.</summary>
    public void PointAt(SceneObject goal)
    {
        (target, point, nextSearch) = (goal, null, 0);
        Tween.Cancel(Owner);
        Tween.Value(Owner, 0, 1, 1, t => Owner.LocalScale = new(1 + 0.4f * Ease.Punch(t)));
    }

    public void PointAt(Vector3 position) => (target, point, nextSearch) = (null, position, 0);

    public void ClearTarget() => (target, point) = (null, null);

    /// <inheritdoc/>
    protected override void OnCreate() =>
        Owner.Add(new SceneObject("Arrow") { LocalPosition = new(0, 0.04f, Offset), Components = [arrow] });

    /// <inheritdoc/>
    protected override void OnLate()
    {
        arrow.IsEnabled = Distance is > 1.5f && InterfaceManager.instance?.uiBattleCanvas.IsShown == true;
        if (Distance is not { } distance)
            return;
        var player = BattleManager.instance!.player!.Owner;
        Owner.Position = player.Position;
        Owner.Heading = Angles.Of(Next(player.Position, Goal!.Value) - player.Position);
        arrow.Tint = distance < Far ? new Colour(MathF.Min(1, 0.1f * distance), 1, MathF.Min(1, 0.1f * distance)) : Colour.White;
        arrow.Opacity = 0.75f + 0.25f * MathF.Sin((float)Clock.Now * 4);
    }

    /// <summary>The next corner of the path; the goal itself when it is in sight or there is no path.</summary>
    private Vector3 Next(Vector3 from, Vector3 goal)
    {
        if (Clock.Now >= nextSearch)
        {
            nextSearch = Clock.Now + SearchInterval;
            var map = World.Current.WalkMap;
            if (map.IsStraight(from, goal) || !map.Find(from, map.Nearest(goal), corners))
                corners.Clear();
        }
        while (corners.Count > 0 && Vector3.Distance(corners[0] with { Y = from.Y }, from) < CornerRadius)
            corners.RemoveAt(0);
        return corners.Count > 0 ? corners[0] : goal;
    }
}
