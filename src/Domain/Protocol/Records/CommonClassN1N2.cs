namespace GreyBastion.Domain;

/// <summary>A message of two numbers.</summary>
public sealed class CommonClassN1N2
{
    public int n1;
    public int n2;
}
