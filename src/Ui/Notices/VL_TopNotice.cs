using GreyBastion.Art;

namespace GreyBastion.Ui;

/// <summary>A message of the ticker: it enters from the right, holds, and leaves to the left.</summary>
internal sealed class VL_TopNotice : Panel
{
    /// <summary>Seconds until it leaves.</summary>
    public const float Time = 2.55f;

    private const float SlideTime = 0.35f,
        Travel = 260,
        PageTop = 14;

    private readonly Label title = new() { IsBold = true, Wraps = false };

    /// <summary>A hidden one.</summary>
    public VL_TopNotice()
    {
        Padding = new(16, 8, 22, 8);
        Layout = Layout.Row(10, across: Align.Centre);
        Corner = 18;
        Shadow = 12;
        IsActive = false;
        Children = [new Image(Icons.Info, Style.Accent, 20), title];
    }

    /// <summary>Brings a message in.</summary>
    public void ShowNow(string text)
    {
        TextInputHelper.InputText(title, text);
        // A page has room between its title and its purse.
        Top = PageStack.Top is null or ScenePage ? ScreenPlaces.Headline : PageTop;
        IsActive = true;
        Tween.Cancel(this);
        Slide(1);
        Tween.Value(this, 1, 0, SlideTime, Slide).WithEase(Ease.OutQuad);
    }

    /// <summary>Takes it away.</summary>
    public void Leave()
    {
        Tween.Cancel(this);
        Tween.Value(this, 0, -1, Headlines.Pause, Slide).Then(() => IsActive = false);
    }

    private void Slide(float position) => (Offset, Opacity) = (new(position * Travel, 0), 1 - MathF.Abs(position));
}
