using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The swatches for one colour of a look.</summary>
internal sealed class ColourPicker : Column
{
    private const int HairTones = 13,
        SkinTones = 14;
    private const float FingerSize = 60,
        Gap = 1.5f;

    /// <summary>How bright the light of the preview is on the front of a head.</summary>
    private static readonly Vector3 light = new(1.2f, 1.04f, 1);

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
            Add(new ScrollView { Grow = 1, Children = [new Grid(FingerSize, FingerSize, 0) { Children = swatches }] });
            return;
        }
        Add(
            new Column(0)
            {
                Grow = 1,
                Children =
                [
                    .. swatches
                        .Chunk(columns)
                        .Select(tones => new Row(0)
                        {
                            Grow = 1,
                            Children = [.. tones, .. Enumerable.Range(0, columns - tones.Length).Select(static _ => new Spacer())],
                        }),
                ],
            }
        );
    }

    /// <summary>A colour as it looks on the lit and tone-mapped head, which has more contrast than the colour itself.</summary>
    private static Colour Lit(Colour colour) => Colour.ToneMap(colour.ToLinear() * light);

    /// <summary>A swatch, which takes clicks up to its neighbours; one without a colour stands for the natural one.</summary>
    private sealed class Swatch : Button, ISelectable
    {
        private readonly Func<bool> isChosen;
        private readonly Colour? colour;

        public Swatch(WarriorLook look, CharacterDNAType key, int index, Colour? colour)
        {
            this.colour = colour is { } own ? Lit(own) : null;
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
            var box = new Box(Gap, Gap, Size.X - 2 * Gap, Size.Y - 2 * Gap);
            painter.Fill(box, colour ?? Style.Sunk, null, 3);
            if (colour == null)
                painter.Stroke(new(box.Left + 4, box.Bottom - 4), new(box.Right - 4, box.Top + 4), Style.Dim, 1.5f);
            if (IsSelected || IsHovered)
                painter.Border(
                    new(box.Left - 2, box.Top - 2, box.Width + 4, box.Height + 4),
                    Colour.White.Fade(IsSelected ? 1 : 0.5f),
                    4,
                    2
                );
        }
    }
}
