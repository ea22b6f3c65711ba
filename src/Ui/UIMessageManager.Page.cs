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
            new Column(4, across: Align.Centre)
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
        return new("UIMessageManager")
        {
            SurvivesScenes = true,
            Components = [messages],
            Children = [messages.messageGroup, messages.bossNameGroup, messages.upgradeGroup],
        };
    }

    /// <summary>The content itself lets touches through, because fading a layer in turns the layer's own switch on.</summary>
    private static Group HiddenLayer(Tier tier, Element content)
    {
        content.BlocksTouches = false;
        return new()
        {
            Tier = tier,
            IsActive = false,
            Children = [content],
        };
    }
}
