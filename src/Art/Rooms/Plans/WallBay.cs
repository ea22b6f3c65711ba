namespace GreyBastion.Art;

/// <summary>A piece of wall between two pillars.</summary>
/// <param name="Centre">At its foot.</param>
/// <param name="Width">In metres.</param>
/// <param name="HasLamp">Whether a lamp hangs in its middle, so that nothing else should.</param>
public readonly record struct WallBay(Vector3 Centre, float Width, bool HasLamp);
