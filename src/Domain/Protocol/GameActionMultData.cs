namespace GreyBastion.Domain;

/// <summary>A request with up to six texts; what each says is fixed by the request.</summary>
public sealed class GameActionMultData : GameAction
{
    public string data = "", data2 = "", data3 = "", data4 = "", data5 = "", data6 = "";
}
