using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The slots of the passive tree and the lines between them: four branches from the centre, with levels running outwards.</summary>
internal sealed class SkillTreeMap : Element
{
    private const float LevelSpacing = 54;

    /// <summary>Half its size: the outermost slots have a margin, which is wider at the bottom, where names hang below them.</summary>
    private static readonly Vector2 centre =
        new Vector2(20, 54)
        + SkillTreeServerManager
            .Nodes.Select(static skill => FromCentre(skill, SkillTreeServerManager.getMaxSkillLevel(skill)))
            .Select(static slot => Vector2.Abs(slot + new Vector2(0, 10)))
            .Aggregate(Vector2.Max);

    public SkillTreeMap()
    {
        (Width, Height) = (2 * centre.X, 2 * centre.Y);
        Slots =
        [
            .. SkillTreeServerManager.Nodes.SelectMany(static skill =>
                Enumerable.Range(1, SkillTreeServerManager.getMaxSkillLevel(skill)).Select(level => new UISkillTreeSlotData(skill, level))
            ),
        ];
        // Two parts, so that left and right lead nowhere from the upper to the lower branches.
        foreach (var half in Slots.GroupBy(static slot => OffsetOf(slot).Y > 0))
        {
            var top = half.Key ? centre.Y : 0;
            foreach (var slot in half)
            {
                var corner = PlaceOf(slot.skillType, slot.skillLevel) - new Vector2(slot.Width!.Value / 2);
                (slot.Left, slot.Top) = (corner.X, corner.Y - top);
            }
            Add(
                new Group
                {
                    Top = top,
                    Width = 2 * centre.X,
                    Height = centre.Y,
                    Children = [.. half],
                }
            );
        }
    }

    public IReadOnlyList<UISkillTreeSlotData> Slots { get; }

    /// <summary>Where a slot lies, seen from the centre.</summary>
    public static Vector2 OffsetOf(UISkillTreeSlotData slot) => FromCentre(slot.skillType, slot.skillLevel);

    protected override void Draw(Painter painter)
    {
        foreach (var radius in (ReadOnlySpan<float>)[100, 200, 300, 400])
            painter.Border(Around(centre, radius), Style.Line.Fade(0.22f), radius);
        foreach (var slot in Slots.Where(static slot => slot.IsActive))
        {
            var needed = SkillTreeServerManager.Requirement(slot.skillType, slot.skillLevel);
            var (colour, width) = slot.Status switch
            {
                SkillSlotStatus.Unlocked => (slot.Colour, 4),
                SkillSlotStatus.Available => (Style.Dim, 3),
                _ => (Style.Line, 2),
            };
            painter.Stroke(
                needed is var (skill, level) ? PlaceOf(skill, level) : centre,
                PlaceOf(slot.skillType, slot.skillLevel),
                colour,
                width
            );
        }
        painter.Shadow(Around(centre, 24), Style.Price.Fade(0.35f), 24, 30);
        painter.Fill(Around(centre, 24), Style.Raised, Colour.Hex(0x0D141E), 24);
        painter.Icon(Icons.Star, Around(centre, 16), Style.Price);
    }

    private static Box Around(Vector2 point, float radius) => new(point.X - radius, point.Y - radius, 2 * radius, 2 * radius);

    private static Vector2 PlaceOf(SkillTreeType skill, int level) => centre + FromCentre(skill, level);

    private static Vector2 FromCentre(SkillTreeType skill, int level)
    {
        var first = SkillTreeNodes.All[skill].Place;
        // Beside the middle line, the way to the right is free.
        var direction = first.X < -LevelSpacing ? -1 : 1;
        return first + new Vector2(level == 1 ? 0 : direction * (LevelSpacing * (level - 1) + 14), 0);
    }
}
