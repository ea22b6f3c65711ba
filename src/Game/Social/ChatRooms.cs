namespace GreyBastion.Game;

/// <summary>Keeps the latest messages of each chat room.</summary>
internal static class ChatRooms
{
    private const int MessagesPerRoom = 50;
    private const string GuildNoticeMark = "GUILDMSG";

    /// <summary>Adds a message, without its markup. A guild notice becomes the text that it names.</summary>
    public static void Append(ChatEnumChannel room, ClientBroadcastMessage message)
    {
        (message.n, message.d) = (PlayerText.Name(message.n), PlayerText.Message(message.d));
        if (
            room == ChatEnumChannel.Guild
            && message.d.Contains(GuildNoticeMark, StringComparison.Ordinal)
            && message.d.Split(':') is [_, var id, ..]
        )
        {
            // Players can type the mark too, so the id is checked.
            var textId = CommonFunctions.ParseIntString2Value(id);
            if (GameLanguageManager.HasThisLine(textId))
                message.d = $"<color=yellow>{GameLanguageManager.GetStringById(textId)}</color>";
        }

        if (!NetworkReturnClass.ChatRoom_Value.TryGetValue((long)room, out var messages))
            NetworkReturnClass.ChatRoom_Value[(long)room] = messages = [];
        messages.Add(message);
        if (messages.Count > MessagesPerRoom)
            messages.RemoveAt(0);
    }
}
