using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Offers energy for an energy bar, for gems or for a rewarded ad.</summary>
public sealed class GoMissionNoEnergy : DialogPage
{
    private const int GEM_FILL_COST = 20,
        EnergyPerAd = 20;

    private readonly int energyCost;
    private readonly Label current = new Heading(size: Style.Title) { Wraps = false };
    private readonly Note detail = new(size: Style.Body) { Align = Align.Centre };
    private readonly Bar level = new() { Colour = Style.Price };
    private readonly Label gemGain = GainLabel(),
        adGain = GainLabel();

    private GoMissionNoEnergy(int energyCost)
        : base(energyCost > 0 ? PlaceTexts.NotEnoughEnergy : PageTexts.Energy, 700)
    {
        (this.energyCost, Tier) = (energyCost, Tier.Box);
        var bars = InventoryDataManager.GetNumberOfRequireItem(StaticWeaponData.ENERGY_BAR);
        var useBar = new PriceButton($"{(Text)MapTexts.UseBar} ({bars:n0})", Cost.Item(StaticWeaponData.ENERGY_BAR, 1))
        {
            DisabledReason = () => bars > 0 ? 0 : MapTexts.NoBars,
            Clicked = OnClickUseBar,
        };
        var payGems = new PriceButton(MapTexts.Refill, Cost.Gems(GEM_FILL_COST))
        {
            DisabledReason = WhyNoRefill,
            Clicked = OnClickUseGemFill,
        };
        var watchAd = new AdButton(ShopTexts.WatchAd)
        {
            IsMain = true,
            DisabledReason = WhyNoRefill,
            Clicked = () => OneAdsManager.PlayAds(() => Grant(EnergyPerAd)),
        };
        var barGain = GainLabel();
        barGain.Text = $"+{InventoryUseManager.GainOf(DisplayItems.Of(StaticWeaponData.ENERGY_BAR)!)}";
        Content =
        [
            new Row(10, Align.Centre, Align.Centre) { Children = [new CurrencyIcon(Currency.Energy, 30), current] },
            level,
            detail,
            new Row(12)
            {
                Children =
                [
                    Offer(Picture(StaticWeaponData.ENERGY_BAR), barGain, useBar),
                    Offer(Picture(Currency.Gems.ItemId), gemGain, payGems),
                    Offer(new Image(Icons.Play, Style.Accent, 56), adGain, watchAd),
                ],
            },
            new Note(
                GameLanguageManager.Format(MapTexts.BarsForSale, ("<VALUE>", SupplyShop.CoinPriceOf(StaticWeaponData.ENERGY_BAR) ?? 0))
            )
            {
                Align = Align.Centre,
                IsActive = bars == 0,
            },
        ];
    }

    private static UserProfile Profile => SaveDataManager.GetProfile();

    private static int EnergyPerGemFill => Profile.getPlayerEnergyMax() / 4 + 25;

    /// <summary>Opens the popup for a mission that needs so much energy; 0 only tops up.</summary>
    public static void ShowNotEnoughEnergy(int energyCost) => new GoMissionNoEnergy(energyCost).Open();

    /// <inheritdoc/>
    public override void Refresh()
    {
        EnergyManager.RestoreProfileEnergy(Profile);
        var (energy, max) = (Profile.playerEnergy, Profile.getPlayerEnergyMax());
        (current.Text, current.Colour) = ($"{energy}/{max}", energy < energyCost ? Style.Error : Style.TextColour);
        level.Fill = Math.Min(1, energy / (float)max);
        (gemGain.Text, adGain.Text) = ($"+{UpToCap(EnergyPerGemFill)}", $"+{UpToCap(EnergyPerAd)}");
        var need = energyCost > 0 ? GameLanguageManager.Format(MapTexts.EnergyNeeded, ("<VALUE>", energyCost)) + "  ·  " : "";
        detail.Text = EnergyManager.TimeToNextPoint(Profile) is { } left
            ? $"{need}{(Text)HubTexts.NextEnergy}: {left:mm':'ss}"
            : (Text)MapTexts.EnergyFull;
    }

    /// <inheritdoc/>
    protected override void OnTick()
    {
        if (Clock.Ticks % EnergyCounter.TicksBetweenChecks == 0)
            Refresh();
    }

    [OffersCurrency(0)]
    private static void Offer(Cost price, Action? retry) => ShowNotEnoughEnergy(price.Amount);

    [HubButton(HubSlot.AddEnergy)]
    private static HubLink InHub() => new(static () => ShowNotEnoughEnergy(0));

    [PageSample]
    private static void Sample()
    {
        (Profile.playerEnergy, Profile.lastEnergyRechargeTime) = (1, Clock.UtcNow.Ticks);
        ShowNotEnoughEnergy(3);
    }

    private static Text WhyNoRefill() => Profile.playerEnergy >= Profile.getPlayerEnergyMax() ? MapTexts.EnergyFull : 0;

    private static Image Picture(int itemId) =>
        new()
        {
            Picture = Sprites.GetSpriteDirectly(itemId),
            Width = 104,
            Height = 104,
        };

    /// <summary>What a refill adds now; only energy bars go beyond the cap.</summary>
    private static int UpToCap(int amount) => Math.Clamp(Profile.getPlayerEnergyMax() - Profile.playerEnergy, 0, amount);

    private static Heading GainLabel() => new() { Colour = Style.Gain, Wraps = false };

    private static Panel Offer(Image picture, Label gain, Button button) =>
        new()
        {
            Grow = 1,
            Padding = 14,
            Layout = Layout.Column(10),
            Colour = Style.Sunk,
            LowerColour = Style.Price.Fade(0.08f),
            Children =
            [
                new Row(0, Align.Centre, Align.Centre) { Height = 104, Children = [picture] },
                new Row(6, Align.Centre, Align.Centre) { Children = [new CurrencyIcon(Currency.Energy, 22), gain] },
                button,
            ],
        };

    private void OnClickUseBar()
    {
        if (MessageUseItemManager.SendUseItemRequest(StaticWeaponData.ENERGY_BAR, 1))
            Close();
    }

    private void OnClickUseGemFill()
    {
        if (Payment.Take(Profile, Cost.Gems(GEM_FILL_COST)) is { } refusal)
        {
            refusal.Show();
            return;
        }
        CloudAnalyticsManager.SpendGemForEnergy();
        Grant(EnergyPerGemFill);
    }

    private void Grant(int amount)
    {
        amount = UpToCap(amount);
        EnergyManager.Refill(Profile, amount);
        SaveDataManager.SaveUserProfile_Locally();
        SoundHandler.instance?.PlaySuccessGain();
        UIMessageManager.StartMessage(GameLanguageManager.Format(BagTexts.EnergyGained, ("<VALUE>", amount)));
        Close();
    }
}
