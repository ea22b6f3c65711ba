using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The model of character creation: it follows the look, turns, and is framed from the whole body down to the face.</summary>
internal sealed class LookPreview : WarriorView
{
    private const float StickDegreesPerSecond = 200,
        CameraSpeed = 0.16f,
        BodyDistance = 4.9f,
        FaceDistance = 0.95f;

    private readonly WarriorLook look;
    private BodyRecipe? shown;
    private Task<MeshData>? building;
    private Figure? next;

    public LookPreview(WarriorLook look)
        : base("Townsfolk")
    {
        this.look = look;
    }

    /// <summary>How close the camera is, from 0 for the whole body to 1 for the face.</summary>
    public float Zoom { get; set; }

    /// <summary>Follows the look, the zoom and the gamepad; call it every tick.</summary>
    public void Follow()
    {
        FollowLook();
        Turn(World.Current.Input.Pad.RightStick.X * StickDegreesPerSecond * Clock.Delta);
        var face = Body.Figure.Height - 0.14f;
        var wanted = Vector3.Lerp(new(0, 0.97f, -BodyDistance), new(0, face, -FaceDistance), Zoom);
        Camera!.Owner.LocalPosition = Vector3.Lerp(Camera.Owner.LocalPosition, wanted, CameraSpeed);
    }

    /// <summary>Only one body is built at a time, and the old one stays until then, so that a dragged slider never blanks the model.</summary>
    private void FollowLook()
    {
        if (building is { IsCompleted: false })
            return;
        if (next != null)
            (Body.Figure, next) = (next, null);
        var recipe = LookPictures.Recipe(look);
        if (recipe == shown)
            return;
        var figure = Figures.Of(recipe);
        if (shown != null && World.Current.Stage is { IsDrawn: true, WaitsForMeshes: false })
            (next, building) = (figure, Task.Run(() => figure.Mesh));
        else
            Body.Figure = figure;
        shown = recipe;
    }
}
