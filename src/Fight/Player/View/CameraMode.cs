namespace GreyBastion.Fight;

/// <summary>How the player's camera behaves.</summary>
public enum CameraMode
{
    None,
    Melee,
    Shooting,
}
