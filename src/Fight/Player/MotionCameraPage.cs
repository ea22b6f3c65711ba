using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>What <see cref="MotionCameraHandler"/> shows over its shots.</summary>
internal static class MotionCameraPage
{
    [Template("Prefabs/UIShare/MotionCamera")]
    public static SceneObject Make()
    {
        Element qte,
            success,
            fail;
        Button button;
        Label word;
        KeyCap key;
        Bar power;
        var root = new SceneObject("singleton : MotionCameraHandler")
        {
            SurvivesScenes = true,
            Children =
            [
                qte = new Group
                {
                    Tier = Tier.Hud,
                    Order = 2,
                    IsActive = false,
                    Children =
                    [
                        new Column(14, across: Align.Centre)
                        {
                            Bottom = 70,
                            Children =
                            [
                                button = new Button
                                {
                                    Width = 120,
                                    Height = 120,
                                    Children =
                                    [
                                        new Panel
                                        {
                                            Left = 0,
                                            Top = 0,
                                            Right = 0,
                                            Bottom = 0,
                                            Corner = 60,
                                            Colour = Style.Error.Fade(0.85f),
                                            LowerColour = Style.Error * 0.5f,
                                            Line = Colour.White,
                                            Shadow = 20,
                                        },
                                        word = new Label(BattleTexts.Tap, Style.Title)
                                        {
                                            Left = 0,
                                            Top = 0,
                                            Right = 0,
                                            Bottom = 0,
                                            Align = Align.Centre,
                                            IsBold = true,
                                            Outline = 1.5f,
                                        },
                                    ],
                                },
                                key = new KeyCap(),
                                power = new Bar
                                {
                                    Width = 360,
                                    Height = 16,
                                    Colour = Style.Price,
                                },
                            ],
                        },
                    ],
                },
                success = Banner("FREE", Style.Gain),
                fail = Banner("BITTEN", Style.Error),
            ],
            Components = [new Camera { IsEnabled = false, Depth = 10 }],
        };
        var handler = root.Attach(
            new MotionCameraHandler
            {
                uiMotionQTE = qte,
                qteButtonGroup = button,
                qteWord = word,
                qteKey = key,
                qtePowerBar = power,
                uiSuccess = success,
                uiFail = fail,
            }
        );
        button.Pressed = handler.QTEButton;
        return root;
    }

    private static Group Banner(string text, Colour colour) =>
        new()
        {
            Tier = Tier.Toast,
            BlocksTouches = false,
            IsActive = false,
            Children =
            [
                new Label(text, 56)
                {
                    Left = 0,
                    Top = 0,
                    Right = 0,
                    Bottom = 0,
                    Align = Align.Centre,
                    IsBold = true,
                    Colour = colour,
                    Outline = 2.5f,
                },
            ],
        };
}
