using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A way from the main interface to a page. It is only there when the page is, and tells how much waits on it.</summary>
public sealed class PageButton : Button
{
    private readonly Func<int>? waiting;
    private readonly Label number;

    /// <param name="icon">Its sign.</param>
    /// <param name="page">The template of the page.</param>
    /// <param name="waiting">Counts what waits there for the player.</param>
    public PageButton(Icon icon, string page, Func<int>? waiting = null)
    {
        this.waiting = waiting;
        (Width, Height, CanBeChosen, Name) = (40, 40, false, page[(page.LastIndexOf('/') + 1)..]);
        Clicked = () => SceneObject.Create(page);
        Add(new Panel { Colour = Colour.Hex(0x0B1119, 0.74f), Corner = 20, IsSolid = false });
        Add(new Image(icon, Style.Ink, 20));
        Add(new Panel
        {
            Right = -4,
            Top = -4,
            Height = 18,
            Corner = 9,
            Padding = new(6, 0),
            Colour = Style.Refusal,
            Line = Colour.Clear,
            IsSolid = false,
            IsActive = false,
            Layout = Layout.Row(),
            Children = [number = new Label { TextSize = 11, IsBold = true, Wraps = false }],
        });
        IsThere = Resources.Exists<Template>(page);
    }

    /// <summary>Whether its page exists.</summary>
    public bool IsThere { get; }

    /// <summary>The ways that are open at home.</summary>
    public static IEnumerable<PageButton> AtHome() =>
        from button in new PageButton[]
        {
            new(Icons.Trophy, "Prefabs/UIShare/UI_Achievement"),
            new(Icons.Star, "Prefabs/UIShare/UI_SkillTree"),
            new(Icons.Mail, "Prefabs/UIShare/MailBoxPrefabs/UI_MailBox"),
        }
        where button.IsThere
        select button;

    /// <summary>Counts again what waits.</summary>
    public void Recount()
    {
        var count = waiting?.Invoke() ?? 0;
        number.Text = $"{count}";
        number.Container!.IsActive = count > 0;
    }
}
