namespace GreyBastion.Art;

public static partial class Icons
{
    /// <summary>What hands do in a fight.</summary>
    public static readonly Icon
        Sword = new(new(new Outline().Polygon(new(21.5f, 2.5f), new(20.6f, 7.6f), new(10.4f, 16.6f), new(7.4f, 13.6f), new(16.4f, 3.4f))), new(new Outline().Stroke(2.6f, new(4.6f, 12.2f), new(11.8f, 19.4f)).Stroke(2.8f, new(7.6f, 16.4f), new(3.4f, 20.6f)), 0.7f)),
        Potion = new(new(new Outline().Box(9.4f, 1.6f, 5.2f, 3, 0.8f), 0.7f), new(new Outline().MoveTo(9.8f, 5.4f).LineTo(14.2f, 5.4f).LineTo(14.2f, 9).CurveTo(20, 12, 19, 17.6f).CurveTo(17.6f, 22.4f, 12, 22.4f).CurveTo(6.4f, 22.4f, 5, 17.6f).CurveTo(4, 12, 9.8f, 9).Close()));
}
