namespace GreyBastion.Game;

/// <summary>Tries corrections of the aiming pose on the player. The chest follows the camera's pitch.</summary>
internal sealed class TestAnimatorIK
{
    [Separator("Arms")]
    public Vector3 RightHandCover { get; set; }

    public Vector3 LeftArmShortAim { get; set; }

    [Separator("Trunk")]
    public Vector3 fixHipRotate { get; set; }

    public Vector3 fixSpineRotate { get; set; }

    public float armsRotation { get; set; } = 8;

    /// <summary>Switches the corrections on or off, and tells whether they are on.</summary>
    public bool Toggle(Animator animator) => (animator.AdjustPose = animator.AdjustPose == null ? Adjust : null) != null;

    private void Adjust(BodyPose pose)
    {
        var pitch = -float.RadiansToDegrees(MathF.Asin(Math.Clamp(Camera.Main?.Owner.Forward.Y ?? 0, -1, 1)));
        Turn(Humanoid.Spine, -fixHipRotate);
        Turn(Humanoid.Spine1, Vector3.UnitX * (pitch + armsRotation) - fixSpineRotate);
        Turn(Humanoid.RightHand, RightHandCover);
        Turn(Humanoid.LeftArm, LeftArmShortAim);

        void Turn(int joint, Vector3 degrees)
        {
            pose.SetRotation(joint, pose.Rotations[joint] * Angles.Rotation(degrees.X, degrees.Y, degrees.Z));
            pose.Solve();
        }
    }
}
