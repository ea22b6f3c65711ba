/*
 * Turns the chosen bosses and frames into a list of factories and hands them to Lineup, which
 * calls each one to fill a cell. Each factory calls Pose, which builds the figure, arms it and
 * freezes it at one moment of its clip. ClipOf finds that clip, both for the early check in Draw
 * and for the pose.
 */
using System.Globalization;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>Draws every boss with its weapon at one moment of a clip, or some bosses through a whole clip.</summary>
internal static class BossShot
{
    /// <summary>
    /// The offset is added only for the figure; the clip and weapon still use the plain id.
    /// </summary>
    private const int Columns = 7,
        HardModeOffset = 1000000;

    public static void Draw(string[] clips, string file, Options options)
    {
        var ids = options.Has("only")
            ? options.Text("only", "").Split(',').Select(static id => int.Parse(id, CultureInfo.InvariantCulture))
            : BossDesigns.Ids;
        var frames = options.Number("frames", 1);
        // Looks up each clip in advance, so a missing one throws before a stage is opened.
        foreach (var (i, id) in ids.Index())
            _ = ClipOf(id, clips[i % clips.Length]);
        // With several clips, the bosses take turns.
        Func<SceneObject>[] cells =
        [
            .. ids.SelectMany(
                (id, i) =>
                    Enumerable
                        .Range(0, frames)
                        .Select(frame =>
                            (Func<SceneObject>)(() => Pose(id, clips[i % clips.Length], frames > 1 ? frame / (frames - 1f) : null, options))
                        )
            ),
        ];
        // With several frames each boss fills one row. With one frame, ten bosses make a row of
        // seven and a row of three.
        Lineup.Draw(cells, frames > 1 ? frames : Math.Min(Columns, cells.Length), new(3.7f, 4.7f), file, options);
    }

    private static SceneObject Pose(int id, string name, float? moment, Options options)
    {
        var figure = Figures.Enemy(options.Has("hard") ? id + HardModeOffset : id);
        var clip = ClipOf(id, name);
        var state = new StateKey();
        var body = PreviewObjects.Of(figure, new StateMachine([new AnimationLayer("Body", new AnimationState(state, clip))]));
        (body.LocalPosition, body.Heading) = (new(0, -2.15f, 0), 180 - options.Number("heading", 30));
        // Ids given through "only" may lie outside the boss designs; those are drawn unarmed.
        if (BossDesigns.Ids.Contains(id))
            PreviewObjects.Arm(body, figure, Weapons.Make(id)!);
        if (options.Has("floor"))
            body.Add(new SceneObject("Floor") { Components = [new MeshRenderer { Mesh = Floor() }] });
        // Speed 0 holds the pose while the stage runs, and without root motion the body stays in
        // its cell.
        var animator = body.Get<Animator>()!;
        (animator.AppliesRootMotion, animator.Speed) = (false, 0);
        // The factor keeps the last frame just short of the clip's end: five frames give 0, 0.25,
        // 0.5, 0.75 and 1, each times 0.999.
        animator.Play(state, 0, 0.999f * (moment ?? options.Float("at", clip.Events.FirstOrDefault().At * 0.93f)));
        // Comes last so that the floor is blackened too.
        if (options.Has("black"))
            foreach (var renderer in body.AllBelow<Renderer>())
                renderer.Mesh = Blackened(renderer.Mesh!);
        return body;
    }

    /// <summary>
    /// A boss's own clip goes before a shared one of the same name.
    /// </summary>
    private static Clip ClipOf(int id, string name) =>
        Motions.Clip($"Boss_{id}_{name}") ?? Motions.Clip(name) ?? throw new ArgumentException($"Boss {id} has no clip '{name}'.");

    private static MeshData Floor()
    {
        // The box is 1 high and centred at -0.5, so its top lies at the figure's feet, y 0.
        var block = new HardSurfaceBuilder { Surface = new(new(0.25f, 0.25f, 0.27f), 0.9f) };
        block.Box(new(0, -0.5f, 0), new(3.6f, 1, 3.6f), 0);
        return block.Build();
    }

    /// <summary>
    /// Builds a new mesh, leaving the given one unchanged. Keeping the skin lets the black shape
    /// follow the pose.
    /// </summary>
    private static MeshData Blackened(MeshData mesh) =>
        new()
        {
            Vertices = [.. mesh.Vertices.Select(static vertex => new Vertex(vertex.Position, vertex.Normal, new(Colour.Black, 1), 0))],
            Indices = mesh.Indices,
            Skin = mesh.Skin,
        };
}
