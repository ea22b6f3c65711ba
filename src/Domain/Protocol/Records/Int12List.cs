namespace GreyBastion.Domain;

/// <summary>Two numbers and a list: the request and reply of an invasion.</summary>
public sealed class Int12List
{
    public int int1;
    public int int2;
    public List<int> intList = [];
}
