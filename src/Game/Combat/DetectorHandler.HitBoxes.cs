using GreyBastion.Art;

namespace GreyBastion.Game;

public partial class DetectorHandler
{
    private static readonly Quaternion fistTurn = Angles.Rotation(0, 0, 25);

    /// <summary>Enables the hit boxes of both weapons, unless the unit is in a hit reaction.</summary>
    [On(AnimationEvent.EnableWeaponDetection)]
    public void EnableWeaponDetection()
    {
        if (IsGetHit())
            return;
        Open(bodyNode?.weaponRight);
        Open(bodyNode?.weaponLeft);
    }

    /// <summary>Enables the right weapon's hit box.</summary>
    [On(AnimationEvent.EnableRightWeaponDetection)]
    public void EnableRightWeaponDetection() => OpenOne(bodyNode?.weaponRight, bodyNode?.weaponLeft);

    /// <summary>Enables the left weapon's hit box.</summary>
    [On(AnimationEvent.EnableLeftWeaponDetection)]
    public void EnableLeftWeaponDetection() => OpenOne(bodyNode?.weaponLeft, bodyNode?.weaponRight);

    /// <summary>Disables the hit boxes of all weapons.</summary>
    [On(AnimationEvent.DisableWeaponDetection)]
    public void DisableWeaponDetection()
    {
        foreach (var weapon in bodyNode?.Weapons ?? [])
        {
            weapon.detectorNode?.DisableDetector();
            if (weapon.weaponTrail is { } trail)
                trail.IsDrawing = false;
        }
    }

    /// <summary>Stops all weapon trails.</summary>
    public void DisableAllWeaponTrails()
    {
        foreach (var weapon in bodyNode?.Weapons ?? [])
            if (weapon.weaponTrail is { } trail)
                trail.IsDrawing = false;
    }

    /// <summary>Enables the right foot's hit box.</summary>
    [On(AnimationEvent.EnableRightLegDetector)]
    public void EnableRightLegDetector() => Open(bodyNode?.LegDetector, bodyNode?.LegNodeRight, Quaternion.Identity);

    /// <summary>Disables the foot hit box.</summary>
    [On(AnimationEvent.DisableLegDetector)]
    public void DisableLegDetector() => Close(bodyNode?.LegDetector);

    /// <summary>Enables the hit box of the heavy punch.</summary>
    [On(AnimationEvent.EnableOnePunchDetector)]
    public void EnableOnePunchDetector() => Open(bodyNode?.OnePunchDetector, bodyNode?.weaponNodeRight, fistTurn);

    /// <summary>Disables the hit box of the heavy punch.</summary>
    [On(AnimationEvent.DisableOnePunchDetector)]
    public void DisableOnePunchDetector() => Close(bodyNode?.OnePunchDetector);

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
        if (weapon == null || IsGetHit())
            return;
        Open(weapon);
        if (IsGameEnemy() && other?.weaponTrail is { } trail)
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
