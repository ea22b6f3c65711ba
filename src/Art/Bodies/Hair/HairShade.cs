/*
 * Darkens the skin of the forehead and temples near hair, using a grid of marks by angle around
 * the head. LockBuilder calls Cover while it lays locks; afterwards HairSculptor calls Add, which
 * turns the marks into a sheet of partly covering points. Add blurs the marks in place, so it must
 * follow the last Cover and run once.
 */
namespace GreyBastion.Art;

/// <summary>The soft shade that hair throws on the forehead and the temples below it.</summary>
internal sealed class HairShade(Scalp scalp)
{
    private const int Columns = 37,
        Rows = 17;
    private const float Widest = 84,
        Lowest = -14,
        Highest = 38,
        Strength = 0.6f;

    // Where hair lies near the skin, by degrees to the side and up.
    private readonly float[] hair = new float[Columns * Rows];

    /// <summary>Notes a place that hair covers.</summary>
    public void Cover(Vector3 at)
    {
        var direction = Vector3.Normalize(at - scalp.Middle);
        // Columns lie 4.67 degrees apart and rows 3.25, so 0 degrees aside and 12 up gives column
        // 18, row 8.
        var (column, row) = (
            (int)MathF.Round((MathF.Atan2(direction.X, direction.Z) * 180 / MathF.PI / Widest + 1) / 2 * (Columns - 1)),
            (int)MathF.Round((Scalp.Up(direction) - Lowest) / (Highest - Lowest) * (Rows - 1))
        );
        for (var c = Math.Max(0, column - 1); c <= Math.Min(Columns - 1, column + 1); c++)
            if (row is >= 0 and < Rows)
                hair[c * Rows + row] = 1;
    }

    /// <summary>Lays it on the skin.</summary>
    public void Add(Sculpture sculpture, Colour skin)
    {
        for (var pass = 0; pass < 5; pass++)
            Blur();
        var shade = new Surface(skin.Mix(Colour.Hex(0x2C1E18), 0.41f), 0.9f, 0, 0, Grain.Skin);
        var points = new StrandPoint[hair.Length];
        for (var i = 0; i < points.Length; i++)
        {
            // The whole-number division by Rows comes first and gives the column, since the grid
            // is stored column by column.
            var (around, part) = ((i / Rows * 2f / (Columns - 1) - 1) * Widest, i % Rows / (Rows - 1f));
            var n = Scalp.Direction(around, float.Lerp(Lowest, Highest, part));
            var cover = Math.Clamp(hair[i] * 1.3f, 0, 1);
            // It runs out on all sides.
            cover *= Math.Clamp(MathF.Min(part * 4, (1 - part) * 4), 0, 1) * Math.Clamp((1 - MathF.Abs(around) / Widest) * 6, 0, 1);
            points[i] = new(scalp.On(n, 0.0007f), n, shade, 1, new(0.02f, 0.02f), cover * Strength);
        }
        sculpture.Strands.AddBelow(points, Rows, SkinningMode.Painted);
    }

    private void Blur()
    {
        // Without a copy, cells already blurred would feed into their neighbours.
        var before = hair.ToArray();
        for (var column = 0; column < Columns; column++)
        for (var row = 0; row < Rows; row++)
        {
            float At(int c, int r) => before[Math.Clamp(c, 0, Columns - 1) * Rows + Math.Clamp(r, 0, Rows - 1)];
            // The weights add up to 6 and edge cells repeat themselves, so evenly covered areas
            // keep their value.
            hair[column * Rows + row] = (At(column, row) * 2 + At(column - 1, row) + At(column + 1, row) + At(column, row - 1) + At(column, row + 1)) / 6;
        }
    }
}
