/*
 * Builds the hidden groups for the toast, boss name, upgrade message, missing currency and yes/no
 * question, and hands them to a UIMessageManager that fills and shows them. Make works in three
 * steps: it builds the tree while catching the parts in locals, attaches the manager with those
 * parts, and then points the buttons at the manager's methods. MakeWithBackKey puts the same tree
 * beside the loading screens under an object that carries the back key handler. Nothing here
 * decides when a message appears.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The element tree of <see cref="UIMessageManager"/>.</summary>
internal static class UIMessagePage
{
    /// <summary>Builds the messages together with the back key handler.</summary>
    [Template("DontDestroy/MessageManager")]
    public static SceneObject MakeWithBackKey() =>
        new("Messages") { Components = [new BackBtnScript()], Children = [Make(), UILoadingManager.Make()] };

    /// <summary>
    /// Builds the messages alone, without a back key handler, although the dialogs of the manager
    /// register their exits with BackBtnScript when they open.
    /// </summary>
    [Template("Prefabs/UIShare/UIMessageManager")]
    public static SceneObject Make()
    {
        // These labels are assigned in the middle of the tree below, where each is created, so
        // that the manager can be given the very labels that are on the screen.
        Label message,
            boss,
            upgrade,
            gems,
            pvpCash,
            coins,
            price,
            question,
            title;
        // The three pages lie inside the missing group and share its panel. OpenMissing switches
        // on the one it is given and the other two off, so a new currency page must also join the
        // list there.
        Element toast,
            bossGroup,
            upgradeGroup,
            missing,
            gemPage,
            pvpPage,
            coinPage,
            box;
        // They get their handlers only at the end, because these are methods of a manager that
        // doesn't exist until the tree is built.
        TextButton yes,
            no,
            buy,
            shop,
            cancel;
        // The five groups start inactive and wait for the manager. The root survives a change of
        // scene, so texts and waiting actions last until something replaces or clears them.
        var made = new SceneObject("UIMessageManager")
        {
            SurvivesScenes = true,
            Children =
            [
                toast = new Group
                {
                    Tier = Tier.Toast,
                    BlocksTouches = false,
                    IsActive = false,
                    Children =
                    [
                        new Panel
                        {
                            // StartMessage writes into this single label and switches the group
                            // off when the seconds are over, so a second message replaces the
                            // first instead of queueing behind it.
                            Top = 96,
                            Padding = new(28, 12),
                            Layout = Layout.Row(),
                            Shadow = 18,
                            Line = Style.Accent.Fade(0.5f),
                            Children = [message = new Label { IsBold = true }],
                        },
                    ],
                },
                bossGroup = new Group
                {
                    Tier = Tier.Hud,
                    BlocksTouches = false,
                    IsActive = false,
                    Children =
                    [
                        new Column(4, across: Align.Centre)
                        {
                            // ShowBossName fades this in and starts to fade it out after four
                            // seconds. The plain image under the name is just a line, 360 wide and
                            // 2 high.
                            Top = 130,
                            Children =
                            [
                                boss = new Label
                                {
                                    TextSize = 40,
                                    IsBold = true,
                                    Colour = Colour.Hex(0xFFE3DE),
                                    Outline = 2,
                                    OutlineColour = Style.Error * 0.4f,
                                },
                                new Image
                                {
                                    IsPlain = true,
                                    Width = 360,
                                    Height = 2,
                                    Tint = Style.Error,
                                },
                            ],
                        },
                    ],
                },
                upgradeGroup = new Group
                {
                    Tier = Tier.Toast,
                    BlocksTouches = false,
                    IsActive = false,
                    Children =
                    [
                        upgrade = new Label
                        {
                            TextSize = 36,
                            IsBold = true,
                            Colour = Style.Price,
                            Outline = 2,
                            Align = Align.Centre,
                            Offset = new(0, 90),
                        },
                    ],
                },
                missing = new Backdrop
                {
                    Tier = Tier.Dialog,
                    IsActive = false,
                    Children =
                    [
                        new Panel
                        {
                            // The buy button sits inside the coin page and so comes and goes with
                            // it, while the row with cancel and shop stays below whichever page is
                            // on. The price is a label of its own rather than an Amount, as it is
                            // a cost and not something missing; BuyCoinsWithGem recolours it when
                            // the player has too few gems.
                            Width = 460,
                            Padding = 28,
                            Layout = Layout.Column(18),
                            Shadow = 30,
                            Children =
                            [
                                gemPage = Amount(Icons.Gem, Style.Accent, gems = new Label()),
                                pvpPage = Amount(Icons.Trophy, Style.Price, pvpCash = new Label()),
                                coinPage = new Column(18)
                                {
                                    Children =
                                    [
                                        Amount(Icons.Coin, Style.Price, coins = new Label()),
                                        new Row(Style.Space, Align.Centre)
                                        {
                                            Children =
                                            [
                                                new Image(Icons.Gem, Style.Accent, 20),
                                                price = new Label { TextSize = Style.Heading, IsBold = true },
                                            ],
                                        },
                                        buy = new TextButton(CommonTexts.Buy) { IsMain = true },
                                    ],
                                },
                                new Row(12)
                                {
                                    Children =
                                    [
                                        cancel = new TextButton(CommonTexts.No) { Grow = 1 },
                                        shop = new TextButton(CommonTexts.Gems, Icons.Cart) { Grow = 1 },
                                    ],
                                },
                            ],
                        },
                    ],
                },
                box = new Backdrop
                {
                    Tier = Tier.Dialog,
                    Order = 10,
                    IsActive = false,
                    Children =
                    [
                        new Panel
                        {
                            // The two buttons have no caption here, since MakeYesNoBox writes both
                            // for each question. It also hides the title when that is empty, so
                            // the panel has to work with the question alone.
                            Width = 460,
                            Padding = 28,
                            Layout = Layout.Column(20),
                            Shadow = 30,
                            Children =
                            [
                                title = new Label
                                {
                                    TextSize = Style.Heading,
                                    IsBold = true,
                                    Align = Align.Centre,
                                },
                                question = new Label
                                {
                                    Align = Align.Centre,
                                    Colour = Style.Dim,
                                    LineSpacing = 1.15f,
                                },
                                new Row(12)
                                {
                                    Children = [no = new TextButton { Grow = 1 }, yes = new TextButton { Grow = 1, IsMain = true }],
                                },
                            ],
                        },
                    ],
                },
            ],
        };
        // The order in YesNo_Text is a contract: MakeYesNoBox pairs it with content, yes, no and
        // title, and switches the title by index 3. The title stands first on the screen but last
        // here, and swapping entries would put texts on the wrong labels without an error.
        // MissingGroup is the whole backdrop, the three currency groups only its pages.
        var page = made.Attach(
            new UIMessageManager
            {
                messageGroup = toast,
                messageText = message,
                bossNameGroup = bossGroup,
                bossNameLabel = boss,
                upgradeGroup = upgradeGroup,
                upgradeText = upgrade,
                MissingGroup = missing,
                gem_Group = gemPage,
                missing_GemValue = gems,
                pvpCash_Group = pvpPage,
                missing_PvpCashValue = pvpCash,
                buyCoins_Group = coinPage,
                buyCoins_CoinsValue = coins,
                buyCoins_GemValue = price,
                YesNo_Group = box,
                YesNo_Text = [question, yes.Label, no.Label, title],
            }
        );
        (yes.Clicked, no.Clicked) = (page.YesNo_PressYes, page.YesNo_PressNo);
        (buy.Clicked, shop.Clicked, cancel.Clicked) = (page.BuyButton, page.GoToGemShop, page.CancelButton);
        // Cancel does the same as going back, as OpenMissing registers CancelButton as the exit
        // too. A second press on yes or no is ignored by Answer once the box no longer blocks
        // touches.
        return made;
    }

    /// <summary>A row that shows a missing amount.</summary>
    private static Column Amount(Icon icon, Colour colour, Label value)
    {
        (value.TextSize, value.IsBold) = (Style.Title, true);
        // The label comes from the caller, which keeps it to change the number later; only its
        // size and weight are set here.
        return new(6, across: Align.Centre)
        {
            Children =
            [
                new Label(ShopTexts.Missing) { Colour = Style.Dim },
                new Row(10) { Children = [new Image(icon, colour, 30), value] },
            ],
        };
    }
}
