using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>One camera's view for one frame.</summary>
internal readonly struct RenderView
{
    /// <summary>The lowest graphics level whose meshes a close-up shows.</summary>
    private const int CloseUpDetail = 3;

    /// <param name="stage">The scene to draw.</param>
    /// <param name="camera">The camera.</param>
    /// <param name="fraction">The interpolation fraction between the last two ticks.</param>
    /// <param name="now">The time in seconds.</param>
    /// <param name="level">The graphics level.</param>
    public RenderView(Stage stage, Camera camera, float fraction, double now, int level)
    {
        Stage = stage;
        Camera = camera;
        TickFraction = fraction;
        Now = now;
        Level = level;
        Mood = camera.Mood ?? stage.Mood;
        Size = camera.Target is { } picture ? new Vector2(picture.Width, picture.Height) : stage.ScreenSize;
        Pose = stage.PoseOf(camera, fraction, now);
        var view = Camera.View(Pose);
        Frustum = new(view, camera.FieldOfView, camera.Aspect, camera.Near, camera.Far);
        Eye = Pose.Translation;
        (Right, Up, Forward) = (new(view.M11, view.M21, view.M31), new(view.M12, view.M22, view.M32), new(view.M13, view.M23, view.M33));
    }

    public Stage Stage { get; }

    public Camera Camera { get; }

    public float TickFraction { get; }

    public double Now { get; }

    public int Level { get; }

    public Mood Mood { get; }

    /// <summary>The size of the finished picture in pixels.</summary>
    public Vector2 Size { get; }

    public Matrix4x4 Pose { get; }

    public Frustum Frustum { get; }

    public Vector3 Eye { get; }

    public Vector3 Right { get; }

    public Vector3 Up { get; }

    public Vector3 Forward { get; }

    /// <summary>Near, far and view slopes, for reconstructing positions from depth in shaders.</summary>
    public Vector4 Projection => new(Camera.Near, Camera.Far, Frustum.Slopes.X, Frustum.Slopes.Y);

    /// <summary>The fog's density per metre.</summary>
    public float FogDensity => 0.062f * Mood.FogDensity;

    /// <summary>Whether it is drawn into a picture that a page shows.</summary>
    public bool IsPage => Camera.Target != null;

    /// <summary>The graphics level whose meshes bodies have.</summary>
    public int BodyDetail =>
        IsPage ? Stage.HighestLevel
        : Camera.IsCloseUp ? Math.Max(CloseUpDetail, Stage.Detail)
        : Stage.Detail;

    /// <summary>How many pixels wide a sphere appears.</summary>
    public float PixelsAcross(float radius, float distance) => radius * Size.Y / (MathF.Max(distance, Camera.Near) * Frustum.Slopes.Y);

    /// <summary>Whether any part of the room within a box may be see-through, as it is in the way.</summary>
    public bool MaySeeThrough(Vector3 centre, Vector3 halfSize) =>
        Camera.Sight.Reaches(Eye, centre, halfSize) || Camera.OtherSight.Reaches(Eye, centre, halfSize);

    /// <summary>Whether a person within a box may hide somebody whose chest is at a point.</summary>
    public bool MayHide(Vector3 chest, Vector3 centre, Vector3 halfSize)
    {
        const float Beside = 0.4f,
            Above = 0.7f,
            Below = 1.2f;
        var (to, way) = (chest - Eye, centre - Eye);
        var (far, nearest) = (Vector3.Dot(to, Forward), Vector3.Dot(way, Forward) - Vector3.Dot(halfSize, Vector3.Abs(Forward)));
        if (nearest > far)
            return false;
        // Both as they appear at his distance.
        var (moved, grown) = (far / MathF.Max(Vector3.Dot(way, Forward), Camera.Near), far / MathF.Max(nearest, Camera.Near));
        var (aside, over) = (Vector3.Dot(way, Right) * moved - Vector3.Dot(to, Right), Vector3.Dot(way, Up) * moved - Vector3.Dot(to, Up));
        var (width, height) = (Vector3.Dot(halfSize, Vector3.Abs(Right)) * grown, Vector3.Dot(halfSize, Vector3.Abs(Up)) * grown);
        return MathF.Abs(aside) < width + Beside && over - height < Above && over + height > -Below;
    }

    public bool Sees(Behaviour item) => SeesLayer(item.Owner.Layer);

    public bool SeesLayer(int layer) => (Camera.Layers & 1u << layer) != 0;

    /// <summary>Whether the fog leaves anything visible at a distance.</summary>
    public bool SeesThroughFog(float distance) => distance * FogDensity < 2.1f;
}
