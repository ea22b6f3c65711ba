using static GreyBastion.Art.TransitionHelpers;

namespace GreyBastion.Art;

/// <summary>The animation state machine of followers, with a rifle or a great sword.</summary>
internal static class FollowerMachine
{
    private const int GreatSword = 3,
        Rifle = 6;

    public static StateMachine Make() =>
        new(
            [
                new(
                    "Body",
                    [
                        new("Idle", ByWeapon(Ready(FightingStyles.Rifle), Ready(FightingStyles.GreatSword)))
                        {
                            Transitions =
                            [
                                To("Reaction", "Reaction"),
                                To("Special", "Special"),
                                To("Attack", "Attack"),
                                To("Shooting", "Shooting"),
                                To("Run", "Run") with
                                {
                                    Fade = 0.2f,
                                },
                            ],
                            Hooks = ["BehaviourFollowerIdle"],
                        },
                        new("Run", ByWeapon(Movement(Rifle), Movement(GreatSword)))
                        {
                            Transitions =
                            [
                                To("Reaction", "Reaction"),
                                To("Special", "Special"),
                                To("Attack", "Attack"),
                                To("Shooting", "Shooting"),
                                To("Idle", "!Run") with
                                {
                                    Fade = 0.2f,
                                },
                            ],
                        },
                        new("Attack", Combo()) { Transitions = [To("Reaction", "Reaction"), From(0.3f, "Idle", "!Attack"), Then("Attack", "Attack")] },
                        new("Shooting", Burst()) { Transitions = [To("Reaction", "Reaction"), From(0.1f, "Idle", "!Shooting")] },
                        new("Special", new BlendTree("SpecialId", (101, Throw()), (110, Throw()), (111, Help())) { IsChoice = true })
                        {
                            Transitions = [Then("SpecialEnd")],
                        },
                        new("SpecialEnd", ByWeapon(Ready(FightingStyles.Rifle), Ready(FightingStyles.GreatSword)))
                        {
                            Transitions = [From(0.05f, "Idle")],
                            Hooks = ["BehaviourFollowerSpecialEnd"],
                        },
                        new("Reaction", Pushed()) { Transitions = [Then("Idle")] },
                        new("Dead", ReactionClips.Warrior.Dead) { Transitions = [Then("Idle", "!Dead")] },
                    ]
                ),
            ],
            extraParameters:
            [
                "Run",
                "Attack",
                "Shooting",
                "Special",
                "Reaction",
                "Dead",
                "AttackType",
                "SpecialId",
                "WaitingRunType",
                "DirectionX",
                "DirectionZ",
                "WeaponType",
                "RunType",
                "RandomValue",
            ]
        );

    private static BlendTree ByWeapon(Motion gun, Motion blade) => new("AttackType", gun, blade) { IsChoice = true };

    private static Clip Ready(FightingStyle style) => IdleClips.Breathe($"Idle_{(int)style.Kind}", style.Guard, style.Right, style.Left);

    /// <summary>Runs straight ahead, or strafes around an enemy between bursts.</summary>
    private static BlendTree Movement(int type) =>
        new("WaitingRunType", Locomotion.Forward(type), Locomotion.Sideways(type, 90), Locomotion.Sideways(type, -90), Locomotion.Sideways(type, 180))
        {
            IsChoice = true,
        };

    private static Clip Combo() =>
        AttackClips.Chain(
            "Follower_Attack",
            FightingStyles.GreatSword,
            3,
            [FightingStyles.GreatSword.Combo[0], FightingStyles.GreatSword.Combo[1], FightingStyles.GreatSword.Combo[2]]
        );

    private static Clip Burst() => GunClips.Volley("Follower_Shooting", 1.2f, 3);

    private static Clip Throw() => ActionClips.Throw("Follower_Throw", 1.1f);

    private static Clip Help() => EmoteClips.Bless("Follower_Help", [new(0.4f, "CreatePath_PrefabEffect"), new(0.5f, "DoFollowerSpecialAction")]);

    private static DirectionalBlend Pushed() => new("DirectionX", "DirectionZ", null, [.. ReactionClips.Warrior.Shoves("Follower_Reaction")]);
}
