using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>An arrow on the floor before the player's feet that points to where he should go.</summary>
public sealed class TargetArrowHandler : Behaviour
{
    private const float Far = 16, Reach = 1.7f;

    private static readonly Lazy<MeshData> shape = new(static () =>
    {
        var forge = new Forge { Surface = new(Colour.White, 0.4f, 0, 1.4f), Place = Matrix4x4.CreateRotationX(MathF.PI / 2) };
        forge.Plate([new(0, 0.34f), new(0.24f, 0), new(0.24f, -0.14f), new(0, 0.16f), new(-0.24f, -0.14f), new(-0.24f, 0)], 0.012f);
        forge.Plate([new(0, 0.12f), new(0.17f, -0.12f), new(0.17f, -0.22f), new(0, -0.01f), new(-0.17f, -0.22f), new(-0.17f, -0.12f)], 0.012f);
        return forge.Build();
    });

    private readonly MeshRenderer arrow = new() { Mesh = shape.Value, CastsShadow = false };
    private SceneObject? target;
    private Vector3? point;

    /// <summary>Metres from the player to the target; null without one.</summary>
    public float? Distance => Goal is { } goal && BattleManager.instance?.player?.Owner is { } player ? Vector3.Distance(player.Position, goal) : null;

    private Vector3? Goal => target is { IsDestroyed: false } thing ? thing.Position : point;

    /// <summary>Points at something that may move.</summary>
    public void PointAt(SceneObject thing)
    {
        (target, point) = (thing, null);
        Tween.Cancel(Owner);
        Tween.Value(Owner, 0, 1, 1, t => Owner.LocalScale = new(1 + 0.4f * Ease.Punch(t)));
    }

    /// <summary>Points at a place.</summary>
    public void PointAt(Vector3 place) => (target, point) = (null, place);

    /// <summary>Points at nothing any more.</summary>
    public void LetGo() => (target, point) = (null, null);

    /// <inheritdoc/>
    protected override void OnCreate() => Owner.Add(new SceneObject("Arrow") { LocalPosition = new(0, 0.04f, Reach), Components = [arrow] });

    /// <inheritdoc/>
    protected override void OnLate()
    {
        arrow.IsEnabled = Distance is > 1.5f && InterfaceManager.instance?.uiBattleCanvas.IsShown == true;
        if (Distance is not { } distance)
            return;
        var player = BattleManager.instance!.player!.Owner;
        Owner.Position = player.Position;
        Owner.Heading = Angles.Of(Goal!.Value - player.Position);
        arrow.Tint = distance < Far ? new Colour(MathF.Min(1, 0.1f * distance), 1, MathF.Min(1, 0.1f * distance)) : Colour.White;
        arrow.Opacity = 0.75f + 0.25f * MathF.Sin((float)Clock.Now * 4);
    }
}
