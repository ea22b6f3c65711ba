using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A HUD button that opens a page, with a badge for pending items.</summary>
public sealed class PageButton : Button
{
    private readonly Func<int>? countPending;
    private readonly Label number;

    /// <param name="icon">The button's icon.</param>
    /// <param name="page">The template of the page.</param>
    /// <param name="countPending">Counts the pending items for the badge.</param>
    public PageButton(Icon icon, string page, Func<int>? countPending = null)
    {
        this.countPending = countPending;
        (Width, Height, IsFocusable, Name) = (40, 40, false, page[(page.LastIndexOf('/') + 1)..]);
        Clicked = () => SceneObject.Create(page);
        Add(
            new Panel
            {
                Colour = Colour.Hex(0x0B1119, 0.74f),
                Corner = 20,
                IsSolid = false,
            }
        );
        Add(new Image(icon, Style.TextColour, 20));
        Add(
            new Panel
            {
                Right = -4,
                Top = -4,
                Height = 18,
                Corner = 9,
                Padding = new(6, 0),
                Colour = Style.Error,
                Line = Colour.Clear,
                IsSolid = false,
                IsActive = false,
                Layout = Layout.Row(),
                Children =
                [
                    number = new Label
                    {
                        TextSize = 11,
                        IsBold = true,
                        Wraps = false,
                    },
                ],
            }
        );
        PageExists = Resources.Exists<Template>(page);
    }

    /// <summary>Whether its page exists.</summary>
    public bool PageExists { get; }

    /// <summary>The buttons that are shown in the basement.</summary>
    public static IEnumerable<PageButton> AtHome() =>
        from button in new PageButton[]
        {
            new(Icons.Trophy, "Prefabs/UIShare/UI_Achievement"),
            new(Icons.Star, "Prefabs/UIShare/UI_SkillTree"),
            new(Icons.Mail, "Prefabs/UIShare/MailBoxPrefabs/UI_MailBox"),
        }
        where button.PageExists
        select button;

    /// <summary>Updates the badge.</summary>
    public void Recount()
    {
        var count = countPending?.Invoke() ?? 0;
        number.Text = $"{count}";
        number.Container!.IsActive = count > 0;
    }
}
