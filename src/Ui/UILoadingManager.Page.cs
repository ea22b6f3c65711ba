/*
 * Builds two overlays under one root object: the floor loading screen and the plainer cover for
 * waiting and reconnecting. Make runs the constructor, which fills the element fields while it
 * nests the tree, and hands back the root with the manager as its component. Both overlays start
 * inactive; the Enable methods set their contents and fade them in, and the Disable methods fade
 * them out. The static instance stays unset until OnCreate runs.
 */
namespace GreyBastion.Ui;

/// <content>The element tree.</content>
public sealed partial class UILoadingManager
{
    private readonly Element floorGroup;
    /// <summary>
    /// EnableLoadingFloor sets this and the tip to opposite states from isSkipLiftAnimation, so one
    /// of the two shows, not both.
    /// </summary>
    private readonly Element liftLoadingGroup;
    /// <summary>
    /// Called once the fade-in has been started, and skipped when a tip takes the lift's place.
    /// </summary>
    private readonly Action<bool> startLift;
    /// <summary>
    /// Typed as Backdrop because Cover sets its Colour on each showing: opaque black, or black at
    /// 200/255, about 78%.
    /// </summary>
    private readonly Backdrop loadingMiniGroup;
    private readonly Label tipLabel,
        progressLabel,
        loadingText;
    /// <summary>
    /// Its Fill is also the start of the next progress tween, so a step to 0.7 that comes while the
    /// bar stands at 0.4 runs on from 0.4.
    /// </summary>
    private readonly Bar loadingBar;
    private readonly SceneObject root;

    private UILoadingManager(Element lift, Action<bool> startLift)
    {
        this.startLift = startLift;
        root = new SceneObject("Loading")
        {
            Components = [this],
            Children =
            [
                floorGroup = new Backdrop
                {
                    Tier = Tier.Cover,
                    Colour = Colour.Hex(0x06090E),
                    IsActive = false,
                    Children =
                    [
                        liftLoadingGroup = lift,
                        new Panel
                        {
                            Area = new(0, 0.7f, 1, 0.3f),
                            Left = 0,
                            Right = 0,
                            Top = 0,
                            Bottom = 0,
                            Corner = 0,
                            Line = Colour.Clear,
                            Colour = Colour.Black.Fade(0),
                            LowerColour = Colour.Black.Fade(0.9f),
                        },
                        tipLabel = new Label
                        {
                            Width = 720,
                            TextSize = 24,
                            Align = Align.Centre,
                            LineSpacing = 1.25f,
                        },
                        new Column(12, across: Align.Centre)
                        {
                            Bottom = 64,
                            Children =
                            [
                                new Spinner { Width = 44, Height = 44 },
                                progressLabel = new Label
                                {
                                    Height = 22,
                                    Colour = Style.Dim,
                                    Wraps = false,
                                },
                                loadingBar = new Bar { Width = 520, Height = 5 },
                            ],
                        },
                    ],
                },
                loadingMiniGroup = new Backdrop
                {
                    Tier = Tier.Cover,
                    Order = 1,
                    IsActive = false,
                    Children =
                    [
                        new Column(16, Align.Centre, Align.Centre)
                        {
                            // No text yet: Cover sets it before each fade-in, for replies and
                            // reconnection alike.
                            Children = [new Spinner { Width = 52, Height = 52 }, loadingText = new Label { TextSize = 18, Wraps = false }],
                        },
                    ],
                },
            ],
        };
    }

    /// <summary>Builds the overlays, to be added to the persistent root.</summary>
    /// <param name="lift">The scene behind the loading bar.</param>
    /// <param name="startLift">Starts it, downwards if the argument is true.</param>
    public static SceneObject Make(Element lift, Action<bool> startLift) => new UILoadingManager(lift, startLift).root;
}
