using System.Numerics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>A narrow way with two bends, where a camera has to find its place.</summary>
internal static class TrainingCorridor
{
    private const float Width = 1.9f, High = 3.2f;

    /// <summary>Builds it westwards from a gate in a hall's wall.</summary>
    public static void Add(SceneObject hall, Vector3 gate)
    {
        var (bend, end) = (gate + new Vector3(-8, 0, 0), gate + new Vector3(-8, 0, 8));
        Piece(hall, gate, 270, 8 + Width / 2, left: 0, right: Width);
        Piece(hall, bend, 0, 8 + Width / 2, left: 0, right: 0, start: Width / 2);
        Piece(hall, end, 270, 6, left: Width / 2, right: 0, start: Width / 2, isClosed: true);
        Close(hall, bend, 180);
        Close(hall, end, 0);
        TrainingHall.Lamp(hall, gate + new Vector3(-4, 2.9f, -0.85f), 0xFFB45A, 0);
        TrainingHall.Lamp(hall, bend + new Vector3(-0.85f, 2.9f, 4), 0x3CC8FF, 90);
        TrainingHall.Lamp(hall, end + new Vector3(-5.8f, 2.9f, 0), 0xFF3B20, 90);
    }

    /// <param name="left">How much of the wall at its end is left out on each side, where another piece begins.</param>
    /// <param name="start">Where its walls begin.</param>
    private static void Piece(SceneObject hall, Vector3 from, float heading, float length, float left, float right, float start = 0, bool isClosed = false)
    {
        TrainingHall.Add(hall, forge =>
        {
            forge.Surface = TrainingHall.Plate;
            forge.Box(new(0, -0.1f, length / 2), new(Width, 0.2f, length), 0.001f);
            Side(forge, -1, start, length - left);
            Side(forge, 1, start, length - right);
        }, from, heading, new(0.6f, 0.6f, 0.3f, 2), false);
        hall.Add(new SceneObject("Corridor")
        {
            LocalPosition = from,
            LocalRotation = Angles.Turn(heading),
            Components = [new BoxCollider { Centre = new(0, -0.5f, length / 2), Size = new(Width + 1, 1, length) }],
            Children = [Solid(-1, start, length - left), Solid(1, start, length - right)],
        });
        if (isClosed)
            Close(hall, from + Vector3.Transform(new(0, 0, length - Width / 2), Angles.Turn(heading)), heading);
    }

    private static SceneObject Solid(int side, float from, float to) =>
        new("Wall") { Components = [new BoxCollider { Centre = new(side * (Width / 2 + 0.25f), High / 2, (from + to) / 2), Size = new(0.5f, High, to - from) }] };

    private static void Side(Forge forge, int side, float from, float to)
    {
        forge.Surface = TrainingHall.Dark;
        forge.Box(new(side * (Width / 2 + 0.1f), High / 2, (from + to) / 2), new(0.2f, High, to - from), 0.01f);
        for (var z = from; z < to - 0.3f; z += 1.6f)
        {
            forge.Surface = TrainingHall.Panel;
            forge.Box(new(side * Width / 2, 1.5f, MathF.Min(z + 0.8f, to - 0.4f)), new(0.06f, 1.9f, 1.3f), 0.02f);
            forge.Surface = TrainingHall.Rust;
            forge.Box(new(side * Width / 2, 2.75f, z + 0.05f), new(0.1f, 0.12f, 0.1f), 0.02f);
        }
    }

    private static void Close(SceneObject hall, Vector3 at, float heading)
    {
        TrainingHall.Add(hall, static forge =>
        {
            forge.Surface = TrainingHall.Dark;
            forge.Box(new(0, High / 2, Width / 2 + 0.1f), new(Width, High, 0.2f), 0.01f);
            forge.Surface = TrainingHall.Panel;
            forge.Box(new(0, 1.5f, Width / 2), new(Width * 0.7f, 1.9f, 0.06f), 0.02f);
        }, at, heading, new(0.6f, 0.6f, 0), false);
        hall.Add(new SceneObject("Wall") { LocalPosition = at, LocalRotation = Angles.Turn(heading), Components = [new BoxCollider { Centre = new(0, High / 2, Width / 2 + 0.25f), Size = new(Width, High, 0.5f) }] });
    }
}
