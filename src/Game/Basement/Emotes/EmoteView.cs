using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A live picture of the player's warrior, who shows an emote over and over.</summary>
internal sealed class EmoteView : WarriorView
{
    private const float Pause = 0.8f;

    private int emote;
    private double startsAt;

    /// <summary>Starts an emote, by its number.</summary>
    public void Play(int number)
    {
        (emote, startsAt) = (number, 0);
        Animate();
    }

    /// <inheritdoc/>
    protected override bool Step()
    {
        base.Step();
        var animator = Body.Get<Animator>()!;
        if (Clock.Now >= startsAt)
        {
            animator.Set(Parameters.EmojiType, emote);
            animator.Play(States.Emoji);
            startsAt = Clock.Now + Pause;
        }
        else if (animator.IsPlaying(States.Emoji))
            startsAt = Clock.Now + Pause;
        return true;
    }
}
