namespace GreyBastion.Ui;

/// <summary>The one way in which the game writes text into a label.</summary>
public static class TextInputHelper
{
    private const string Marker = "<VR>";

    /// <summary>Shows a text without the marker that some tables carry.</summary>
    public static void InputText(Label label, string text) =>
        label.Text = text.Contains(Marker, StringComparison.Ordinal) ? text.Replace(Marker, "", StringComparison.Ordinal) : text;
}
