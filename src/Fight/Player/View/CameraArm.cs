namespace GreyBastion.Fight;

/// <summary>How the camera stands to the player.</summary>
/// <param name="Heading">The direction in which it looks past him, in degrees.</param>
/// <param name="Pitch">How steeply it looks down, in degrees.</param>
/// <param name="Length">Metres between his head and it.</param>
internal readonly record struct CameraArm(float Heading, float Pitch, float Length)
{
    /// <summary>From the player to the camera.</summary>
    public Vector3 Direction => -Vector3.Transform(Vector3.UnitZ, Angles.Rotation(Pitch, Heading, 0));
}
