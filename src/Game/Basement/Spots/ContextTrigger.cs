namespace GreyBastion.Game;

/// <summary>Offers a context action while the player stands in its trigger. Where two overlap, the other takes over when one is left.</summary>
public abstract class ContextTrigger : Behaviour
{
    private const float PauseAfterUse = 0.6f;

    private CharacterJoystickHandler? visitor;
    private bool isOffering;
    private double offersAt;

    /// <summary>The verb on the prompt.</summary>
    protected abstract ActionButtonMode Mode { get; }

    /// <summary>What the prompt says after the verb.</summary>
    protected abstract Text Subject { get; }

    /// <summary>A trigger box on the floor, some metres in front of its object.</summary>
    public static BoxCollider Area(float width, float depth, float ahead) =>
        new()
        {
            Centre = new(0, 1, ahead),
            Size = new(width, 2, depth),
            IsTrigger = true,
        };

    /// <summary>Runs when the player presses the action button.</summary>
    protected abstract void Use();

    /// <summary>Runs when the player comes or goes.</summary>
    protected virtual void OnVisit(bool isNear) { }

    /// <inheritdoc/>
    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (other.IsTrigger || other.Owner.Get<CharacterJoystickHandler>() is not { } player)
            return;
        visitor = player;
        OnVisit(true);
    }

    /// <inheritdoc/>
    protected override void OnTriggerExit(Collider own, Collider other)
    {
        if (other.IsTrigger || other.Owner.Get<CharacterJoystickHandler>() == null)
            return;
        OnDisable();
        OnVisit(false);
    }

    /// <inheritdoc/>
    protected override void OnDisable()
    {
        Withdraw();
        visitor = null;
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (visitor == null)
            return;
        // The press that ends a talk must not start the next one, and in a fight the button attacks. Who leaves for a contract isn't held up.
        if (InterfaceManager.instance is { IsInControl: false } || BattleBase.instance is { onMission: true } || Contracts.IsLeaving)
        {
            offersAt = Clock.Now + PauseAfterUse;
            Withdraw();
        }
        else if (visitor.currentActionMode == ActionButtonMode.Attack && Clock.Now >= offersAt)
        {
            visitor.SetContextAction(Mode, Use, Subject, Owner.Position);
            isOffering = true;
        }
    }

    private void Withdraw()
    {
        if (isOffering)
            visitor?.ClearContextAction();
        isOffering = false;
    }
}
