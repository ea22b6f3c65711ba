namespace GreyBastion.Game;

/// <summary>The poster page: one large picture.</summary>
public sealed class ShowNotice : DialogPage
{
    private const float PosterWidth = 800;
    private const float PosterHeight = 450;

    /// <summary>A page with a poster.</summary>
    public ShowNotice(Picture poster)
        : base(DialogTexts.Notice, PosterWidth + 56) =>
        Content = [
            new Image
            {
                Picture = poster,
                Width = PosterWidth,
                Height = PosterHeight,
            },
        ];

    /// <summary>Shows "poster1.jpg" and so on from the player's folder; false when the file is missing or no picture.</summary>
    public static bool ShowPoster(int number)
    {
        if (World.Current.Files.Read($"poster{number}.jpg") is not { } file || Picture.Decode(file) is not { } poster)
            return false;
        new ShowNotice(poster).Open();
        return true;
    }

    [PageSample]
    private static void Sample() => new ShowNotice(InterfaceManager.GetBossIconDirectly(0)!).Open();
}
