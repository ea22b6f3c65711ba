using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A component that draws a mesh at its object. Its values are plain data and also exist without a window.</summary>
public abstract class Renderer : Behaviour
{
    private AsyncMesh? asyncMesh;
    private MeshData? mesh;

    /// <summary>The mesh; null shows nothing.</summary>
    public MeshData? Mesh
    {
        get
        {
            // The old mesh stays until the new one is built.
            if (
                asyncMesh != null
                && World.Current.Stage is var stage
                && (stage.WaitsForMeshes ? asyncMesh.Fine : asyncMesh.BestAvailable(stage.Detail)) is { } made
            )
                mesh = made;
            return mesh;
        }
        set => (mesh, asyncMesh) = (value, null);
    }

    /// <summary>A mesh that is still being built; it is shown as soon as it is ready.</summary>
    public AsyncMesh? AsyncMesh
    {
        get => asyncMesh;
        set => asyncMesh = value;
    }

    /// <summary>Multiplies the mesh's own colours.</summary>
    public Colour Tint { get; set; } = Colour.White;

    /// <summary>From 0 (invisible) to 1 (opaque), for bodies that fade near the camera.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>The emissive colour, added to the whole mesh.</summary>
    public Colour Emission { get; set; } = Colour.Black;

    /// <summary>The rim light's colour; black uses the room's.</summary>
    public Colour Rim { get; set; } = Colour.Black;

    /// <summary>The rim light's width: 0 is a thin line, 1 covers everything.</summary>
    public float RimWidth { get; set; } = 0.35f;

    /// <summary>The rim light's pulses per second; 0 keeps it steady.</summary>
    public float Pulse { get; set; }

    /// <summary>Multiplies the mesh's emissive parts: eyes, lamps, hot edges.</summary>
    public float Glow { get; set; } = 1;

    /// <summary>Added to the metalness of all its surfaces.</summary>
    public float ExtraMetal { get; set; }

    public bool CastsShadow { get; set; } = true;

    /// <summary>Whether it is in the main camera's frustum, ignoring occlusion.</summary>
    public bool IsInView =>
        IsRunning && Bounds is var (low, high) && Camera.Main is { } camera && camera.Sees(Owner.ToWorld((low + high) / 2), Radius);

    /// <summary>The corners of its mesh in its own space; null while there is none.</summary>
    public (Vector3 Low, Vector3 High)? Bounds => asyncMesh?.Bounds ?? mesh?.Bounds;

    internal float Radius => Bounds is var (low, high) ? (high - low).Length() / 2 * LargestScale : 0;

    internal InterpolatedPose Pose;

    private float LargestScale
    {
        get
        {
            var matrix = Owner.WorldMatrix;
            return MathF.Sqrt(
                MathF.Max(
                    new Vector3(matrix.M11, matrix.M12, matrix.M13).LengthSquared(),
                    MathF.Max(
                        new Vector3(matrix.M21, matrix.M22, matrix.M23).LengthSquared(),
                        new Vector3(matrix.M31, matrix.M32, matrix.M33).LengthSquared()
                    )
                )
            );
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
        Pose.Reset(Owner.WorldMatrix);
        World.Current.Stage.Renderers.Add(this);
    }

    /// <inheritdoc/>
    protected internal override void OnDisable() => World.Current.Stage.Renderers.Remove(this);
}
