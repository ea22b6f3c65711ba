using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>
/// The HUD's combat skill button with its three slots. A tap uses the active skill; a tap on a slot, or a drag onto it, chooses. A drag
/// onto the potion drinks.
/// </summary>
public sealed class ButtonSubSkill : Group
{
    private const float DragDistance = 50;

    /// <summary>Distances from the lower right corner and diameters: the button first, then the slots.</summary>
    private static readonly (float Right, float Bottom, float Size)[] keyLayout =
        [(40, 150, 66), (216, 150, 44), (166, 150, 44), (116, 150, 44)],
        touchLayout = [(222, 236, 78), (328, 232, 52), (304, 306, 52), (232, 338, 52)];

    private readonly ActionButton[] buttons;
    private readonly ActionButton potion;
    private readonly SkillTreeType?[] shown = new SkillTreeType?[CombatSkillSlots.Count + 1];

    /// <param name="potion">The potion's button.</param>
    public ButtonSubSkill(ActionButton potion)
    {
        this.potion = potion;
        buttons =
        [
            new(Icons.Plus, PlayerAction.CombatSkill)
            {
                Pressed = null,
                Clicked = Use,
                Dragged = null,
                Dropped = Drop,
                GlowColour = Style.Price,
            },
            .. Enumerable
                .Range(0, CombatSkillSlots.Count)
                .Select(static slot => new ActionButton(Icons.Plus, PlayerAction.FirstSkill + slot)),
        ];
        AddRange(buttons);
    }

    /// <summary>Places the buttons for touch, or for keys and gamepad.</summary>
    public void Arrange(bool usesTouch)
    {
        foreach (var (button, place) in buttons.Zip(usesTouch ? touchLayout : keyLayout))
            (button.Right, button.Bottom, button.Diameter) = place;
    }

    /// <summary>Shows the slots' skills, uses and cooldowns; nothing while all slots are empty.</summary>
    public void Show(CombatSkillSlots slots)
    {
        IsActive = slots.Slots is not [{ IsEmpty: true }, { IsEmpty: true }, { IsEmpty: true }];
        if (!IsActive)
            return;
        for (var index = 0; index < buttons.Length; index++)
        {
            var (button, slot) = (buttons[index], index == 0 ? slots.Active : slots.Slots[index - 1]);
            button.ShowKey();
            (button.Cooldown, button.IsUsable) = (slot.CooldownShare, !slot.IsEmpty && slot.Uses != 0);
            button.Count = slot.IsEmpty || slot.Uses < 0 ? null : slot.Uses;
            button.IsSelected = index - 1 == CombatSkillSlots.ActiveIndex;
            if (shown[index] == slot.Skill)
                continue;
            shown[index] = slot.Skill;
            CombatSkillLooks.Show(button.Image, slot.Skill);
            button.Flash();
        }
    }

    /// <summary>Shows the equipped skills and the numbers of their slots, for the editor of the touch buttons.</summary>
    public void ShowEquipped()
    {
        for (var index = 0; index < buttons.Length; index++)
        {
            var slot = index == 0 ? CombatSkillSlots.ActiveIndex : index - 1;
            CombatSkillLooks.Show(buttons[index].Image, CombatSkillSlots.Equipped(slot));
            buttons[index].Count = index == 0 ? null : index;
        }
    }

    private void Use() => PlayerControls.instance?.Press(PlayerAction.CombatSkill);

    private void Drop(Vector2 at)
    {
        if (Vector2.Distance(at, buttons[0].Bounds.Centre) < DragDistance)
            Use();
        else if (
            buttons.Skip(1).Append(potion).MinBy(target => Vector2.Distance(at, target.Bounds.Centre)) is { } nearest
            && Vector2.Distance(at, nearest.Bounds.Centre) < DragDistance
        )
            PlayerControls.instance?.Press(nearest.Action);
    }
}
