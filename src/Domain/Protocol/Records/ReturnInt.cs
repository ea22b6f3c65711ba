namespace GreyBastion.Domain;

/// <summary>A reply of one number.</summary>
public sealed class ReturnInt
{
    public int i;
}
