namespace GreyBastion.Ui;

/// <summary>The bag's tab bar. It keeps the current tab and the status; the bag page shows what belongs to a tab.</summary>
public sealed class QP_TapManager : TabBar
{
    private readonly BagTab[] tabs;
    private readonly Action<BagTab> open;

    /// <param name="open">Shows a tab's page; not called for the first tab, which is selected at the start.</param>
    /// <param name="tabs">The enabled tabs with their titles.</param>
    public QP_TapManager(Action<BagTab> open, params (BagTab Tab, Text Title)[] tabs)
        : base([.. tabs.Select(static entry => entry.Title)])
    {
        (this.open, this.tabs, Changed) = (open, [.. tabs.Select(static entry => entry.Tab)], _ => OpenCurrent());
        for (var i = 0; i < tabs.Length; i++)
            this[i].Sound = null;
    }

    /// <summary>What the bag shows; the settings and the last item tab leave it as it was.</summary>
    public BagStatus status { get; private set; }

    /// <summary>The selected tab.</summary>
    public BagTab GetCurrentPage() => tabs[Selected];

    /// <summary>The button of a tab, for its badge or a tutorial's arrow.</summary>
    public Button ButtonOf(BagTab tab) => this[Array.IndexOf(tabs, tab)];

    /// <summary>Switches to another tab.</summary>
    public void SwitchTap(BagTab tab) => Selected = Array.IndexOf(tabs, tab);

    private void OpenCurrent()
    {
        status = GetCurrentPage() switch
        {
            BagTab.Gear or BagTab.Runes or BagTab.Skins => BagStatus.Equip,
            BagTab.Items or BagTab.ItemTab5 or BagTab.ItemTab4 => BagStatus.Inventory,
            _ => status,
        };
        open(GetCurrentPage());
        SoundHandler.Play("MenuEffect/ZuzezovivStyleSelect");
    }
}
