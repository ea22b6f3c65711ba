namespace GreyBastion.Tests;

public class ClipEventTests
{
    private static readonly ClipEvent[] events =
    [
        new(0, AnimatorRig.Told.Plain),
        new(0.31f, AnimatorRig.Told.Whole, 7),
        new(0.32f, AnimatorRig.Told.Broken, 0.5f),
        new(0.6f, AnimatorRig.Told.Fails),
        new(0.6f, AnimatorRig.Told.Nobody),
        new(1, AnimatorRig.Told.Said, 0, "end"),
    ];

    private static readonly string[] once = ["plain", "whole 7", "broken 0.5", "said end"];

    [Theory]
    [InlineData(0.07f)]
    [InlineData(1)]
    [InlineData(3.7f)]
    [InlineData(60)]
    public void Each_event_of_a_clip_is_called_exactly_once(float speed)
    {
        using var puppet = new AnimatorRig(new([new("Body", new AnimationState(new("Go"), AnimatorRig.Clip("Go", 0.5f, false, events)))]));
        puppet.Animator.Speed = speed;

        puppet.Tick(1 + (int)MathF.Ceiling(35 / speed));

        Assert.Equal(once, puppet.Events.Received);
        Faults.Expect("on purpose");
    }

    [Theory]
    [InlineData(0.9f)]
    [InlineData(13)]
    [InlineData(95)]
    public void A_loop_calls_its_events_once_in_every_round(float speed)
    {
        using var puppet = new AnimatorRig(new([new("Body", new AnimationState(new("Go"), AnimatorRig.Clip("Go", 0.5f, true, events)))]));
        puppet.Animator.Speed = speed;

        puppet.Tick(200);

        var rounds = (int)Math.Floor(puppet.Animator.StateTime + 1e-4);
        Assert.InRange(rounds, 5, int.MaxValue);
        Assert.InRange(puppet.Events.Received.Count(heard => heard == "said end"), rounds - 1, rounds + 1);
        Assert.Equal(Enumerable.Range(0, puppet.Events.Received.Count).Select(i => once[i % once.Length]), puppet.Events.Received);
        Faults.Expect("on purpose");
    }
}
