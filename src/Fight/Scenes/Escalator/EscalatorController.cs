using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>The loading screen's ride: the warrior stands on an escalator while the shaft slides past. It has its own set, far below the rooms.</summary>
public sealed class EscalatorController : CameraView
{
    private const int RideLayer = 28,
        Segments = 8;
    private const float SecondsPerSegment = 2.2f;

    private static readonly Mood mood = Themes.Home.Mood with { FogDensity = 2.4f, FillStrength = 0.7f, AmbientParticles = null };

    private SceneObject? set;
    private SceneObject shaft = null!;
    private bool isDown;

    /// <summary>Builds the set for a ride up or down.</summary>
    public void StartEscalator(bool goesDown)
    {
        EndEscalator();
        if (!World.Current.Stage.IsDrawn)
            return;
        isDown = goesDown;
        var view = new CameraPose(isDown ? new(-1.3f, 0.7f, -4.4f) : new(1.3f, 1.1f, -4.6f), new(isDown ? -0.4f : 0.4f, 1.25f, 0));
        shaft = new("Shaft") { Children = [.. Enumerable.Range(-2, Segments).Select(Segment)] };
        Camera = new()
        {
            FieldOfView = 46,
            Far = 34,
            Layers = 1u << RideLayer,
            Mood = mood,
        };
        set = new("Ride")
        {
            LocalPosition = new(0, -900, 0),
            Components = [new MeshRenderer { Mesh = Escalator.Stairs }],
            Children =
            [
                shaft,
                new("Eye")
                {
                    LocalPosition = view.Position,
                    LocalRotation = view.Rotation,
                    Components = [Camera],
                },
            ],
        };
        Add(set);
        if (StaticHelper.HasWarrior)
            set.Add(Rider(BodyNode.FigureOf(StaticHelper.GetCurrentWarrior())));
        set.SetLayerBelow(RideLayer);
        Animate();
    }

    /// <inheritdoc/>
    protected override void ActiveChanged()
    {
        base.ActiveChanged();
        if (IsActiveInWorld)
            Animate();
    }

    /// <inheritdoc/>
    protected override bool Step()
    {
        var share = (float)(Clock.Now / SecondsPerSegment % 1);
        if (set != null)
            shaft.LocalPosition = Escalator.Space * (isDown ? share - 1 : -share);
        return true;
    }

    private static SceneObject Segment(int index) =>
        new("Segment")
        {
            LocalPosition = Escalator.Space * index,
            Components =
            [
                new MeshRenderer { Mesh = Escalator.Segment, CastsShadow = false },
                new Lamp
                {
                    Offset = new(0, 3, 0),
                    Colour = Colour.Hex(0xFFC478),
                    Strength = 1.5f,
                    Range = 7,
                },
            ],
        };

    private void EndEscalator()
    {
        set?.Destroy();
        set = null;
    }

    private SceneObject Rider(Figure figure) =>
        new("Rider")
        {
            LocalRotation = Angles.Rotation(isDown ? 180 : 0),
            Components = [new Animator(Motions.Machine("Townsfolk")!, figure.Skeleton) { AppliesRootMotion = false }, new BodyNode(figure)],
        };
}
