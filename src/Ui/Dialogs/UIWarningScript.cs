using GreyBastion.Art;

namespace GreyBastion.Ui;

/// <summary>A warning with two buttons: the left one cancels, the right one runs an action.</summary>
public sealed class UIWarningScript : PromptDialog
{
    private UIWarningScript(Text title, Text leftText, Text rightText, PressCost cost, Action ok)
        : base(default, title)
    {
        OpenSound = "MenuEffect/OpenMenu_2";
        Window.Line = Style.Price.Fade(0.6f);
        Window.Add(new Image(Icons.Warning, Style.Price, 36) { Top = 22 });
        Window.Padding = Window.Padding with { Top = 72 };
        Buttons = [CancelButton(leftText), ConfirmButton(rightText, ok, cost)];
    }

    public static void ShowWarning(Text title, Text leftText, Text rightText, PressCost cost, Action ok) =>
        new UIWarningScript(title, leftText, rightText, cost, ok).Open();

    [PageSample]
    private static void Sample() =>
        ShowWarning(AccountTexts.AreYouSure, CommonTexts.Cancel, CommonTexts.Confirm, PressCost.Nothing, static () => { });
}
