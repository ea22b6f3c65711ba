namespace GreyBastion.Ui;

/// <summary>One showing of an ad. Providers name it in their events, so that a late event can't pay a later request.</summary>
public readonly record struct AdRequest(AdsType Kind, int Number);
