namespace GreyBastion.Engine;

/// <summary>
/// Decides whether a press in a menu counts: once the player has paused since something else came under it by itself. Earlier presses were
/// meant for what was there before. One clock serves mouse, fingers, keys and gamepad.
/// </summary>
internal sealed class PressGuard
{
    private double waitsSince = double.NegativeInfinity;
    private bool isAfterPress;
    private (bool, bool) device;
    private int meaning;

    /// <summary>What the next press goes to.</summary>
    public Element? Target { get; private set; }

    private bool HasPaused => Clock.Now - waitsSince >= Interface.ReactionTime;

    /// <summary>Notes that something else has come by itself, or will after a delay.</summary>
    public void Wait(float delay = 0) => Begin(isAfterPress: false, delay);

    /// <summary>Notes that a press has counted. The second half of a double click does nothing, unless the player moves on to something else.</summary>
    public void Use()
    {
        if (HasPaused)
            Begin(isAfterPress: true);
    }

    /// <summary>Follows what the next press goes to. A button that was only built anew is still the same.</summary>
    /// <param name="to">What it is now.</param>
    /// <param name="isChosen">Whether the player has moved there.</param>
    public void Follow(Element? to, bool isChosen)
    {
        var input = World.Current.Input;
        if (isChosen && !ReferenceEquals(to, Target) || device != (input.UsesKeys, input.UsesTouch))
            waitsSince = isAfterPress ? double.NegativeInfinity : waitsSince;
        else if (to != null && to.Meaning != meaning)
            Begin(isAfterPress && !HasPaused);
        (Target, meaning, device) = (to, to?.Meaning ?? meaning, (input.UsesKeys, input.UsesTouch));
    }

    /// <summary>Whether a press counts now. One that comes too early begins the pause again.</summary>
    /// <param name="on">What it goes to; null for the back key.</param>
    public bool Allows(Element? on = null)
    {
        if (HasPaused || on?.Root.Tier == Tier.Hud || on is Button { TakesQuickPresses: true } || isAfterPress && IsDeliberate(on))
            return true;
        Begin(isAfterPress);
        return false;
    }

    /// <summary>The back key may lead out of several pages quickly, and what keys have to hold needs no pause.</summary>
    private static bool IsDeliberate(Element? on) => on == null || on is Button { MustHold: true } && World.Current.Input.UsesKeys;

    private void Begin(bool isAfterPress, float delay = 0) =>
        (waitsSince, this.isAfterPress) = (Math.Max(waitsSince, Clock.Now + delay), isAfterPress);
}
