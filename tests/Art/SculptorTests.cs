namespace GreyBastion.Tests;

/// <summary>A ball with a finely made finger and a cap, whose true shape is known.</summary>
public class SculptorTests
{
    private const float Radius = 0.2f,
        Finger = 0.012f,
        Cloth = 0.01f,
        Brim = 0.1f;

    private static readonly Vector3 centre = new(0, 1, 0),
        tip = new(0.35f, 1, 0);
    private static readonly Surface skin = new(Colour.White),
        wool = new(Colour.Black);

    [Fact]
    public void Every_version_of_a_sculpture_is_closed_and_keeps_its_shape_and_its_seams()
    {
        var sculpture = new Sculpture();
        sculpture.Layer();
        sculpture.Ball(new(skin), centre, Radius);
        sculpture.Cone(new(skin, Blend: 0.002f, Detail: 2), centre, tip, Finger, Finger);
        sculpture.Coat(wool, Cloth);
        sculpture.Box(new(wool, Mode: StrokeMode.Keep), centre + new Vector3(0, Brim + 0.5f, 0), Vector3.One, 0.001f);

        var mesh = SculptureMesher.Build(sculpture, Humanoid.Standard, new(0.03f, 2), 0, 1000, 500, 250);

        foreach (var (version, most) in ((MeshData, int)[])[(mesh, 1000), (mesh.Lods[0], 500), (mesh.Lods[1], 250)])
        {
            var places = version.Indices.Select(i => version.Vertices[i].Position).ToArray();
            var edges = places.Select((from, i) => (From: from, To: places[i % 3 == 2 ? i - 2 : i + 1])).ToHashSet();
            Assert.All(edges, edge => Assert.Contains((edge.To, edge.From), edges));
            Assert.InRange(version.Vertices.Length, most * 0.8f, most * 1.2f);
            Assert.InRange(version.Bounds.High.X, tip.X, tip.X + Finger + 0.001f);
            var volume = places.Chunk(3).Sum(corners => Vector3.Dot(corners[0], Vector3.Cross(corners[1], corners[2]))) / 6;
            Assert.InRange(volume / (4 / 3f * MathF.PI * Radius * Radius * Radius), 0.97f, 1.06f);
            Assert.All(
                version.Vertices,
                vertex =>
                    Assert.True(
                        MathF.Abs(vertex.Position.Y - centre.Y - Brim) < 0.015f
                            || vertex.Surface == (vertex.Position.Y > centre.Y + Brim ? wool : skin)
                    )
            );
        }
    }

    [Fact]
    public void Bodies_built_side_by_side_are_like_those_built_one_after_another()
    {
        static Figure[] Make() =>
            [.. Enumerable.Range(101, 6).Select(static hair => Figures.Uncached(new() { Hair = hair, Female = hair % 2 == 0 }))];
        var together = new MeshData[6];

        Make().AsParallel().Select(static (figure, i) => (figure.Shape.Rough, i)).ForAll(made => together[made.i] = made.Rough);

        foreach (var (figure, mesh) in Make().Zip(together))
        {
            Assert.Equal(figure.Shape.Rough.Indices, mesh.Indices);
            Assert.Equal(figure.Shape.Rough.Vertices, mesh.Vertices);
        }
    }
}
