namespace GreyBastion.Tests;

public sealed class PropModelTests
{
    [Fact]
    public void Every_solid_prop_is_visible_at_the_lowest_graphics_level()
    {
        var fixtures = Enumerable
            .Range(1, Themes.Floors)
            .Select(Themes.Of)
            .Append(Themes.Home)
            .Append(Themes.Outside)
            .SelectMany(static theme => theme.Props.Append(theme.Portal))
            .Where(static fixture => fixture.IsSolid);
        (string Name, Model Model)[] things =
        [
            .. fixtures.Select(static fixture => (fixture.Name, fixture.Model)),
            ("crate", Crates.Intact),
            ("barrel", Hazards.Barrel),
            ("gate", Gates.Portcullis),
            ("wing", Gates.HingedDoor),
            ("leaf", Gates.SlidingPanel),
            .. new[] { Chests.Copper, Gates.Shutter(ShutterKind.Slats), Gates.Shutter(ShutterKind.Bars), Hazards.Saw }.SelectMany(
                static (thing, i) => thing.Parts.Select((part, k) => ($"part {k} of mechanism {i}", part))
            ),
        ];

        var thin = things
            .Select(static thing =>
                (thing.Name, Left: Area(thing.Model, static mesh => mesh.Lods[^1]) / Area(thing.Model, static mesh => mesh))
            )
            .Where(static thing => thing.Left < 0.4f)
            .ToArray();

        Assert.True(thin.Length == 0, string.Join(", ", thin));
    }

    [Fact]
    public void Nothing_high_on_a_wall_reaches_into_the_camera()
    {
        const float Overhead = 2,
            Deepest = 0.5f;
        var deep =
            from theme in Enumerable.Range(1, Themes.Floors).Select(Themes.Of).Append(Themes.Home).Append(Themes.Outside)
            from variant in Enumerable.Range(0, theme.Bays)
            from height in (float[])[4.2f, 5.6f]
            let bay = theme.Bay(theme.BayWidth, height, variant)
            from mesh in new[] { bay.Plain, bay.Jointed }.OfType<MeshData>()
            where mesh.Vertices.Any(static vertex => vertex.Position is { Y: > Overhead, Z: > Deepest })
            select $"{theme.GetType().Name} {variant} at {height}";

        Assert.Empty(deep);
    }

    [Fact]
    public void Nobody_can_stand_inside_of_what_juts_out_of_a_wall()
    {
        const float Deepest = 0.35f;
        var deep =
            from theme in Enumerable.Range(1, Themes.Floors).Select(Themes.Of).Append(Themes.Home).Append(Themes.Outside)
            from part in Enumerable
                .Range(0, theme.Bays)
                .Select(variant => (Name: $"bay {variant}", Model: theme.Bay(theme.BayWidth, 4.2f, variant), Stops: 0f))
                .Concat(
                    new[] { theme.WallLamp, Windows.Of(theme) }.Select(static prop =>
                        (
                            prop.Name,
                            prop.Model,
                            Stops: prop.Colliders.Select(static block => block.Middle.Z + block.Size.Z / 2).DefaultIfEmpty().Max()
                        )
                    )
                )
            where ReachAtBody(part.Model) > part.Stops + Deepest
            select $"{theme.GetType().Name}: {part.Name}";

        Assert.Empty(deep);
    }

    /// <summary>How far a model reaches into the room between the knees and the head of somebody who stands there.</summary>
    private static float ReachAtBody(Model model) =>
        (
            from mesh in new[] { model.Plain, model.Jointed }.OfType<MeshData>()
            from corners in mesh.Indices.Select(index => mesh.Vertices[index].Position).Chunk(3)
            from side in Enumerable.Range(0, 3)
            let low = corners[side]
            let high = corners[(side + 1) % 3]
            from height in (float[])[0.5f, 0.8f, 1.1f, 1.4f, 1.7f]
            where low.Y < height && high.Y > height
            select float.Lerp(low.Z, high.Z, (height - low.Y) / (high.Y - low.Y))
        )
            .DefaultIfEmpty()
            .Max();

    private static float Area(Model model, Func<MeshData, MeshData> version) =>
        new[] { model.Plain, model.Jointed }
            .OfType<MeshData>()
            .Select(version)
            .Sum(static mesh =>
                mesh.Indices.Select(index => mesh.Vertices[index].Position)
                    .Chunk(3)
                    .Sum(static corners => Vector3.Cross(corners[1] - corners[0], corners[2] - corners[0]).Length() / 2)
            );
}
