namespace GreyBastion.Tests;

/// <summary>How a mission ends: in death, with ways to revive, or in a victory that pays once.</summary>
public sealed class ResultTests : IDisposable
{
    private const int Mission = 100302,
        Card = 24001,
        Sword = 11105;

    private readonly PlayerArena arena = new();
    private readonly Screen screen;
    private readonly UserProfile profile = SaveDataManager.GetProfile();

    public ResultTests()
    {
        screen = new(arena.World);
        arena.World.Add(new SceneObject("Mission") { Components = [new EmptyMission()] });
        BattleManager.instance!.missionId = Mission;
        profile.userGem = 60;
        profile.playerEnergy = 9;
    }

    public void Dispose() => arena.Dispose();

    [Fact]
    public void Each_death_offers_fewer_revive_options()
    {
        string[] options = ["Revive", "Revive with ad", "Restart mission", "Abandon mission"];
        foreach (var left in new[] { 0, 1, 2 })
        {
            arena.Player.Stats.currentHp = 0;
            BattleManager.instance!.GameOver();
            arena.Run(1);
            Assert.DoesNotContain("You died", screen.Words);
            arena.Run(2);
            Assert.Equal(options[left..], screen.Words.Intersect(options));
            if (left < 2)
            {
                GetUp();
                arena.Run(1);
            }
        }
        // Another floor resets the death count.
        GetUp();
        arena.Run(1);
        BattleManager.instance!.ResetCountDead();
        BattleManager.instance!.GameOver("The pump is lost");
        arena.Run(3);
        Assert.Equal(options, screen.Words.Intersect(options));
    }

    [Fact]
    public void From_the_second_defeat_on_the_player_is_led_to_what_helps_and_back_into_the_fight()
    {
        const string advice = "Spend your free points on an attribute";
        profile.userSoul = StaticHelper.GetCurrentWarrior().allocatedLevelPoint + 3;
        foreach (var isTold in new[] { false, true })
        {
            BattleManager.instance!.GameOver();
            arena.Run(3);
            Assert.Equal(isTold, screen.Words.Contains(advice));
            if (isTold)
                break;
            GetUp();
            arena.Run(1);
        }
        Press(screen.Button(advice));
        Assert.IsType<UIWarriorUpgrade>(PageStack.Top);
        Press(arena.World.Interface.VisibleElements().OfType<IconButton>().Last());
        Assert.Same(screen.Button("Revive with ad"), arena.World.Interface.Focused);

        void Press(Button button)
        {
            arena.World.Interface.Focus(button);
            arena.Run(1);
            screen.Tap(Key.Enter);
            arena.Run(1);
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.25f)]
    public void Who_still_hammers_while_dying_presses_nothing_and_then_starts_again_by_one_press(float pause)
    {
        arena.World.Input.ConnectPad(true);
        Hammer(1);
        arena.Player.DirectlySetPlayerToDead();
        Hammer(3.5f);
        Assert.IsType<UIDeadHandler>(PageStack.Top);
        Assert.Equal(9, profile.playerEnergy);
        arena.Run(1);
        screen.Tap(Gamepad.Lower);
        arena.Run(4);
        Assert.False(arena.Player.IsDead());

        BattleManager.instance!.GameOver();
        arena.Run(5);
        screen.Click("Abandon mission");
        arena.Run(1);
        Assert.IsNotType<UIDeadHandler>(PageStack.Top);

        void Hammer(float seconds)
        {
            for (var end = Clock.Now + seconds; Clock.Now < end; arena.Run(pause))
            {
                arena.World.Input.Press(MouseButton.Left);
                arena.World.Input.Release(MouseButton.Left);
                screen.Tap(Key.Space);
                screen.Tap(Gamepad.Right);
                screen.Tap(Gamepad.Lower);
            }
        }
    }

    [Fact]
    public void Reviving_with_gems_charges_once_and_grants_brief_invincibility()
    {
        arena.Player.Stats.currentHp = 0;
        BattleManager.instance!.GameOver();
        arena.Run(3);
        screen.Click("Revive");
        arena.Run(0.5f);
        var confirm = screen.Button("Confirm");
        screen.Click(confirm);
        screen.Click(confirm);
        arena.Run(1);
        Assert.Equal(10, profile.userGem);
        Assert.False(arena.Player.IsDead());
        Assert.True(arena.Player.Action.isBuffInvincible && BattleBase.instance!.onMission && InterfaceManager.instance!.IsInControl);
        arena.Run(6);
        Assert.False(arena.Player.Action.isBuffInvincible);

        BattleManager.instance!.ResetCountDead();
        BattleManager.instance.GameOver();
        BattleManager.instance.GameOver();
        arena.Run(3);
        screen.Click("Revive");
        arena.Run(1);
        Assert.Equal(10, profile.userGem);
        Assert.Contains("40", screen.Words);
    }

    [Fact]
    public void A_victory_gives_cards_and_the_bonus_item_once_despite_repeated_clicks()
    {
        profile.gameTracker.holdItem = StaticWeaponData.instance.CloneItem(Sword);
        var loot = new[] { Card, 8101, Card, 8101 }.Select(StaticWeaponData.instance.CloneItem).OfType<GameItem>().ToList();
        var won = new MissionResult(Coins: 0, loot, StarReward: -25);
        var mission = StaticMapMissionData.GetMissionById(Mission)!;
        QP_MainStoryVictory.ShowVictory(mission, won);
        QP_MainStoryVictory.ShowVictory(mission, won);
        arena.Run(3);
        Assert.Contains("×2", screen.Words);

        // The reward page, the cards, then the rewarded-ad offer; each button is clicked three times.
        for (var page = 0; page < 3; page++)
        {
            var next = screen.Button("Next");
            for (var press = 0; press < 3; press++)
                screen.Click(next);
            arena.Run(1);
        }
        Assert.Equal(2, profile.userWarriorMap[1].skillCard[Card].cardPiece);
        // Neither a click beside the offer nor the back key nor pressing on gives the item up.
        screen.World.Input.MovePointer(Vector2.One);
        screen.World.Input.Press(MouseButton.Left);
        arena.Run(0.1f);
        screen.World.Input.Release(MouseButton.Left);
        arena.Run(1);
        screen.Tap(Key.Escape);
        arena.Run(1);
        screen.Tap(Key.Escape);
        for (var press = 0; press < 12 && !screen.Words.Contains("Choose a chest"); press++)
        {
            arena.Run(0.9f);
            screen.Tap(Gamepad.Lower);
        }
        Assert.Single(profile.userWarriorMap[1].warriorGearSlot.Values, static item => item.itemId == Sword);
        Assert.Contains("Choose a chest", screen.Words);
    }

    private sealed class EmptyMission : BattleBase
    {
        public override QuestType questType => QuestType.Kill;

        public override IEnumerator<Wait> InitMission()
        {
            yield break;
        }

        public override void RefreshMissionProgress(QuestType in_type, int in_value) { }

        protected override void CheckMissionResult() { }
    }

    private static void GetUp()
    {
        UIDeadHandler.instance!.CloseMenu();
        BattleManager.instance!.Revive();
    }
}
