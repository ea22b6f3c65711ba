namespace GreyBastion.Fight;

/// <summary>The walls round the player, seen from above: what he sees is his room, and the rest lies outside.</summary>
internal sealed class RoomOutline
{
    private const int Corners = 36;
    private const float Reach = 6;

    private readonly Vector3[] corners = new Vector3[Corners + 1];

    /// <summary>Looks round.</summary>
    public void Measure(Vector3 head)
    {
        for (var i = 0; i < Corners; i++)
        {
            var direction = Angles.Direction(i * 360f / Corners);
            corners[i] = direction * (World.Current.Physics.Cast(head, direction, Reach, Layers.Walls)?.Distance ?? Reach);
        }
        corners[Corners] = corners[0];
    }

    /// <summary>Whether a place, as seen from the player, is so far inside.</summary>
    public bool Holds(Vector3 place, float margin)
    {
        var i = (int)((Angles.Of(place) + 360) % 360 * Corners / 360) % Corners;
        var (from, wall) = (corners[i], corners[i + 1] - corners[i]);
        return Vector3.Cross(wall, place - from).Y > margin * wall.Length();
    }
}
