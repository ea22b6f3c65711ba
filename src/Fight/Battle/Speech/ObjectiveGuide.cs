namespace GreyBastion.Fight;

/// <summary>Walks the player to his objective on request. The line at the top of the screen offers it.</summary>
public abstract class ObjectiveGuide : Behaviour
{
    private static readonly Singleton<ObjectiveGuide> singleton = new();

    /// <summary>The guide of the present room; null where there is none.</summary>
    public static ObjectiveGuide? current => singleton.Value;

    /// <summary>Whether its key leads to the objective now, as nothing more urgent waits.</summary>
    public abstract bool LeadsToObjective { get; }

    /// <summary>Whether the button beside the objective has somewhere to lead.</summary>
    public abstract bool CanGoToObjective { get; }

    /// <summary>Does what its key stands for now.</summary>
    public abstract void GoToButton();

    /// <summary>Walks the player to the objective.</summary>
    public abstract void GoToObjective();

    /// <inheritdoc/>
    protected override void OnCreate() => singleton.Value = this;
}
