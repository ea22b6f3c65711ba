using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The swatches for one colour of a look.</summary>
internal sealed class ColourPicker : Column
{
    private const int HairTones = 13,
        SkinTones = 14;
    private const float FingerSize = 56;

    public ColourPicker(WarriorLook look, CharacterDNAType key)
        : base(3)
    {
        var (colours, columns) = key == CharacterDNAType.Skin_Color ? (LookColours.Skin, SkinTones) : (LookColours.Hair, HairTones);
        var hasNatural = key > CharacterDNAType.Skin_Color;
        Grow = 1;
        Add(new Note(CustomizationTexts.NameOf(key)) { Height = 24 });
        Swatch[] swatches =
        [
            .. Enumerable
                .Range(0, colours.Count)
                .Select(index => new Swatch(look, key, index, hasNatural && index == 0 ? null : colours[index])),
        ];
        if (World.Current.Input.UsesTouch)
        {
            Add(new ScrollView { Grow = 1, Children = [new Grid(FingerSize, FingerSize, 4) { Children = swatches }] });
            return;
        }
        foreach (var tones in swatches.Chunk(columns))
            Add(
                new Row(3)
                {
                    Grow = 1,
                    Children = [.. tones, .. Enumerable.Range(0, columns - tones.Length).Select(static _ => new Spacer())],
                }
            );
    }

    /// <summary>A swatch; one without a colour stands for the natural one.</summary>
    private sealed class Swatch : Button, ISelectable
    {
        private readonly Func<bool> isChosen;
        private readonly Colour? colour;

        public Swatch(WarriorLook look, CharacterDNAType key, int index, Colour? colour)
        {
            this.colour = colour;
            Grow = 1;
            Sound = Style.TabSound;
            Name = $"{key} {index}";
            Clicked = () => look.Morph[key] = index;
            isChosen = () => (int)look.Morph[key] == index;
            if (colour == null)
                Tooltip = CustomizationTexts.NaturalColour;
        }

        public bool IsSelected => isChosen();

        protected override bool IsChosen => IsSelected;

        protected override void Draw(Painter painter)
        {
            var box = new Box(0, 0, Size.X, Size.Y);
            painter.Fill(box, colour ?? Style.Sunk, null, 3);
            if (colour == null)
                painter.Stroke(new(4, Size.Y - 4), new(Size.X - 4, 4), Style.Dim, 1.5f);
            if (IsSelected || IsHovered)
                painter.Border(new(-2, -2, Size.X + 4, Size.Y + 4), Colour.White.Fade(IsSelected ? 1 : 0.5f), 4, 2);
        }
    }
}
