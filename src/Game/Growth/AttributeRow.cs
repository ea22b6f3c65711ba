using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>An attribute with what it does, its value, and the buttons that add and remove points.</summary>
internal sealed class AttributeRow : Row
{
    private const int RepeatsPerStep = 4;

    private readonly Heading value = new()
    {
        Width = 52,
        Align = Align.Centre,
        Wraps = false,
    };

    public AttributeRow(WarriorAttribute attribute, Action<int> change, Func<Text> cannotAdd, Func<Text> cannotRemove)
        : base(8, across: Align.Centre)
    {
        Grow = 1;
        AddRange([
            new AttributeIcon(attribute, 34),
            new Column(2)
            {
                Grow = 1,
                Padding = new(8, 0),
                Children = [new Heading(AttributeTexts.NameOf(attribute), 17), new Note(AttributeTexts.DescriptionOf(attribute))],
            },
            Stepper(Icons.Minus, UpgradeTexts.RemovePoint, -1, cannotRemove),
            value,
            AddButton = Stepper(Icons.Plus, UpgradeTexts.AddPoint, 1, cannotAdd),
        ]);

        TextButton Stepper(Icon icon, Text tooltip, int step, Func<Text> disabledReason)
        {
            var button = new TextButton(icon: icon)
            {
                Name = $"{attribute} {step:+0;-0}",
                Width = 46,
                Padding = 0,
                Tooltip = tooltip,
                Repeats = true,
                Sound = "MenuEffect/ZuzezovivStyleSelect",
                DisabledReason = disabledReason,
            };
            // A long-time player has thousands of points to place.
            button.Clicked = () => change(step * (1 + button.Repetitions / RepeatsPerStep));
            return button;
        }
    }

    public Button AddButton { get; }

    public void Show(int points, bool isRaised) => (value.Text, value.Colour) = ($"{points}", isRaised ? Style.Accent : Style.TextColour);
}
