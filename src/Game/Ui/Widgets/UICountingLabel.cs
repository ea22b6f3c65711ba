namespace GreyBastion.Game;

/// <summary>A counting number with a text before and after it, which can flash in a colour.</summary>
public sealed class UICountingLabel : CountingLabel
{
    private Colour? originalColor;

    /// <summary>A number between two texts.</summary>
    public UICountingLabel(string prefix = "", string postFix = "") => Format = prefix + "{0:n0}" + postFix;

    /// <summary>Counts to a value.</summary>
    public void InputValue(double value) => CountTo(value);

    /// <summary>Shows a colour for some seconds, and then its own again.</summary>
    public void FlashToColor(Colour colour, float seconds)
    {
        Tween.Cancel(this);
        (originalColor, Colour) = (originalColor ?? Colour, colour);
        Tween.Delay(this, seconds, () => (Colour, originalColor) = (originalColor!.Value, null));
    }
}
