using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The page on which the basement's four shops are upgraded.</summary>
public sealed class UpgradeBasementManager : FullPage
{
    private readonly Dictionary<BasementShopEnum, Label> levels = [];
    private readonly Label name = new Heading(size: Style.Title);
    private readonly Column changes = new(14);
    private readonly StatRow reputation = new(HomeBaseTexts.ReputationNeeded);
    private readonly Row materials = new(Style.Gap, Align.Centre);
    private readonly PriceButton upgrade;
    private BasementShopEnum currentShop;

    /// <summary>The page, with the first shop chosen.</summary>
    public UpgradeBasementManager()
        : base(HomeBaseTexts.BaseUpgrades)
    {
        upgrade = new(HomeBaseTexts.Upgrade)
        {
            IsMain = true,
            Height = 54,
            DisabledReason = () =>
                BaseUpgrades.WhyNot(Profile, currentShop)?.TextId switch
                {
                    RequestTexts.NotEnoughItems => Shortage.Describe(BaseUpgrades.Materials(Profile, currentShop)),
                    var reason => reason ?? 0,
                },
            Clicked = OnClickUpgrade,
        };
        Content =
        [
            ChoiceTile.InRows(BaseShops.All.Select(Tile), 2),
            new Section
            {
                Width = 440,
                Children = [name, changes, new Spacer(), reputation, new Note(HomeBaseTexts.AboutReputation), materials, upgrade],
            },
        ];
    }

    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <inheritdoc/>
    public override void Refresh()
    {
        foreach (var (shop, label) in levels)
            label.Text = GameLanguageManager.Format(HomeBaseTexts.Level, ("<VALUE>", BaseUpgrades.LevelOf(Profile, shop)));
        var level = BaseUpgrades.LevelOf(Profile, currentShop);
        var (now, next) = (BaseUpgrades.RowOf(Profile, currentShop), BaseUpgrades.RowOf(Profile, currentShop, 1));
        var canRise = level < BaseUpgrades.MaxLevel;
        Subtitle = $"{(Text)BasementTexts.Reputation} {Profile.basementReputation:n0}";
        name.Text = BaseShops.NameOf(currentShop);
        changes.SetChildren([
            Change(CommonTexts.Level, $"{level}", $"{level + 1}"),
            Change(HomeBaseTexts.HitPoints, $"{now.Hp:n0}", $"{next.Hp:n0}"),
            .. BaseShops
                .Effects(currentShop, now)
                .Zip(BaseShops.Effects(currentShop, next), (from, to) => Change(from.Name, from.Value, to.Value)),
        ]);
        (materials.IsActive, upgrade.ShowsPrice, reputation.IsActive) = (canRise, canRise, canRise && next.needReputaion > 0);
        reputation.Value = $"{Profile.basementReputation:n0} / {next.needReputaion:n0}";
        reputation.ValueColour = Profile.basementReputation < next.needReputaion ? Style.Error : Style.Gain;
        upgrade.Cost = BaseUpgrades.Price(Profile, currentShop);
        materials.SetChildren(
            BaseUpgrades.Materials(Profile, currentShop).DefaultIfEmpty(upgrade.Cost).Select(static cost => new MaterialCell(cost))
        );

        Section Change(Text what, string from, string to) =>
            new()
            {
                Padding = 16,
                Layout = Layout.Row(10, Align.Start, Align.Centre),
                Children =
                [
                    new Note(what) { Width = 185 },
                    new Spacer(),
                    new Heading(from, 18) { Wraps = false },
                    new Image(Icons.Right, Style.Dim, 16) { IsActive = canRise },
                    new Heading(to, 18)
                    {
                        Wraps = false,
                        Colour = Style.Gain,
                        IsActive = canRise,
                    },
                ],
            };
    }

    [AtSpot(BasementSpot.Upgrade)]
    private static SpotLink AtKeeper() =>
        new(HomeBaseTexts.BaseUpgrades, static () => new UpgradeBasementManager().Open()) { Icon = Icons.Home, Order = 1 };

    [ReplyHandler(ActionType.UpgradeBasementShop)]
    private static void SuccessfulUpgradeBasement(IntD123 reply)
    {
        var shop = (BasementShopEnum)reply.int3;
        Payment.Take(Profile, BaseUpgrades.Materials(Profile, shop));
        Profile.SpendDownTo(Currency.Coins, reply.int1);
        Profile.basementLevel[shop] = reply.int2;
        SoundHandler.instance?.PlaySuccessGain();
        UIPowerEffect.instance.PlayProgressEffect((Text)UpgradeTexts.Upgraded);
    }

    private void OnClickUpgrade() =>
        MessageManager.GetData(ActionType.UpgradeBasementShop, new IntD123 { int1 = (int)currentShop }, WhileOpen<bool>(static _ => { }));

    private ChoiceTile Tile(BasementShopEnum shop) =>
        new(() => currentShop == shop, WhileOpen(() => currentShop = shop))
        {
            Children =
            [
                new Image
                {
                    Picture = BasementStage.PictureOf(BaseShops.SpotOf(shop)),
                    Grow = 1,
                    Height = 0,
                    IsPlain = true,
                },
                new Row(10, across: Align.Centre)
                {
                    Padding = new(12, 6),
                    Children =
                    [
                        new Heading(BaseShops.NameOf(shop), 20) { Grow = 1 },
                        levels[shop] = new Heading(size: 18) { Colour = Style.Price, Wraps = false },
                    ],
                },
            ],
        };
}
