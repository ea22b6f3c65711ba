namespace GreyBastion.Tests;

/// <summary>Weapon models can be told apart.</summary>
public class WeaponTests
{
    private static readonly (int Id, WeaponModelKind Kind, SideView View)[] all =
    [
        .. Weapons
            .Ids.AsParallel()
            .AsOrdered()
            .Select(static id => Weapons.Make(id)!)
            .Select(static weapon => (weapon.Id, weapon.Kind, new SideView(weapon.Mesh, 0.003f))),
    ];

    [Fact]
    public void Every_weapon_of_the_catalogue_looks_like_no_other()
    {
        var twins =
            from one in all
            from other in all
            where one.Kind == other.Kind && one.Id < other.Id
            let unlike = one.View.Difference(other.View)
            where unlike < 0.2f
            select $"{one.Id} and {other.Id} differ by {unlike:0%}: give one another shape in src/Art/Weapons.";

        Assert.Equal(StaticWeaponData.weaponMap.Keys.Order(), all.Select(static weapon => weapon.Id));
        Assert.Empty(twins);
    }

    [Fact]
    public void No_part_of_a_weapon_floats_beside_it() => Assert.All(all, static weapon => Assert.True(weapon.View.IsOnePiece));
}
