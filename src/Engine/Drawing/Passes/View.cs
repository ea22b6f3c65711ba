using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>What one camera sees at one moment.</summary>
internal readonly struct View
{
    /// <param name="stage">What there is to see.</param>
    /// <param name="camera">The eye.</param>
    /// <param name="part">How far the moment lies between the last two ticks.</param>
    /// <param name="now">The moment in seconds.</param>
    /// <param name="level">The graphics level.</param>
    public View(Stage stage, Camera camera, float part, double now, int level)
    {
        (Stage, Camera, Part, Now, Level, Mood) = (stage, camera, part, now, level, camera.Mood ?? stage.Mood);
        Size = camera.Target is { } picture ? new Vector2(picture.Width, picture.Height) : stage.ScreenSize;
        Pose = stage.PoseOf(camera, part, now);
        var view = Camera.View(Pose);
        Frustum = new(view, camera.FieldOfView, camera.Aspect, camera.Near, camera.Far);
        Eye = Pose.Translation;
        (Right, Up, Ahead) = (new(view.M11, view.M21, view.M31), new(view.M12, view.M22, view.M32), new(view.M13, view.M23, view.M33));
    }

    public Stage Stage { get; }

    public Camera Camera { get; }

    public float Part { get; }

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

    public Vector3 Ahead { get; }

    /// <summary>What shaders need to turn a depth into metres, and a place of the picture into a direction.</summary>
    public Vector4 Lens => new(Camera.Near, Camera.Far, Frustum.Slopes.X, Frustum.Slopes.Y);

    /// <summary>How soon things drown in the air.</summary>
    public float AirThickness => 0.062f * Mood.FogDensity;

    /// <summary>The colour where nothing is; its alpha is 0 when pages shall shine through.</summary>
    public Vector4 Background
    {
        get
        {
            var colour = Camera.Background ?? Mood.Fog;
            return Level == 0 ? new(colour.R, colour.G, colour.B, colour.A) : new(colour.ToLight(), colour.A);
        }
    }

    /// <summary>Whether it is drawn into a picture that a page shows.</summary>
    public bool IsPage => Camera.Target != null;

    public bool Sees(Behaviour thing) => SeesLayer(thing.Owner.Layer);

    public bool SeesLayer(int layer) => (Camera.Layers & 1u << layer) != 0;

    /// <summary>Whether the air leaves anything to be seen of something so far away.</summary>
    public bool SeesThroughAir(float distance) => distance * AirThickness < 2.1f;
}
