using GreyBastion.Desktop;

namespace GreyBastion.Tests;

/// <summary>Places that a fighter gets into but not out of. <c>./bench pockets</c> searches all rooms.</summary>
public class PocketTests
{
    [Theory]
    [InlineData(0.9f, false)] // Everybody walks through.
    [InlineData(0.3f, false)] // Nobody gets in.
    [InlineData(0.5f, true)] // A run gets him in, but there is no room for a run back.
    public void A_gap_of_nearly_a_fighters_width_before_a_hollow_is_found(float gap, bool isPocket)
    {
        using var host = new HeadlessHost(() =>
        {
            AddBox(new(10, -0.5f, 10), new(20, 1, 20));
            foreach (var (x, z, width, depth) in new[] { (10f, 0.5f, 20f, 1f), (10, 19.5f, 20, 1), (0.5f, 10, 1, 20), (19.5f, 10, 1, 20) })
                AddBox(new(x, 1, z), new(width, 2, depth));
            // Two long boxes cut a strip off the room.
            AddBox(new(5.5f - gap / 2, 1, 15), new(9, 2, 1));
            AddBox(new(14.5f + gap / 2, 1, 15), new(9, 2, 1));
        });
        host.Run(0.05f);
        Assert.Equal(isPocket, PocketFinder.Find(new(10, 0, 5), Vector3.Zero, new(20, 0, 20), Layers.Obstacles).Count > 0);
    }

    [Theory]
    [InlineData(400304, 1)] // a chest beside a prop
    [InlineData(401504, 1)] // crates beside a prop
    [InlineData(400905, 2)] // windows in a corner
    [InlineData(401401, 1)] // a landmark on a stage
    public void A_generated_room_has_no_pocket(int room, int seed) => Assert.Empty(PocketBench.FindIn(room, seed));

    [Theory]
    [InlineData(MapManager.Basement)]
    [InlineData(MapManager.Street)]
    public void A_place_laid_out_by_hand_has_no_pocket(int place) => Assert.Empty(PocketBench.FindAt(place));

    private static void AddBox(Vector3 centre, Vector3 size) =>
        World.Current.Add(new SceneObject("Box") { LocalPosition = centre, Components = [new BoxCollider { Size = size }] });
}
