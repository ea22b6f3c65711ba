namespace GreyBastion.Game;

/// <summary>Sparks that fly off a horizontal line. They are a function of time, so nothing of them outlives a result.</summary>
internal static class SparkLine
{
    private const int Count = 60;
    private const float Life = 0.8f,
        Speed = 110;

    /// <summary>Draws sparks that are born over <paramref name="duration"/> seconds, each where <paramref name="source"/> is at that part of it.</summary>
    public static void Draw(Painter painter, float age, float duration, Func<float, Vector2> source)
    {
        for (var spark = 0; spark < Count; spark++)
        {
            var birth = (float)spark / Count;
            var life = (age - birth * duration) / Life;
            if (life is < 0 or > 1)
                continue;

            // The golden angle spreads the sparks evenly without a random generator.
            var (sin, cos) = MathF.SinCos(spark * 2.4f);
            var at = source(birth) + new Vector2(cos, sin) * Speed * Ease.OutQuad(life) * (0.3f + spark % 5 * 0.15f);
            var size = 7 * (1 - life) + 1;
            painter.Fill(new(at.X - size / 2, at.Y - size / 2, size, size), Style.Price.Fade(1 - life * life), null, size / 2);
        }
    }
}
