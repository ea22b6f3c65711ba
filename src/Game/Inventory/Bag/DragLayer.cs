namespace GreyBastion.Game;

/// <summary>Shows the picture of a dragged item, and a dotted path to what would take it.</summary>
public sealed class DragLayer : Group
{
    private const float PictureSize = 104;
    private readonly UIDrawPath path = new();
    private readonly Image dragItem = new()
    {
        Width = PictureSize,
        Height = PictureSize,
        IsActive = false,
    };
    private GameItem? item;
    private Vector2 position;

    /// <summary>A layer that covers its parent and lets the pointer through.</summary>
    public DragLayer()
    {
        BlocksTouches = false;
        AddRange([path, dragItem]);
    }

    /// <summary>Makes a cell draggable while it holds an item.</summary>
    /// <param name="cell">The cell.</param>
    /// <param name="started">Runs when the drag starts.</param>
    /// <param name="targetAt">What would take the item at a point of the canvas; null where a drop does nothing.</param>
    /// <param name="dropped">Receives the item and what took it.</param>
    public void Enable<T>(UICardUpgrade cell, Action started, Func<Vector2, T?> targetAt, Action<GameItem, T> dropped)
        where T : Element
    {
        cell.DragStarted = () =>
        {
            (item, position) = (cell.cacheItem, cell.Bounds.Centre);
            (dragItem.Picture, dragItem.IsActive) = (cell.Picture, item != null);
            started();
        };
        cell.Dragged = by =>
        {
            position += new Vector2(by.X, -by.Y);
            (dragItem.Left, dragItem.Top) = (position.X - PictureSize / 2, position.Y - PictureSize / 2);
            if (item != null && targetAt(position) is { } target)
                path.EnablePath(dragItem, target);
            else
                path.DisablePath();
        };
        cell.Released = () =>
        {
            dragItem.IsActive = false;
            path.DisablePath();
        };
        cell.Dropped = _ =>
        {
            if (item != null && targetAt(position) is { } target)
                dropped(item, target);
        };
    }
}
