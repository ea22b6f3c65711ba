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
