namespace GreyBastion.Game;

/// <summary>Lets the clips of an animated object shake the camera.</summary>
public sealed class AnimationScriptLoader : Behaviour
{
    private const float DefaultStrength = 0.25f;

    /// <summary>A clip event that shakes the camera.</summary>
    public void ______________ShakeCamera() => ______________ShakeCameraByTime(DefaultStrength);

    /// <summary>A clip event that shakes the camera with a given strength.</summary>
    public void ______________ShakeCameraByTime(float strength) => v3rdPersonCamera.instance?.ShakeCamera(strength);
}
