using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>The hit boxes of a fighter's weapons, fists and feet. Clips open them for the moment of the blow.</summary>
public sealed class HitBoxes : FighterPart
{
    private static readonly Quaternion fistTurn = Angles.Rotation(0, 0, 25);

    /// <summary>Enables the hit boxes of both weapons, unless the unit is in a hit reaction.</summary>
    [On(AnimationEvent.EnableWeaponDetection)]
    public void EnableWeaponDetection()
    {
        if (fighter.IsGetHit())
            return;
        Open(fighter.bodyNode?.weaponRight);
        Open(fighter.bodyNode?.weaponLeft);
    }

    /// <summary>Enables the right weapon's hit box.</summary>
    [On(AnimationEvent.EnableRightWeaponDetection)]
    public void EnableRightWeaponDetection() => OpenOne(fighter.bodyNode?.weaponRight, fighter.bodyNode?.weaponLeft);

    /// <summary>Enables the left weapon's hit box.</summary>
    [On(AnimationEvent.EnableLeftWeaponDetection)]
    public void EnableLeftWeaponDetection() => OpenOne(fighter.bodyNode?.weaponLeft, fighter.bodyNode?.weaponRight);

    /// <summary>Disables the hit boxes of all weapons, and of the foot, as a kick may be broken off too.</summary>
    [On(AnimationEvent.DisableWeaponDetection)]
    public void DisableWeaponDetection()
    {
        DisableLegDetector();
        foreach (var weapon in fighter.bodyNode?.Weapons ?? [])
        {
            weapon.detectorNode?.DisableDetector();
            if (weapon.weaponTrail is { } trail)
                trail.IsDrawing = false;
        }
    }

    /// <summary>Stops all weapon trails.</summary>
    public void DisableAllWeaponTrails()
    {
        foreach (var weapon in fighter.bodyNode?.Weapons ?? [])
            if (weapon.weaponTrail is { } trail)
                trail.IsDrawing = false;
    }

    /// <summary>Enables the right foot's hit box.</summary>
    [On(AnimationEvent.EnableRightLegDetector)]
    public void EnableRightLegDetector() => Open(fighter.bodyNode?.LegDetector, fighter.bodyNode?.LegNodeRight, Quaternion.Identity);

    /// <summary>Disables the foot hit box.</summary>
    [On(AnimationEvent.DisableLegDetector)]
    public void DisableLegDetector() => Close(fighter.bodyNode?.LegDetector);

    /// <summary>Enables the hit box of the heavy punch.</summary>
    [On(AnimationEvent.EnableOnePunchDetector)]
    public void EnableOnePunchDetector() => Open(fighter.bodyNode?.OnePunchDetector, fighter.bodyNode?.weaponNodeRight, fistTurn);

    /// <summary>Disables the hit box of the heavy punch.</summary>
    [On(AnimationEvent.DisableOnePunchDetector)]
    public void DisableOnePunchDetector() => Close(fighter.bodyNode?.OnePunchDetector);

    private static void Open(WeaponHandler? weapon)
    {
        if (weapon == null)
            return;
        weapon.detectorNode?.EnableDetector();
        if (weapon.weaponTrail is { } trail)
            trail.IsDrawing = true;
    }

    private void OpenOne(WeaponHandler? weapon, WeaponHandler? other)
    {
        if (weapon == null || fighter.IsGetHit())
            return;
        Open(weapon);
        if (!fighter.IsGameEnemy() || other == null)
            return;
        other.detectorNode?.DisableDetector();
        if (other.weaponTrail is { } trail)
            trail.IsDrawing = false;
    }

    private static void Open(DetectorNode? node, SceneObject? on, Quaternion turn)
    {
        if (node == null || on == null)
            return;
        node.Owner.SetParent(on);
        (node.Owner.LocalPosition, node.Owner.LocalRotation) = (Vector3.Zero, turn);
        node.Owner.IsActive = true;
        node.EnableDetector();
    }

    private static void Close(DetectorNode? node)
    {
        if (node == null)
            return;
        node.DisableDetector();
        node.Owner.IsActive = false;
    }
}
