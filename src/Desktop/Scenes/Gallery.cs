/*
 * Assembles a single scene for looking over the interface's elements and trying them out. Make
 * installs a fresh profile, then creates the page and the message manager beside it. Page builds
 * the six tabs up front and switches between them by activating one group at a time, so a tab
 * keeps its state while another is shown. The tabs on a grid of three columns and two rows get
 * their frames from Card, whereas Lists and IconSheet place their panels themselves. Checks is one
 * generated picture that several image samples share.
 */
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>Every element of the interface in every state, on one page.</summary>
internal static partial class Gallery
{
    /// <summary>
    /// Each call replaces the current profile with a new player's. That happens before the page is
    /// built, so the elements and handlers that deal with balances find a profile with known
    /// amounts.
    /// </summary>
    public static SceneObject Make()
    {
        // The fixed 1200 coins and 120 gems give the spending and adding samples on the Dialogs
        // tab the same start every time.
        var profile = UserIntroManager.InitializeNewPlayer(0);
        (profile.userCoin, profile.userGem) = (1200, 120);
        SaveDataManager.SetProfile(profile);
        // The loaded template is a delegate, called at once to create the second child. It must be
        // present among the resources, or the call throws.
        return new("Gallery") { Children = [Page(), Resources.Load<Template>("DontDestroy/MessageManager")!()] };
    }

    /// <summary>
    /// Creates the tabs' contents, the tab bar and the frame around them. The contents are built
    /// once, not on each change of tab.
    /// </summary>
    private static Group Page()
    {
        // The order has to match the names given to the TabBar below, because the chosen index is
        // used directly on this array: 4 is Dialogs in both. A new tab needs an entry at the same
        // place in each.
        var pages = new Group[] { Controls(), Texts(), Lists(), Pages(), Dialogs(), IconSheet() };
        var tabs = new TabBar("Controls", "Texts", "Lists", "Pages", "Dialogs", "Icons")
        {
            Left = 200,
            Top = 14,
            Changed = chosen => Show(chosen),
        };
        // Leaves only the first group active from the start; otherwise the six groups, which share
        // the same area, would lie on top of each other until a tab is chosen.
        Show(0);
        // The background panel comes first so that the title, the tabs and the contents lie over
        // it. The contents start at 72 to stay clear of the title, which ends at 14 + 40 = 54.
        return new Group
        {
            Children =
            [
                new Panel
                {
                    // Two colours make a vertical gradient, and with no corner radius and a clear
                    // line the panel reads as a plain backdrop.
                    Colour = Colour.Hex(0x1A2434),
                    LowerColour = Colour.Hex(0x090B10),
                    Corner = 0,
                    Line = Colour.Clear,
                },
                new Label("GALLERY", Style.Title)
                {
                    Left = Style.Margin,
                    Top = 14,
                    Height = 40,
                    IsBold = true,
                },
                tabs,
                new Group
                {
                    Left = Style.Margin,
                    Top = 72,
                    Right = Style.Margin,
                    Bottom = Style.Margin,
                    Children = pages,
                },
            ],
        };

        void Show(int chosen)
        {
            // Writes the state of every group, not just the two that change, so it needs no memory
            // of the previous tab. With chosen = 2 only Lists stays active.
            for (var i = 0; i < pages.Length; i++)
                pages[i].IsActive = i == chosen;
        }
    }

    /// <summary>
    /// Shows buttons, choices, text fields, progress, pictures and the stick, with usual and
    /// disabled variants side by side. The counter and the bar are created before the cards because
    /// button handlers capture them.
    /// </summary>
    private static Group Controls()
    {
        // The format n0 groups thousands and drops decimals, so 1200 reads 1,200 clicks in an
        // English culture. The buttons change this label in two ways: CountTo with a target, or a
        // direct change of Value.
        var clicks = new CountingLabel
        {
            TextSize = Style.Heading,
            IsBold = true,
            Format = "{0:n0} clicks",
        };
        // Hit and Heal change this bar by unequal steps: from 0.8 one Hit leads to 0.65, and a
        // Heal from there adds 0.3 for 0.95. The handlers add and subtract without limiting the
        // result themselves.
        var bar = new Bar { Fill = 0.8f, Colour = Style.Error };
        return new Group
        {
            Children =
            [
                Card(
                    "Buttons",
                    0,
                    0,
                    new Column
                    {
                        Children =
                        [
                            new Row
                            {
                                // The handlers read clicks.Value when pressed, so the steps of 100
                                // and 1 add to the current count instead of starting over. The
                                // minus and plus buttons further down set Repeats, which lets a
                                // held press go on counting.
                                Children =
                                [
                                    new TextButton("Upgrade") { Clicked = () => clicks.CountTo(clicks.Value + 100) },
                                    new TextButton("Equip")
                                    {
                                        IsMain = true,
                                        Width = 156,
                                        Clicked = () => clicks.CountTo(clicks.Value + 1),
                                    },
                                ],
                            },
                            new Row
                            {
                                Children =
                                [
                                    new TextButton("Locked", Icons.Lock) { TakesInput = false },
                                    new TextButton("Chosen") { IsOn = true },
                                ],
                            },
                            new Row
                            {
                                Children =
                                [
                                    new TextButton("Buy", Icons.Gem) { Colour = Style.Price * 0.45f },
                                    new TextButton("Sell all", Icons.Coin) { Colour = Style.Error * 0.5f },
                                ],
                            },
                            new Row
                            {
                                Children =
                                [
                                    new TextButton(icon: Icons.Minus) { Repeats = true, Clicked = () => clicks.Value-- },
                                    new TextButton(icon: Icons.Plus) { Repeats = true, Clicked = () => clicks.Value++ },
                                    clicks,
                                ],
                            },
                        ],
                    }
                ),
                Card(
                    "Choices",
                    1,
                    0,
                    new Column
                    {
                        Children =
                        [
                            new Toggle("Blood") { IsOn = true },
                            new Toggle("Aim assist"),
                            new Toggle("Not now") { TakesInput = false },
                            new DropDown { Options = ["English", "Deutsch", "Français", "Русский", "Ελληνικά"] },
                            new Slider { Value = 0.6f },
                            new Slider { Value = 0.3f, TakesInput = false },
                        ],
                    }
                ),
                Card(
                    "Writing",
                    2,
                    0,
                    new Column
                    {
                        Children =
                        [
                            new TextField { Hint = "Name of your warrior" },
                            new TextField { Text = "Marrow", MaxLength = 12 },
                            new TextField { Text = "secret", IsPassword = true },
                            new TextField { Text = "Not now", TakesInput = false },
                        ],
                    }
                ),
                Card(
                    "Progress",
                    0,
                    1,
                    new Column(14)
                    {
                        Children =
                        [
                            bar,
                            new Row
                            {
                                Children =
                                [
                                    new TextButton("Hit") { Clicked = () => bar.Fill -= 0.15f },
                                    new TextButton("Heal") { Clicked = () => bar.Fill += 0.3f },
                                ],
                            },
                            new Bar { Fill = 0.45f, Preview = 0.6f },
                            new Bar
                            {
                                Fill = 1,
                                Colour = Style.Price,
                                Height = 4,
                            },
                            new Row
                            {
                                Children =
                                [
                                    new Spinner(),
                                    new Spinner
                                    {
                                        Width = 24,
                                        Height = 24,
                                        Colour = Style.Price,
                                    },
                                    new Label("Loading …") { Colour = Style.Dim },
                                ],
                            },
                        ],
                    }
                ),
                Card(
                    "Pictures",
                    1,
                    1,
                    new Column
                    {
                        Children =
                        [
                            new Row
                            {
                                // The leading 1 is an integer, but the other elements make the
                                // array one of floats, so part can be given to Fill unchanged. The
                                // next row reuses the same four amounts with a radial fill, and
                                // the one after keeps 0.7 and varies the direction.
                                Children =
                                [
                                    .. new[] { 1, 0.75f, 0.4f, 0.1f }.Select(static part => new Image(Icons.Star, Style.Price, 40)
                                    {
                                        Fill = part,
                                    }),
                                ],
                            },
                            new Row
                            {
                                Children =
                                [
                                    .. new[] { 1, 0.75f, 0.4f, 0.1f }.Select(static part => new Image
                                    {
                                        IsPlain = true,
                                        Width = 40,
                                        Height = 40,
                                        Tint = Style.Accent.Fade(0.5f),
                                        Fill = part,
                                        FillDirection = Image.FillMode.Radial,
                                    }),
                                ],
                            },
                            new Row
                            {
                                Children =
                                [
                                    .. new[] { Image.FillMode.Right, Image.FillMode.Up, Image.FillMode.Left, Image.FillMode.Radial }.Select(
                                        static direction => new Image
                                        {
                                            Picture = Checks,
                                            Width = 40,
                                            Height = 40,
                                            Fill = 0.7f,
                                            FillDirection = direction,
                                        }
                                    ),
                                ],
                            },
                            new Row
                            {
                                Children =
                                [
                                    new Image
                                    {
                                        // The same picture appears plain, grey, flipped and turned
                                        // by 20 degrees. Its pattern is not symmetric: flipping
                                        // swaps light and dark squares, so the flipped copy can be
                                        // told from the first.
                                        Picture = Checks,
                                        Width = 40,
                                        Height = 40,
                                    },
                                    new Image
                                    {
                                        Picture = Checks,
                                        Width = 40,
                                        Height = 40,
                                        IsGrey = true,
                                    },
                                    new Image
                                    {
                                        Picture = Checks,
                                        Width = 40,
                                        Height = 40,
                                        IsFlipped = true,
                                    },
                                    new Image
                                    {
                                        Picture = Checks,
                                        Width = 40,
                                        Height = 40,
                                        Angle = 20,
                                    },
                                ],
                            },
                        ],
                    }
                ),
                Card(
                    "Stick",
                    2,
                    1,
                    new Row(24)
                    {
                        Children =
                        [
                            new VirtualStick(),
                            new Label("W, A, S and D, a gamepad's left stick or a finger move it.") { Colour = Style.Dim, Grow = 1 },
                        ],
                    }
                ),
            ],
        };
    }

    /// <summary>
    /// Shows text sizes, inline marks, line breaks, fitting and a text taken by id. The Sizes card
    /// makes two labels for each of five sizes, ten in all, and spans both rows to hold them. The
    /// Marks card mixes valid marks with an empty pair, an unknown marker and a stray &lt; sign, so
    /// a change to the mark parser shows up here. The mixed scripts do the same for missing glyphs.
    /// </summary>
    private static Group Texts() =>
        new()
        {
            Children =
            [
                Card(
                    "Sizes",
                    0,
                    0,
                    new Column(12)
                    {
                        Children =
                        [
                            .. new[] { Style.Title, Style.Heading, Style.Body, Style.Small, Style.Tiny }.SelectMany(static size =>
                                new Label[]
                                {
                                    new($"Ember Warden {size}", size),
                                    new("Power 12,480 · AVATAR Tower", size) { IsBold = true },
                                }
                            ),
                        ],
                    },
                    rows: 2
                ),
                Card(
                    "Marks",
                    1,
                    0,
                    new Column
                    {
                        Children =
                        [
                            new Label("Costs <color=#FFD152>1,200</color> coins and <color=red>3 gems</color>"),
                            new Label("<size=24>Large</size> and <size=12>small</size> on one line"),
                            new Label("<b>Heavy</b> words, an empty<color=red></color> pair, a marker<VR> that never shows"),
                            new Label("A mark that is none stays: <NAME>, 3 < 5"),
                            new Label("Русский · Ελληνικά · Çeşme · 日本語 中文"),
                        ],
                    }
                ),
                Card(
                    "Lines",
                    2,
                    0,
                    new Column
                    {
                        Children =
                        [
                            new Label("A long text breaks where the room ends, and what stands below it moves down by just as much.")
                            {
                                // This label depends on the width of its card for its breaks,
                                // while the two after it carry their own line feeds. It stands
                                // first so that its growing height visibly moves the others.
                                Colour = Style.Dim,
                            },
                            new Label("In the middle, twice\nas the text says so") { Align = Align.Centre },
                            new Label("1,284\n14 %\n0.92") { Align = Align.End, IsBold = true },
                        ],
                    }
                ),
                Card(
                    "Fitting",
                    1,
                    1,
                    new Column
                    {
                        Children =
                        [
                            new Label("This shrinks until it fits its room")
                            {
                                // Shrinking needs the whole set: a fixed height, a size to start
                                // from, a smallest size and no wrapping. With wrapping on, the
                                // text could go to a second line instead of getting smaller.
                                Height = 30,
                                TextSize = 26,
                                MinTextSize = 10,
                                Wraps = false,
                            },
                            new Label("Outlined for bright scenes")
                            {
                                Outline = 1.5f,
                                TextSize = 20,
                                IsBold = true,
                            },
                            new Label("LEVEL UP")
                            {
                                Outline = 2.5f,
                                OutlineColour = Style.Price * 0.3f,
                                Colour = Style.Price,
                                TextSize = 34,
                                IsBold = true,
                            },
                        ],
                    }
                ),
                Card("By id", 2, 1, new Column { Children = [new Label(AccountTexts.QuitQuestion)] }),
            ],
        };

    /// <summary>
    /// Divides the tab into a left half and two right quarters. Area gives the share of the parent
    /// as left, top, width and height, and the facing edges each give up half of Style.Gap, so a
    /// whole gap lies between neighbours.
    /// </summary>
    private static Group Lists() =>
        new()
        {
            Children =
            [
                new Panel
                {
                    // Covers the left half at full height. Only the right edge is inset, since the
                    // other three meet the border of the tab.
                    Area = new(0, 0, 0.5f, 1),
                    Right = Style.Gap / 2,
                    Children =
                    [
                        new ListView<Entry>
                        {
                            // Make creates a blank row and Show fills it for a place, so whatever
                            // depends on the place belongs in Show and not in the constructor. A
                            // row takes 44 + 4 = 48, which puts place 10 at 480. Count must agree
                            // with the thousand named in Entry.Show.
                            Left = 16,
                            Top = 16,
                            Right = 8,
                            Bottom = 16,
                            RowHeight = 44,
                            Count = 1000,
                            Spacing = 4,
                            Make = static () => new Entry(),
                            Show = static (entry, place) => entry.Show(place),
                        },
                    ],
                },
                new Panel
                {
                    Area = new(0.5f, 0, 0.5f, 0.5f),
                    Left = Style.Gap / 2,
                    Bottom = Style.Gap / 2,
                    Children =
                    [
                        new ScrollView
                        {
                            // The snap interval is the button width of 120 plus 8 for the space
                            // between buttons, so scrolling comes to rest at the start of a
                            // button. Change the width, the row's spacing and the interval
                            // together. Height is null so that the buttons have no fixed height of
                            // their own.
                            Left = 16,
                            Top = 16,
                            Right = 16,
                            Bottom = 8,
                            IsHorizontal = true,
                            SnapInterval = 128,
                            Layout = Layout.Row(),
                            Children =
                            [
                                .. Enumerable
                                    .Range(1, 20)
                                    .Select(static i => new TextButton($"{i}")
                                    {
                                        Width = 120,
                                        Height = null,
                                        TextSize = Style.Title,
                                    }),
                            ],
                        },
                    ],
                },
                new Panel
                {
                    Area = new(0.5f, 0.5f, 0.5f, 0.5f),
                    Left = Style.Gap / 2,
                    Top = Style.Gap / 2,
                    Children =
                    [
                        new ScrollView
                        {
                            // Puts 120 numbered buttons into cells based on a size of 64, enough
                            // to need scrolling. The padding is zero to leave the narrow cells to
                            // the numbers, which reach three digits.
                            Left = 16,
                            Top = 16,
                            Right = 8,
                            Bottom = 16,
                            Layout = Layout.Grid(64f, 64),
                            Children =
                            [
                                .. Enumerable.Range(1, 120).Select(static i => new TextButton($"{i}") { Height = null, Padding = 0 }),
                            ],
                        },
                    ],
                },
            ],
        };

    /// <summary>
    /// Lists whatever Icons.All contains, so an icon added there appears here without a change to
    /// this method.
    /// </summary>
    private static Group IconSheet() =>
        new()
        {
            Children =
            [
                new Panel
                {
                    Children =
                    [
                        new ScrollView
                        {
                            // Each cell stacks a picture of 40 over its name. The name may not
                            // wrap, which keeps the cells to one line of text however long a name
                            // is.
                            Left = 16,
                            Top = 16,
                            Right = 8,
                            Bottom = 16,
                            Layout = Layout.Grid(96f, 88, 4),
                            Children =
                            [
                                .. Icons.All.Select(static named => new Column(4, Align.Centre, Align.Centre)
                                {
                                    Children =
                                    [
                                        new Image(named.Icon, Style.TextColour, 40),
                                        new Label(named.Name, Style.Tiny) { Colour = Style.Dim, Wraps = false },
                                    ],
                                }),
                            ],
                        },
                    ],
                },
            ],
        };

    /// <summary>
    /// Puts content under a title in a panel on a grid of three columns and two rows. Column runs
    /// from 0 to 2, row from 0 to 1, and row + rows may not exceed 2. The content's Left, Right and
    /// Top are overwritten, so values set by the caller are lost; Bottom is left alone, and a
    /// caller sets it to stretch the content down.
    /// </summary>
    private static Panel Card(string title, int column, int row, Element content, int rows = 1)
    {
        (content.Left, content.Right, content.Top) = (20, 20, 52);
        // The margins share out the gaps so that the columns stay equally wide. Each column gives
        // up two thirds of a gap: column 0 on the right, column 1 a third on both sides, column 2
        // on the left. Between columns 0 and 1 that makes 2/3 + 1/3 = one gap. A card of two rows
        // in row 0 gets no margin above or below. The float divisors matter, since 1 / 3 in
        // integers would be 0.
        return new Panel
        {
            Area = new(column / 3f, row / 2f, 1 / 3f, rows / 2f),
            Left = column * Style.Gap / 3,
            Right = (2 - column) * Style.Gap / 3,
            Top = row * Style.Gap / 2,
            Bottom = (2 - row - rows) * Style.Gap / 2,
            Children =
            [
                new Label(title, Style.Small)
                {
                    // The title shares the content's left edge of 20 and starts at 16, above the
                    // content's top at 52.
                    Left = 20,
                    Top = 16,
                    Colour = Style.Accent,
                    IsBold = true,
                },
                content,
            ],
        };
    }

    /// <summary>
    /// Made once, when the class is initialised, and shared by the images on the Controls tab.
    /// </summary>
    private static readonly Picture Checks = MakeChecks();

    /// <summary>
    /// Draws a board of four by four squares, each 16 pixels wide, into a buffer of four bytes per
    /// pixel, row after row.
    /// </summary>
    private static Picture MakeChecks()
    {
        var pixels = new byte[64 * 64 * 4];
        for (var i = 0; i < 64 * 64; i++)
        {
            // Turns the running index into a column and a row: i = 200 is x = 8, y = 3, because 3
            // * 64 + 8 = 200.
            var (x, y) = (i % 64, i / 64);
            // Integer division gives the square's place from 0 to 3 along each side, and an even
            // sum is light. Pixel (8, 3) lies in square (0, 0) and is light; (20, 3) lies in
            // square (1, 0) and is dark.
            var isLight = (x / 16 + y / 16) % 2 == 0;
            // In dark squares the first byte grows with x, from 40 to 103, so it stays within a
            // byte and adds a slope from side to side that shows which way the picture faces.
            pixels[i * 4] = (byte)(isLight ? 255 : 40 + x);
            pixels[i * 4 + 1] = (byte)(isLight ? 120 : 80);
            pixels[i * 4 + 2] = (byte)(isLight ? 40 : 200);
            // A new array holds zeros, so the fourth byte has to be written for light and dark
            // pixels alike.
            pixels[i * 4 + 3] = 255;
        }
        return new(64, 64, pixels);
    }

    /// <summary>
    /// A row of the long list. It keeps nothing about its place except the text, so showing it for
    /// another place needs only another call to Show.
    /// </summary>
    private sealed class Entry : TextButton
    {
        public Entry() => (Bounces, Padding) = (false, new(14, 0));

        /// <summary>
        /// Places count from 0 and the text from 1: place 0 reads Entry 1 and place 999 reads Entry
        /// 1000. The thousand is fixed text and has to follow the list's Count.
        /// </summary>
        public void Show(int place) => Text = $"Entry {place + 1} of a thousand";
    }
}
