/*
 * Builds the gear bag's element tree once, in the constructor, and offers its root as Page. The
 * tree is one nested expression: a backdrop, the warrior between four armour slots and three
 * weapon slots, the weapon list with its tabs and sorting, the details panel, and a bar along the
 * top. Elements needed after construction are stored in readonly fields by assignments inside that
 * expression, so the stored object and the placed one are the same. User actions go out through
 * the delegates ShowTab, Sort, ShowEntry, Upgrade, Equip and Close. Once the tree stands, a loop
 * fills the weapon slots from worn; Slot and Effect build the repeated pieces.
 */
using System.Numerics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <content>What the page looks like.</content>
internal sealed partial class GalleryBag
{
    private readonly TabBar tabs;
    /// <summary>
    /// Its initialiser sets Options before Changed, so filling in the choices cannot reach Sort
    /// while items, created just after it, is still null. Keep that order when adding properties.
    /// </summary>
    private readonly DropDown sorting;
    /// <summary>
    /// Make only supplies blank frames; ShowEntry puts the content into them. The list spans 712 -
    /// 22 - 8 = 682 units of its panel and divides that among 7 columns, so changing a side margin
    /// or the column count changes the width of each cell.
    /// </summary>
    private readonly ListView<ItemFrame> items;
    /// <summary>
    /// The three weapon frames in display order. Index i carries the title "Weapon i + 1" and shows
    /// worn[i], so the order here and in worn must match. The armour frames are not kept in a
    /// field.
    /// </summary>
    private readonly ItemFrame[] slots;
    /// <summary>
    /// The picture is 192 square with 18 on either side, 18 + 192 + 18 = 228, which centres it on
    /// the glow panel and on the level label of the same width. Change these numbers together.
    /// </summary>
    private readonly Image picture,
        changeArrow;
    /// <summary>
    /// Sits behind the picture, hence its place before it among the children. The inset of 1 at the
    /// left, top and bottom keeps it off the edge of the surrounding panel.
    /// </summary>
    private readonly Panel glow;
    /// <summary>
    /// The name must stay on one line, so its Wraps is false: the row of bars below starts at a
    /// fixed 84, and a second line of size 26 would push the kind label down into it (18 + 2 * 26 +
    /// 4 = 74 before the kind label even begins).
    /// </summary>
    private readonly Label name,
        kind,
        level,
        changeText;
    /// <summary>
    /// The row holding both changeArrow and changeText, so the two can be handled as one. It has a
    /// fixed height of 20 and is typed as Element, which limits code using this field to what that
    /// base type offers.
    /// </summary>
    private readonly Element change;
    /// <summary>
    /// Holds the number alone. The word "Power" is a separate label next to it, so a new value
    /// never has to repeat the caption.
    /// </summary>
    private readonly CountingLabel power;
    /// <summary>
    /// The bars differ in their number formats: a critical value of 12.4 reads "12 %" and a speed
    /// of 1.5 reads "1.50". The percent sign stands outside the braces, so it is plain text and
    /// does not multiply by 100; critical has to be given as 12, not 0.12.
    /// </summary>
    private readonly StatBar attack,
        critical,
        speed;
    /// <summary>
    /// Gets no caption here, unlike the Upgrade and Rune buttons beside it, so its text has to be
    /// set by later code. It takes 1.3 shares of the row's growth against 1 for each of the others.
    /// </summary>
    private readonly TextButton equip;

    /// <summary>
    /// Runs the whole expression from top to bottom before Page is set. Until it ends, Page and the
    /// fields assigned further down are null, so a delegate handed to a widget must not be called
    /// while the tree is being built.
    /// </summary>
    public GalleryBag()
    {
        // Components receives this object before its constructor has finished; whatever runs at
        // that moment must not rely on the fields or on Page.
        Page = new Group
        {
            Name = "Gear bag",
            Components = [this],
            Children =
            [
                new Panel
                {
                    // The backdrop comes first among the children so that the rest lies on top of
                    // it. Square corners and a clear line let it run to the page's edges without a
                    // visible frame.
                    Colour = Colour.Hex(0x1B2738),
                    LowerColour = Colour.Hex(0x080A0F),
                    Corner = 0,
                    Line = Colour.Clear,
                },
                new Group
                {
                    Right = 744,
                    Top = 64,
                    Children =
                    [
                        new WarriorView(500) { Bottom = 84 },
                        new Column(14)
                        {
                            Left = Style.Margin,
                            Top = 50,
                            Children =
                            [
                                Slot("Helmet", Icons.Helmet),
                                Slot("Chest", Icons.Chest),
                                Slot("Legs", Icons.Legs),
                                Slot("Cloak", Icons.Cloak),
                            ],
                        },
                        new Column(14)
                        {
                            Right = 10,
                            Top = 50,
                            Children = [.. (slots = [new(), new(), new()]).Select(static (slot, i) => Slot($"Weapon {i + 1}", slot))],
                        },
                        new Column(6, across: Align.Centre)
                        {
                            Left = 0,
                            Right = 0,
                            Bottom = 26,
                            Children =
                            [
                                new Row(12)
                                {
                                    // The assignment to power is itself an element of the list: it
                                    // stores the label and yields it as the child. Moving the
                                    // label elsewhere means moving the assignment with it.
                                    Children =
                                    [
                                        new Label("Power", Style.Heading) { Colour = Style.Dim },
                                        power = new CountingLabel { TextSize = 28, IsBold = true },
                                    ],
                                },
                                change = new Row(6, across: Align.Centre)
                                {
                                    Height = 20,
                                    Children =
                                    [
                                        changeArrow = new Image(Icons.Increase, size: 12),
                                        changeText = new Label { TextSize = Style.Small },
                                    ],
                                },
                            ],
                        },
                    ],
                },
                new Panel
                {
                    Right = Style.Margin,
                    Top = 84,
                    Bottom = 316,
                    Width = 712,
                    Children =
                    [
                        tabs = new TabBar("All weapons", "Blades and blunt", "Guns")
                        {
                            Left = 22,
                            Top = 8,
                            Changed = ShowTab,
                        },
                        sorting = new DropDown
                        {
                            Right = 20,
                            Top = 10,
                            Width = 130,
                            Height = 34,
                            Options = ["Power", "Rarity"],
                            Changed = Sort,
                        },
                        items = new ListView<ItemFrame>
                        {
                            Left = 22,
                            Right = 8,
                            Top = 58,
                            Bottom = 14,
                            RowHeight = 104,
                            Columns = 7,
                            Spacing = 10,
                            Padding = new(0, 4),
                            Make = static () => new ItemFrame(),
                            Show = ShowEntry,
                        },
                    ],
                },
                new Panel
                {
                    Right = Style.Margin,
                    Bottom = Style.Margin,
                    Width = 712,
                    Height = 268,
                    Children =
                    [
                        glow = new Panel
                        {
                            Left = 1,
                            Top = 1,
                            Bottom = 1,
                            Width = 228,
                            Line = Colour.Clear,
                            IsSolid = false,
                        },
                        picture = new Image
                        {
                            Left = 18,
                            Top = 18,
                            Width = 192,
                            Height = 192,
                        },
                        level = new Label
                        {
                            Left = 0,
                            Width = 228,
                            Bottom = 18,
                            IsBold = true,
                            Align = Align.Centre,
                        },
                        new Column(4)
                        {
                            Left = 252,
                            Right = 22,
                            Top = 18,
                            Children =
                            [
                                name = new Label
                                {
                                    TextSize = 26,
                                    IsBold = true,
                                    Wraps = false,
                                },
                                kind = new Label { TextSize = Style.Small, Colour = Style.Dim },
                            ],
                        },
                        new Row(28)
                        {
                            Left = 252,
                            Right = 22,
                            Top = 84,
                            Height = 110,
                            Children =
                            [
                                new Column(12)
                                {
                                    // Both columns have Grow 1 and so share the width evenly, bars
                                    // at the left and effects at the right. The row ends at 84 +
                                    // 110 = 194 of the panel's 268, which leaves the space beneath
                                    // for the buttons.
                                    Grow = 1,
                                    Children =
                                    [
                                        attack = new("Attack", Palette.Fire),
                                        critical = new("Critical", Style.Accent, "{0:0} %"),
                                        speed = new("Speed", Style.Gain, "{0:0.00}"),
                                    ],
                                },
                                new Column(8)
                                {
                                    Grow = 1,
                                    Children =
                                    [
                                        Effect("Fire damage", "+38", Palette.Fire),
                                        Effect("Damage to bosses", "+12 %", Style.TextColour),
                                        Effect("Energy on hit", "+4", Style.TextColour),
                                        Effect("Rune: Strength III", "", Palette.Lightning),
                                    ],
                                },
                            ],
                        },
                        new Row(12)
                        {
                            Left = 252,
                            Right = 22,
                            Bottom = 18,
                            Children =
                            [
                                new TextButton("Upgrade", Icons.Increase) { Grow = 1, Clicked = Upgrade },
                                new TextButton("Rune", Icons.Gem) { Grow = 1 },
                                equip = new TextButton
                                {
                                    Grow = 1.3f,
                                    IsMain = true,
                                    Clicked = Equip,
                                },
                            ],
                        },
                    ],
                },
                new Panel
                {
                    Top = 0,
                    Height = 64,
                    Corner = 0,
                    Colour = Colour.Hex(0x080B11, 0.94f),
                    LowerColour = Colour.Hex(0x080B11, 0.6f),
                    Line = Colour.Clear,
                    Children =
                    [
                        new Row(22)
                        {
                            // The rank in this row and the balances in the next are literal text
                            // and are not stored in fields, so they stay the same whatever happens
                            // on the page.
                            Left = Style.Margin,
                            Top = 0,
                            Bottom = 0,
                            Children =
                            [
                                new Label("GEAR", Style.Title) { IsBold = true },
                                new Label("Rank 3 · Level 27") { Colour = Style.Dim },
                            ],
                        },
                        new Row(10, across: Align.Centre)
                        {
                            Right = Style.Margin,
                            Top = 0,
                            Bottom = 0,
                            Children =
                            [
                                new Image(Icons.Coin, Style.Price, 22),
                                new Label("48,210", 20) { IsBold = true },
                                new Group { Width = 14 },
                                new Image(Icons.Gem, Style.Accent, 22),
                                new Label("1,340", 20) { IsBold = true },
                                new Group { Width = 40 },
                                new Button
                                {
                                    Width = 40,
                                    Height = 40,
                                    Clicked = Close,
                                    Children = [new Image(Icons.Cross, Style.Dim, 22)],
                                },
                            ],
                        },
                    ],
                },
            ],
        };
        // Has to follow the tree, because slots is only assigned while the tree is built. worn
        // needs at least as many entries as there are slots, three here; with fewer, the indexing
        // throws.
        for (var i = 0; i < slots.Length; i++)
            Show(slots[i], worn[i]);
    }

    /// <summary>The page's root element.</summary>
    public Element Page { get; }

    /// <summary>
    /// Makes an armour slot. The type of the second argument picks the overload, so the call at the
    /// end goes to the one taking an ItemFrame and does not recurse.
    /// </summary>
    private static Column Slot(string title, Icon icon)
    {
        var slot = new ItemFrame();
        // The faded icon is put inside the frame to show which piece belongs there.
        slot.Add(new Image(icon, Style.Faint.Fade(0.7f), 38));
        return Slot(title, slot);
    }

    /// <summary>
    /// Sizes the frame it is given and places that same object in the column, with no copy made.
    /// That is why filling slots[i] later shows up on the page. The column is as wide as the frame,
    /// 84, so the title is centred beneath it.
    /// </summary>
    private static Column Slot(string title, ItemFrame slot)
    {
        (slot.Width, slot.Height) = (84, 84);
        return new(4, across: Align.Centre) { Width = 84, Children = [slot, new Label(title, Style.Tiny) { Colour = Style.Dim }] };
    }

    /// <summary>
    /// Colours one line of the effect list by whether it has a value. "Fire damage" with "+38" gets
    /// a dim title and a coloured number; "Rune: Strength III" with "" gets a coloured title, since
    /// there is no number to carry the colour. The title's Grow pushes the value to the right edge.
    /// Pass "" and not null for a missing value, as its length is read.
    /// </summary>
    private static Row Effect(string title, string value, Colour colour) =>
        new()
        {
            Children =
            [
                new Label(title, Style.Small) { Colour = value.Length > 0 ? Style.Dim : colour, Grow = 1 },
                new Label(value, Style.Small) { Colour = colour, IsBold = true },
            ],
        };
}
