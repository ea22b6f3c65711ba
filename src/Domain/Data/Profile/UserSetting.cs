namespace GreyBastion.Domain;

/// <summary>One ability or setting with a value of each kind.</summary>
public sealed class UserSetting : AbstractContent
{
    public int id;
    public int ObscuredIntValue;
    public double ObscuredDoubleValue;
    public string stringValue = "";
    public long longValue;
}
