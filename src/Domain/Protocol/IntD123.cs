namespace GreyBastion.Domain;

/// <summary>A general-purpose small message; the meaning of each field depends on the request code.</summary>
public sealed class IntD123
{
    public int int1,
        int2,
        int3;
    public string s = "";
}
