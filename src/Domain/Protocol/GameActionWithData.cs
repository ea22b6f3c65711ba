using System.Text.Json.Nodes;

namespace GreyBastion.Domain;

/// <summary>A request with one piece of data.</summary>
public sealed class GameActionWithData : GameAction
{
    /// <summary>A number, a text or a whole record.</summary>
    public JsonNode data = "";
}
