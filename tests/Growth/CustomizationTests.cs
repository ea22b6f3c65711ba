namespace GreyBastion.Tests;

public class CustomizationTests
{
    private static UserWarrior Warrior => StaticHelper.GetCurrentWarrior();

    [Fact]
    public void A_new_player_makes_a_warrior_for_free_and_cannot_leave_halfway()
    {
        using var game = new Session(missionId: MapManager.Hub);
        Session.Profile.userIntroStep = -2;
        var gems = Session.Profile.userGem;
        var page = (Page)SceneObject.Create("Prefabs/UIShare/NewWarrior")!;
        game.Run(1);

        World.Current.Input.Press(Key.Escape);
        PressAll(game, "Female", "Next", "3", "Next");
        page.VisibleElements().OfType<Slider>().Single(slider => slider.Name == "Head_Width").Value = 0.9f;
        PressAll(game, "Next", "5");
        game.Press(page.VisibleElements().OfType<Button>().Single(button => button.Name == "Hair_Color 74"));
        PressAll(game, "Next", "6", "Confirm", "Confirm", "Scholar", "Confirm", "Confirm", "Random name");
        // Enter ends the name, and answers the question that follows.
        World.Current.Interface.Focus(page.VisibleElements().OfType<TextField>().Single());
        for (var i = 0; i < 2; i++)
        {
            World.Current.Input.Tap(Key.Enter);
            game.Run(1);
        }

        Assert.False(page.IsOpen);
        Assert.Equal((1, 5, 9), (Warrior.gender, Warrior.warriorBodyId, Warrior.warriorIntelligence));
        Assert.Equal((203, 105), (Warrior.warriorEquipSlot[EquipmentType.AlternateHead], Warrior.warriorEquipSlot[EquipmentType.Hair]));
        Assert.Equal((0.9f, 74f), (Warrior.warriorMorph[CharacterDNAType.Head_Width], Warrior.warriorMorph[CharacterDNAType.Hair_Color]));
        Assert.Equal(
            (-1, gems, Warrior.warriorName),
            (Session.Profile.userIntroStep, Session.Profile.userGem, Session.Profile.userDisplayName)
        );
        Assert.Same(BodyNode.FigureOf(Warrior), Session.Player.bodyNode!.Figure);
    }

    [Fact]
    public void A_face_brings_its_own_hair_until_the_player_chooses_some()
    {
        var look = new WarriorLook { Face = 2 };
        var colour = look.Morph[CharacterDNAType.Hair_Color];
        look.Face = 1;
        Assert.Equal(3, look.Hair);
        Assert.NotEqual(colour, look.Morph[CharacterDNAType.Hair_Color]);

        (look.Hair, look.Morph[CharacterDNAType.Hair_Color]) = (1, 74);
        // One of them has the chosen hair by nature.
        foreach (var face in (ReadOnlySpan<int>)[3, 5])
            look.Face = face;

        Assert.Equal((1, 74f), (look.Hair, look.Morph[CharacterDNAType.Hair_Color]));
    }

    [Theory]
    [InlineData(49, 49, 0)]
    [InlineData(50, 0, 1)]
    public void A_new_appearance_costs_gems_and_keeps_spent_points(int gems, int gemsLeft, int gender)
    {
        using var game = new Session(missionId: MapManager.Hub);
        (Session.Profile.userGem, Warrior.warriorVigor) = (gems, 30);
        new UICustomizationCharacterManager().Open();
        game.Run(1);

        PressAll(game, "Female", "Next", "Next");
        game.Screen.Tap(Key.Escape);
        game.Run(0.6f);
        PressAll(game, "Next", "Next", "Next", "Confirm", "Confirm");

        Assert.Equal((gemsLeft, gender, 30), ((int)Session.Profile.userGem, Warrior.gender, Warrior.warriorVigor));
    }

    [Theory]
    [InlineData(100, "  Ada ", true)]
    [InlineData(99, "Ada", false)]
    [InlineData(100, " Ad  ", false)]
    [InlineData(100, "Ad#a", false)]
    public void A_new_name_is_checked_and_costs_gems(int gems, string name, bool isAccepted)
    {
        using var game = new Session(missionId: MapManager.Hub);
        Session.Profile.userGem = gems;
        var page = new UIChangeName().Open();
        game.Run(1);
        page.VisibleElements().OfType<TextField>().Single().Text = name;

        PressAll(game, isAccepted ? ["Confirm", "Confirm"] : ["Confirm"]);

        Assert.Equal((isAccepted, isAccepted ? 0 : gems), (Warrior.warriorName == "Ada", (int)Session.Profile.userGem));
        Assert.Null(UIActionMessageManager.instance);
    }

    private static void PressAll(Session game, params string[] buttons)
    {
        foreach (var words in buttons)
        {
            game.Screen.Click(game.Screen.Button(words));
            game.Run(0.6f);
        }
    }
}
