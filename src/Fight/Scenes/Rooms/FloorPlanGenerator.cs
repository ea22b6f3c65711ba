using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Generates floor plans: a recipe's chambers in a row, joined by passages, with side rooms.</summary>
internal sealed class FloorPlanGenerator
{
    private const int Attempts = 40;
    private const float PassageHeight = 4.2f;

    private static readonly (int X, int Z)[] directions = [(0, 1), (1, 0), (0, -1), (-1, 0)];

    private readonly RoomRecipe recipe;
    private readonly IRandom random;
    private readonly RoomPlan plan = new();
    private readonly Queue<ChamberForm> forms;

    private FloorPlanGenerator(RoomRecipe recipe, IRandom random)
    {
        (this.recipe, this.random) = (recipe, random);
        forms = new(ChamberForms.OfHalls.OrderBy(_ => random.Range(0, 1000)).ToArray());
    }

    /// <summary>Generates a plan with everything that the recipe asks for.</summary>
    public static RoomPlan TryGenerate(RoomRecipe recipe, IRandom random)
    {
        while (true)
            if (new FloorPlanGenerator(recipe, random).TryGenerate() is { } plan)
                return plan;
    }

    private RoomPlan? TryGenerate()
    {
        var direction = 0;
        Chamber? last = null;
        foreach (var spec in recipe.MainPath)
        {
            if (last == null)
            {
                var (across, along) = ChamberForms.Size(ChamberForm.Plain, spec, random);
                var (width, depth, shape) = ChamberForms.Entrance(spec.Form, across, along);
                last = plan.AddChamber(
                    spec.Role,
                    (RoomPlan.Side - width) / 2,
                    (RoomPlan.Side - depth) / 2,
                    width,
                    depth,
                    spec.Height,
                    isOnMainPath: true,
                    shape
                );
                continue;
            }
            var form =
                spec.Form
                ?? (
                    spec.Height >= TerracePlanner.LandmarkCeiling
                        ? ChamberForms.OfGreatHalls[random.Range(0, ChamberForms.OfGreatHalls.Length)]
                        : forms.Dequeue()
                );
            Chamber? next = null;
            for (var i = 0; i < Attempts && next == null; i++)
            {
                // Mostly straight on, sometimes round a corner, never back.
                var turn =
                    (
                        direction
                        + random.Range(0, 10) switch
                        {
                            < 5 => 0,
                            < 8 => 1,
                            _ => 3,
                        }
                    ) % 4;
                next = Join(last, spec, form, turn, isOnMainPath: true);
                direction = next == null ? direction : turn;
            }
            if (next == null)
                return null;
            last = next;
        }
        var sideRooms = 0;
        for (var i = 0; i < Attempts * 2 && sideRooms < recipe.SideRooms; i++)
        {
            var beside = plan.Chambers[random.Range(0, plan.Chambers.Count)];
            if (
                beside.Role is ChamberRole.Hall or ChamberRole.Arena or ChamberRole.Corridor
                && !(recipe.HasBossArena && beside.Role == ChamberRole.Arena)
                && Join(beside, RoomRecipe.SideRoom, ChamberForm.Plain, random.Range(0, 4), isOnMainPath: false) != null
            )
                sideRooms++;
        }
        return sideRooms * 2 >= recipe.SideRooms ? plan : null;
    }

    /// <summary>Adds a chamber on one side of another, with a passage between them; null when it doesn't fit.</summary>
    private Chamber? Join(Chamber from, ChamberSpec spec, ChamberForm form, int direction, bool isOnMainPath)
    {
        var (x, z) = directions[direction];
        var isAlongZ = x == 0;
        var (across, along) = ChamberForms.Size(form, spec, random);
        var length = random.Range(1, 3);
        var (width, depth) = isAlongZ ? (across, along) : (along, across);
        var shape = ChamberForms.Shape(form, width, depth, random);
        if (
            DoorOffset(from.Shape, from.Width, from.Depth, (x, z)) is not { } door
            || DoorOffset(shape, width, depth, (-x, -z)) is not { } offset
        )
            return null;
        var (fromX, fromZ) = (
            from.X
                + (
                    x > 0 ? from.Width
                    : x < 0 ? -length
                    : door
                ),
            from.Z
                + (
                    z > 0 ? from.Depth
                    : z < 0 ? -length
                    : door
                )
        );
        var (passageWidth, passageDepth) = isAlongZ ? (ChamberForms.PassageWidth, length) : (length, ChamberForms.PassageWidth);
        var toX =
            x > 0 ? fromX + length
            : x < 0 ? fromX - width
            : fromX - offset;
        var toZ =
            z > 0 ? fromZ + length
            : z < 0 ? fromZ - depth
            : fromZ - offset;
        if (
            !plan.IsFree(fromX, fromZ, passageWidth, passageDepth, 0)
            || !plan.IsFree(toX, toZ, width, depth, 1)
            || !HasWalls(fromX, fromZ, passageWidth, passageDepth, isAlongZ)
        )
            return null;
        var passage = plan.AddChamber(ChamberRole.Passage, fromX, fromZ, passageWidth, passageDepth, PassageHeight, isOnMainPath);
        var chamber = plan.AddChamber(spec.Role, toX, toZ, width, depth, spec.Height, isOnMainPath, shape);
        plan.Connect(passage, from);
        plan.Connect(passage, chamber);
        return chamber;
    }

    /// <summary>Where along a side a passage may open: away from corners.</summary>
    private int? DoorOffset(ChamberShape shape, int width, int depth, (int X, int Z) side)
    {
        var length = side.X == 0 ? width : depth;
        var fromCorner = length <= ChamberForms.PassageWidth + 1 ? 0 : 1;
        var free = Enumerable.Range(0, length - ChamberForms.PassageWidth + 1).Where(IsFree).ToArray();
        return free.Length == 0 ? null : free[random.Range(0, free.Length)];

        bool IsFree(int offset)
        {
            if (
                offset < Math.Max(fromCorner, shape.CornerCut)
                || offset + ChamberForms.PassageWidth > length - Math.Max(fromCorner, shape.CornerCut)
            )
                return false;
            for (var i = offset - fromCorner; i < offset + ChamberForms.PassageWidth + fromCorner; i++)
                if (
                    !shape.Has(
                        side.X == 0 ? i
                            : side.X > 0 ? width - 1
                            : 0,
                        side.Z == 0 ? i
                            : side.Z > 0 ? depth - 1
                            : 0
                    )
                )
                    return false;
            return true;
        }
    }

    /// <summary>Whether there is rock along both long sides of a passage.</summary>
    private bool HasWalls(int x, int z, int width, int depth, bool isAlongZ) =>
        isAlongZ ? plan.IsFree(x - 1, z, width + 2, depth, 0) : plan.IsFree(x, z - 1, width, depth + 2, 0);
}
