namespace GreyBastion.Game;

/// <summary>Chooses which of the player's emotes the emote button plays.</summary>
public sealed class EmotePicker : DialogPage
{
    private const int Columns = 9;
    private const float TileWidth = 104,
        TileHeight = 104;

    /// <summary>A tile for each emote that the player owns.</summary>
    public EmotePicker()
        : base(ShopTexts.YourEmotes, Math.Clamp(Owned.Count(), 4, Columns) * (TileWidth + Style.Space) + 56)
    {
        Content =
        [
            new Note(ShopTexts.AboutEmotes, Style.Body) { Align = Align.Centre },
            new Column(Style.Space)
            {
                Children =
                [
                    .. Owned.Chunk(Columns).Select(static row => new Row(Style.Space, Align.Centre) { Children = [.. row.Select(Tile)] }),
                ],
            },
        ];
        Buttons =
        [
            new TextButton(CommonTexts.Ok)
            {
                IsMain = true,
                Width = 200,
                Clicked = Close,
            },
        ];
    }

    /// <summary>The card that leads here from the store.</summary>
    public static Offer Entry =>
        new(
            ShopTexts.YourEmotes,
            [.. Owned.Take(3).Select(static emote => Goods.Of(Goods.FirstEmote + emote))],
            static () => new EmotePicker().Open()
        )
        {
            Terms = ShopTexts.ChooseEmote,
            Detail = static () => Goods.FirstEmote + Profile.userPVPCurrentEmoji,
        };

    private static UserProfile Profile => SaveDataManager.GetProfile();

    private static IEnumerable<int> Owned =>
        Profile.userPVPEmoji.Where(static owned => owned.Value > 0).Select(static owned => (int)owned.Key);

    private static ChoiceTile Tile(int emote) =>
        new(() => Profile.userPVPCurrentEmoji == emote, () => Choose(emote))
        {
            Grow = null,
            Width = TileWidth,
            Height = TileHeight,
            Children =
            [
                new Row(0, Align.Centre)
                {
                    Children =
                    [
                        new Image
                        {
                            Picture = Sprites.GetSpriteDirectly(Goods.FirstEmote + emote),
                            Width = 64,
                            Height = 64,
                        },
                    ],
                },
                new Label(Goods.FirstEmote + emote, Style.Small)
                {
                    Align = Align.Centre,
                    Wraps = false,
                    MinTextSize = Style.Tiny,
                },
            ],
        };

    private static void Choose(int emote)
    {
        Profile.userPVPCurrentEmoji = emote;
        SaveDataManager.SaveUserProfile_Locally();
    }
}
