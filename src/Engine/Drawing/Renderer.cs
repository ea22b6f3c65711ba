using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A component that shows a mesh where its object stands. Its values are plain data; without a window nobody draws them.</summary>
public abstract class Renderer : Behaviour
{
    private MeshOrder? order;
    private MeshData? mesh;

    /// <summary>The mesh; null shows nothing.</summary>
    public MeshData? Mesh
    {
        get
        {
            // Until the new one is there, the old one stays.
            if (order != null && World.Current.Stage is var stage && (stage.Waits ? order.Finished : order.Now(stage.Level)) is { } made)
                mesh = made;
            return mesh;
        }
        set => (mesh, order) = (value, null);
    }

    /// <summary>A mesh that is still being made: it shows as soon as it is ready.</summary>
    public MeshOrder? Order { get => order; set => order = value; }

    /// <summary>Multiplies the mesh's own colours.</summary>
    public Colour Tint { get; set; } = Colour.White;

    /// <summary>1 is solid, 0 can't be seen: for bodies that fade near the camera.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>Light that comes from the thing itself, added all over it.</summary>
    public Colour Emission { get; set; } = Colour.Black;

    /// <summary>The colour of the bright edge that lifts it from the background; black leaves it to the room's mood.</summary>
    public Colour Rim { get; set; } = Colour.Black;

    /// <summary>How far the bright edge reaches in: 0 is a thin line, 1 covers everything.</summary>
    public float RimWidth { get; set; } = 0.35f;

    /// <summary>How many times a second the bright edge swells; 0 keeps it steady.</summary>
    public float Pulse { get; set; }

    /// <summary>Multiplies the glow of what glows on the mesh: eyes, lamps, hot edges.</summary>
    public float Glow { get; set; } = 1;

    /// <summary>Whether it throws a shadow.</summary>
    public bool CastsShadow { get; set; } = true;

    /// <summary>Whether the main camera has it in its view, walls left aside.</summary>
    public bool IsInView => IsRunning && Bounds is var (low, high) && Camera.Main is { } camera && camera.Sees(Owner.ToWorld((low + high) / 2), Radius);

    internal (Vector3 Low, Vector3 High)? Bounds => order?.Bounds ?? mesh?.Bounds;

    internal float Radius => Bounds is var (low, high) ? (high - low).Length() / 2 * LargestScale : 0;

    internal Moving Pose;

    private float LargestScale
    {
        get
        {
            var matrix = Owner.WorldMatrix;
            return MathF.Sqrt(MathF.Max(
                new Vector3(matrix.M11, matrix.M12, matrix.M13).LengthSquared(),
                MathF.Max(new Vector3(matrix.M21, matrix.M22, matrix.M23).LengthSquared(), new Vector3(matrix.M31, matrix.M32, matrix.M33).LengthSquared())));
        }
    }

    /// <summary>Sets a colour by its material name, such as "_RimColor"; an unknown name changes nothing.</summary>
    public void Set(string name, Colour value)
    {
        switch (name)
        {
            case "_Color" or "_TintColor":
                (Tint, Opacity) = (value with { A = 1 }, value.A);
                break;
            case "_EmissionColor":
                Emission = value;
                break;
            case "_RimColor" or "_Fresnel_Color":
                Rim = value;
                break;
        }
    }

    /// <summary>Sets a number by its material name, such as "_Glow"; an unknown name changes nothing.</summary>
    public void Set(string name, float value)
    {
        switch (name)
        {
            case "_Transparency":
                Opacity = value;
                break;
            case "_Glow" or "_AmbientPower":
                Glow = value;
                break;
            case "_Pulse_Speed":
                Pulse = value;
                break;
            case "_Fresnel_Width":
                RimWidth = value;
                break;
        }
    }

    /// <inheritdoc/>
    protected internal override void OnEnable()
    {
        Pose.Forget();
        World.Current.Stage.Renderers.Add(this);
    }

    /// <inheritdoc/>
    protected internal override void OnDisable() => World.Current.Stage.Renderers.Remove(this);
}
