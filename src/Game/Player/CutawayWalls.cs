using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Chooses the walls to cut away: those around the player that hide him from the camera.</summary>
internal sealed class CutawayWalls
{
    /// <summary>A wall dissolves when the line of sight comes closer to it than the first distance, and returns beyond the second.</summary>
    private const float Near = 0.1f,
        Clear = 0.3f,
        FadeStep = 0.1f;

    /// <summary>How far the player must have left a chamber before the walls of the next one count.</summary>
    private const float Threshold = 0.6f;

    private readonly List<(Footprint Rock, Chamber Chamber, bool IsCut, float Strength)> around = [];
    private readonly List<(Footprint Block, float Strength)> cut = [];
    private Chamber? room,
        passage;

    /// <summary>Forgets the walls, for a player who was moved to another place.</summary>
    public void Reset()
    {
        (room, passage) = (null, null);
        around.Clear();
    }

    /// <summary>The blocks to cut away in this tick.</summary>
    public IReadOnlyList<(Footprint Block, float Strength)> Update(Vector3 player, Vector3 eye)
    {
        var isNew = around.Count == 0;
        if (
            MissionRoom.instance?.Plan is { } plan
            && plan.At(player) is { } entered
            && (passage ?? room) is var left
            && entered != left
            && !(left?.Outline.DistanceTo(player) < Threshold)
        )
        {
            // The room behind a passage still counts, since the camera is in it.
            (room, passage) = entered.Role == ChamberRole.Passage ? (room, entered) : (entered, null);
            AddWallsOf(entered, plan);
        }
        cut.Clear();
        for (var i = around.Count - 1; i >= 0; i--)
        {
            var (rock, owner, isCut, strength) = around[i];
            var isNear = owner == room || owner == passage;
            isCut = isNear && ClearanceOf(rock, player, eye) < (isCut ? Clear : Near);
            strength = Math.Clamp(strength + (isNew ? 1 : FadeStep) * (isCut ? 1 : -1), 0, 1);
            around[i] = (rock, owner, isCut, strength);
            if (strength > 0 && cut.Count < Cutout.MaxBlocks)
                cut.Add((rock, strength));
            else if (strength == 0 && !isNear)
                around.RemoveAt(i);
        }
        return cut;
    }

    private void AddWallsOf(Chamber chamber, RoomPlan plan)
    {
        foreach (var (_, owner, _, _) in around)
            if (owner == chamber)
                return;
        var rock = plan.RockAround(chamber);
        for (var i = 0; i < rock.Count; i++)
            around.Add((rock[i], chamber, false, 0));
    }

    /// <summary>How close the line of sight comes to a block. The last steps to the player don't count, who may lean on it.</summary>
    private static float ClearanceOf(Footprint rock, Vector3 player, Vector3 eye)
    {
        const int Steps = 24,
            Counted = 22;
        var nearest = float.MaxValue;
        // The player is in a doorway of this wall.
        if (rock.DistanceTo(player) < 0)
            return nearest;
        for (var i = 0; i < Counted; i++)
            nearest = MathF.Min(nearest, rock.DistanceTo(Vector3.Lerp(eye, player, i / (float)Steps)));
        return nearest;
    }
}
