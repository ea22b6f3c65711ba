using System.Globalization;

namespace GreyBastion.Art;

/// <summary>Registers the game's bodies, weapons, sounds and animations as resources.</summary>
public static class ArtProviders
{
    /// <summary>Call it once before the first scene; further calls change nothing.</summary>
    /// <param name="weapons">Looks up the traits of a weapon by its item id; null for an id without a weapon.</param>
    public static void Install(Func<int, WeaponTraits?> weapons)
    {
        WeaponRange.TraitsOf = weapons;
        _ = installed.Value;
    }

    private static readonly Lazy<bool> installed = new(static () =>
    {
        Resources.Provide(
            "Prefabs/Weapon/",
            static name => Number(name) is { } id ? Weapons.Make(id) : null,
            static name => Number(name) is { } id && Weapons.Exists(id)
        );
        Resources.Provide("Prefabs/Enemy/", static name => Number(name) is { } id ? Figures.Enemy(id) : null, static name => Number(name) is not null);
        Resources.Provide("Prefabs/NPC/", static name => Number(name) is { } id ? Figures.Enemy(id) : null, static name => Number(name) is not null);
        Resources.Provide(
            "Prefabs/Follower/Follower_",
            static name => Number(name) is >= 1 and <= 6 and var id ? Figures.Enemy(45000 + id) : null,
            static name => Number(name) is >= 1 and <= 6
        );
        Sounds.Install();
        ItemPictures.Install();
        Resources.Provide("Animator/", Motions.Machine);
        Resources.Provide("Clips/", Motions.Clip);
        Resources.Provide("Prefabs/Effects/", BattleEffects.Of);
        return true;
    });

    private static int? Number(string name) => int.TryParse(name, NumberStyles.None, CultureInfo.InvariantCulture, out var id) ? id : null;
}
