/*
 * Builds a floor plan by trial: each Architect digs into its own RoomPlan, and a failed one is
 * dropped whole for a new one drawing on the same chance. The main chambers are chained first,
 * each joined to the last, and nooks are then hung on what stands. Join does the geometry for
 * both, and Place picks where the passage meets each side.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Draws ground plans: the chambers of a programme, one after the other, joined by passages, and nooks beside them.</summary>
internal sealed class Architect
{
    private const int Attempts = 40, PassageWidth = 2;
    private const float PassageHeight = 3.6f;

    /// <summary>
    /// Ordered by quarter turns: adding 1 or 3 modulo 4 turns a corner, and adding 2 would go back.
    /// </summary>
    private static readonly (int X, int Z)[] ways = [(0, 1), (1, 0), (0, -1), (-1, 0)];

    private readonly Programme programme;
    private readonly IChance chance;
    private readonly RoomPlan plan = new();

    private Architect(Programme programme, IChance chance) => (this.programme, this.chance) = (programme, chance);

    /// <summary>A plan that has everything the programme asks for.</summary>
    public static RoomPlan Draw(Programme programme, IChance chance)
    {
        // Ends only on success, so the programme must be one that can fit.
        while (true)
            if (new Architect(programme, chance).Draw() is { } plan)
                return plan;
    }

    private RoomPlan? Draw()
    {
        var way = 0;
        Chamber? last = null;
        foreach (var spec in programme.Way)
        {
            if (last == null)
            {
                var (width, depth) = (Size(spec.Across), Size(spec.Along));
                last = plan.Dig(spec.Role, (RoomPlan.Side - width) / 2, (RoomPlan.Side - depth) / 2, width, depth, spec.Height, isOnWay: true);
                continue;
            }
            Chamber? next = null;
            for (var i = 0; i < Attempts && next == null; i++)
            {
                // Mostly straight on, sometimes round a corner, never back.
                var turn = (way + chance.Range(0, 10) switch { < 5 => 0, < 8 => 1, _ => 3 }) % 4;
                next = Join(last, spec, turn, isOnWay: true);
                // A failed try keeps the old heading, so turns are measured from the last chamber
                // dug.
                way = next == null ? way : turn;
            }
            if (next == null)
                return null;
            last = next;
        }
        var nooks = 0;
        for (var i = 0; i < Attempts * 2 && nooks < programme.Nooks; i++)
        {
            var beside = plan.Chambers[chance.Range(0, plan.Chambers.Count)];
            // A pick with another role still uses up a try.
            if (beside.Role is ChamberRole.Hall or ChamberRole.Arena or ChamberRole.Corridor && Join(beside, Programme.Nook, chance.Range(0, 4), isOnWay: false) != null)
                nooks++;
        }
        // Half the nooks are enough: of 5 wanted, 3 pass (6 >= 5) and 2 don't.
        return nooks * 2 >= programme.Nooks ? plan : null;
    }

    /// <summary>Digs a chamber on one side of another, with a passage between them; null when there is no room.</summary>
    private Chamber? Join(Chamber from, ChamberSpec spec, int way, bool isOnWay)
    {
        var (x, z) = ways[way];
        var isAlongZ = x == 0;
        var (across, along, length) = (Size(spec.Across), Size(spec.Along), chance.Range(1, 3));
        var (width, depth) = isAlongZ ? (across, along) : (along, across);
        if (Place(isAlongZ ? from.Width : from.Depth, from.Cut) is not { } door || Place(across, spec.Cut) is not { } offset)
            return null;
        var (fromX, fromZ) = (from.X + (x > 0 ? from.Width : x < 0 ? -length : door), from.Z + (z > 0 ? from.Depth : z < 0 ? -length : door));
        var (passageWidth, passageDepth) = isAlongZ ? (PassageWidth, length) : (length, PassageWidth);
        // Going towards lower values, the chamber ends where the passage starts: with fromX 18 and
        // width 6 it starts at 12. Across the way, subtracting offset puts the passage that far
        // along the new side.
        var toX = x > 0 ? fromX + length : x < 0 ? fromX - width : fromX - offset;
        var toZ = z > 0 ? fromZ + length : z < 0 ? fromZ - depth : fromZ - offset;
        // Everything is checked before the first Dig, so a refused join leaves no half-built
        // passage.
        if (!plan.IsFree(fromX, fromZ, passageWidth, passageDepth, 0) || !plan.IsFree(toX, toZ, width, depth, 1) || !HasWalls(fromX, fromZ, passageWidth, passageDepth, isAlongZ))
            return null;
        var passage = plan.Dig(ChamberRole.Passage, fromX, fromZ, passageWidth, passageDepth, PassageHeight, isOnWay);
        var chamber = plan.Dig(spec.Role, toX, toZ, width, depth, spec.Height, isOnWay);
        // Kept for later joins that start from this chamber, where Place reads it.
        chamber.Cut = spec.Cut;
        plan.Open(passage, from);
        plan.Open(passage, chamber);
        return chamber;
    }

    /// <summary>Where along a side a passage may open: away from the corners.</summary>
    private int? Place(int side, int cut)
    {
        // Side 10 with cut 2 allows 2 to 6, leaving two cells at either end; side 4 with cut 2
        // gives most 0 and so null. Sides up to 3 ignore the cut.
        var least = side <= PassageWidth + 1 ? 0 : Math.Max(1, cut);
        var most = side - PassageWidth - least;
        return most < least ? null : chance.Range(least, most + 1);
    }

    /// <summary>Whether nothing was dug next to a passage's long sides.</summary>
    private bool HasWalls(int x, int z, int width, int depth, bool isAlongZ) =>
        isAlongZ ? plan.IsFree(x - 1, z, width + 2, depth, 0) : plan.IsFree(x, z - 1, width, depth + 2, 0);

    /// <summary>
    /// Range leaves out its upper bound, so the 1 makes Most reachable.
    /// </summary>
    private int Size((int Least, int Most) range) => chance.Range(range.Least, range.Most + 1);
}
