using System.Globalization;
using System.Text.Json.Nodes;

namespace GreyBastion.LocalServer;

/// <summary>A request as a rule sees it. Reading malformed data throws, which refuses the request.</summary>
internal sealed class Request(JsonObject body)
{
    private UserProfile? profile;

    /// <summary>What is asked for.</summary>
    public ActionType Code { get; } = (ActionType)(int)body[nameof(GameAction.actionType)]!;

    /// <summary>A scratch copy of the player's profile. A rule may charge it to work out its reply; only the reply handler changes the real one.</summary>
    public UserProfile Profile => profile ??= Clone.DeepClone(SaveDataManager.GetProfile());

    /// <summary>The warrior of <see cref="Profile"/>.</summary>
    public UserWarrior Warrior => Profile.userWarriorMap[1];

    /// <summary>A data field as text: "data", or "data2" to "data6".</summary>
    public string Text(string field = "data") => body[field]?.ToString() ?? "";

    /// <summary>A data field that holds one number.</summary>
    public int Number(string field = "data") => Parse(Text(field));

    /// <summary>A data field that holds numbers joined by '#'.</summary>
    public int[] Numbers(string field = "data") => Array.ConvertAll(Text(field).Split('#', StringSplitOptions.RemoveEmptyEntries), Parse);

    /// <summary>The record in the field "data".</summary>
    public T Read<T>()
        where T : class, new() => MyJsonConverter.Read<T>(body["data"]);

    private static int Parse(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
