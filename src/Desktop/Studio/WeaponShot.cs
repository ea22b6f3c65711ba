/*
 * Turns words into weapon models and has Lineup draw them in a grid. Named reads a word as a
 * rarity or as a range of ids, and Stand turns, scales and centres each weapon for its cell. Draw
 * first tries each word, so a single unknown one logs an error and nothing is drawn.
 */
using System.Numerics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>Draws weapons side by side, scaled to their cells: all types for a rarity, or a range of ids.</summary>
internal static class WeaponShot
{
    private static readonly Vector2 cell = new(0.5f, 1.4f);
    /// <summary>
    /// Its length is also the default number of columns, so each rarity fills one row.
    /// </summary>
    private static readonly WeaponModelKind[] kinds =
    [
        .. Enum.GetValues<WeaponModelKind>().Where(static kind => kind != WeaponModelKind.Punch),
    ];

    public static void Draw(string[] names, string file, Options options)
    {
        if (names.FirstOrDefault(static word => !Named(word).Any()) is { } unknown)
        {
            Debug.LogError($"{unknown} is neither a rarity from 1 to 6 nor the id of a weapon");
            return;
        }
        Lineup.Draw(
            [.. names.SelectMany(Named).Select(static weapon => (Func<SceneObject>)(() => Stand(weapon)))],
            options.Number("columns", kinds.Length),
            cell,
            file,
            options
        );
    }

    private static IEnumerable<WeaponModel> Named(string word)
    {
        // A lone 3 is a rarity; 11101 is a range whose two ends are the same; 2-4 has two ends and
        // so means ids, not rarities.
        var ends = word.Split('-').Select(static end => int.TryParse(end, out var number) ? number : 0).ToArray();
        return ends is [>= 1 and <= 6 and var rarity]
            ? kinds.Select(kind => Weapons.Sample(kind, rarity))
            : Weapons.Ids.Where(id => id >= ends[0] && id <= ends[^1]).Select(static id => Weapons.Make(id)!);
    }

    // Stands the weapon upright with its flat side to the camera, whichever axis is its longest.
    private static SceneObject Stand(WeaponModel weapon)
    {
        var (low, high) = weapon.Mesh.Bounds;
        var reach = high - low;
        // A weapon that is longer along Z than along Y is pitched by 90 degrees to bring its
        // length upright.
        var turn = Angles.Rotation(68) * Angles.Rotation(reach.Z > reach.Y ? -90 : 0, 0, 0);
        // The tighter of height and width decides, less a tenth as margin. A reach of (0.1, 0.27,
        // 1) allows 1.4 by height and 1.67 by width, so the scale is 1.26.
        var scale = MathF.Min(cell.Y / MathF.Max(reach.Y, reach.Z), cell.X / (MathF.Min(reach.Y, reach.Z) + reach.X * 0.3f)) * 0.9f;
        // The position cancels the turned and scaled centre of the mesh, so the weapon sits in the
        // middle of its cell wherever its own origin lies.
        return new SceneObject($"{weapon.Id}")
        {
            LocalRotation = turn,
            LocalScale = new(scale),
            LocalPosition = Vector3.Transform((low + high) * (-scale / 2), turn),
            Components = [new MeshRenderer { Mesh = weapon.Mesh }],
        };
    }
}
