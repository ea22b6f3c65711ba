namespace GreyBastion.Tests;

public class FreePlacesTests
{
    [Fact]
    public void A_crowd_of_names_spreads_without_jumping()
    {
        var places = new FreePlaces();
        var moves = new Vector2[8];
        for (var frame = 0; frame < 60; frame++)
        {
            places.Clear();
            for (var i = 0; i < moves.Length; i++)
            {
                // They sway a little, as names over fighters do.
                var name = new Box(600 + i * 9 + 2 * MathF.Sin(frame + i), 300 + i % 3 * 6, 120, 30);
                var move = places.MoveToFree(name, moves[i], 200);
                Assert.NotNull(move);
                Assert.True(frame == 0 || Vector2.Distance(moves[i], move.Value) < 20, $"Name {i} jumped");
                name = name with { Left = name.Left + move.Value.X, Top = name.Top + move.Value.Y };
                Assert.True(places.IsFree(name));
                places.Take(name);
                moves[i] = move.Value;
            }
        }
        Assert.Null(places.MoveToFree(new(620, 300, 120, 30), default, 20));
    }
}
