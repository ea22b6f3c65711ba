using static GreyBastion.Art.TransitionHelpers;

namespace GreyBastion.Art;

/// <summary>The animation state machine of basement NPCs and of NPCs whom the player protects.</summary>
internal static class TownsfolkMachine
{
    public static StateMachine Make() =>
        new(
            [
                new(
                    "Body",
                    [
                        Looping("NPC_Idle", new BlendTree("CustomAnimatorRandomValue", NpcClips.Wait, NpcClips.Relax, NpcClips.Think) { IsChoice = true }),
                        Looping("Idle", new BlendTree("CustomAnimatorRandomValue", NpcClips.Wait, NpcClips.Relax) { IsChoice = true }),
                        Looping("IDLE_1", NpcClips.Wait),
                        Looping("IDLE_2", NpcClips.Relax),
                        Looping("IDLE_3", NpcClips.Think),
                        Looping("NPC_Relax", NpcClips.Relax),
                        Looping("NPC_Thinking", NpcClips.Think),
                        Looping("NPC_Talk", NpcClips.Talk),
                        Looping("NPC_Talk_Friend", NpcClips.Talk),
                        Looping("TALK_1", NpcClips.Talk),
                        Looping("TALK_2", NpcClips.Explain),
                        Looping("TALK_3", NpcClips.Shrug),
                        Looping("WeaponShop_Idle", NpcClips.KeepShop),
                        Looping("InfoShop_Idle", NpcClips.Read),
                        Looping("WORK_1", NpcClips.Hammer),
                        Looping("WORK_2", NpcClips.Repair),
                        Looping("Typing", NpcClips.Type),
                        Once("NPC_SayHi_Sir", NpcClips.Greet),
                        Once("THANK_1", NpcClips.Thank),
                        Once("THANK_2", EmoteClips.Wave("THANK_2")),
                        Once("Upgrade", NpcClips.Show),
                        Once("DrawCard", NpcClips.Show),
                        Looping("Defend", new BlendTree("DefendType", NpcClips.Injured, NpcClips.Collect, NpcClips.Repair, NpcClips.Type) { IsChoice = true }),
                        new("Run", new BlendTree("RunSpeed", Locomotion.Forward(0, "Walk_0"), Locomotion.Forward(0)))
                        {
                            SpeedParameter = "RunMultiplier",
                            Transitions = [To("NPC_Idle", "!Run") with { Fade = 0.2f }],
                        },
                        new("GetHit", ReactionClips.Warrior.GetHit) { Transitions = [Then("NPC_Idle")] },
                        new("Dead", ReactionClips.Warrior.Dead) { Transitions = [Then("NPC_Idle", "!Dead")] },
                    ]
                )
                {
                    FromAny = [To("Dead", "Dead"), To("Defend", "Defend", "!Dead")],
                },
                new("Hurt", new("Empty"), new("Injured_Hurt", ReactionClips.Warrior.GetHit) { Transitions = [Then("Empty")] })
                {
                    Mask = WarriorMachine.UpperBody,
                    Weight = 1,
                },
            ],
            extraParameters:
            [
                "Run",
                "RunSpeed",
                "Dead",
                "GetHit",
                "Defend",
                "DefendType",
                "RunMultiplier",
                "CustomAnimatorRandomValue",
                "RandomValue",
                "GetHitType",
                "Axis_HitHorizontal",
                "Axis_HitVertical",
                "Gender",
            ]
        )
        {
            Defaults = { ["RunSpeed"] = 1, ["RunMultiplier"] = 1 },
        };

    private static AnimationState Looping(string name, Motion motion) => new(name, motion) { Transitions = [To("Run", "Run") with { Fade = 0.2f }] };

    private static AnimationState Once(string name, Motion motion) => new(name, motion) { Transitions = [Then("NPC_Idle")] };
}
