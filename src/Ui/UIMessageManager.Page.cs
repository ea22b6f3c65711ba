/*
 * Lays out three captions, the toast, the boss name and the upgrade notice, each in a layer of its
 * own that starts hidden. The constructor nests each label in its content and passes that to
 * HiddenLayer; Make then hangs the three layers and the manager on one scene object. Labels and
 * layers stay in fields, so they can be reached without searching the tree.
 */
namespace GreyBastion.Ui;

/// <content>The layout of the toast and the captions.</content>
public sealed partial class UIMessageManager
{
    private const float AboveTalk = 204;

    private readonly Label messageText = new() { IsBold = true };
    private readonly Label bossNameLabel = new()
    {
        TextSize = 40,
        IsBold = true,
        Colour = Colour.Hex(0xFFE3DE),
        Outline = 2,
        OutlineColour = Style.Error * 0.4f,
    };
    private readonly Label upgradeText = new()
    {
        Name = "UpgradeCaption",
        TextSize = 28,
        IsBold = true,
        Colour = Style.Price,
    };
    private readonly Element messagePanel;
    private readonly Element upgradePanel;
    private readonly Element messageGroup;
    private readonly Element bossNameGroup;
    private readonly Element upgradeGroup;

    private UIMessageManager()
    {
        // The argument assigns messagePanel before HiddenLayer runs, so one expression sets both
        // the content and the layer around it.
        messageGroup = HiddenLayer(
            Tier.Toast,
            messagePanel = new Panel
            {
                Name = "Toast",
                Padding = new(28, 12),
                Layout = Layout.Row(),
                Shadow = 18,
                Line = Style.Accent.Fade(0.5f),
                Children = [messageText],
            }
        );
        bossNameGroup = HiddenLayer(
            Tier.Hud,
            new ShadedColumn
            {
                Name = "BossName",
                Bottom = AboveTalk,
                Children =
                [
                    bossNameLabel,
                    new Image
                    {
                        IsPlain = true,
                        Width = 360,
                        Height = 2,
                        Tint = Style.Error,
                    },
                ],
            }
        );
        upgradeGroup = HiddenLayer(
            Tier.Toast,
            upgradePanel = new Panel
            {
                Padding = new(40, 12),
                Layout = Layout.Row(),
                Shadow = 18,
                Line = Style.Price.Fade(0.5f),
                Children = [upgradeText],
            }
        );
    }

    /// <summary>The messages alone.</summary>
    [Template("Prefabs/UIShare/UIMessageManager")]
    public static SceneObject Make()
    {
        var messages = new UIMessageManager();
        // The constructor has already filled the layer fields read here, so the tree is complete
        // when it is returned.
        return new("UIMessageManager")
        {
            SurvivesScenes = true,
            Components = [messages],
            Children = [messages.messageGroup, messages.bossNameGroup, messages.upgradeGroup],
        };
    }

    /// <summary>Darkens what is behind it, towards both sides less and less: white letters can stand before a white dress.</summary>
    private sealed class ShadedColumn() : Column(4, across: Align.Centre)
    {
        /// <summary>
        /// Beyond widens the shade on both sides; Above extends it at the top only, since the
        /// height grows by just that much.
        /// </summary>
        private const float Beyond = 110,
            Above = 10;

        private static readonly Colour shade = Colour.Hex(0x05070B, 0.72f);

        protected override void Draw(Painter painter)
        {
            // For a column 360 wide, half is 180 + 110 = 290: the left band runs from -110 to 180,
            // the right one from 180 to 470. Both have the full shade where they meet, so the
            // middle shows no step.
            var (half, height) = (Size.X / 2 + Beyond, Size.Y + Above);
            painter.FillAcross(new(-Beyond, -Above, half, height), shade.Fade(0), shade);
            painter.FillAcross(new(Size.X / 2, -Above, half, height), shade, shade.Fade(0));
        }
    }

    /// <summary>The content itself lets touches through, because fading a layer in turns the layer's own switch on.</summary>
    private static Group HiddenLayer(Tier tier, Element content)
    {
        content.BlocksTouches = false;
        // Inactive from the start, so that no empty panel or line shows before there is something
        // to say.
        return new()
        {
            Tier = tier,
            IsActive = false,
            Children = [content],
        };
    }
}
