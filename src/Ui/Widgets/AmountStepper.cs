using GreyBastion.Art;

namespace GreyBastion.Ui;

/// <summary>Chooses an amount. Plus and minus repeat faster the longer they are held.</summary>
public sealed class AmountStepper : Row
{
    private const float RepeatDelay = 0.5f;
    private readonly Label count = new Heading(size: Style.Title) { Grow = 1, Align = Align.Centre };
    private readonly int least;
    private int heldStep;
    private float heldFor,
        sinceStep;
    private bool hasRepeated;

    /// <summary>A stepper at its smallest amount.</summary>
    public AmountStepper(int least)
        : base(across: Align.Centre)
    {
        IsFocusRow = true;
        Amount = Most = this.least = least;
        AddRange([
            new TextButton(BagTexts.Min) { Clicked = () => Amount = least, DisabledReason = () => WhyNot(-1) },
            Stepper(Icons.Minus, -1),
            count,
            MoreButton = Stepper(Icons.Plus, 1),
            new TextButton(BagTexts.Max) { Clicked = ToMost, DisabledReason = () => WhyNot(1) },
        ]);
    }

    /// <summary>The amount, held between the bounds. Setting it raises <see cref="Changed"/>.</summary>
    public int Amount
    {
        get;
        set
        {
            field = Math.Clamp(value, least, Most);
            count.Text = $"{field:n0}";
            Changed?.Invoke();
        }
    }

    /// <summary>The largest amount; never below the smallest.</summary>
    public int Most
    {
        get;
        set
        {
            field = Math.Max(least, value);
            if (Amount > field)
                Amount = field;
        }
    }

    /// <summary>The largest amount that can be paid; the button for the most goes there first.</summary>
    public int Affordable { get; set; }

    /// <summary>The button that raises the amount by one.</summary>
    public Button MoreButton { get; }

    /// <summary>Raised after the amount was set.</summary>
    public Action? Changed { get; set; }

    /// <inheritdoc/>
    protected override bool Step()
    {
        heldFor += Clock.Delta;
        sinceStep += Clock.Delta;
        if (heldStep != 0 && sinceStep > Math.Clamp(0.1f - 0.0009f * heldFor * heldFor, 0.005f, 0.1f))
            (sinceStep, hasRepeated, Amount) = (0, true, Amount + heldStep);
        return heldStep != 0;
    }

    private void ToMost() => Amount = Amount < Affordable ? Affordable : Most;

    // Plus and minus need no tooltip, which would cover the numbers that they change.
    private TextButton Stepper(Icon icon, int step) =>
        new(default, icon)
        {
            TakesQuickPresses = true,
            HoldsOn = true,
            DisabledReason = () => hasRepeated ? default : WhyNot(step),
            Pressed = () =>
            {
                heldStep = step;
                heldFor = 0;
                sinceStep = -RepeatDelay;
                hasRepeated = false;
                Animate();
            },
            Released = () => heldStep = 0,
            Clicked = () => Amount += hasRepeated ? 0 : step,
        };

    private Text WhyNot(int step) =>
        step < 0 && Amount == least ? BagTexts.NoFewer
        : step > 0 && Amount == Most ? BagTexts.NoMore
        : 0;
}
