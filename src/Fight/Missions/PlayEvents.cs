namespace GreyBastion.Fight;

/// <summary>What happens in play, for features that take part in it. <c>PageServices</c> lists who listens.</summary>
public sealed class PlayEvents
{
    private static readonly WorldLocal<PlayEvents> current = new(static () => new PlayEvents());

    /// <summary>The events of the running game.</summary>
    public static PlayEvents Current => current.Value;

    /// <summary>The hub was entered.</summary>
    public Action? HubEntered { get; set; }

    /// <summary>The basement was built; the object may get components of features.</summary>
    public Action<SceneObject>? BasementBuilt { get; set; }

    /// <summary>The HUD was built; the element may get others of features.</summary>
    public Action<Element>? HudBuilt { get; set; }

    /// <summary>The hub can't be built, and there is nowhere else to go.</summary>
    public Action? HubFailed { get; set; }

    /// <summary>The warrior's foot touched the ground.</summary>
    public Action? Stepped { get; set; }

    /// <summary>The player used an action. A throw counts once it leaves the hand.</summary>
    public Action<PlayerAction>? ActionUsed { get; set; }

    /// <summary>The player talked to a person, or bought or upgraded a type of item.</summary>
    public Action<QuestType, int>? QuestStepTaken { get; set; }

    /// <summary>Tells that an item was bought or upgraded. Jewelry is no armor, and all runes are of one type.</summary>
    public void TellItemStep(QuestType type, GameItem item) =>
        QuestStepTaken?.Invoke(type, (int)(item is GameStone ? ItemType.NormalRune : FuseKind.Of(item).Type));

    /// <summary>The choices at a place of the basement were opened.</summary>
    public Action<BasementSpot>? ChoicesOpened { get; set; }

    /// <summary>A mission was started.</summary>
    public Action? MissionStarted { get; set; }

    /// <summary>A mission was won; with its floor and the number of kills.</summary>
    public Action<int, int>? MissionWon { get; set; }

    /// <summary>A mission has paid coins and experience.</summary>
    public Action<double, double>? MissionPaid { get; set; }

    /// <summary>Finds what would help a player who keeps losing.</summary>
    public Func<Advice?>? AdviceWanted { get; set; }

    /// <summary>A mission was settled without playing it.</summary>
    public Action? Raided { get; set; }

    /// <summary>The player wants to know more about an item.</summary>
    public Action<GameItem>? ItemInspected { get; set; }
}
