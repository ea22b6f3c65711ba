namespace GreyBastion.Art;

/// <summary>The pictures of items: renders of their own models.</summary>
public static class ItemPictures
{
    private const int Side = 256;

    internal static void Install() => Resources.Provide("Sprites/Weapon_Icon/", static name => int.TryParse(name, out var id) && Weapons.Exists(id) ? Weapon(id) : null, static name => int.TryParse(name, out var id) && Weapons.Exists(id));

    private static Picture Weapon(int id) => new(Side, Side, new Portrait(() => Lay(Weapons.Make(id)!)));

    /// <summary>Blades lie from the lower left to the upper right, guns point to the right.</summary>
    private static SceneObject Lay(WeaponModel weapon)
    {
        const float degree = MathF.PI / 180;
        var reach = weapon.Mesh.Bounds.High - weapon.Mesh.Bounds.Low;
        var roll = reach.Z > reach.Y ? 18 : -45;
        return new SceneObject { LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, roll * degree) * Angles.Turn(8, 68, 0), Components = [new MeshRenderer { Mesh = weapon.Mesh }] };
    }
}
