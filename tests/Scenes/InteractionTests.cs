using GreyBastion.Desktop;

namespace GreyBastion.Tests;

[Collection(nameof(Sequential))]
public sealed class InteractionTests
{
    [Theory]
    [InlineData(100101, 0, true)]
    [InlineData(100301, 0, false)]
    [InlineData(100301, 5000, true)]
    public void The_red_chest_opens_for_its_price_and_the_first_one_for_free(int missionId, int gems, bool opens)
    {
        using var session = Start(missionId);
        Session.Profile.userGem = gems;
        var chest = TreasureBox_Payable.instance!.treasureBox;
        var price = missionId == 100101 ? 0 : ServerCommon.CostOfUnlockChest(GameMissionManager.SpecialChestItems(isFree: false));
        Session.Player.Owner.Position = chest.Position + chest.Forward;
        Interact(session);
        session.Press("Leave it");
        Interact(session);
        Assert.True(BattleManager.instance!.isPauseBattle);
        session.Press("Unlock");

        Assert.Equal(opens, chest.Get<TreasureBoxHandler>()!.status == BoxStatus.opened);
        Assert.Equal((opens ? gems - price : gems, !opens), ((int)Session.Profile.userGem, BattleManager.instance.isPauseBattle));
    }

    [Fact]
    public void Drops_that_lie_on_each_other_are_picked_up_one_by_one()
    {
        using var session = Start(100101);
        var drops = Enumerable
            .Range(0, 2)
            .Select(static _ =>
                BattleManager.instance!.DropItem(StaticWeaponData.instance.CloneItem(11102)!, Session.Player.Owner.Position)
            )
            .ToArray();
        foreach (var presses in (ReadOnlySpan<int>)[1, 2])
        {
            Interact(session);
            Assert.Equal(presses, drops.Count(static drop => drop.isPicked));
        }
    }

    [Fact]
    public void Who_runs_past_a_drop_picks_it_up_though_he_lets_go_of_the_button_late()
    {
        using var session = Start(100101);
        var drop = BattleManager.instance!.DropItem(StaticWeaponData.instance.CloneItem(11102)!, Session.Player.Owner.Position)!;
        session.Run(0.5f);
        World.Current.Input.Press(Key.J);
        session.Run(0.05f);
        Session.Player.Owner.Position -= Session.Player.Owner.Forward * 1.7f;
        session.Run(0.1f);
        World.Current.Input.Release(Key.J);
        session.Run(0.05f);
        Assert.True(drop.isPicked);
    }

    private static Session Start(int missionId)
    {
        var session = new Session(missionId: missionId, profile: ProgressedProfile.Before(missionId));
        session.Until(static () => BattleBase.instance is { onMission: true } && !MapManager.onLoading);
        BattleManager.instance!.enemys.ForEach(static enemy => enemy.Get<EnemyAIController>()!.onAI = false);
        return session;
    }

    private static void Interact(Session session)
    {
        session.Run(0.5f);
        World.Current.Input.Press(Key.E);
        session.Run(0.05f);
        World.Current.Input.Release(Key.E);
        session.Run(0.5f);
    }
}
