namespace GreyBastion.Domain;

/// <summary>The common shape of small replies: what each number means is up to the request.</summary>
public sealed class IntD123
{
    public int int1, int2, int3;
    public string s = "";
}
