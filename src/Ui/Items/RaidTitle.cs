namespace GreyBastion.Ui;

/// <summary>The title that stands over the boxes of a raid's result.</summary>
internal sealed class RaidTitle : Label
{
    private static readonly Singleton<RaidTitle> singleton = new();

    private RaidTitle()
        : base(PageTexts.RaidComplete, 44) =>
        (Tier, Order, Top, IsBold, Outline, Wraps, BlocksTouches) = (Tier.Loot, 1000, 44, true, 2, false, false);

    /// <summary>Slams the title onto the screen.</summary>
    public static void Show()
    {
        singleton.Value?.Destroy();
        Fades.FadeInFromLarge(singleton.Value = World.Current.Add(new RaidTitle()), 0.35f, 0, 2.5f, 1);
        singleton.Value.Animate();
        SoundHandler.Play("IvoSound/UpgradeHammer");
    }

    /// <summary>Fades the title out.</summary>
    public static void Hide()
    {
        if (singleton.Value is { } title)
            Fades.DestroyAfter_FadeOutAndDisable(title, title, 0.4f);
    }

    /// <summary>The title never outlives the boxes, even when one of them was replaced.</summary>
    protected override bool Step()
    {
        if (UIItemInfoBox.instance != null)
            return true;
        Hide();
        return false;
    }
}
