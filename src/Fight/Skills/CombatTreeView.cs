namespace GreyBastion.Fight;

/// <summary>The combat tree: a column of boxes for each depth, with lines from every skill to its prerequisites.</summary>
public sealed class CombatTreeView : Panel
{
    /// <summary>How many boxes fit below each other at their full size.</summary>
    private const int FullRows = 4;

    private readonly Dictionary<SkillTreeType, (QP_CombatTreeBox Box, Vector2 Place)> nodes = [];

    /// <param name="choose">Runs when a box is pressed.</param>
    public CombatTreeView(Action<SkillTreeType> choose)
    {
        var columns = QP_CombatTreeRule.Skills.GroupBy(DepthOf).ToArray();
        var rows = Math.Max(FullRows, columns.Max(static column => column.Count()));
        foreach (var column in columns)
        foreach (var (row, skill) in column.Index())
        {
            var place = new Vector2(
                (column.Key + 0.54f) / (columns.Length + 0.08f),
                (row + 0.54f + (rows - column.Count()) / 2f) / (rows + 0.08f)
            );
            var box = new QP_CombatTreeBox(skill)
            {
                Area = new(place.X, place.Y, 0, 0),
                Scale = (float)FullRows / rows,
                Clicked = () => choose(skill),
            };
            nodes[skill] = (Add(box), place);
        }
    }

    public QP_CombatTreeBox BoxOf(SkillTreeType skill) => nodes[skill].Box;

    /// <summary>All skills, from the root on.</summary>
    public IEnumerable<SkillTreeType> Skills => nodes.Keys;

    /// <summary>Refreshes all boxes and marks one.</summary>
    public void Show(SkillTreeType selected)
    {
        foreach (var (box, _) in nodes.Values)
        {
            box.IsSelected = box.Skill == selected;
            box.RefreshData(SaveDataManager.GetProfile());
        }
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        base.Draw(painter);
        var profile = SaveDataManager.GetProfile();
        // Open links go last, since links share their vertical stretches.
        foreach (var isOpen in (ReadOnlySpan<bool>)[false, true])
        foreach (var (skill, (_, place)) in nodes)
        foreach (var needed in QP_CombatTreeRule.Prerequisites(skill))
            if (QP_CombatTreeRule.LevelOf(profile, needed) > 0 == isOpen)
                DrawLink(painter, nodes[needed].Place * Size, place * Size, isOpen ? Style.Accent : Colour.Hex(0x33435A));
    }

    private static void DrawLink(Painter painter, Vector2 from, Vector2 to, Colour colour)
    {
        var middle = (from.X + to.X) / 2;
        painter.Fill(new(from.X, from.Y - 1, middle - from.X, 2), colour);
        painter.Fill(new(middle - 1, MathF.Min(from.Y, to.Y) - 1, 2, MathF.Abs(to.Y - from.Y) + 2), colour);
        painter.Fill(new(middle, to.Y - 1, to.X - middle, 2), colour);
    }

    private static int DepthOf(SkillTreeType skill) => QP_CombatTreeRule.Prerequisites(skill) is [var first, ..] ? DepthOf(first) + 1 : 0;
}
