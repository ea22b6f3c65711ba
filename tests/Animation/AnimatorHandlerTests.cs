namespace GreyBastion.Tests;

public class AnimatorHandlerTests
{
    [Fact]
    public void Game_code_drives_an_animator_by_names()
    {
        using var puppet = new AnimatorRig(
            new([
                new(
                    "Body",
                    new("Idle", AnimatorRig.Clip("Idle", 1, true)) { Transitions = [new("Hit", "Hit")] },
                    new("Hit", AnimatorRig.Clip("HitClip", 0.5f))
                    {
                        Hooks = [new(nameof(SuperSetLayerWeight), ("layerNumber", 1), ("targetWeight", 1f), ("_lerpSpeed", 0.5f))],
                    },
                    new("Nothing")
                ),
                new("Arms", new AnimationState("Empty")),
            ])
        );
        var handler = puppet.Animator.Owner.Attach(new AnimatorHandler());
        handler.SetAnimatorParameter("Hit", true);
        Assert.False(handler.GetBoolAnimationParameter("Hit"));
        puppet.Tick();

        handler.SetAnimatorParameter("Hit", true);
        handler.SetAnimatorParameter("Hit");
        puppet.Tick();
        Assert.True(handler.IsPlaying("idle"));

        handler.Stop();
        handler.SetAnimatorParameter("Hit", 1f);
        Assert.False(handler.GetBoolAnimationParameter("Hit"));
        handler.SetAnimatorParameter("Hit", true);
        Assert.True(handler.GetBoolAnimationParameter("Hit"));
        Assert.False(handler.IsPlaying("Idle"));
        handler.Play("Idle", 2, 0);
        Assert.False(handler.animator.IsEnabled);

        handler.Enable(true);
        puppet.Tick(4);
        Assert.True(handler.IsPlaying("Hit"));
        Assert.Equal("HitClip", handler.AnimationName());
        Assert.Equal(4 / 60f, handler.AnimationTime(), 0.001f);
        Assert.Equal(0.5f, handler.animator.GetLayerWeight(1));
        Assert.Equal((0.5f, 0f, false), (handler.Length("HitClip"), handler.Length("Hit"), handler.HasAnimationClip("Hit")));

        handler.SetSpeed(0.01f);
        handler.CrossFade("Nothing");
        puppet.Tick();
        Assert.Equal((1f, "", 0f), (handler.Speed(), handler.AnimationName(), handler.AnimationTime()));
    }
}
