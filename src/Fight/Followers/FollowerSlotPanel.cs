using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>One of the two slots: its follower as a live model, over the button that selects the slot.</summary>
public sealed class FollowerSlotPanel : Section
{
    private readonly FollowerView view;
    private readonly EmptyText empty = new(FollowerTexts.EmptySlot, Icons.Person);
    private readonly TextButton button;
    private readonly Note details = new() { Align = Align.Centre, Height = 20 };
    private readonly int slot;

    public FollowerSlotPanel(int slot, Action select)
    {
        (this.slot, Width, Padding) = (slot, 268, 12);
        Children =
        [
            new Group { Grow = 1, Children = [view = new(slot), empty] },
            details,
            button = new()
            {
                Height = 46,
                IsAside = true,
                Clicked = select,
            },
        ];
    }

    /// <summary>Shows who is in the slot.</summary>
    public void Show(FollowerVisit visit, bool isSelected)
    {
        var id = SaveDataManager.GetProfile().followerUsings[slot];
        var save = visit.Preview(id);
        view.IsActive = id > 0;
        empty.IsActive = id == 0;
        button.IsOn = isSelected;
        Line = isSelected ? Style.Accent : Style.Line;
        (button.Text, button.Icon) = id > 0 ? (id, (Icon?)null) : (FollowerTexts.Change, Icons.Plus);
        details.Text = id > 0 ? QP_FollowerChange.Summary(save) : "";
        if (id > 0)
            view.Show(id);
    }
}
