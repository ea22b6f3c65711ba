namespace GreyBastion.Ui;

/// <summary>A large picture of an item in front of turning rays.</summary>
public sealed class PrizeShowcase : Group
{
    /// <summary>The picture of an item, with rays of a colour.</summary>
    public PrizeShowcase(int itemId, Colour rays, float size = 190)
    {
        Height = size;
        Children =
        [
            new LightRays(rays, size * 1.2f),
            new Image
            {
                Picture = Sprites.GetSpriteDirectly(itemId),
                Width = size * 0.75f,
                Height = size * 0.75f,
            },
        ];
    }
}
