using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>One draw of a store: its best prizes, its odds, and the buttons that buy it.</summary>
public sealed class DrawOfferCard : Section
{
    private readonly DrawOffer offer;
    private readonly Action<List<GameItem>> drawn;

    /// <param name="offer">The draw.</param>
    /// <param name="drawn">Receives the prizes.</param>
    public DrawOfferCard(DrawOffer offer, Action<List<GameItem>> drawn)
    {
        (this.offer, this.drawn, Layout) = (offer, drawn, Layout.Column(8));
        RarityType[] rarities = [.. Enum.GetValues<RarityType>().Where(rarity => offer.CountDrawChance(rarity) > 0).OrderDescending()];
        var colour = RarityColor.ConvertRarityToColor(rarities[0]);
        (Colour, LowerColour, Line) = (Style.Glass.Mix(colour, 0.16f), Style.Glass, colour.Fade(0.45f));
        AddRange([
            new Heading(DrawTexts.NormalDraw + (int)offer.Kind) { Align = Align.Centre },
            new Note(Contents()) { Align = Align.Centre, Height = 38 },
            Showcase([.. offer.Prizes(rarities[0])], colour),
            .. RateUp(rarities[0]),
            new Column(4) { Children = [.. rarities.Select(Odds)] },
            new Note(Promise())
            {
                Align = Align.Centre,
                Colour = Style.Price,
                Height = 22,
            },
            .. Buttons(),
        ]);
    }

    private static UserProfile Profile => SaveDataManager.GetProfile();

    private bool IsIntro => offer.IntroStepAfter(Profile) != null;

    private static Group Showcase(GameItem[] prizes, Colour colour)
    {
        var showcase = new Group
        {
            Grow = 1,
            Clips = true,
            Children = [new LightRays(colour.Fade(0.5f), 210)],
        };
        foreach (var (index, prize) in Enumerable.Range(0, 3).Select(place => (place, prizes[place * prizes.Length / 3])).Reverse())
        {
            var (side, size) = index switch
            {
                0 => (0, 150),
                1 => (-1, 96),
                _ => (1, 96),
            };
            showcase.Add(
                new Image
                {
                    Picture = Sprites.GetSpriteDirectly(prize),
                    Width = size,
                    Height = size,
                    Offset = new(86 * side, side == 0 ? 0 : -14),
                    Opacity = side == 0 ? 1 : 0.7f,
                }
            );
        }
        return showcase;
    }

    private Text Contents()
    {
        var (lowest, highest) = offer.LevelsFor(StaticHelper.GetCurrentWarrior());
        return GameLanguageManager.Format(
            offer.IsRune ? DrawTexts.GivesRune
                : offer.Kind == DrawKind.SpecialPool ? DrawTexts.GivesPoolWeapon
                : offer.Shop == BuyShopType.Accessory ? DrawTexts.GivesJewelry
                : DrawTexts.GivesAnything,
            ("<VALUE>", $"{Math.Clamp(lowest, 1, CommonUtil.MaxLevelWarrior)}-{Math.Min(highest, CommonUtil.MaxLevelWarrior)}"),
            ("<KIND>", string.Join(", ", DrawOffer.PoolKinds.Select(static kind => (Text)CommonTexts.Weapon(kind))))
        );
    }

    private Text Promise() =>
        IsIntro ? DrawTexts.FirstIsFree
        : offer.Kind == DrawKind.Premium ? GameLanguageManager.Format(DrawTexts.Guarantee, ("<VALUE>", offer.BulkCount))
        : offer.Kind == DrawKind.SpecialPool ? GameLanguageManager.Format(DrawTexts.PoolGuarantee, ("<VALUE>", offer.BulkCount))
        : "";

    private IEnumerable<Element> RateUp(RarityType top)
    {
        if (offer.RateUp is not { } period)
            yield break;
        var rate = GameLanguageManager.Format(
            DrawTexts.RateUp,
            ("<RARITY>", RarityColor.ConvertRarityToString(top)),
            ("<NUM>", period.rateUpScale)
        );
        yield return Countdown($"{rate}   {(Text)DrawTexts.TimeLeft}:", period.endDate - VL_TimeUtils.Now);
    }

    private static QP_CountDownLabel Countdown(Text prefix, TimeSpan left)
    {
        var label = new QP_CountDownLabel
        {
            preFix = prefix,
            TextSize = Style.Small,
            Colour = Style.Accent,
            Align = Align.Centre,
        };
        label.InitTimer(static () => UI_WeaponBuyPanel.instance?.Refresh(), 0, Math.Ceiling(left.TotalSeconds) + 1);
        return label;
    }

    private TextButton Odds(RarityType rarity) =>
        new(RarityColor.ConvertRarityToString(rarity))
        {
            Height = 30,
            Colour = Style.Sunk,
            TextSize = Style.Small,
            TextColour = RarityColor.ConvertRarityToColor(rarity).Mix(Colour.White, 0.25f),
            Tooltip = DrawTexts.SeePrizes,
            IsAside = true,
            Clicked = () => new PreviewGameItem(offer, rarity).Open(),
            Children =
            [
                new Spacer(),
                new Heading($"{offer.CountDrawChance(rarity):0.0}%", Style.Small) { Wraps = false },
                new Image(Icons.Right, Style.Dim, 12),
            ],
        };

    private IEnumerable<Element> Buttons()
    {
        if (offer.Kind == DrawKind.DailyFree)
        {
            if (!WeaponShopCenter.IsFreeDrawReady)
                yield return Countdown(DrawTexts.NextFreeDraw, WeaponShopCenter.FreeDrawWait);
            yield return WatchButton(ShopTexts.WatchAd);
            yield break;
        }
        yield return DrawButton(1, isMain: IsIntro);
        if (!IsIntro)
            yield return DrawButton(
                offer.BulkCount,
                isMain: offer.Kind == DrawKind.Premium && DrawOffer.Of(offer.Shop).All(static each => each.IntroStepAfter(Profile) == null)
            );
        if (offer.Kind == DrawKind.Premium && offer.Shop != BuyShopType.Accessory)
            yield return WatchButton($"{(Text)ShopTexts.WatchAd}  {WeaponShopCenter.AdDrawsLeft}/{WeaponShopCenter.AdDrawsPerDay}");
    }

    private AdButton WatchButton(Text text) =>
        new(text)
        {
            DisabledReason = () => WeaponShopCenter.WhyNoAdDraw(offer)?.TextId ?? 0,
            Clicked = () => MessageWeaponStoreHandler.SendAdDraw(offer, drawn),
        };

    private PriceButton DrawButton(int count, bool isMain) =>
        new(GameLanguageManager.Format(DrawTexts.DrawCount, ("<VALUE>", count)), offer.PriceOf(Profile, count))
        {
            IsMain = isMain,
            DisabledReason = () => offer.IsRune ? default : InventoryDataManager.WhyNoRoomFor(count)?.TextId ?? default(Text),
            Clicked = () => MessageWeaponStoreHandler.SendDraw(offer, count, drawn),
        };
}
