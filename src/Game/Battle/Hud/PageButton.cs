using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A round HUD button that opens a page. Add a <see cref="Badge"/> to it for what waits there.</summary>
public sealed class PageButton : Button
{
    /// <summary>A button that runs an action.</summary>
    public PageButton(Icon icon, Text name, Action open)
    {
        (Width, Height, IsFocusable, Tooltip, Clicked) = (40, 40, false, name, open);
        Add(
            new Panel
            {
                Colour = Colour.Hex(0x0B1119, 0.74f),
                Corner = 20,
                IsSolid = false,
            }
        );
        Add(new Image(icon, Style.TextColour, 20));
    }

    /// <summary>A button that opens a page by its template path.</summary>
    public PageButton(Icon icon, Text name, string page)
        : this(icon, name, () => PageStack.Open(page)) { }

    /// <summary>The buttons that are shown in the basement.</summary>
    public static Element[] AtHome(ControlUnlockButtonManager locks) =>
        [
            new PageButton(Icons.Tower, HubTexts.BackToHub, static () => MapManager.TeleportFloor(MapManager.Hub)),
            locks.Lock(
                NewFunctionType.Archievement,
                new PageButton(Icons.Trophy, PageTexts.Achievements, "Prefabs/UIShare/UI_Achievement")
            ),
            locks.Lock(NewFunctionType.SkillTree, new PageButton(Icons.Star, PageTexts.Skills, "Prefabs/UIShare/UI_SkillTree")),
            new PageButton(Icons.Mail, PageTexts.Mail, "Prefabs/UIShare/MailBoxPrefabs/UI_MailBox"),
        ];
}
