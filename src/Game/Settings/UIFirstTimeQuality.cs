namespace GreyBastion.Game;

/// <summary>Asks for the graphics level on the first start. The scene behind it shows each choice at once.</summary>
public sealed class UIFirstTimeQuality : DialogPage
{
    private const string AskedKey = "FirstTimeQuality";

    /// <summary>The chooser, on the stored level.</summary>
    public UIFirstTimeQuality()
        : base(SettingTexts.GraphicsLevel, 620)
    {
        HasCloseButton = false;
        Backdrop.Colour = Style.Backdrop.Fade(0.3f);
        Content =
        [
            new Note(SettingTexts.FirstLevelHint, Style.Body) { Align = Align.Centre },
            new SettingChoice(LocalSaveKey.GameSetting_MorphResolution, 108, SettingChoice.Levels),
            .. UISettingHandler.EffectSwitches(),
        ];
        Buttons =
        [
            new TextButton(CommonTexts.Confirm)
            {
                Width = 220,
                IsMain = true,
                Clicked = Close,
            },
        ];
    }

    /// <summary>Opens the chooser unless it was opened before on this device, even if the player quit in it.</summary>
    public static void AskOnce()
    {
        if (World.Current.Preferences.Has(AskedKey))
            return;
        World.Current.Preferences.Set(AskedKey, 1);
        LocalSaveManager.Save();
        new UIFirstTimeQuality().Open();
    }

    /// <inheritdoc/>
    protected override void OnClose() => LocalSaveManager.Save();
}
