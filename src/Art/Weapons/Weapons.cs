namespace GreyBastion.Art;

/// <summary>Makes weapons from their item ids.</summary>
public static class Weapons
{
    // Plain is the fallback for items without a model; Follower is a follower's weapon that is not an item.
    private const int Plain = 11102,
        Follower = 11801;

    /// <summary>All ids that have a weapon of their own.</summary>
    public static IEnumerable<int> Ids => WeaponRange.All.SelectMany(static range => range.Ids);

    /// <summary>The model of an item; 0 and 10 give the fallback sword.</summary>
    public static WeaponModel? Make(int id)
    {
        if (BossDesigns.Of(id) is { } boss)
            return boss.Weapon.Build(id, boss.Size);
        var look = id switch
        {
            0 or 10 => Plain,
            Follower => 11560,
            _ => id,
        };
        return WeaponRange.Of(look) is { } range && WeaponRange.TraitsOf(look) is { } traits
            ? Make(new WeaponBuilder(look, range.Kind, traits)) with
            {
                Id = id,
            }
            : null;
    }

    /// <summary>The first weapon of a kind that has a rarity; where no item has, the kind's first as it would be at that rarity.</summary>
    public static WeaponModel Sample(WeaponModelKind kind, int rarity)
    {
        var range = WeaponRange.All.First(range => range.Kind == kind);
        var id = range.Ids.FirstOrDefault(id => WeaponRange.TraitsOf(id)!.Value.Rarity == rarity, range.First);
        return Make(new WeaponBuilder(id, kind, new(rarity, WeaponRange.TraitsOf(id)!.Value.Element)));
    }

    /// <summary>Whether an item has a weapon model.</summary>
    public static bool Exists(int id) =>
        id is 0 or 10 or Follower || WeaponRange.Of(id) != null && WeaponRange.TraitsOf(id) != null || BossDesigns.Of(id) != null;

    private static WeaponModel Make(WeaponBuilder builder)
    {
        if (builder.Kind == WeaponModelKind.Katar)
            return Blades.Katars(builder);
        Action<WeaponBuilder> build = builder.Kind switch
        {
            WeaponModelKind.Gun => Firearms.Gun,
            WeaponModelKind.Rifle => Firearms.Rifle,
            WeaponModelKind.Dagger => Blades.Dagger,
            WeaponModelKind.GreatSword => Blades.GreatSword,
            WeaponModelKind.Samurai => Blades.Samurai,
            WeaponModelKind.Axe => Polearms.Axe,
            WeaponModelKind.Spear => Polearms.Spear,
            WeaponModelKind.GreatHammer => Polearms.GreatHammer,
            WeaponModelKind.GreatAxe => Polearms.GreatAxe,
            WeaponModelKind.HeavyTool => HeavyTools.Make,
            _ => Blades.Sword,
        };
        build(builder);
        return builder.Finish();
    }
}
