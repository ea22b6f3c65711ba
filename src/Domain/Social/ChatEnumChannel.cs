namespace GreyBastion.Domain;

/// <summary>The chat rooms.</summary>
public enum ChatEnumChannel
{
    World,
    Server,
    Around,
    Guild,
    Team,
    Private,
    System,
    Coop,
    Pvp,
    BattleAll,
}
