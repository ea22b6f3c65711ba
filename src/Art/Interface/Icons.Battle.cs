namespace GreyBastion.Art;

public static partial class Icons
{
    /// <summary>Combat actions.</summary>
    public static readonly Icon Sword =
            new(
                new(new Outline().Polygon(new(21.5f, 2.5f), new(20.6f, 7.6f), new(10.4f, 16.6f), new(7.4f, 13.6f), new(16.4f, 3.4f))),
                new(new Outline().Stroke(2.6f, new(4.6f, 12.2f), new(11.8f, 19.4f)).Stroke(2.8f, new(7.6f, 16.4f), new(3.4f, 20.6f)), 0.7f)
            ),
        Hammer =
            new(
                new(new Outline().Stroke(2.8f, new(4, 20), new(13, 11)), 0.7f),
                new(new Outline().Polygon(new(8.6f, 6.8f), new(13.2f, 2.2f), new(21.8f, 10.8f), new(17.2f, 15.4f)))
            ),
        Shield =
            new(
                new(
                    new Outline()
                        .MoveTo(12, 1.6f)
                        .CurveTo(16, 4.6f, 21, 4.8f)
                        .CurveTo(21.6f, 16.6f, 12, 22.4f)
                        .CurveTo(2.4f, 16.6f, 3, 4.8f)
                        .CurveTo(8, 4.6f, 12, 1.6f)
                        .Close(),
                    0.62f
                ),
                new(new Outline().Polygon(new(13.4f, 5.6f), new(7.4f, 13.2f), new(11.4f, 13.2f), new(10.4f, 18.8f), new(16.6f, 10.6f), new(12.6f, 10.6f)))
            ),
        Roll =
            new(
                new(new Outline().Circle(13.4f, 12.4f, 8.6f).Circle(13.4f, 12.4f, 5.7f, true).Hole(new(13.4f, 12.4f), new(25, 12.4f), new(25, 25), new(8, 25))),
                new(new Outline().Polygon(new(17.4f, 11.8f), new(24.4f, 11.8f), new(20.9f, 17.6f))),
                new(
                    new Outline()
                        .Stroke(1.9f, new(1.2f, 8), new(4, 8))
                        .Stroke(1.9f, new(0.9f, 12.4f), new(3, 12.4f))
                        .Stroke(1.9f, new(1.2f, 16.8f), new(4, 16.8f)),
                    0.7f
                ),
                new(new Outline().Circle(13.4f, 12.4f, 2.7f), 0.8f)
            ),
        Heart =
            new(
                new Outline()
                    .MoveTo(12, 21.5f)
                    .CurveTo(1, 13.5f, 2, 8)
                    .CurveTo(3, 3, 7.4f, 3)
                    .CurveTo(10.6f, 3, 12, 6.4f)
                    .CurveTo(13.4f, 3, 16.6f, 3)
                    .CurveTo(21, 3, 22, 8)
                    .CurveTo(23, 13.5f, 12, 21.5f)
            ),
        Rage = new(new(StarShape(12, 12, 11.4f, 6.4f, 9), 0.66f), new(StarShape(12, 12, 6.6f, 3.4f, 9))),
        Sprint =
            new(
                new(new Outline().Stroke(2.8f, new(4.4f, 5.4f), new(11, 12), new(4.4f, 18.6f)), 0.7f),
                new(new Outline().Stroke(2.8f, new(12, 5.4f), new(18.6f, 12), new(12, 18.6f)))
            ),
        Aim =
            new(
                new Outline()
                    .Circle(12, 12, 8.4f)
                    .Circle(12, 12, 6.2f, true)
                    .Circle(12, 12, 1.9f)
                    .Stroke(2.2f, new(12, 1.4f), new(12, 5))
                    .Stroke(2.2f, new(12, 19), new(12, 22.6f))
                    .Stroke(2.2f, new(1.4f, 12), new(5, 12))
                    .Stroke(2.2f, new(19, 12), new(22.6f, 12))
            ),
        Bullets =
            new(
                new(Bullet(1.8f).Add(Bullet(9.2f)).Add(Bullet(16.6f))),
                new(new Outline().Box(1.8f, 18.6f, 5.6f, 2.6f, 0.6f).Box(9.2f, 18.6f, 5.6f, 2.6f, 0.6f).Box(16.6f, 18.6f, 5.6f, 2.6f, 0.6f), 0.66f)
            ),
        Potion =
            new(
                new(new Outline().Box(9.4f, 1.6f, 5.2f, 3, 0.8f), 0.7f),
                new(
                    new Outline()
                        .MoveTo(9.8f, 5.4f)
                        .LineTo(14.2f, 5.4f)
                        .LineTo(14.2f, 9)
                        .CurveTo(20, 12, 19, 17.6f)
                        .CurveTo(17.6f, 22.4f, 12, 22.4f)
                        .CurveTo(6.4f, 22.4f, 5, 17.6f)
                        .CurveTo(4, 12, 9.8f, 9)
                        .Close()
                )
            );

    private static Outline Bullet(float x) =>
        new Outline()
            .MoveTo(x, 17.6f)
            .LineTo(x, 9)
            .CurveTo(x + 0.4f, 4.6f, x + 2.8f, 2.6f)
            .CurveTo(x + 5.2f, 4.6f, x + 5.6f, 9)
            .LineTo(x + 5.6f, 17.6f)
            .Close();
}
