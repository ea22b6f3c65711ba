namespace GreyBastion.Game;

/// <summary>The controls of the steps that are chosen from pictures.</summary>
internal static class AppearanceSteps
{
    public static Element Gender(WarriorLook look) =>
        Step(
            CustomizationTexts.ChooseGender,
            ChoiceTile.InRows([GenderTile(look, 0, CustomizationTexts.Male), GenderTile(look, 1, CustomizationTexts.Female)], 2)
        );

    public static Element Face(WarriorLook look) =>
        Step(CustomizationTexts.ChooseFace, Tiles(look, LookPictures.OfFace, () => look.Face, face => look.Face = face));

    public static Element Hair(WarriorLook look) =>
        Step(
            CustomizationTexts.ChooseHair,
            Tiles(look, LookPictures.OfHair, () => look.Hair, hair => look.Hair = hair),
            new ColourPicker(look, CharacterDNAType.Hair_Color)
        );

    public static Element Body(WarriorLook look) =>
        Step(
            CustomizationTexts.ChooseBody,
            Tiles(look, LookPictures.OfBody, () => look.Body, look.ChooseBody),
            new ColourPicker(look, CharacterDNAType.Skin_Color) { Grow = 0.6f }
        );

    private static Column Step(Text heading, params Element[] controls) =>
        new(12) { Grow = 1, Children = [new Heading(heading), .. controls] };

    private static ChoiceTile GenderTile(WarriorLook look, int gender, Text name) =>
        new(() => look.Gender == gender, () => look.ChooseGender(gender))
        {
            Children = [new Image { Picture = LookPictures.OfGender(gender), Height = 280 }, new Heading(name) { Align = Align.Centre }],
        };

    private static Column Tiles(WarriorLook look, Func<int, int, Picture> picture, Func<int> chosen, Action<int> choose) =>
        ChoiceTile.InRows(
            Enumerable
                .Range(0, WarriorLook.Choices)
                .Select(index => new ChoiceTile(() => chosen() == index, () => choose(index))
                {
                    Children =
                    [
                        new Image
                        {
                            Picture = picture(look.Gender, index),
                            Left = 4,
                            Top = 4,
                            Right = 4,
                            Bottom = 4,
                        },
                        new Note($"{index + 1}", Style.Tiny) { Left = 9, Top = 6 },
                    ],
                }),
            3
        );
}
