/*
 * Builds a room's colliders and, where the stage is drawn, its meshes and lamps from a plan and
 * the things placed in it. Model makes the ground, walls, posts and lids first, then each thing
 * through Solids and Show, and last the pieces of the Shell. Colliders do not depend on drawing,
 * so a room that is not drawn stops movement just the same. What belongs to the ceiling hangs
 * under an object of its own.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <content>What one runs into, and what one sees.</content>
public static partial class RoomFactory
{
    private const float WallThickness = 1, PillarAhead = 0.1f;

    /// <summary>Makes the parts that rooms of this kind are put together from, on another thread and before somebody waits for them.</summary>
    private static void Prepare(RoomOrder order)
    {
        // Reading Model is enough to have it made; the value is dropped.
        Parallel.ForEach(order.Theme.Fixtures, static fixture => _ = fixture.Model);
        var draft = Draft(order);
        // The pieces are thrown away, but the loop has to run to the end so that each one is
        // built.
        foreach (var _ in Shell(draft.Plan, draft.Theme, draft.Things).Build()) { }
    }

    private static SceneObject Model(RoomPlan plan, Theme theme, IReadOnlyList<Placed> things)
    {
        var (model, ceiling) = (new SceneObject("Model"), new SceneObject("Ceiling"));
        model.Add(ceiling);
        // The ground covers the whole grid, and its box reaches from -1 to 0, so one walks at
        // height 0.
        var middle = RoomPlan.Side * RoomPlan.Tile / 2;
        model.Add(new SceneObject("Ground") { Components = [new BoxCollider { Centre = new(middle, -0.5f, middle), Size = new(middle * 2, 1, middle * 2) }] });
        // Each box is moved outwards by half its thickness, which puts its inner face on the
        // wall's line and takes no floor from the chamber.
        foreach (var run in plan.Walls())
            model.Add(Point("Wall", new((run.From + run.To) / 2 - run.Inward * (WallThickness / 2) + new Vector3(0, run.Chamber.Height / 2, 0), run.Heading),
                new BoxCollider { Size = new(run.Length, run.Chamber.Height, WallThickness) }));
        foreach (var (at, run) in plan.Pillars(theme.BayWidth))
            model.Add(Post(at + run.Inward * PillarAhead, theme.PillarRadius, run.Chamber.Height));
        foreach (var doorway in plan.Doorways)
            for (var side = -1; side <= 1; side += 2)
                model.Add(Post(doorway.At + Angles.Direction(doorway.Heading + side * 90) * (doorway.Width / 2) - doorway.Inward * PillarAhead * 2, theme.PillarRadius, doorway.Height));
        foreach (var chamber in theme.HasCeiling ? plan.Chambers : [])
            ceiling.Add(Point("Lid", new(chamber.Middle + Vector3.UnitY * (chamber.Height + 0.5f), 0), new BoxCollider { Size = new(chamber.Size.X, 1, chamber.Size.Y) }));

        var isDrawn = World.Current.Stage.IsDrawn;
        foreach (var thing in things)
        {
            var made = Point(thing.Fixture.Name, new(thing.At, thing.Heading), Solids(thing.Fixture));
            if (isDrawn)
                Show(made, thing.Fixture, theme);
            // A thing that is not solid has nothing to hold on a stage that is not drawn, and is
            // left out.
            if (made.Components.Count + made.Children.Count > 0)
                model.Add(made);
        }
        if (isDrawn)
            foreach (var piece in Shell(plan, theme, things).Build())
                (piece.Kind == PieceKind.Ceiling ? ceiling : model).Add(Point(piece.Kind.ToString(), new(piece.At, piece.Heading), Look(piece.Mesh, piece.Wear, castsShadow: false)));
        return model;
    }

    /// <summary>A pillar or the side of a gate. It is round, so that whoever runs along the wall slides past.</summary>
    private static SceneObject Post(Vector3 foot, float radius, float height) =>
        Point("Post", new(foot + Vector3.UnitY * (height / 2), 0), new CapsuleCollider { Radius = radius, Height = height + 2 * radius });

    private static Shell Shell(RoomPlan plan, Theme theme, IReadOnlyList<Placed> things)
    {
        var shell = new Shell(plan, theme);
        // The shell learns of solid things as boxes around their middles, a tenth smaller than
        // they are.
        foreach (var (fixture, at, heading) in things)
            if (fixture.IsSolid)
                shell.Shade(at + new Vector3(0, fixture.Size.Y / 2, 0), fixture.Size * 0.9f, heading);
        return shell;
    }

    /// <summary>
    /// Blocks replace the single box where a fixture has them; otherwise its whole size, standing
    /// on the floor, is solid.
    /// </summary>
    private static BoxCollider[] Solids(Fixture thing) => !thing.IsSolid ? []
        : thing.Blocks.Count > 0 ? [.. thing.Blocks.Select(static block => new BoxCollider { Centre = block.Middle, Size = block.Size })]
        : [new() { Centre = new(0, thing.Size.Y / 2, 0), Size = thing.Size }];

    private static void Show(SceneObject made, Fixture thing, Theme theme)
    {
        if (thing.Model.Plain is { } plain)
            made.Attach(Look(plain, theme.Wear, thing.IsSolid));
        // The jointed mesh goes into a child because it weathers like the walls, unlike the plain
        // one.
        if (thing.Model.Jointed is { } jointed)
            made.Add(new SceneObject { Components = [Look(jointed, theme.WallWear, thing.IsSolid)] });
        foreach (var shine in thing.Shines)
            made.Attach(new Lamp { Offset = shine.At, Colour = shine.Colour, Strength = shine.Strength, Reach = shine.Reach, Flicker = shine.Flicker });
    }

    private static MeshRenderer Look(MeshData mesh, Weathering wear, bool castsShadow) => new() { Mesh = mesh, IsStatic = true, Weathering = wear, CastsShadow = castsShadow };
}
