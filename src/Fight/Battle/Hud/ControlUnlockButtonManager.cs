namespace GreyBastion.Fight;

/// <summary>Shows the HUD's feature buttons once the player has unlocked them.</summary>
public sealed class ControlUnlockButtonManager
{
    private readonly Dictionary<NewFunctionType, Element> locked = [];

    /// <summary>The manager of the running game's HUD.</summary>
    public static ControlUnlockButtonManager? instance => InterfaceManager.instance?.FeatureButtons;

    /// <summary>The mark of an active VIP card.</summary>
    public Element Subscribed { get; } = new Image(Art.Icons.Star, Style.Price, 22) { Tooltip = PageTexts.VipActive, IsActive = false };

    /// <summary>Puts a button under a feature's lock, and returns it.</summary>
    public T Lock<T>(NewFunctionType feature, T button)
        where T : Element
    {
        locked.Add(feature, button);
        return button;
    }

    /// <summary>Shows or hides every button by the player's progress.</summary>
    public void CheckWhichCanOpen()
    {
        if (!SaveDataManager.HasProfile)
            return;
        foreach (var (feature, button) in locked)
            button.IsActive = FeatureLocks.IsOpen(SaveDataManager.GetProfile(), feature);
        Subscribed.IsActive = CorvinUtils.CheckVipCar();
    }
}
