namespace GreyBastion.Domain;

/// <summary>Two long numbers and an int: the data of greeting pushes.</summary>
public sealed class LongL1L2N1
{
    public long long1;
    public long long2;
    public int int1;
}
