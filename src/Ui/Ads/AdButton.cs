using GreyBastion.Art;

namespace GreyBastion.Ui;

/// <summary>A button that starts a rewarded ad. The player has to choose it himself, so the focus never starts there.</summary>
public sealed class AdButton : TextButton, IPriced
{
    /// <summary>A button with the icon of an ad.</summary>
    public AdButton(Text text)
        : base(text, Icons.Play) => IsCostly = true;

    /// <inheritdoc/>
    public PressCost PressCost => PressCost.Time;
}
