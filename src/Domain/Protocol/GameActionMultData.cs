namespace GreyBastion.Domain;

/// <summary>A request with up to six strings, whose meaning depends on the request code.</summary>
public sealed class GameActionMultData : GameAction
{
    public string data = "",
        data2 = "",
        data3 = "",
        data4 = "",
        data5 = "",
        data6 = "";
}
