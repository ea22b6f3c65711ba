namespace GreyBastion.Domain;

/// <summary>A general-purpose message of five numbers and a text; their meaning depends on the action code.</summary>
public sealed class IntD12345
{
    public int int1;
    public int int2;
    public int int3;
    public int int4;
    public int int5;
    public string s = "";
}
