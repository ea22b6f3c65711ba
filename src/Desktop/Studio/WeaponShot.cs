using System.Numerics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>Weapons side by side, each as large as its place allows: a row of all kinds for a rarity, or those of some ids.</summary>
internal static class WeaponShot
{
    private static readonly Vector2 cell = new(0.5f, 1.4f);
    private static readonly Art.WeaponKind[] kinds = [.. Enum.GetValues<Art.WeaponKind>().Where(static kind => kind != Art.WeaponKind.Punch)];

    public static void Draw(string[] asked, string file, Options options)
    {
        if (asked.FirstOrDefault(static word => !Named(word).Any()) is { } unknown)
        {
            Debug.LogError($"{unknown} is neither a rarity from 1 to 6 nor the id of a weapon");
            return;
        }
        Lineup.Draw([.. asked.SelectMany(Named).Select(static weapon => (Func<SceneObject>)(() => Stand(weapon)))], options.Number("columns", kinds.Length), cell, file, options);
    }

    private static IEnumerable<WeaponModel> Named(string word)
    {
        var ends = word.Split('-').Select(static end => int.TryParse(end, out var number) ? number : 0).ToArray();
        return ends is [>= 1 and <= 6 and var rarity]
            ? kinds.Select(kind => Weapons.Sample(kind, rarity))
            : Weapons.Ids.Where(id => id >= ends[0] && id <= ends[^1]).Select(static id => Weapons.Make(id)!);
    }

    // Upright with its flat side to the eye, whether it points along the fist or out of it.
    private static SceneObject Stand(WeaponModel weapon)
    {
        var (low, high) = weapon.Mesh.Bounds;
        var reach = high - low;
        var turn = Angles.Turn(68) * Angles.Turn(reach.Z > reach.Y ? -90 : 0, 0, 0);
        var scale = MathF.Min(cell.Y / MathF.Max(reach.Y, reach.Z), cell.X / (MathF.Min(reach.Y, reach.Z) + reach.X * 0.3f)) * 0.9f;
        return new SceneObject($"{weapon.Id}")
        {
            LocalRotation = turn,
            LocalScale = new(scale),
            LocalPosition = Vector3.Transform((low + high) * (-scale / 2), turn),
            Components = [new MeshRenderer { Mesh = weapon.Mesh }],
        };
    }
}
