/*
 * Builds the object behind MotionCameraHandler: a camera, a tap button over a power bar, and two
 * words for the outcome. Make answers for the prefab path that MotionCameraHandler.instance
 * creates when no handler exists yet. The camera starts disabled and the overlays inactive, so
 * creating the object changes nothing on screen until the handler begins a shot.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>What <see cref="MotionCameraHandler"/> shows over its shots.</summary>
internal static class MotionCameraPage
{
    /// <summary>
    /// The path must stay equal to the one in MotionCameraHandler.instance, which takes both the
    /// object and its handler for granted.
    /// </summary>
    [Template("Prefabs/UIShare/MotionCamera")]
    public static SceneObject Make()
    {
        // Assigned inside the initializer below, so that the handler gets the very elements that
        // sit in the tree.
        Element challenge, success, fail;
        Button button;
        Bar power;
        var made = new SceneObject("singleton : MotionCameraHandler")
        {
            SurvivesScenes = true,
            Children =
            [
                challenge = new Group
                {
                    Tier = Tier.Dialog,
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
                                    Width = 120, Height = 120,
                                    Children =
                                    [
                                        new Panel { Left = 0, Top = 0, Right = 0, Bottom = 0, Corner = 60, Colour = Style.Refusal.Fade(0.85f), LowerColour = Style.Refusal * 0.5f, Line = Colour.White, Shadow = 20 },
                                        new Label("TAP", Style.Title) { Left = 0, Top = 0, Right = 0, Bottom = 0, Align = Align.Centre, IsBold = true, Outline = 1.5f },
                                    ],
                                },
                                power = new Bar { Width = 360, Height = 16, Colour = Style.Price },
                            ],
                        },
                    ],
                },
                success = Word("FREE", Style.Gain),
                fail = Word("BITTEN", Style.Refusal),
            ],
            Components = [new Camera { IsEnabled = false, Depth = 10 }],
        };
        // The handler comes after the tree because it needs the elements, and the button is wired
        // last because it needs the handler. The camera must be on this same object, since
        // myCamera looks it up there.
        var handler = made.Attach(new MotionCameraHandler { uiMotionQTE = challenge, qteButtonGroup = button, qtePowerBar = power, uiSuccess = success, uiFail = fail });
        button.Pressed = handler.QTEButton;
        return made;
    }

    /// <summary>
    /// Makes a centred word that starts hidden and lets touches through, so it can't block the
    /// controls beneath it.
    /// </summary>
    private static Group Word(string word, Colour colour) => new()
    {
        Tier = Tier.Toast,
        BlocksTouches = false,
        IsActive = false,
        Children = [new Label(word, 56) { Left = 0, Top = 0, Right = 0, Bottom = 0, Align = Align.Centre, IsBold = true, Colour = colour, Outline = 2.5f }],
    };
}
