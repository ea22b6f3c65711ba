namespace GreyBastion.Game;

/// <summary>The window onto the map. It starts with the whole tree; the wheel or a pinch zooms in, and a drag then pans.</summary>
internal sealed class UISkillTreeDragCameraHandler : Panel
{
    private const float MaxZoom = 1.9f,
        ZoomPerNotch = 0.12f,
        MoveTime = 0.3f;

    private readonly SkillTreeMap map;
    private float pinch;

    public UISkillTreeDragCameraHandler(SkillTreeMap map)
    {
        (Clips, Grow, Colour) = (true, 1, Style.Sunk);
        Add(this.map = map);
    }

    protected override bool TakesPointer => true;

    /// <summary>The scale at which the whole tree is seen.</summary>
    private float LeastZoom => MathF.Min(1, MathF.Min(Size.X / map.Size.X, Size.Y / map.Size.Y));

    /// <summary>Shows the whole tree.</summary>
    public void ShowAll() => map.Scale = LeastZoom;

    /// <summary>Brings a slot as near to the middle as the map's edges allow.</summary>
    public void MoveToSkillSlot(UISkillTreeSlotData slot)
    {
        var (from, to) = (map.Offset, Limited(-SkillTreeMap.OffsetOf(slot) * map.Scale));
        Tween.Cancel(map);
        Tween.Value(map, 0, 1, MoveTime, time => map.Offset = Vector2.Lerp(from, to, time)).WithEase(Ease.OutQuad);
    }

    /// <summary>Zooms with two fingers; call it every tick.</summary>
    public void FollowPinch()
    {
        var distance = World.Current.Input.Touches is [var one, var other] ? Vector2.Distance(one.Position, other.Position) : 0;
        if (pinch > 0 && distance > 0)
            Zoom(distance / pinch);
        pinch = distance;
    }

    protected override bool TakesDrag(Vector2 direction) => map.Scale > LeastZoom;

    protected override void PointerMoved(Vector2 at, Vector2 by)
    {
        var before = map.Offset;
        map.Offset = Limited(before + by);
        if (map.Offset != before)
            DisplaySkillName(false);
    }

    protected override void PointerUp(Vector2 at, bool isInside) => DisplaySkillName(true);

    protected override void PointerLost() => DisplaySkillName(true);

    protected override bool Wheel(float notches)
    {
        Zoom(1 + notches * ZoomPerNotch);
        return true;
    }

    private void DisplaySkillName(bool isShown)
    {
        foreach (var slot in map.Slots)
            slot.ShowName(isShown);
    }

    private void Zoom(float factor)
    {
        var before = map.Scale;
        map.Scale = Math.Clamp(before * factor, LeastZoom, MaxZoom);
        map.Offset = Limited(map.Offset * map.Scale / before);
    }

    private Vector2 Limited(Vector2 offset)
    {
        var limit = Vector2.Max(Vector2.Zero, (map.Size * map.Scale - Size) / 2);
        return Vector2.Clamp(offset, -limit, limit);
    }
}
