namespace GreyBastion.Fight;

/// <summary>What happens in play, for features that take part in it. <c>PageServices</c> lists who listens.</summary>
public sealed class PlayEvents
{
    private static readonly WorldLocal<PlayEvents> current = new(static () => new PlayEvents());

    /// <summary>The hub was entered.</summary>
    public event Action? HubEntered;

    /// <summary>The hub can't be built, and there is nowhere else to go.</summary>
    public event Action? HubFailed;

    /// <summary>The basement was built; the object may get components of features.</summary>
    public event Action<SceneObject>? BasementBuilt;

    /// <summary>The HUD was built; the element may get others of features.</summary>
    public event Action<Element>? HudBuilt;

    /// <summary>The choices at a place of the basement were opened.</summary>
    public event Action<BasementSpot>? ChoicesOpened;

    /// <summary>The warrior's foot touched the ground.</summary>
    public event Action? Stepped;

    /// <summary>The player used an action. A throw counts once it leaves the hand.</summary>
    public event Action<PlayerAction>? ActionUsed;

    /// <summary>The player talked to a person, or bought or upgraded a type of item.</summary>
    public event Action<QuestType, int>? QuestStepTaken;

    /// <summary>A mission was started.</summary>
    public event Action? MissionStarted;

    /// <summary>A mission was won; with its floor and the number of kills.</summary>
    public event Action<int, int>? MissionWon;

    /// <summary>A mission has paid coins and experience that no result page tells of.</summary>
    public event Action<double, double>? PaidUnseen;

    /// <summary>A mission was settled without playing it.</summary>
    public event Action? Raided;

    /// <summary>The player wants to know more about an item.</summary>
    public event Action<GameItem>? ItemInspected;

    /// <summary>The events of the running game.</summary>
    public static PlayEvents Current => current.Value;

    /// <summary>Finds what would help a player who keeps losing.</summary>
    public Func<Advice?>? FindAdvice { get; set; }

    public void RaiseHubEntered() => HubEntered?.Invoke();

    public void RaiseBasementBuilt(SceneObject basement) => BasementBuilt?.Invoke(basement);

    public void RaiseChoicesOpened(BasementSpot spot) => ChoicesOpened?.Invoke(spot);

    public void RaiseQuestStepTaken(QuestType type, int what) => QuestStepTaken?.Invoke(type, what);

    /// <summary>Tells that an item was bought or upgraded. Jewelry is no armor, and all runes are of one type.</summary>
    public void RaiseQuestStepTaken(QuestType type, GameItem item) =>
        RaiseQuestStepTaken(type, (int)(item is GameStone ? ItemType.NormalRune : FuseKind.Of(item).Type));

    internal void RaiseHubFailed() => HubFailed?.Invoke();

    internal void RaiseHudBuilt(Element hud) => HudBuilt?.Invoke(hud);

    internal void RaiseStepped() => Stepped?.Invoke();

    internal void RaiseActionUsed(PlayerAction action) => ActionUsed?.Invoke(action);

    internal void RaiseMissionStarted() => MissionStarted?.Invoke();

    internal void RaiseMissionWon(int floor, int kills) => MissionWon?.Invoke(floor, kills);

    public void RaisePaidUnseen(double coins, double experience) => PaidUnseen?.Invoke(coins, experience);

    internal void RaiseRaided() => Raided?.Invoke();

    internal void RaiseItemInspected(GameItem item) => ItemInspected?.Invoke(item);
}
