/*
 * Builds the console tab that lists the pages handed to the console as buttons, filtered by name.
 * Each page opens through TryOut, so it runs on a copy of the profile.
 */
namespace GreyBastion.Game;

/// <summary>Opens any page, also those that nothing in the game leads to.</summary>
internal sealed class PagesTab : ToolTab
{
    public PagesTab(DeveloperConsole console, IEnumerable<(string Name, Action Open)> pages)
        : base(console)
    {
        var (list, word) = (new Grid(3), new TextField { Width = 250 });
        word.Entered = _ => Filter();
        Children =
        [
            Line(Caption("Name holds"), word, Command("Find", Filter)),
            new ScrollView
            {
                Height = 366,
                Layout = Layout.Column(),
                Children = [list],
            },
        ];
        Filter();

        // Replaces all buttons with new ones for the matching names, ignoring case.
        void Filter() =>
            list.SetChildren(
                pages
                    .Where(page => page.Name.Contains(word.Text, StringComparison.OrdinalIgnoreCase))
                    .Select(page => Command(page.Name, () => console.TryOut(page.Open)))
            );
    }
}
