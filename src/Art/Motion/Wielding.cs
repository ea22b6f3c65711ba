namespace GreyBastion.Art;

/// <summary>Clips are made for one body and one weapon of each kind; this fits them to any other.</summary>
public static class Wielding
{
    /// <summary>Tells an animator what its figure holds: both hands belong on a long handle, and the far end above the floor.</summary>
    /// <param name="weapon">Null for empty hands.</param>
    public static void Teach(Animator animator, Figure figure, WeaponModel? weapon)
    {
        (animator.Tip, animator.Handle) = (null, null);
        if (weapon == null)
            return;
        var right = figure.Node("WeaponNode_Right");
        animator.Tip = InHand(weapon.LaunchPoint ?? weapon.Blade.High);
        // Hands slide along a shaft while it swings.
        if (weapon.SecondGrip is { } second)
            animator.Handle = new(InHand(second * 0.3f), InHand(second * 1.5f), figure.Node("WeaponNode_Left").Position);

        Vector3 InHand(Vector3 place) => right.Position + Vector3.Transform(place, right.Turn);
    }
}
