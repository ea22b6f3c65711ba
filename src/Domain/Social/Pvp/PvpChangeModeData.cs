namespace GreyBastion.Domain;

/// <summary>A change of the PvP mode.</summary>
public sealed class PvpChangeModeData
{
    public MultiPlayMode mode;
}
