using static GreyBastion.Domain.CharacterDNAType;

namespace GreyBastion.Game;

/// <summary>The face sliders and colours, one tab for each part of the face.</summary>
internal sealed class FaceDetailStep : Column
{
    private static readonly (int Name, CharacterDNAType[] Sliders, CharacterDNAType? Colour)[] parts =
    [
        (CustomizationTexts.Head, [Forehead_Position, Forehead_Size, Head_Width], Eyebrow_Color),
        (CustomizationTexts.Eyes, [Eye_Rotation, Eye_Size], Eyes_Color),
        (
            CustomizationTexts.Nose,
            [Nose_Size, Nose_Width, Nose_Pronounced, Nose_Position, Nose_Curve, Nose_Flatten, Nose_Inclination],
            null
        ),
        (CustomizationTexts.Mouth, [Lips_Size], Mouth_Color),
        (CustomizationTexts.Jaw, [Jaws_Position, Jaws_Size, Chin_Position, Chin_Pronounced, Chin_Size], Beard_Color),
    ];

    public FaceDetailStep(WarriorLook look)
        : base(12)
    {
        Grow = 1;
        var tabs = Add(new TabBar([.. parts.Select(static part => (Text)part.Name)]));
        var view = Add(new Column { Grow = 1 });
        (tabs.Changed = ShowPart)(0);

        void ShowPart(int index)
        {
            var (_, sliders, colour) = parts[index];
            var hasColour = colour != null && !(colour == Beard_Color && look.IsFemale);
            view.SetChildren(
                sliders.Select(key => new UICustomizationSliderBarHelper(look, key)
                {
                    Height = hasColour && !World.Current.Input.UsesTouch ? 30 : 56,
                })
            );
            if (hasColour)
                view.Add(new ColourPicker(look, colour!.Value));
        }
    }
}
