namespace GreyBastion.Art;

/// <summary>Adapts clips made for one body and weapon of each kind to any other.</summary>
public static class WeaponGrip
{
    /// <summary>Sets the animator's IK for a weapon: both hands on a long handle, and the tip above the floor.</summary>
    /// <param name="weapon">Null for empty hands.</param>
    public static void Apply(Animator animator, Figure figure, WeaponModel? weapon)
    {
        (animator.WeaponTip, animator.Grip) = (null, null);
        if (weapon == null)
            return;
        var right = figure.Node("WeaponNode_Right");
        animator.WeaponTip = InHand(weapon.LaunchPoint ?? weapon.Blade.High);
        // Hands slide along a shaft while it swings.
        if (weapon.SecondGrip is { } second)
            animator.Grip = new(InHand(second * 0.3f), InHand(second * 1.5f), figure.Node("WeaponNode_Left").Position);

        Vector3 InHand(Vector3 position) => right.Position + Vector3.Transform(position, right.Rotation);
    }
}
