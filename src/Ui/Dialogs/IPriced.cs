namespace GreyBastion.Ui;

/// <summary>A button that knows what a press on it takes.</summary>
public interface IPriced
{
    /// <summary>What a press takes now.</summary>
    PressCost PressCost { get; }
}
