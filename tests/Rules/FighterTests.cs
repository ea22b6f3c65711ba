/*
 * Checks the rules a fighter carries himself: whom he can hurt, how he reloads and how buffs
 * change his numbers. Each test builds TestFighter objects, changes their public state and reads
 * the result straight back. The world is created before each case and disposed after it.
 */
using static GreyBastion.Domain.RoleType;

namespace GreyBastion.Tests;

public sealed class FighterTests : IDisposable
{
    private readonly World world = new();

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The two flags are the answers for a target on another team and on the same team. A boss is
    /// spared by his own team but a MiniBoss is not, and a zombie hurts a player in either case.
    /// Enemies never hurt each other here, nor does an NPC hurt a player.
    /// </summary>
    [Theory]
    [InlineData(MultiPlayMode.None, Player, Player, true, false)]
    [InlineData(MultiPlayMode.Pvp_OneOnOne, Player, Player, false, false)]
    [InlineData(MultiPlayMode.InvasionBasement, Player, Enemy_Boss, true, false)]
    [InlineData(MultiPlayMode.InvasionBasement, Player, Enemy_MiniBoss, true, true)]
    [InlineData(MultiPlayMode.InvasionBasement, Enemy_Zombie, Player, true, true)]
    [InlineData(MultiPlayMode.InvasionBasement, Enemy_Zombie, Enemy_Normal, false, false)]
    [InlineData(MultiPlayMode.InvasionBasement, NPC, Player, false, false)]
    public void Roles_and_teams_decide_who_can_hurt_whom(MultiPlayMode mode, RoleType attacker, RoleType target, bool rivals, bool friends)
    {
        var (one, other) = (new TestFighter(attacker), new TestFighter(target) { teamIndex = 1 });
        Assert.Equal(rivals, one.IsAttachDamage(other, mode));
        // Only the target changes team between the two checks, so a different answer can come from
        // nothing else.
        other.teamIndex = 0;
        Assert.Equal(friends, one.IsAttachDamage(other, mode));
    }

    [Fact]
    public void A_gun_takes_from_its_reserve_what_it_lacks()
    {
        var player = new TestFighter(Player, numbers: new() { bulletAddLimit = 2 }) { Weapon = WeaponType.Gun };
        player.RefillAllAmmo();
        // In spite of its name, currentMagazineAmmo is the reserve, and currentAmmo is what is
        // loaded.
        Assert.Equal(
            (7, 23, 30, 38),
            (
                player.pistolAmmo.currentAmmo,
                player.pistolAmmo.currentMagazineAmmo,
                player.rifleAmmo.currentAmmo,
                player.rifleAmmo.currentMagazineAmmo
            )
        );

        // With 3 of 7 loaded the gun lacks 4: a reserve of 10 gives them and keeps 6. A reserve of
        // 2 is used up and leaves the gun at 5, never below zero in reserve.
        foreach (var (reserve, loaded, left) in new[] { (10, 7, 6), (2, 5, 0) })
        {
            (player.pistolAmmo.currentAmmo, player.pistolAmmo.currentMagazineAmmo) = (3, reserve);
            player.GunReloading();
            Assert.Equal((loaded, left), (player.pistolAmmo.currentAmmo, player.pistolAmmo.currentMagazineAmmo));
        }
    }

    [Fact]
    public void Buffs_count_at_once()
    {
        var player = new TestFighter(
            Player,
            numbers: new()
            {
                attack = 100,
                fireDamage = 10,
                fireResist = 10,
            }
        );
        // The buffs are set after the fighter is built and nothing is recalculated by hand, so the
        // properties read below must take them in when asked.
        player.buffData.attack = 25;
        player.buffData.fireDamage = player.buffData.fireDef = 15;
        player.buffData.walkSpeed = 0.1f;
        player.buffData.coinBonus = 40;
        // A fire buff of 15 is a percentage: 10 becomes 11.5, which damage rounds to the whole
        // number 12 and resistance keeps as it is.
        Assert.Equal((125, 12, 11.5f, 0.6f), (player.currentAttack, player.currentFireDamage, player.currentFireDef, player.runSpeed));
        // The buff is given in percent but the property is a fraction, so 40 becomes 0.4; it is
        // compared to four decimals because of float rounding.
        Assert.Equal(0.4f, player.coinBonus, 4);
    }
}
