namespace GreyBastion.Domain;

/// <summary>A reply of one text.</summary>
public sealed class ReturnString
{
    public ActionType at;
    public string s = "";
}
