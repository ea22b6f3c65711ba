namespace GreyBastion.Game;

/// <summary>A face slider with its name and its value from 0 to 100.</summary>
internal sealed class UICustomizationSliderBarHelper : Row
{
    private const float ValueScaler = 100;

    public UICustomizationSliderBarHelper(WarriorLook look, CharacterDNAType type)
        : base(14, across: Align.Centre)
    {
        IsFocusRow = true;
        Add(new Note(CustomizationTexts.NameOf(type)) { Width = 150 });
        var slider = Add(
            new Slider
            {
                Grow = 1,
                Value = look.Morph[type],
                Name = $"{type}",
            }
        );
        var valueText = Add(
            new Label
            {
                Width = 32,
                IsBold = true,
                Align = Align.End,
                Wraps = false,
            }
        );
        (slider.Changed = RefreshBar)(slider.Value);

        void RefreshBar(float value) => (look.Morph[type], valueText.Text) = (value, $"{MathF.Round(value * ValueScaler)}");
    }
}
