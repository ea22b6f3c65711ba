namespace GreyBastion.Domain;

/// <summary>The reply to a claim of mail.</summary>
public sealed class ClaimedMail
{
    public List<int> ids = [];
    public List<GameItem> items = [];

    /// <summary>The month cards' next gifts.</summary>
    public List<MailingGift> queued = [];
}
