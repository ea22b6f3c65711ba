namespace GreyBastion.Game;

/// <summary>The one way from a "not enough" dialog to the store that sells gems.</summary>
public static class GemShop
{
    /// <summary>The template path under which the store provides its gem page, a <see cref="Page"/>.</summary>
    public const string Template = "Prefabs/UIShare/GemShop";

    /// <summary>Opens the store; without one, tells the player so.</summary>
    public static void Open()
    {
        if (Resources.Load<Template>(Template)?.Invoke() is Page store)
            Show(store);
        else
            UIMessageManager.instance?.StartMessage(GameLanguageManager.GetStringById(DialogTexts.StoreUnavailable), 2);
    }

    /// <summary>Opens a store page. Dialogs that would cover it are hidden until it closes, so the player returns to them.</summary>
    public static void Show(Page store)
    {
        var covering = PageStack.Pages.Where(page => page.Tier > store.Tier && page.IsActive).ToList();
        covering.ForEach(static page => page.IsActive = false);
        store.Open().Closed += () => covering.FindAll(static page => page.IsOpen).ForEach(static page => page.IsActive = true);
    }
}
