namespace GreyBastion.Game;

public partial class DetectorHandler
{
    private static readonly Quaternion fistTurn = Angles.Turn(0, 0, 25);

    /// <summary>The weapons in his hands hurt from here on. Whoever is being hit can't strike.</summary>
    public void EnableWeaponDetection()
    {
        if (IsGetHit())
            return;
        Open(bodyNode?.weaponRight);
        Open(bodyNode?.weaponLeft);
    }

    /// <summary>Only the right weapon hurts from here on.</summary>
    public void EnableRightWeaponDetection() => OpenOne(bodyNode?.weaponRight, bodyNode?.weaponLeft);

    /// <summary>Only the left weapon hurts from here on.</summary>
    public void EnableLeftWeaponDetection() => OpenOne(bodyNode?.weaponLeft, bodyNode?.weaponRight);

    /// <summary>A further weapon hurts from here on.</summary>
    public void EnableOtherWeaponDetection(int index)
    {
        if (bodyNode is { } body && index >= 0 && index < body.otherWeapons.Count)
            Open(body.otherWeapons[index]);
    }

    /// <summary>No weapon hurts any more.</summary>
    public void DisableWeaponDetection()
    {
        foreach (var weapon in bodyNode?.Weapons ?? [])
        {
            weapon.detectorNode?.DisableDetector();
            if (weapon.weaponTrail is { } trail)
                trail.IsDrawing = false;
        }
    }

    /// <summary>Ends what his weapons draw into the air.</summary>
    public void DisableAllWeaponTrails()
    {
        foreach (var weapon in bodyNode?.Weapons ?? [])
            if (weapon.weaponTrail is { } trail)
                trail.IsDrawing = false;
    }

    /// <summary>The left boot hurts from here on.</summary>
    public void EnableLeftLegDetector() => Open(bodyNode?.LegDetector, bodyNode?.LegNodeLeft, Quaternion.Identity);

    /// <summary>The right boot hurts from here on.</summary>
    public void EnableRightLegDetector() => Open(bodyNode?.LegDetector, bodyNode?.LegNodeRight, Quaternion.Identity);

    /// <summary>No boot hurts any more.</summary>
    public void DisableLegDetector() => Close(bodyNode?.LegDetector);

    /// <summary>The fist hurts from here on, and how.</summary>
    public void EnableOnePunchDetector() => Open(bodyNode?.OnePunchDetector, bodyNode?.weaponNodeRight, fistTurn);

    /// <summary>The fist doesn't hurt any more.</summary>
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
