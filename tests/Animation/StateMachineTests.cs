/*
 * Runs small state machines, built in place from short clips, and checks which state they reach,
 * when their hooks are called and how root motion moves the owner. The rig ticks its world only
 * when told to, so results can be stated for an exact number of ticks, 60 to a second. The first
 * test reads a story word by word and turns each word into a call or an expectation. The hook test
 * has Note write into the rig's listener and compares the whole list, order included.
 */
namespace GreyBastion.Tests;

public class StateMachineTests
{
    private static readonly StateKey idle = new("Idle"),
        run = new("Run"),
        sprint = new("Sprint"),
        hurt = new("Hurt"),
        dead = new("Dead");

    /// <summary>
    /// "Run" and "Dead" name both a state and a parameter; the two key types keep them apart.
    /// </summary>
    private static readonly ParameterKey running = new("Run"),
        hit = new("Hit"),
        dying = new("Dead"),
        speed = new("Speed");

    /// <summary>What happens to a small machine, tick by tick: words are done in order, "=Name" expects a state.</summary>
    [Theory]
    [InlineData("=Idle")]
    [InlineData("Run+ =Run Run- =Idle")]
    [InlineData("Hit! =Hurt wait =Idle wait =Idle")]
    [InlineData("Hit! Hit- =Idle")]
    [InlineData("Run+ Hit! =Hurt wait =Run")]
    [InlineData("Dead+ =Dead Hit! =Dead Dead- =Hurt wait =Idle")]
    [InlineData("Speed3 =Sprint Speed1 =Sprint Speed0.2 =Idle")]
    [InlineData(">Hurt >Run =Run")]
    [InlineData(">Nowhere =Idle")]
    [InlineData("Unknown+ =Idle")]
    [InlineData("off >Run =! on =Run")]
    public void A_machine_goes_where_its_conditions_lead(string story)
    {
        using var puppet = new AnimatorRig(
            new(
                [
                    new(
                        "Body",
                        [
                            new(idle, AnimatorRig.Clip("Idle", 1, true))
                            {
                                // Sprint starts above 2 and ends below 0.5, so a speed of 1 in
                                // between changes nothing: it keeps a sprint going but would not
                                // start one.
                                Transitions = [new(run, running), new(sprint, new Condition(speed, ConditionMode.Above, 2))],
                            },
                            new(run, AnimatorRig.Clip("Run", 1, true)) { Transitions = [new(idle, !running)] },
                            new(sprint, AnimatorRig.Clip("Sprint", 1, true))
                            {
                                Transitions = [new(idle, new Condition(speed, ConditionMode.Below, 0.5f))],
                            },
                            new(hurt, AnimatorRig.Clip("Hurt", 0.2f)) { Transitions = [new(idle) { After = 1 }] },
                            new(dead, AnimatorRig.Clip("Dead", 0.2f)) { Transitions = [new(idle, !dying) { After = 1 }] },
                        ]
                    )
                    {
                        // A hit taken while dying is not used up. In "Dead+ =Dead Hit! =Dead Dead-
                        // =Hurt" it waits until Dead is cleared and then wins over the way from
                        // Dead to Idle.
                        FromAny = [new(dead, dying), new(hurt, hit, !dying)],
                    },
                ],
                triggers: [hit]
            )
        );
        var animator = puppet.Animator;
        var states = animator.Machine.Layers[0].States.ToDictionary(static state => $"{state.Key}", static state => state.Key);
        var parameters = animator.Machine.Parameters.ToDictionary(static parameter => $"{parameter}");
        // Lets the machine enter its first state before the story begins.
        puppet.Tick();

        // "wait" lasts 13 ticks, just over the 12 of a clip of 0.2 seconds. "=!" has to be tested
        // before the plain "=". An unknown name becomes a fresh key that the machine does not
        // hold, which must leave it where it is. Both "+" and "!" set a parameter to true, and "-"
        // sets it to false.
        foreach (var word in story.Split(' '))
            if (word == "wait")
                puppet.Tick(13);
            else if (word is "on" or "off")
                animator.IsEnabled = word == "on";
            else if (word[0] == '>')
                animator.Play(states.GetValueOrDefault(word[1..], new(word)));
            else if (word == "=!")
                Assert.False(animator.IsPlaying(idle));
            else if (word[0] == '=')
            {
                // Conditions are weighed during a tick, so each expectation runs one first. "=!"
                // does not, as it looks at a disabled animator.
                puppet.Tick();
                Assert.Equal(word[1..], animator.State!.ToString());
            }
            else if (word.StartsWith("Speed", StringComparison.Ordinal))
                animator.Set(speed, float.Parse(word[5..]));
            else
                animator.Set(parameters.GetValueOrDefault(word[..^1], new(word)), word[^1] != '-');
    }

    [Fact]
    public void Hooks_run_with_their_state_and_keep_their_own_fields()
    {
        // The marks 5 and 0 show whether each state's hook got the values of its own record.
        StateMachine machine = new([
            new(
                "Body",
                new AnimationState(idle, AnimatorRig.Clip("Idle", 1, true)) { Hooks = [new Marked(5)] },
                new AnimationState(run, AnimatorRig.Clip("Run", 1, true)) { Hooks = [new Marked(0), new Unanswered()] }
            ),
        ]);
        using var puppet = new AnimatorRig(machine);
        puppet.Tick(3);
        puppet.Animator.CrossFade(run, 0.1f);
        puppet.Tick(2);

        // The tick that enters a state does not also tick its hook: three ticks give one enter and
        // two ticks. In the cross fade, Idle is left before Run is entered.
        Assert.Equal(["enter Idle 5", "tick Idle 5", "tick Idle 5", "leave Idle 5", "enter Run 0", "tick Run 0"], puppet.Events.Received);
    }

    [Fact]
    public void Root_motion_moves_the_owner_and_blends_in_a_cross_fade()
    {
        // Over its single second the clip moves 2 ahead and turns by 90 degrees.
        var walk = new Clip(
            "Walk",
            1,
            static () => new ClipFrames([new Pose(Humanoid.Count), new Pose(Humanoid.Count)], [default, new RootMotion(new(0, 0, 2), 90)])
        )
        {
            Loops = true,
        };
        StateKey stand = new();
        using var puppet = new AnimatorRig(new([new("Body", new(new(), walk), new(stand, AnimatorRig.Clip("Stand", 1, true)))]));
        puppet.Tick(60);
        var owner = puppet.Animator.Owner;

        Assert.Equal(90, owner.Heading, 0.5f);
        // Multiplying by 60 turns the travel of one tick back into a speed per second.
        Assert.Equal(2, puppet.Animator.RootMotionThisTick.Translation.Length() * 60, 0.05f);

        puppet.Animator.CrossFade(stand, 0.5f);
        puppet.Tick();
        // One tick into a fade of 30, nearly all of the walk must still be there; a hard cut would
        // give 0.
        Assert.InRange(puppet.Animator.RootMotionThisTick.Translation.Length() * 60, 1.5f, 2);
        // Goes past the end of the fade, after which nothing of the walk may be left.
        puppet.Tick(40);
        Assert.Equal(0, puppet.Animator.RootMotionThisTick.Translation.Length());
    }

    /// <summary>Records its callbacks in the rig's listener.</summary>
    internal sealed class Note : StateHook<Marked>
    {
        public override void Enter(Animator animator) => Tell(animator, "enter");

        public override void Tick(Animator animator) => Tell(animator, "tick");

        public override void Leave(Animator animator) => Tell(animator, "leave");

        /// <summary>
        /// The text is compared word for word in the hook test, so its form must match the list
        /// there.
        /// </summary>
        private void Tell(Animator animator, string what) =>
            animator.Get<AnimatorRig.Listener>()!.Received.Add($"{what} {State.Key} {Values.Mark}");
    }

    internal sealed record Marked(int Mark) : Hook;

    internal sealed record Unanswered : Hook;
}
