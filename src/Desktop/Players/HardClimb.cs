namespace GreyBastion.Desktop;

/// <summary>When a simulated player climbs the hard floors.</summary>
public enum HardClimb
{
    Never,

    /// <summary>Once the tower is won.</summary>
    After,

    /// <summary>A few floors behind the tower's.</summary>
    Beside,
}
