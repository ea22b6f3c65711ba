using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The model of character creation: it follows the look, turns, and is framed from the whole body down to the face.</summary>
internal sealed class LookPreview : WarriorView
{
    private const float CameraSpeed = 0.16f,
        Lens = 17,
        BodyHeight = 2.3f,
        FaceHeight = 0.5f,
        EyesInBody = 0.36f,
        EyesInFace = 0.07f,
        NarrowestView = 0.62f;
    private const int KeptBodies = 8;

    private readonly WarriorLook look;
    private BodyRecipe? shown;
    private Task<MeshData>? building;
    private Figure? next;

    /// <summary>Keeps the latest bodies from being built again, as players go back and forth between a few looks.</summary>
    private readonly Queue<MeshData> recentBodies = [];

    public LookPreview(WarriorLook look)
        : base("Townsfolk")
    {
        this.look = look;
        Camera!.FieldOfView = Lens;
        // The stance of the pictures, without the variants that an idle person goes through.
        Body.Get<Animator>()!.Play(States.IDLE_1);
    }

    /// <summary>How close the camera is, from 0 for the whole body to 1 for the face.</summary>
    public float Zoom
    {
        get;
        set
        {
            // Another step shows another part of him, from the front.
            if (field != value)
                TurnBack();
            field = value;
        }
    }

    /// <summary>Follows the look and the zoom; call it every tick.</summary>
    public void Follow()
    {
        FollowLook();
        var height = BodyHeight * MathF.Pow(FaceHeight / BodyHeight, Zoom) * MathF.Max(1, NarrowestView / Camera!.Aspect);
        var stage = Camera.Owner.Parent!;
        var head = stage.ToLocal(Body.HeadPoint!.Position);
        var eyes = stage.ToLocal(Body.UprightFace).Y;
        Vector3 wanted = new(
            head.X,
            eyes - float.Lerp(EyesInBody, EyesInFace, Zoom) * height,
            -height / 2 / MathF.Tan(Lens * MathF.PI / 360)
        );
        Camera.Owner.LocalPosition = Vector3.Lerp(Camera.Owner.LocalPosition, wanted, CameraSpeed);
        var aside = PointerAside();
        // His body stands half aside, and his neck turns only a part of the way.
        Viewer = new Vector3(head.X + aside.X - 0.07f, eyes + (wanted.Y - eyes) / -wanted.Z - aside.Y - Portrait.ChinDown, -1);
    }

    /// <summary>How far the head follows the pointer to the right and down, a metre before the face.</summary>
    private static Vector2 PointerAside()
    {
        const float HighestLook = 0.05f;
        var (input, screen) = (World.Current.Input, World.Current.Stage.ScreenSize);
        if (input.UsesKeys || input.UsesTouch)
            return new(0.14f, 0.06f);
        var aside = (input.Pointer / screen - new Vector2(0, 0.4f)) * new Vector2(0.2f, 0.16f);
        // Nobody looks good from below.
        return aside with { Y = MathF.Max(aside.Y, HighestLook) };
    }

    /// <summary>Only one body is built at a time, and the old one stays until then, so that a dragged slider never blanks the model.</summary>
    private void FollowLook()
    {
        if (building is { IsCompleted: false })
            return;
        if (next != null)
        {
            (Body.Figure, next) = (next, null);
            recentBodies.Enqueue(building!.Result);
            if (recentBodies.Count > KeptBodies)
                recentBodies.Dequeue();
        }
        var recipe = LookPictures.Recipe(look);
        if (recipe == shown)
            return;
        var figure = Figures.Of(recipe);
        if (shown != null && World.Current.Stage is { IsDrawn: true, WaitsForMeshes: false })
            (next, building) = (figure, Task.Run(() => figure.Shape.FineOnce));
        else
            Body.Figure = figure;
        if (shown?.Head != recipe.Head)
        {
            TurnBack();
            Body.Get<Animator>()?.Smile();
        }
        shown = recipe;
    }
}
