using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Lets the clips of an animated object shake the camera.</summary>
public sealed class AnimationScriptLoader : Behaviour
{
    [On(AnimationEvent.ShakeCamera)]
    public void ShakeCamera(float strength) => v3rdPersonCamera.instance?.ShakeCamera(strength);
}
