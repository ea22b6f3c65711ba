/*
 * Builds the Pages tab, where gestures, group states, stacked layers, item frames and a world view
 * can be tried by hand. Pages places the cards, while Presses, ItemFrames and Sample supply their
 * contents. Most feedback goes through ShowToast; the gesture card instead writes into one label
 * that its buttons share. OpenBag leaves the gallery's samples and opens the real gear bag, which
 * is why it makes sure of a profile first.
 */
using System.Numerics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <content>The gallery's samples of press gestures, groups, layers, item frames and a camera view.</content>
internal static partial class Gallery
{
    /// <summary>
    /// The Groups card repeats one row under different settings, so that the effect of a group on
    /// its children can be compared. The veil comes after its row in the children and overlaps it
    /// by 6 and 3 at the edges, yet lets touches through because BlocksTouches is false.
    /// WarriorView sets its own Bottom because Card assigns only the other three edges.
    /// </summary>
    private static Group Pages() =>
        new()
        {
            Children =
            [
                Card("Presses", 0, 0, Presses()),
                Card(
                    "Groups",
                    1,
                    0,
                    new Column
                    {
                        Children =
                        [
                            Sample("As usual", new Row()),
                            Sample("Half seen", new Row { Opacity = 0.5f }),
                            Sample("Takes no input", new Row { TakesInput = false }),
                            new Group
                            {
                                Height = Style.ButtonHeight,
                                Children =
                                [
                                    Sample("Under a veil", new Row { Left = 0, Right = 0 }),
                                    new Panel
                                    {
                                        Left = -6,
                                        Right = -6,
                                        Top = -3,
                                        Bottom = -3,
                                        Colour = Style.Accent.Fade(0.14f),
                                        BlocksTouches = false,
                                    },
                                ],
                            },
                            new Label("The veil blocks no touches.", Style.Small) { Colour = Style.Dim },
                        ],
                    }
                ),
                Card(
                    "Layers",
                    0,
                    1,
                    new Column
                    {
                        Children =
                        [
                            new TextButton("A page: the gear bag", Icons.Bag) { Clicked = static () => OpenBag() },
                            new TextButton("A question", Icons.Info)
                            {
                                Clicked = static () =>
                                    UIMessageManager.MakeYesNoBox("Sell the Ember Warden?", PressCost.Loss, static () => ShowToast("Sold")),
                            },
                            new TextButton("A message", Icons.Mail) { Clicked = static () => ShowToast("The bag is full") },
                            new Label("Escape and the gamepad's B close what was opened last.", Style.Small) { Colour = Style.Dim },
                        ],
                    }
                ),
                Card("Things", 1, 1, ItemFrames()),
                Card("A view into the world", 2, 0, new WarriorView { Bottom = 20 }, rows: 2),
            ],
        };

    /// <summary>
    /// Keeps a profile that is already set, such as the one from Make, and installs the rich sample
    /// only when there is none.
    /// </summary>
    private static void OpenBag()
    {
        if (!SaveDataManager.HasProfile)
            SaveDataManager.SetProfile(SampleProfiles.Rich());
        new QP_BagGear().Open();
    }

    private static void ShowToast(string text) => UIMessageManager.StartMessage(text);

    /// <summary>
    /// Adds the children to the row it is given and returns that same row, so the caller's opacity
    /// or input setting covers the label, the toggle and the button together. Pass a new row each
    /// time.
    /// </summary>
    private static Row Sample(string title, Row group)
    {
        // Grow lets the title take the spare width, which pushes the toggle and the button to the
        // far end.
        group.Add(new Label(title) { Grow = 1 });
        group.Add(new Toggle { IsOn = true });
        group.Add(new TextButton("Press") { Clicked = () => ShowToast(title) });
        return group;
    }

    private static Column Presses()
    {
        // Shared by the handlers below: whatever gesture was recognised last replaces the text.
        var heard = new Label("Nothing yet", Style.Heading) { IsBold = true };
        var dragged = new TextButton("Drag", Icons.Swap);
        // Adds up the movement of each drag event; dropping sets the offset back to zero, so the
        // button returns to its place in the row.
        dragged.Dragged = by => dragged.Offset += by;
        dragged.Dropped = _ => (dragged.Offset, heard.Text) = (Vector2.Zero, "Dropped");
        return new Column
        {
            Children =
            [
                new Row
                {
                    // Hold has both handlers to show that a short press and a long one are told
                    // apart.
                    Children =
                    [
                        new TextButton("Down and up") { Pressed = Say("Down"), Released = Say("Up") },
                        new TextButton("Hold") { Clicked = Say("Too short"), Held = Say("Held") },
                    ],
                },
                new Row
                {
                    Children =
                    [
                        new TextButton("Double click") { Clicked = Say("Once"), DoubleClicked = Say("Twice") },
                        new TextButton("Key Q") { Key = Key.Q, Clicked = Say("Q") },
                    ],
                },
                new Row { Children = [dragged] },
                heard,
            ],
        };

        // Makes a handler that writes the text when it runs, not when the button is built. It
        // captures heard, which must therefore be assigned before the first call to Say.
        Action Say(string text) => () => heard.Text = text;
    }

    private static Grid ItemFrames()
    {
        // Keeps one weapon per rarity, in rising order of rarity. The frames below use indices 2
        // and 3, so the weapon data must hold at least four different rarities.
        var weapons = StaticWeaponData
            .weaponMap.Values.DistinctBy(static weapon => weapon.itemRarity)
            .OrderBy(static weapon => weapon.itemRarity)
            .ToArray();
        // Stars come from an integer division that rounds down: rarity 3 gives (3 + 1) / 2 = 2 and
        // rarity 4 gives 5 / 2 = 2. The caption's level is the rarity times nine, so rarity 3
        // reads Lv 27. The last frame sets nothing and shows the empty state.
        return new Grid(84f, 76)
        {
            Children =
            [
                .. weapons.Select(static weapon => new ItemFrame
                {
                    Picture = Sprites.GetSpriteDirectly(weapon),
                    Rarity = (int)weapon.itemRarity,
                    Stars = ((int)weapon.itemRarity + 1) / 2,
                    Caption = $"Lv {(int)weapon.itemRarity * 9}",
                }),
                new ItemFrame
                {
                    Picture = Sprites.GetSpriteDirectly(weapons[2]),
                    Rarity = 3,
                    IsSelected = true,
                    Mark = Icons.Tick,
                },
                new ItemFrame
                {
                    Picture = Sprites.GetSpriteDirectly(weapons[3]),
                    Rarity = 4,
                    TakesInput = false,
                    Mark = Icons.Lock,
                },
                new ItemFrame
                {
                    Picture = Sprites.GetSpriteDirectly("Weapon_Icon/10"),
                    Rarity = 1,
                    Count = "×12",
                    Caption = "No picture",
                },
                new ItemFrame(),
            ],
        };
    }
}
