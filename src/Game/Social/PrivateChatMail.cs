namespace GreyBastion.Game;

/// <summary>Writes a mail to a friend.</summary>
public sealed class PrivateChatMail : DialogPage
{
    private readonly TextField inputText = new() { Hint = LinkTexts.Message, MaxLength = 200 };

    /// <summary>An empty mail to the first of some friends.</summary>
    public PrivateChatMail(IReadOnlyList<FriendClass> friends)
        : base(LinkTexts.MailAFriend, width: 560)
    {
        var recipient = new DropDown { Options = [.. friends.Select(static friend => (Text)friend.name)], Selected = 0 };
        Content = [recipient, inputText];
        Buttons =
        [
            new TextButton(LinkTexts.Send)
            {
                IsMain = true,
                DisabledReason = () => string.IsNullOrWhiteSpace(inputText.Text) ? LinkTexts.MessageEmpty : default(Text),
                Clicked = () => SendMail(friends[recipient.Selected]),
            },
        ];
    }

    /// <summary>Fetches the friends' names and opens the panel.</summary>
    public static void Show() =>
        MessageManager.GetData(
            ActionType.GetFriendsInfo,
            onEnd: static hasAnswer =>
            {
                if (NetworkReturnClass.GetFriendList_Value.Count > 0)
                    new PrivateChatMail([.. NetworkReturnClass.GetFriendList_Value.Values]).Open();
                else if (hasAnswer)
                    UIMessageManager.StartMessage(LinkTexts.NoFriends);
            }
        );

    [PageSample]
    private static void Sample() => new PrivateChatMail([new() { name = "Rook" }, new() { name = "Wren" }]).Open();

    private void SendMail(FriendClass friend) =>
        MessageManager.GetData(
            ActionType.PrivateChat_Mail,
            new FriendPrivateMailClass { id = friend.gameId, msg = inputText.Text },
            isSent =>
            {
                if (!isSent)
                    return;
                UIMessageManager.StartMessage(LinkTexts.MailSent);
                Close();
            }
        );
}
