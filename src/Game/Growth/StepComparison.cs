using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>What the player has beside what an upgrade makes of it.</summary>
internal sealed class StepComparison() : Row(12, Align.Centre, Align.Centre)
{
    /// <summary>Shows both sides, each as a heading over further lines; without a next side the highest step is reached.</summary>
    public void Show(Icon icon, Colour colour, Text[] now, Text[]? next) =>
        SetChildren(
            next == null
                ? [Side(icon, colour, now, false)]
                : [Side(icon, colour * 0.7f, now, false), new Image(Icons.Right, Style.Accent, 28), Side(icon, colour, next, true)]
        );

    private static Panel Side(Icon icon, Colour colour, Text[] lines, bool isNext) =>
        new()
        {
            Width = 230,
            Padding = 18,
            Layout = Layout.Column(6, across: Align.Centre),
            Colour = Style.Sunk,
            Line = isNext ? Style.Accent : Style.Line,
            Children =
            [
                new Image(icon, colour, 72),
                new Heading(lines[0]),
                new Label(lines[1]) { Colour = isNext ? Style.Gain : Style.TextColour },
                .. lines[2..].Select(static line => new Note(line)),
            ],
        };
}
