/*
 * Turns a room's plan, theme and props into scene objects. Model lays down the colliders for
 * ground, terraces, walls, posts, ceilings and props, and adds meshes only if the stage is drawn,
 * so the room bars the way alike with or without a picture. Scenery does the opposite and makes
 * visuals without those colliders. Both, like Prepare, get the meshes of floors and walls from
 * Shell, and both dress props through AttachVisuals. AddProp serves rooms that already stand.
 */
using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <content>The room's colliders and meshes.</content>
public static partial class RoomFactory
{
    /// <summary>How thick the colliders of walls are, in metres.</summary>
    internal const float WallThickness = 1;

    /// <summary>
    /// Wall pillars stand this far into the chamber; doorway posts are set back from it by twice as
    /// much.
    /// </summary>
    private const float PillarAhead = 0.1f;

    /// <summary>Builds and caches the room's models ahead of time, on another thread.</summary>
    private static void Prepare(RoomRequest request)
    {
        // A place with its own preparation replaces the general one entirely, so neither props nor
        // shell are prepared below.
        if (Place.Of(request.RoomId)?.Prepare is { } prepare)
        {
            prepare();
            return;
        }
        // The props are prepared at the same time on several threads, so Prepare must not depend
        // on their order. The call returns only when they are all done.
        Parallel.ForEach(request.Theme.Props, static prop => prop.Prepare());
        var layout = Layout(request);
        // Only the walk through the sequence counts, as it makes Build do its work; the pieces
        // themselves are dropped.
        foreach (var _ in Shell(layout.Plan, layout.Theme, layout.Props).Build()) { }
    }

    /// <summary>Only the meshes and lamps of a room, for a picture of it. Safe on any thread.</summary>
    public static SceneObject Scenery(RoomPlan plan, Theme theme, IReadOnlyList<PlacedProp> props, bool hasCeiling = true)
    {
        var scenery = new SceneObject("Scenery");
        foreach (var prop in props)
            AttachVisuals(scenery.Add(Point(prop.Prop.Name, new(prop.Position, prop.Heading))), prop.Prop, theme);
        // Without a ceiling one can look into the room from above. The pieces get no inward
        // direction here, unlike in AddPieces.
        foreach (var piece in Shell(plan, theme, props).Build().Where(piece => hasCeiling || piece.Kind != PieceKind.Ceiling))
            scenery.Add(Point("Piece", new(piece.Position, piece.Heading), Renderer(piece.Mesh, piece.Wear, castsShadow: false)));
        return scenery;
    }

    private static SceneObject Model(RoomPlan plan, Theme theme, IReadOnlyList<PlacedProp> props)
    {
        // Lids and ceiling meshes hang under one object of their own, so that they can be handled
        // apart from the rest of the room.
        var (model, ceiling) = (new SceneObject("Model"), new SceneObject("Ceiling"));
        model.Add(ceiling);
        var middle = RoomPlan.Side * RoomPlan.Tile / 2;
        // The box is 4 thick and centred at -2, so its top lies at height 0. It spans the whole
        // square of the plan, from 0 to twice the middle.
        model.Add(
            new SceneObject("Ground")
            {
                Components = [new BoxCollider { Centre = new(middle, -2, middle), Size = new(middle * 2, 4, middle * 2) }],
            }
        );
        AddTerraces(model, plan);
        AddWalls(model, plan);
        // Post makes the capsule longer by two radii, so that its round ends lie beyond floor and
        // top. A post of height 4 and radius 0.5 gets a capsule of 5, straight over the full 4
        // metres.
        foreach (var (foot, radius, height) in Posts(plan, theme))
            model.Add(Post(foot, radius, height));
        // The lid is 1 thick and its centre 0.5 above the chamber, so its underside meets the top
        // of the walls: at height 4 it fills 4 to 5.
        foreach (var chamber in theme.HasCeiling ? plan.Chambers : [])
            ceiling.Add(
                Point(
                    "Lid",
                    new(chamber.Centre + Vector3.UnitY * (chamber.Height + 0.5f), 0),
                    new BoxCollider { Size = new(chamber.Size.X, 1, chamber.Size.Y) }
                )
            );

        AddProps(model, theme, props);
        // Meshes come last and are optional; everything that stops a fighter is already in place.
        if (World.Current.Stage.IsDrawn)
            AddPieces(model, ceiling, Shell(plan, theme, props));
        return model;
    }

    private static void AddTerraces(SceneObject model, RoomPlan plan)
    {
        foreach (var terrace in plan.Terraces)
        {
            model.Add(
                Point(
                    "Terrace",
                    new(terrace.Centre, terrace.Heading),
                    new HullCollider { Points = [.. terrace.Corners()] },
                    new TerraceSteps(terrace)
                )
            );
            // Kerbs use the terrace's centre and heading, so their boxes are given in its own
            // frame. They are separate objects because they need another layer than the slope.
            foreach (var (centre, size) in terrace.KerbBoxes())
                model.Add(Point("Kerb", new(terrace.Centre, terrace.Heading), new BoxCollider { Centre = centre, Size = size })).Layer =
                    Layers.Prop;
        }
    }

    private static void AddWalls(SceneObject model, RoomPlan plan)
    {
        // The box is moved outwards by half its thickness, so that its inner face lies on the
        // wall's line and takes no room from the chamber. Half the height lifts its foot to the
        // floor.
        foreach (var run in plan.Walls())
            model.Add(
                Point(
                    "Wall",
                    new(
                        (run.From + run.To) / 2 - run.Inward * (WallThickness / 2) + new Vector3(0, run.Chamber.Height / 2, 0),
                        run.Heading
                    ),
                    new BoxCollider { Size = new(run.Length, run.Chamber.Height, WallThickness) }
                )
            );
    }

    /// <summary>The pillars along the walls and the posts of the doorways.</summary>
    internal static IEnumerable<(Vector3 Foot, float Radius, float Height)> Posts(RoomPlan plan, Theme theme)
    {
        foreach (var (at, run) in plan.Pillars(theme.BayWidth))
            yield return (at + run.Inward * PillarAhead, theme.PillarRadius, run.Chamber.Height);
        // The sides -1 and 1 give the directions 90 degrees left and right of the heading, so a
        // post stands at both ends of the opening.
        foreach (var doorway in plan.Doorways)
            for (var side = -1; side <= 1; side += 2)
                yield return (
                    doorway.Position
                        + Angles.Direction(doorway.Heading + side * 90) * (doorway.Width / 2)
                        - doorway.Inward * PillarAhead * 2,
                    theme.PillarRadius,
                    doorway.Height
                );
    }

    private static void AddProps(SceneObject model, Theme theme, IReadOnlyList<PlacedProp> props)
    {
        foreach (var prop in props)
        {
            // Guide marks become way signs instead of ordinary props, and so get no colliders and
            // skip the visuals below.
            if (prop.Prop == theme.GuideMarks)
            {
                model.Add(Point("WaySign", new(prop.Position, prop.Heading), new WaySign(theme.GuideMarks.Model.Plain!)));
                continue;
            }
            var made = Point(prop.Prop.Name, new(prop.Position, prop.Heading), Colliders(prop.Prop));
            if (World.Current.Stage.IsDrawn)
                AttachVisuals(made, prop.Prop, theme);
            // This comes after the visuals, so that child objects such as stains and fires end up
            // on the same layer.
            made.SetLayerBelow(Layers.Prop);
            // A prop without colliders is empty when nothing is drawn, and then it is left out of
            // the scene.
            if (made.Components.Count + made.Children.Count > 0)
                model.Add(made);
        }
    }

    /// <summary>Adds the meshes of floors, walls, pillars and ceilings.</summary>
    private static void AddPieces(SceneObject model, SceneObject ceiling, RoomShell shell)
    {
        // Walls and pipes face along their heading and ceilings face down; floors and the other
        // kinds have no inward side. Pillar meshes share the layer of their colliders from Post.
        foreach (var piece in shell.Build())
            (piece.Kind == PieceKind.Ceiling ? ceiling : model)
                .Add(
                    Point(
                        piece.Kind.ToString(),
                        new(piece.Position, piece.Heading),
                        Renderer(
                            piece.Mesh,
                            piece.Wear,
                            castsShadow: false,
                            inward: piece.Kind switch
                            {
                                PieceKind.Wall or PieceKind.Pipes => Angles.Direction(piece.Heading),
                                PieceKind.Ceiling => -Vector3.UnitY,
                                _ => null,
                            }
                        )
                    )
                )
                .Layer = piece.Kind == PieceKind.Pillar ? Layers.Prop : Layers.Default;
    }

    /// <summary>A pillar or gate post. It is round, so that fighters who run along the wall slide past.</summary>
    private static SceneObject Post(Vector3 foot, float radius, float height) =>
        new("Post")
        {
            Layer = Layers.Prop,
            LocalPosition = foot + Vector3.UnitY * (height / 2),
            Components = [new CapsuleCollider { Radius = radius, Height = height + 2 * radius }],
        };

    private static RoomShell Shell(RoomPlan plan, Theme theme, IReadOnlyList<PlacedProp> props)
    {
        var shell = new RoomShell(plan, theme);
        // Solid props count as occluders, with boxes centred at half their height. At 0.9 of the
        // size a prop 2 metres wide gives a box of 1.8, which stays 0.1 inside its outline on
        // either side.
        foreach (var (prop, at, heading) in props)
            if (prop.IsSolid)
                shell.AddOccluder(at + new Vector3(0, prop.Size.Y / 2, 0), prop.Size * 0.9f, heading);
        return shell;
    }

    /// <summary>
    /// Blocks listed by the prop win, even if it is not marked solid. A solid prop without them
    /// gets one box of its full size standing on the floor, and anything else gets no collider.
    /// </summary>
    private static BoxCollider[] Colliders(RoomProp prop) =>
        prop.Colliders.Count > 0 ? [.. prop.Colliders.Select(static block => new BoxCollider { Centre = block.Middle, Size = block.Size })]
        : prop.IsSolid ? [new() { Centre = new(0, prop.Size.Y / 2, 0), Size = prop.Size }]
        : [];

    /// <param name="isStatic">Whether it never moves, nor disappears.</param>
    private static void AttachVisuals(SceneObject made, RoomProp prop, Theme theme, bool isStatic = true)
    {
        // The direction is read from the object, so it must have its heading before this call.
        Vector3? inward = prop.IsPartOfWall ? made.Forward : null;
        if (prop.Model.Plain is { } plain)
            made.Attach(Renderer(plain, theme.Wear, prop.IsSolid, isStatic, inward, prop.Size.Y));
        if (prop.Model.Jointed is { } jointed)
            made.Add(
                new SceneObject { Components = [Renderer(jointed, theme.WallWear, prop.IsSolid, inward: inward, height: prop.Size.Y)] }
            );
        if (prop.Model.Stains is { } stains)
        {
            var stain = made.Add(Stain(stains));
            if (prop.IsBloody)
                stain.Attach(new BloodStain());
        }
        foreach (var fire in prop.Model.Fires)
            made.Add(new SceneObject("Fire") { LocalPosition = fire.Foot, Components = [new ParticleEffect { Data = fire.Effect }] });
        // Zip pairs lights and halos by position and stops at the shorter list, so a light without
        // a halo entry gives no lamp.
        foreach (var (light, halo) in prop.Lights.Zip(prop.Halos))
            made.Attach(
                new Lamp
                {
                    Offset = light.Position,
                    Halo = halo,
                    Colour = light.Colour,
                    Strength = light.Strength,
                    Range = light.Range,
                    Flicker = light.Flicker,
                }
            );
        foreach (var screen in prop.Screens)
            made.Add(Screen(screen));
        AddMovingParts(made, prop, theme);
    }

    /// <summary>Stains on the floor.</summary>
    internal static SceneObject Stain(MeshData mesh) =>
        new()
        {
            Components =
            [
                new MeshRenderer
                {
                    Mesh = mesh,
                    IsStatic = true,
                    IsStain = true,
                    CastsShadow = false,
                },
            ],
        };

    /// <summary>
    /// The defaults suit the shell's pieces, which never move; a null inward means that the mesh
    /// has no side facing the room.
    /// </summary>
    private static MeshRenderer Renderer(
        MeshData mesh,
        Weathering wear,
        bool castsShadow,
        bool isStatic = true,
        Vector3? inward = null,
        float height = 0
    ) =>
        new()
        {
            Mesh = mesh,
            IsStatic = isStatic,
            Weathering = wear,
            CastsShadow = castsShadow,
            Inward = inward,
            Height = height,
        };

    /// <summary>Adds a prop to a point of a room that already stands, with its colliders, meshes and lights.</summary>
    internal static void AddProp(SceneObject point, RoomProp prop, Theme theme)
    {
        // The new object has no offset of its own, so the prop takes its place and heading from
        // the point. As in AddProps, the colliders are made even when nothing is drawn.
        var made = point.Add(new SceneObject(prop.Name) { Layer = Layers.Prop, Components = Colliders(prop) });
        if (World.Current.Stage.IsDrawn)
            AttachVisuals(made, prop, theme);
    }
}
