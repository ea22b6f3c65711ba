using GreyBastion.Art;

namespace GreyBastion.Ui;

/// <summary>The three stars of a mission.</summary>
public sealed class StarRow : Row
{
    /// <summary>Three unlit stars.</summary>
    public StarRow(float size = 18)
        : base(2) => AddRange(Enumerable.Range(0, 3).Select(_ => Star(false, size)));

    /// <summary>A lit or unlit star.</summary>
    public static Image Star(bool isLit, float size) => new(Icons.Star, TintOf(isLit), size);

    /// <summary>Lights as many stars as a score is worth.</summary>
    public void FillStar(int score)
    {
        foreach (var (index, star) in Children.OfType<Image>().Index())
            star.Tint = TintOf(index < MissionRules.StarsOf(score));
    }

    private static Colour TintOf(bool isLit) => isLit ? Style.Price : Style.Dim.Fade(0.4f);
}
