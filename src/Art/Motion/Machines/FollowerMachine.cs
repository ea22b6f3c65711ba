using static GreyBastion.Art.Ways;

namespace GreyBastion.Art;

/// <summary>Everything that a follower can do: with a rifle, or with a great sword.</summary>
internal static class FollowerMachine
{
    private const int GreatSword = 3, Rifle = 6;

    public static StateMachine Make() => new(
        [
            new("Body",
            [
                new("Idle", ByWeapon(Ready(Styles.Rifle), Ready(Styles.GreatSword)))
                {
                    Transitions = [To("Reaction", "Reaction"), To("Special", "Special"), To("Attack", "Attack"), To("Shooting", "Shooting"), To("Run", "Run") with { Fade = 0.2f }],
                    Hooks = ["BehaviourFollowerIdle"],
                },
                new("Run", ByWeapon(Around(Rifle), Around(GreatSword))) { Transitions = [To("Reaction", "Reaction"), To("Special", "Special"), To("Attack", "Attack"), To("Shooting", "Shooting"), To("Idle", "!Run") with { Fade = 0.2f }] },
                new("Attack", Combo()) { Transitions = [To("Reaction", "Reaction"), From(0.3f, "Idle", "!Attack"), Then("Attack", "Attack")] },
                new("Shooting", Burst()) { Transitions = [To("Reaction", "Reaction"), From(0.1f, "Idle", "!Shooting")] },
                new("Special", new Blend("SpecialId", (101, Throw()), (110, Help()), (113, Throw())) { IsChoice = true }) { Transitions = [Then("SpecialEnd")] },
                new("SpecialEnd", ByWeapon(Ready(Styles.Rifle), Ready(Styles.GreatSword))) { Transitions = [From(0.05f, "Idle")], Hooks = ["BehaviourFollowerSpecialEnd"] },
                new("Reaction", Pushed()) { Transitions = [Then("Idle")] },
                new("Dead", Reactions.OfWarriors.Dead) { Transitions = [Then("Idle", "!Dead")] },
            ]),
        ],
        further: ["Run", "Attack", "Shooting", "Special", "Reaction", "Dead", "AttackType", "SpecialId", "WaitingRunType", "DirectionX", "DirectionZ", "WeaponType", "RunType", "RandomValue"]);

    private static Blend ByWeapon(Motion gun, Motion blade) => new("AttackType", gun, blade) { IsChoice = true };

    private static Clip Ready(FightingStyle style) => Idles.Breathe($"Idle_{(int)style.Kind}", style.Guard, style.Right, style.Left);

    /// <summary>Plainly ahead, or round an enemy while the next burst is not due.</summary>
    private static Blend Around(int type) => new("WaitingRunType", Going.Plain(type), Going.Sideways(type, 90), Going.Sideways(type, -90), Going.Sideways(type, 180)) { IsChoice = true };

    private static Clip Combo() => Blows.Chain("Follower_Attack", Styles.GreatSword, 3, [Styles.GreatSword.Combo[0], Styles.GreatSword.Combo[1], Styles.GreatSword.Combo[2]]);

    private static Clip Burst() => Shots.Volley("Follower_Shooting", 1.2f, 3);

    private static Clip Throw() => Actions.Throw("Follower_Throw", 1.1f);

    private static Clip Help() => Emotes.Bless("Follower_Help", [new(0.4f, "CreatePath_PrefabEffect"), new(0.5f, "DoFollowerSpecialAction")]);

    private static Compass Pushed() => new("DirectionX", "DirectionZ", null, [.. Reactions.OfWarriors.Shoves("Follower_Reaction")]);
}
