namespace GreyBastion.Art;

/// <summary>Vector icons for the interface, each drawn in a 24 × 24 square.</summary>
public static partial class Icons
{
    /// <summary>Currencies.</summary>
    public static readonly Icon Coin =
            new(
                new(new Outline().Circle(12, 12, 10)),
                new(new Outline().Circle(12, 12, 7.6f), 0.78f),
                new(new Outline().Polygon(new(12, 7.4f), new(15.2f, 12), new(12, 16.6f), new(8.8f, 12)))
            ),
        Gem =
            new(
                new(new Outline().Polygon(new(7, 3.5f), new(17, 3.5f), new(22, 9.5f), new(12, 21.5f), new(2, 9.5f)), 0.72f),
                new(new Outline().Polygon(new(7, 3.5f), new(17, 3.5f), new(16, 9.5f), new(8, 9.5f))),
                new(new Outline().Polygon(new(8, 9.5f), new(16, 9.5f), new(12, 21.5f)), 0.88f)
            ),
        Energy = new(new Outline().Polygon(new(13.5f, 1.5f), new(4, 13.5f), new(10.5f, 13.5f), new(9.5f, 22.5f), new(20, 9.5f), new(13, 9.5f))),
        Ticket =
            new(
                new(new Outline().Box(2, 6, 20, 12, 2).Circle(2, 12, 2.4f, true).Circle(22, 12, 2.4f, true)),
                new(new Outline().Box(14.4f, 7.6f, 1.4f, 2).Box(14.4f, 11, 1.4f, 2).Box(14.4f, 14.4f, 1.4f, 2), 0.4f)
            ),
        Soul =
            new(
                new Outline()
                    .MoveTo(12, 2)
                    .CurveTo(13, 7, 17, 10)
                    .CurveTo(20, 13, 18.5f, 17)
                    .CurveTo(16.5f, 22, 12, 22)
                    .CurveTo(7.5f, 22, 5.5f, 17)
                    .CurveTo(4, 12.5f, 8, 9.5f)
                    .CurveTo(9, 12, 10.6f, 12)
                    .CurveTo(9.4f, 6.5f, 12, 2)
                    .Close()
            );

    /// <summary>Navigation and actions.</summary>
    public static readonly Icon Left = new(new Outline().Stroke(2.6f, new(15, 5), new(8, 12), new(15, 19))),
        Right = new(new Outline().Stroke(2.6f, new(9, 5), new(16, 12), new(9, 19))),
        Up = new(new Outline().Stroke(2.6f, new(5, 15), new(12, 8), new(19, 15))),
        Down = new(new Outline().Stroke(2.6f, new(5, 9), new(12, 16), new(19, 9))),
        Waypoint = new(new Outline().Polygon(new(12, 2.5f), new(20, 21), new(12, 16.4f), new(4, 21))),
        Increase = new(new Outline().Polygon(new(12, 5), new(20, 18), new(4, 18))),
        Decrease = new(new Outline().Polygon(new(12, 19), new(4, 6), new(20, 6))),
        Back = new(new Outline().Stroke(2.4f, new(11, 5), new(4, 12), new(11, 19)).Stroke(2.4f, new(4.4f, 12), new(20, 12))),
        Cross = new(new Outline().Stroke(2.8f, new(5.5f, 5.5f), new(18.5f, 18.5f)).Stroke(2.8f, new(18.5f, 5.5f), new(5.5f, 18.5f))),
        Unticked = new(new Outline().Box(3.5f, 3.5f, 17, 17, 3).Box(5.6f, 5.6f, 12.8f, 12.8f, 1.4f, true)),
        Tick = new(new Outline().Stroke(3, new(4.5f, 12.5f), new(10, 18), new(19.5f, 6.5f))),
        Plus = new(new Outline().Stroke(2.8f, new(12, 4.5f), new(12, 19.5f)).Stroke(2.8f, new(4.5f, 12), new(19.5f, 12))),
        Minus = new(new Outline().Stroke(2.8f, new(4.5f, 12), new(19.5f, 12))),
        Menu = new(new Outline().Stroke(2.4f, new(4, 6), new(20, 6)).Stroke(2.4f, new(4, 12), new(20, 12)).Stroke(2.4f, new(4, 18), new(20, 18))),
        Play = new(new Outline().Polygon(new(6, 3.5f), new(20, 12), new(6, 20.5f))),
        Pause = new(new Outline().Box(5.5f, 4, 4.5f, 16, 1).Box(14, 4, 4.5f, 16, 1)),
        Retry =
            new(
                new(new Outline().Circle(12, 12.8f, 8.8f).Circle(12, 12.8f, 6.1f, true).Hole(new(12, 1), new(24, 1), new(24, 12.8f), new(12, 12.8f))),
                new(new Outline().Polygon(new(11.6f, 0.6f), new(18.4f, 5.6f), new(11.6f, 10.6f)))
            ),
        Swap =
            new(
                new Outline()
                    .Stroke(2.2f, new(4, 8), new(19, 8))
                    .Stroke(2.2f, new(15, 4), new(19, 8), new(15, 12))
                    .Stroke(2.2f, new(20, 16), new(5, 16))
                    .Stroke(2.2f, new(9, 12.4f), new(5, 16), new(9, 20))
            );

    /// <summary>States and symbols.</summary>
    public static readonly Icon Lock =
            new(
                new(new Outline().Circle(12, 8.6f, 5.8f).Circle(12, 8.6f, 3.5f, true), 0.8f),
                new(new Outline().Box(4, 9.6f, 16, 12.4f, 2.2f).Circle(12, 14.6f, 1.9f, true).Box(11.1f, 15.4f, 1.8f, 3.4f, 0, true))
            ),
        Unlocked =
            new(
                new(new Outline().Circle(12, 6.8f, 5.8f).Circle(12, 6.8f, 3.5f, true).Hole(new(13.4f, 7), new(20, 7), new(20, 14), new(13.4f, 14)), 0.8f),
                new(new Outline().Box(4, 9.6f, 16, 12.4f, 2.2f).Circle(12, 14.6f, 1.9f, true))
            ),
        Star = new(StarShape(12, 12.6f, 11, 4.7f, 5)),
        Info = new(new Outline().Circle(12, 12, 10).Circle(12, 7.2f, 1.5f, true).Box(10.7f, 10.2f, 2.6f, 7.6f, 0.6f, true)),
        Warning = new(new Outline().Polygon(new(12, 2.5f), new(23, 21.5f), new(1, 21.5f)).Box(10.8f, 9, 2.4f, 6.4f, 0.6f, true).Circle(12, 18, 1.4f, true)),
        Clock = new(new Outline().Circle(12, 12, 10).Circle(12, 12, 7.8f, true).Stroke(2, new(12, 7), new(12, 12.4f), new(15.4f, 14.4f))),
        Eye =
            new(
                new Outline().MoveTo(1.5f, 12).CurveTo(12, 0.5f, 22.5f, 12).CurveTo(12, 23.5f, 1.5f, 12).Close().Circle(12, 12, 4.4f, true).Circle(12, 12, 2.3f)
            ),
        Sound =
            new(
                new Outline()
                    .Polygon(new(2, 8.6f), new(6.4f, 8.6f), new(12, 3.6f), new(12, 20.4f), new(6.4f, 15.4f), new(2, 15.4f))
                    .Stroke(2, new(15.4f, 8.4f), new(16.8f, 12), new(15.4f, 15.6f))
                    .Stroke(2, new(18.8f, 5.6f), new(21.2f, 12), new(18.8f, 18.4f))
            ),
        Mail = new(new(new Outline().Box(2, 5, 20, 14, 2), 0.74f), new(new Outline().Polygon(new(2.6f, 5.2f), new(21.4f, 5.2f), new(12, 13.4f)))),
        Gift =
            new(
                new(new Outline().Box(3, 11, 18, 11, 1.5f), 0.78f),
                new(new Outline().Box(2, 6.6f, 20, 4.6f, 1)),
                new(new Outline().Box(10.4f, 6.6f, 3.2f, 15.4f), 0.5f),
                new(new Outline().Circle(8.4f, 4.6f, 3).Circle(8.4f, 4.6f, 1.3f, true).Circle(15.6f, 4.6f, 3).Circle(15.6f, 4.6f, 1.3f, true))
            ),
        Trophy =
            new(
                new(new Outline().Circle(12, 7, 9).Circle(12, 7, 7, true).Hole(new(2, -3), new(22, -3), new(22, 4), new(2, 4)), 0.7f),
                new(
                    new Outline()
                        .MoveTo(5.6f, 2.5f)
                        .LineTo(18.4f, 2.5f)
                        .CurveTo(18.4f, 14, 12, 14.6f)
                        .CurveTo(5.6f, 14, 5.6f, 2.5f)
                        .Close()
                        .Box(10.8f, 13, 2.4f, 5)
                        .Box(7, 18, 10, 3.4f, 1)
                )
            ),
        Skull =
            new(
                new Outline()
                    .MoveTo(12, 2)
                    .CurveTo(21.4f, 2, 21.4f, 11)
                    .CurveTo(21.4f, 14.6f, 17.6f, 16.6f)
                    .LineTo(17.6f, 21.5f)
                    .LineTo(6.4f, 21.5f)
                    .LineTo(6.4f, 16.6f)
                    .CurveTo(2.6f, 14.6f, 2.6f, 11)
                    .CurveTo(2.6f, 2, 12, 2)
                    .Close()
                    .Circle(8, 11.6f, 2.5f, true)
                    .Circle(16, 11.6f, 2.5f, true)
                    .Hole(new(12, 13.8f), new(13.4f, 16.6f), new(10.6f, 16.6f))
                    .Box(9.3f, 18.4f, 1.1f, 3.2f, 0, true)
                    .Box(13.6f, 18.4f, 1.1f, 3.2f, 0, true)
            );

    /// <summary>Places and pages.</summary>
    public static readonly Icon Gear = new(Cog()),
        Bag =
            new(
                new(new Outline().Circle(12, 6.4f, 4.8f).Circle(12, 6.4f, 2.9f, true), 0.75f),
                new(new Outline().MoveTo(5, 7).LineTo(19, 7).CurveTo(22, 15, 21, 21).CurveTo(12, 23, 3, 21).CurveTo(2, 15, 5, 7).Close()),
                new(new Outline().Box(7.6f, 13, 8.8f, 5.4f, 1.2f), 0.62f)
            ),
        Home =
            new(
                new Outline()
                    .Polygon(new(12, 2), new(23, 12), new(19.6f, 12), new(19.6f, 21.5f), new(4.4f, 21.5f), new(4.4f, 12), new(1, 12))
                    .Box(9.8f, 14, 4.4f, 7.6f, 0, true)
            ),
        Tower =
            new(
                new(new Outline().Polygon(new(6, 8), new(18, 8), new(19.4f, 22), new(4.6f, 22)), 0.8f),
                new(new Outline().Box(4.6f, 4.6f, 14.8f, 3.6f).Box(4.6f, 1.8f, 3.2f, 3).Box(10.4f, 1.8f, 3.2f, 3).Box(16.2f, 1.8f, 3.2f, 3)),
                new(new Outline().Box(10.4f, 15.6f, 3.2f, 6.4f, 1.6f).Box(11, 10.2f, 2, 3), 0.35f)
            ),
        Cart =
            new(
                new Outline()
                    .Stroke(2.2f, new(1.6f, 3.6f), new(5, 3.6f), new(8, 15.6f), new(18.6f, 15.6f), new(21.4f, 7))
                    .Polygon(new(5.6f, 6), new(21.8f, 6), new(19, 15.6f), new(8, 15.6f))
                    .Circle(9.6f, 20, 1.9f)
                    .Circle(17.2f, 20, 1.9f)
            ),
        Person = new(new Outline().Circle(12, 7.4f, 5).MoveTo(2.6f, 21.6f).CurveTo(3, 14, 12, 14).CurveTo(21, 14, 21.4f, 21.6f).Close()),
        People =
            new(
                new(new Outline().Circle(17, 8, 3.8f).MoveTo(11, 20).CurveTo(11, 13.6f, 17, 13.6f).CurveTo(23, 13.6f, 23, 20).Close(), 0.62f),
                new(new Outline().Circle(8.6f, 7.6f, 4.3f).MoveTo(1, 20.6f).CurveTo(1, 13.6f, 8.6f, 13.6f).CurveTo(16.2f, 13.6f, 16.2f, 20.6f).Close())
            ),
        Map =
            new(
                new(new Outline().Polygon(new(2, 5), new(8.6f, 2.6f), new(8.6f, 19), new(2, 21.4f))),
                new(new Outline().Polygon(new(8.6f, 2.6f), new(15.4f, 5), new(15.4f, 21.4f), new(8.6f, 19)), 0.66f),
                new(new Outline().Polygon(new(15.4f, 5), new(22, 2.6f), new(22, 19), new(15.4f, 21.4f)))
            ),
        Book =
            new(
                new(new Outline().MoveTo(12, 20.6f).CurveTo(7, 18, 2, 19.6f).LineTo(2, 4).CurveTo(7, 2.4f, 12, 5).Close()),
                new(new Outline().MoveTo(12, 5).CurveTo(17, 2.4f, 22, 4).LineTo(22, 19.6f).CurveTo(17, 18, 12, 20.6f).Close(), 0.74f)
            );

    /// <summary>Equipment slots.</summary>
    public static readonly Icon Helmet =
            new(
                new(
                    new Outline()
                        .MoveTo(3, 14)
                        .CurveTo(3, 2, 12, 2)
                        .CurveTo(21, 2, 21, 14)
                        .LineTo(21, 21.5f)
                        .LineTo(15.6f, 21.5f)
                        .LineTo(14.4f, 13.6f)
                        .LineTo(9.6f, 13.6f)
                        .LineTo(8.4f, 21.5f)
                        .LineTo(3, 21.5f)
                        .Close()
                ),
                new(new Outline().Box(11, 2.4f, 2, 9.6f, 1), 0.55f)
            ),
        Chest =
            new(
                new(
                    new Outline()
                        .MoveTo(8, 2.5f)
                        .CurveTo(12, 7, 16, 2.5f)
                        .LineTo(22.5f, 6)
                        .LineTo(20.4f, 12.4f)
                        .LineTo(18.4f, 11.6f)
                        .LineTo(18, 21.5f)
                        .LineTo(6, 21.5f)
                        .LineTo(5.6f, 11.6f)
                        .LineTo(3.6f, 12.4f)
                        .LineTo(1.5f, 6)
                        .Close()
                ),
                new(new Outline().Box(11.3f, 7.4f, 1.4f, 14, 0.4f), 0.55f)
            ),
        Legs =
            new(
                new(new Outline().Polygon(new(5, 2), new(19, 2), new(20.4f, 22), new(14, 22), new(12, 9.6f), new(10, 22), new(3.6f, 22))),
                new(new Outline().Box(5, 2, 14, 2.8f), 0.6f)
            ),
        Cloak =
            new(
                new(
                    new Outline()
                        .MoveTo(8, 2.5f)
                        .CurveTo(12, 5.4f, 16, 2.5f)
                        .CurveTo(20, 10, 22.4f, 20)
                        .CurveTo(17, 23, 12, 20.4f)
                        .CurveTo(7, 23, 1.6f, 20)
                        .CurveTo(4, 10, 8, 2.5f)
                        .Close()
                ),
                new(new Outline().Polygon(new(12, 6), new(13.2f, 20.6f), new(10.8f, 20.6f)), 0.55f)
            ),
        Shoe =
            new(
                new Outline()
                    .MoveTo(4, 4)
                    .LineTo(12, 4)
                    .LineTo(12.6f, 11)
                    .CurveTo(21, 12, 22, 17.4f)
                    .LineTo(22, 20.5f)
                    .LineTo(3, 20.5f)
                    .CurveTo(5, 12, 4, 4)
                    .Close()
            ),
        Glove =
            new(
                new Outline()
                    .MoveTo(7.4f, 22)
                    .LineTo(7, 15.6f)
                    .CurveTo(3, 12, 2.6f, 9.4f)
                    .CurveTo(3.8f, 7, 6.4f, 10)
                    .LineTo(6.4f, 4)
                    .CurveTo(7.8f, 2, 9.2f, 4)
                    .CurveTo(10.8f, 1, 12.4f, 3)
                    .CurveTo(14.2f, 1, 15.6f, 3.6f)
                    .CurveTo(17.6f, 2.4f, 18.6f, 5)
                    .LineTo(18.6f, 13)
                    .CurveTo(18, 16, 17, 17)
                    .LineTo(17, 22)
                    .Close()
            ),
        Ring =
            new(
                new(new Outline().Circle(12, 14.6f, 7.8f).Circle(12, 14.6f, 5.2f, true), 0.8f),
                new(new Outline().Polygon(new(8.6f, 1.8f), new(15.4f, 1.8f), new(17.2f, 4.8f), new(12, 9.6f), new(6.8f, 4.8f)))
            ),
        Necklace =
            new(
                new(new Outline().Circle(12, 5, 10).Circle(12, 5, 8.2f, true).Hole(new(0, -6), new(24, -6), new(24, 3), new(0, 3)), 0.8f),
                new(new Outline().Polygon(new(12, 13), new(16, 17.4f), new(12, 22.6f), new(8, 17.4f)))
            ),
        Glasses =
            new(
                new Outline()
                    .Box(1.6f, 8, 9, 8, 3)
                    .Box(13.4f, 8, 9, 8, 3)
                    .Box(3.6f, 10, 5, 4, 1.6f, true)
                    .Box(15.4f, 10, 5, 4, 1.6f, true)
                    .Box(10, 9.6f, 4, 1.8f)
            );

    /// <summary>All icons with their names.</summary>
    public static IEnumerable<(string Name, Icon Icon)> All =>
        typeof(Icons).GetFields().Where(static icon => icon.FieldType == typeof(Icon)).Select(static icon => (icon.Name, (Icon)icon.GetValue(null)!));

    private static Outline StarShape(float x, float y, float outer, float inner, int points)
    {
        var corners = new Vector2[points * 2];
        for (var i = 0; i < corners.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / points);
            corners[i] = new Vector2(x + sin * (i % 2 == 0 ? outer : inner), y - cos * (i % 2 == 0 ? outer : inner));
        }
        return new Outline().Polygon(corners);
    }

    private static Outline Cog()
    {
        const int Teeth = 8;
        var corners = new Vector2[Teeth * 4];
        for (var i = 0; i < corners.Length; i++)
        {
            var radius = i % 4 is 1 or 2 ? 11f : 8.2f;
            var angle =
                (
                    i / 4
                    + (i % 4) switch
                    {
                        0 => -0.3f,
                        1 => -0.19f,
                        2 => 0.19f,
                        _ => 0.3f,
                    }
                )
                * MathF.Tau
                / Teeth;
            corners[i] = new(12 + radius * MathF.Sin(angle), 12 - radius * MathF.Cos(angle));
        }
        return new Outline().Polygon(corners).Circle(12, 12, 3.7f, true);
    }
}
