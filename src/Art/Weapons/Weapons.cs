namespace GreyBastion.Art;

/// <summary>Makes weapons from their item ids.</summary>
public static class Weapons
{
    // Stands in for whatever has no model of its own, and what followers carry beyond the catalogue.
    private const int Plain = 11102, Follower = 11801;

    /// <summary>All ids that have a weapon of their own.</summary>
    public static IEnumerable<int> Ids => WeaponBlock.All.SelectMany(static block => block.Ids);

    /// <summary>The weapon of an item; 0 and 10 are the plain one that stands in for whatever has no model.</summary>
    public static WeaponModel? Make(int id)
    {
        var look = id switch { 0 or 10 => Plain, Follower => 11155, _ => id };
        return WeaponBlock.Of(look) is { } block ? Make(new Smith(look, block.Kind, block.Rarity(look), block.Element(look))) with { Id = id } : null;
    }

    /// <summary>The first weapon of a kind that has a rarity; where no item has, the kind's first as it would be at that rarity.</summary>
    public static WeaponModel Sample(WeaponKind kind, int rarity)
    {
        var block = WeaponBlock.All.First(block => block.Kind == kind);
        var id = block.Ids.FirstOrDefault(id => block.Rarity(id) == rarity, block.First);
        return Make(new Smith(id, kind, rarity, block.Element(id)));
    }

    /// <summary>Whether an item has a weapon model.</summary>
    public static bool Exists(int id) => id is 0 or 10 or Follower || WeaponBlock.Of(id) != null;

    private static WeaponModel Make(Smith smith)
    {
        if (smith.Kind == WeaponKind.Katar)
            return Blades.Katars(smith);
        Action<Smith> build = smith.Kind switch
        {
            WeaponKind.Gun => Firearms.Gun,
            WeaponKind.Rifle => Firearms.Rifle,
            WeaponKind.Dagger => Blades.Dagger,
            WeaponKind.GreatSword => Blades.GreatSword,
            WeaponKind.Samurai => Blades.Samurai,
            WeaponKind.Axe => Hafted.Axe,
            WeaponKind.Spear => Hafted.Spear,
            WeaponKind.GreatHammer => Hafted.GreatHammer,
            WeaponKind.GreatAxe => Hafted.GreatAxe,
            WeaponKind.HeavyTool => HeavyTools.Make,
            _ => Blades.Sword,
        };
        build(smith);
        return smith.Finish();
    }
}
