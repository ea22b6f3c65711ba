using GreyBastion.Art;

namespace GreyBastion.Ui;

/// <summary>One slot of the ticker: it enters from the right, holds, and leaves to the left. It is free while hidden.</summary>
internal sealed class VL_TopNotice : Panel
{
    private const float SlideTime = 0.35f;
    private const float HoldTime = 2.2f;
    private const float Travel = 260;

    private readonly Label title = new() { IsBold = true, Wraps = false };

    /// <summary>A hidden slot.</summary>
    public VL_TopNotice()
    {
        (Top, Padding, Layout, Corner, Shadow, IsActive) = (14, new(16, 8, 22, 8), Layout.Row(10, across: Align.Centre), 18, 12, false);
        Children = [new Image(Icons.Info, Style.Accent, 20), title];
    }

    /// <summary>Plays a message, and calls back when it starts to leave and when the slot is free again.</summary>
    public void ShowNow(string text, Action leaving, Action gone)
    {
        TextInputHelper.InputText(title, text);
        IsActive = true;
        Slide(1);
        Tween.Value(this, 1, 0, SlideTime, Slide).WithEase(Ease.OutQuad);
        Tween.Delay(this, SlideTime + HoldTime, leaving);
        Tween
            .Value(this, 0, -1, SlideTime, Slide)
            .WithEase(Ease.OutQuad)
            .After(SlideTime + HoldTime)
            .Then(() =>
            {
                IsActive = false;
                gone();
            });
    }

    private void Slide(float position) => (Offset, Opacity) = (new(position * Travel, 0), 1 - MathF.Abs(position));
}
