namespace GreyBastion.Ui;

/// <summary>What a provider reports about an ad.</summary>
public enum AdEvent
{
    Shown,
    ShowFailed,
    Rewarded,
    Closed,
}
