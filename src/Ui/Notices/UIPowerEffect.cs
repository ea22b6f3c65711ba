using GreyBastion.Art;

namespace GreyBastion.Ui;

/// <summary>Banners for power changes, acquired items and progress messages.</summary>
public sealed class UIPowerEffect : NoticeLayer
{
    private const float PowerTime = 1.5f;
    private const float ShowTime = 2;
    private const float AutoOffTime = 3.5f;
    private const float ProgressPatience = 3;

    private static readonly Singleton<UIPowerEffect> singleton = new();

    private readonly EffectBanner banner;
    private readonly Row powerGroup;
    private readonly CountingLabel powerLabel;
    private readonly Image arrow;
    private readonly Label deltaLabel;
    private readonly Image itemIcon;
    private readonly Label itemLabel;
    private Headline? staying;

    private UIPowerEffect() =>
        Children = [
            banner = new EffectBanner
            {
                Children =
                [
                    powerGroup = new Row(14, across: Align.Centre)
                    {
                        Children =
                        [
                            new Label(NoticeTexts.Power, Style.Heading) { Colour = Style.Dim, Wraps = false },
                            powerLabel = new CountingLabel
                            {
                                TextSize = 48,
                                IsBold = true,
                                Wraps = false,
                            },
                            arrow = new Image(Icons.Increase, size: 34),
                            deltaLabel = new Label { IsBold = true, Wraps = false },
                        ],
                    },
                    itemIcon = new Image { Width = 64, Height = 64 },
                    itemLabel = new Label
                    {
                        TextSize = Style.Title,
                        IsBold = true,
                        Wraps = false,
                    },
                ],
            },
        ];

    /// <summary>The running game's effect queue, created on first use.</summary>
    public static UIPowerEffect instance => singleton.Value ??= World.Current.Add(new UIPowerEffect());

    /// <summary>Whether a banner lies over the title bar of a page now.</summary>
    internal static bool IsInTitleBar => singleton.Value is { banner.IsActive: true } && PageStack.HasTitleBar;

    /// <summary>Shows a power change. Waiting effects are dropped, so that no outdated figure is ever shown.</summary>
    public void PlayPowerEffect(float oldPower, float newPower, float delta) =>
        Enqueue(() => ShowPower((int)oldPower, (int)newPower, (int)delta), PowerTime, dropsOthers: true);

    /// <summary>Shows that a change of gear left the power as it was.</summary>
    public void PlayEquipSamePowerEffect(int power) => Enqueue(() => ShowPower(power, power, 0), ShowTime);

    /// <summary>Shows a line of text with a highlight. It is news of the moment, so it isn't told late.</summary>
    public void PlayProgressEffect(string text) => Enqueue(() => ShowText(text, null, Style.Accent), ShowTime, patience: ProgressPatience);

    /// <summary>Shows a line of text with an icon.</summary>
    public void PlayAcquireEffect(string text, Picture? sprite) => Enqueue(() => ShowText(text, sprite, Style.Price), ShowTime);

    /// <summary>Shows an acquired item and its count.</summary>
    public void PlayAcquireEffect(GameItem item, int count) =>
        PlayAcquireEffect(Acquired(item.itemId, count), Sprites.GetSpriteDirectly(item));

    /// <summary>Shows acquired coins.</summary>
    public void PlayAcquireCoin(int gain) =>
        PlayAcquireEffect(Acquired(CommonTexts.Coins, gain), Sprites.GetSpriteDirectly(StaticWeaponData.COIN_ITEMID));

    /// <summary>Shows acquired gems until the effect is removed, or for 3.5 s with auto-off.</summary>
    public void PlayAcquireGemAndStay(int count, bool needAutoOff)
    {
        staying = Enqueue(Show, needAutoOff ? AutoOffTime : float.PositiveInfinity);

        void Show()
        {
            ShowText(Acquired(CommonTexts.Gems, count), Sprites.GetSpriteDirectly(StaticWeaponData.GEM_ITEMID), Style.Price);
            SoundHandler.Play("MenuEffect/OpenMenu");
            if (!needAutoOff)
                BackBtnScript.StaticAddExit(RemoveAcquireStay);
        }
    }

    /// <summary>Closes the staying effect, if one is shown.</summary>
    public void RemoveAcquireStay() => Headlines.Drop(staying);

    private static string Acquired(int nameId, int count) =>
        GameLanguageManager.Format(
            GearTexts.ItemAndCount,
            ("<ITEM>", GameLanguageManager.GetStringById(nameId)),
            ("<VALUE>", $"{count:n0}")
        );

    private Headline Enqueue(Action show, float seconds, bool dropsOthers = false, float patience = float.PositiveInfinity)
    {
        var headline = new Headline(show, Close, seconds)
        {
            Subject = nameof(UIPowerEffect),
            IsLatest = dropsOthers,
            Patience = patience,
            // A result page tells its news itself.
            IsOverPages = PageStack.Top is FullPage or DialogPage,
        };
        Headlines.Say(headline);
        return headline;
    }

    private void ShowPower(int oldPower, int newPower, int delta)
    {
        var colour =
            delta > 0 ? Style.Gain
            : delta < 0 ? Style.Error
            : Style.TextColour;
        (powerGroup.IsActive, itemIcon.IsActive, itemLabel.IsActive) = (true, false, false);
        (arrow.IsActive, arrow.Icon, arrow.Tint) = (delta != 0, delta > 0 ? Icons.Increase : Icons.Decrease, colour);
        (deltaLabel.Colour, deltaLabel.TextSize) = (colour, delta == 0 ? 22 : 36);
        deltaLabel.Text = delta == 0 ? $"({GameLanguageManager.GetStringById(CommonTexts.NoChange)})" : $"{delta:n0}";
        Open(colour, hasSparks: delta > 0);
        powerLabel.Value = oldPower;
        powerLabel.CountTo(newPower);
    }

    private void ShowText(string text, Picture? sprite, Colour colour)
    {
        (powerGroup.IsActive, itemIcon.IsActive, itemLabel.IsActive) = (false, sprite != null, true);
        itemIcon.Picture = sprite;
        TextInputHelper.InputText(itemLabel, text);
        Open(colour, hasSparks: sprite != null);
    }

    private void Open(Colour colour, bool hasSparks)
    {
        (banner.Tint, banner.HasSparks) = (colour, hasSparks);
        banner.Open();
    }

    private void Close()
    {
        BackBtnScript.StaticRemoveExit(RemoveAcquireStay);
        banner.Close();
    }
}
