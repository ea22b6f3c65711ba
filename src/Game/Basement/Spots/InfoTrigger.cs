namespace GreyBastion.Game;

/// <summary>A place where the player can read a line of text.</summary>
public class InfoTrigger(int localIndicatorId, int localMessageId) : ContextTrigger
{
    /// <inheritdoc/>
    protected override ActionButtonMode Mode => ActionButtonMode.Info;

    /// <inheritdoc/>
    protected override Text Subject => localIndicatorId;

    /// <inheritdoc/>
    protected override void Use()
    {
        SoundHandler.Play("SoundEffect/Sound_SmallNotice");
        Conversation.Begin(Owner).Say([localMessageId]);
    }
}
