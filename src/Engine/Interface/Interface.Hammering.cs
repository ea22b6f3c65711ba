namespace GreyBastion.Engine;

/// <content>Tells presses that are still meant for a fight from those on a page that has opened in front of it.</content>
public sealed partial class Interface
{
    private const float LongestPause = 1;

    private double blowAt = double.NegativeInfinity,
        calmAt;
    private float pause = ReactionTime;

    /// <summary>
    /// Whether the player is pressing the buttons of a fight again and again. No page takes a press before he has paused for a moment, as
    /// he hasn't seen yet that it has opened.
    /// </summary>
    public bool IsHammering => Clock.Now < calmAt;

    /// <summary>How much has passed of the pause that pages wait for, from 0 to 1. A press in between begins it again.</summary>
    public float PauseShare => Math.Clamp(1 - (float)(calmAt - Clock.Now) / pause, 0, 1);

    /// <summary>Notes a press that went to the fight. A single one may have opened a page, so only a series counts.</summary>
    public void NoteBlow()
    {
        if (Clock.Now - blowAt < LongestPause)
            AwaitPause();
        blowAt = Clock.Now;
    }

    /// <summary>Makes pages wait for a pause, as the player pressed on before he could see what has opened.</summary>
    public void AwaitPause() => (calmAt, pause) = (Clock.Now + ReadingTime, ReactionTime);

    /// <summary>Makes a page that ends a fight wait until even a slow row of blows has ended.</summary>
    public void AwaitEndOfFight() => (calmAt, pause) = (Clock.Now + LongestPause, LongestPause);

    /// <summary>Ends the pause: the player has had time to see what has opened, however fast he presses.</summary>
    public void EndPause() => calmAt = Clock.Now;

    /// <summary>Presses in a hurry prolong the pause; a slow and steady row of them gets through, except at the end of a fight.</summary>
    private void FollowHammering()
    {
        if (IsHammering && World.Current.Input.HasPress)
            calmAt = Math.Max(calmAt, Clock.Now + pause);
    }
}
