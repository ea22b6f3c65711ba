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
                        Waiting(States.NPC_Idle, NpcClips.Wait, NpcClips.Relax, NpcClips.Lead),
                        Waiting(States.Idle, NpcClips.Wait, NpcClips.Relax),
                        Looping(States.IDLE_1, NpcClips.Wait),
                        Looping(States.IDLE_2, NpcClips.Relax),
                        Looping(States.IDLE_3, NpcClips.Think),
                        Looping(States.NPC_Relax, NpcClips.Relax),
                        Looping(States.NPC_Thinking, NpcClips.Think),
                        Looping(States.NPC_Talk, NpcClips.Talk),
                        Looping(States.NPC_Talk_Friend, NpcClips.Talk),
                        Looping(States.TALK_1, NpcClips.Talk),
                        Looping(States.TALK_2, NpcClips.Explain),
                        Looping(States.TALK_3, NpcClips.Folded.Talk),
                        Looping(States.TALK_Tool, NpcClips.TalkWithTool),
                        Looping(States.WAIT_Tool, NpcClips.WaitWithTool),
                        Looping(States.TALK_Proud, NpcClips.Proud.Talk),
                        Looping(States.WAIT_Proud, NpcClips.Proud.Wait),
                        Looping(States.TALK_Machine, NpcClips.Machine.Talk),
                        Looping(States.WAIT_Machine, NpcClips.Machine.Wait),
                        Looping(States.TALK_Bottle, NpcClips.Bottle.Talk),
                        Looping(States.WAIT_Bottle, NpcClips.Bottle.Wait),
                        Looping(States.TALK_Mug, NpcClips.Mug.Talk),
                        Looping(States.WAIT_Mug, NpcClips.Mug.Wait),
                        Looping(States.TALK_Gem, NpcClips.Gem.Talk),
                        Looping(States.WAIT_Gem, NpcClips.Gem.Wait),
                        Looping(States.WAIT_Counter, NpcClips.Lean),
                        Looping(States.WeaponShop_Idle, NpcClips.Folded.Wait),
                        Looping(States.InfoShop_Idle, NpcClips.Read),
                        Looping(States.WORK_1, NpcClips.Hammer),
                        Looping(States.WORK_2, NpcClips.Sort),
                        Looping(States.Typing, NpcClips.Type),
                        Once(States.NPC_SayHi_Sir, NpcClips.Greet),
                        Once(States.THANK_1, NpcClips.Thank),
                        Once(States.THANK_2, NpcClips.Welcome),
                        Once(States.Upgrade, NpcClips.Show),
                        Once(States.DrawCard, NpcClips.Show),
                        Looping(
                            States.Defend,
                            new BlendTree(Parameters.DefendType, NpcClips.Injured, NpcClips.Collect, NpcClips.Repair, NpcClips.Type, NpcClips.Beaten)
                            {
                                IsChoice = true,
                            }
                        ),
                        new(States.Run, new BlendTree(Parameters.RunSpeed, Locomotion.Forward(0, "Walk_0"), Locomotion.Forward(0)))
                        {
                            SpeedParameter = Parameters.RunMultiplier,
                            Transitions = [To(States.NPC_Idle, !Parameters.Run) with { Fade = 0.2f }],
                        },
                        new(States.GetHit, ReactionClips.Warrior.GetHit) { Transitions = [Then(States.NPC_Idle)] },
                        new(States.Dead, ReactionClips.Warrior.Dead) { Transitions = [Then(States.NPC_Idle, !Parameters.Dead)] },
                    ]
                )
                {
                    FromAny = [To(States.Dead, Parameters.Dead), To(States.Defend, Parameters.Defend, !Parameters.Dead)],
                },
                new("Hurt", new(States.Empty), new(States.Injured_Hurt, ReactionClips.Warrior.GetHit) { Transitions = [Then(States.Empty)] })
                {
                    Mask = WarriorMachine.UpperBody,
                    Weight = 1,
                    Ease = 0.08f,
                },
            ],
            extraParameters: [Parameters.GetHit]
        )
        {
            Defaults = { [Parameters.RunSpeed] = 1, [Parameters.RunMultiplier] = 1 },
        };

    private static AnimationState Waiting(StateKey state, params Motion[] variants) =>
        Looping(state, new BlendTree(Parameters.CustomAnimatorRandomValue, variants) { IsChoice = true }) with
        {
            Hooks = [new Hooks.RandomVariant(variants.Length)],
        };

    private static AnimationState Looping(StateKey state, Motion motion) =>
        new(state, motion) { Transitions = [To(States.Run, Parameters.Run) with { Fade = 0.2f }] };

    private static AnimationState Once(StateKey state, Motion motion) => new(state, motion) { Transitions = [Then(States.NPC_Idle)] };
}
