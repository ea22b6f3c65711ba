/*
 * Builds the controls for choosing gender, face, hair and body, each a column with a heading above
 * its picture tiles. They read and change the one WarriorLook that the caller passes in, and no
 * selection is kept here. A tile gets one function that tells whether it is chosen and one that
 * applies its choice. Its picture gets the same change to apply to the look handed to it, so a
 * tile can show a choice that has not been made.
 */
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
        Step(CustomizationTexts.ChooseFace, Tiles(look, LookShot.Face, static look => look.Face, static (look, face) => look.Face = face));

    public static Element Hair(WarriorLook look) =>
        Step(
            CustomizationTexts.ChooseHair,
            Tiles(look, LookShot.Hair, static look => look.Hair, static (look, hair) => look.Hair = hair),
            new ColourPicker(look, CharacterDNAType.Hair_Color)
        );

    /// <summary>
    /// Passing the number of choices as the column count puts all bodies in one row, where faces
    /// and hair break after three.
    /// </summary>
    public static Element Body(WarriorLook look) =>
        Step(
            CustomizationTexts.ChooseBody,
            Tiles(look, LookShot.Body, static look => look.Body, static (look, body) => look.ChooseBody(body), WarriorLook.Choices),
            new ColourPicker(look, CharacterDNAType.Skin_Color)
        );

    private static Column Step(Text heading, params Element[] controls) =>
        new(12) { Grow = 1, Children = [new Heading(heading), .. controls] };

    private static ChoiceTile GenderTile(WarriorLook look, int gender, Text name) =>
        new(() => look.Gender == gender, () => look.ChooseGender(gender))
        {
            Children =
            [
                new LookPicture(look, other => other.ChooseGender(gender), LookShot.Body) { Grow = 1 },
                new Heading(name) { Align = Align.Centre },
            ],
        };

    /// <summary>
    /// Choices count from 0 but are labelled from 1: the third tile stores 2 and reads "3". The
    /// choose function serves both the tile, with the real look, and its picture, with another, so
    /// it must change only the look it is given; one that captured the real look would alter it for
    /// a mere picture.
    /// </summary>
    private static Column Tiles(
        WarriorLook look,
        LookShot shot,
        Func<WarriorLook, int> chosen,
        Action<WarriorLook, int> choose,
        int columns = 3
    ) =>
        ChoiceTile.InRows(
            Enumerable
                .Range(0, WarriorLook.Choices)
                .Select(index => new ChoiceTile(() => chosen(look) == index, () => choose(look, index))
                {
                    Children =
                    [
                        new LookPicture(look, other => choose(other, index), shot)
                        {
                            Left = 2,
                            Top = 2,
                            Right = 2,
                            Bottom = 2,
                        },
                        new Note($"{index + 1}", Style.Tiny) { Left = 9, Top = 6 },
                    ],
                }),
            columns
        );
}
