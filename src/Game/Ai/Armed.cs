namespace GreyBastion.Game;

/// <summary>Gives a fighter a weapon that belongs to him and not to the floor.</summary>
public sealed class Armed : Behaviour
{
    /// <summary>The item in his hands.</summary>
    public int weaponId;

    /// <inheritdoc/>
    protected override void OnCreate() => Get<BodyNode>()!.ChangeWeaponVisual(weaponId);
}
