using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Asks how many of a stack. Plus and minus repeat faster the longer they are held.</summary>
public abstract class AmountPicker : DialogPage
{
    private const float RepeatDelay = 0.5f;
    private readonly Label count = new Heading(size: Style.Title) { Grow = 1, Align = Align.Centre },
        gain = new Heading(size: 18) { Colour = Style.Price, Wraps = false };
    private readonly int least,
        most,
        gainEach;
    private int amount,
        heldStep;
    private float heldFor,
        sinceStep;
    private bool hasRepeated;

    /// <param name="item">The stack.</param>
    /// <param name="amount">The amount to start with.</param>
    /// <param name="least">The smallest amount.</param>
    /// <param name="yields">What one item gives; an amount of 0 shows nothing.</param>
    /// <param name="verb">The text of the main button.</param>
    /// <param name="confirmed">Receives the chosen amount.</param>
    protected AmountPicker(GameItem item, int amount, int least, Cost yields, Text verb, Action<int> confirmed)
        : base(ItemLabels.Name(item))
    {
        (this.amount, this.least, most, gainEach) = (amount, least, Math.Max(1, item.carryNumber), yields.Amount);
        Content =
        [
            new Row(0, Align.Centre)
            {
                Children =
                [
                    new UICardUpgrade(item, 104)
                    {
                        IsFocusable = false,
                        BlocksTouches = false,
                        IsNew = false,
                    },
                ],
            },
            new Row(across: Align.Centre)
            {
                IsActive = most > least,
                Children =
                [
                    new TextButton(BagTexts.Min) { Clicked = () => Change(-most), DisabledReason = () => WhyNot(-1) },
                    Stepper(Icons.Minus, BagTexts.Less, -1),
                    count,
                    Stepper(Icons.Plus, BagTexts.More, 1),
                    new TextButton(BagTexts.Max) { Clicked = () => Change(most), DisabledReason = () => WhyNot(1) },
                ],
            },
            new Row(8, Align.Centre, Align.Centre)
            {
                IsActive = gainEach > 0,
                Children = [new Note(BagTexts.YouGet, Style.Body), new CurrencyIcon(yields.Currency, 20), gain],
            },
        ];
        Buttons =
        [
            new TextButton(verb)
            {
                IsMain = true,
                Clicked = () =>
                {
                    Close();
                    confirmed(this.amount);
                },
            },
        ];
    }

    /// <inheritdoc/>
    public override void Refresh() => (count.Text, gain.Text) = ($"{amount:n0}", $"{(long)amount * gainEach:n0}");

    /// <inheritdoc/>
    protected override void OnTick()
    {
        if (heldStep == 0)
            return;
        heldFor += Clock.Delta;
        sinceStep += Clock.Delta;
        if (sinceStep <= Math.Clamp(0.1f - 0.0009f * heldFor * heldFor, 0.005f, 0.1f))
            return;
        (sinceStep, hasRepeated) = (0, true);
        Change(heldStep);
    }

    private TextButton Stepper(Icon icon, Text name, int step) =>
        new(default, icon)
        {
            Tooltip = name,
            DisabledReason = () => hasRepeated ? default : WhyNot(step),
            Pressed = () => (heldStep, heldFor, sinceStep, hasRepeated) = (step, 0, -RepeatDelay, false),
            Released = () => heldStep = 0,
            Clicked = () => Change(hasRepeated ? 0 : step),
        };

    private Text WhyNot(int step) =>
        step < 0 && amount == least ? BagTexts.NoFewer
        : step > 0 && amount == most ? BagTexts.NoMore
        : 0;

    private void Change(int by)
    {
        amount = Math.Clamp(amount + by, least, most);
        Refresh();
    }
}
