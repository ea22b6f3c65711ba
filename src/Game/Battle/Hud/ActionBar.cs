/*
 * Shows the fight buttons and places them for either thumbs or keys and gamepad. The constructor
 * makes each button once and lists it with its action, place and size. Show copies the fighter's
 * state onto them and runs Arrange only when touch or the gun changes, while Used makes the
 * matching button flash. CallsRoll is set from outside, and Show leaves it as it is.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>
/// What the player can do in a fight. With keys and gamepad only those are there that he has to wait or save for; under thumbs
/// all of them spread around the right one.
/// </summary>
public sealed class ActionBar : Group
{
    private const float Distance = 62, UpFromEdge = 52, BesideWeapons = 394, ThumbSize = 70;

    /// <summary>How much room they take beside the right edge when they lie under a thumb.</summary>
    public const float UnderThumb = 400;

    /// <summary>
    /// UnderThumb counts from the right and the lower edge, and only touch uses it.
    /// </summary>
    private readonly List<(ActionButton Button, PlayerAction Action, Vector2 UnderThumb, float Size)> buttons = [];
    private readonly ActionButton attack, strong, roll, counter, skill, potion, reload;
    /// <summary>
    /// Left to right as keys show them. Reload has to stay last, since Arrange closes up the last
    /// place when there is no gun.
    /// </summary>
    private readonly ActionButton[] row;
    /// <summary>
    /// Null until the first Show, so that call differs from either value and arranges the bar.
    /// </summary>
    private bool? isTouched;
    private bool hasGun;

    public ActionBar()
    {
        potion = Add(Icons.Potion, PlayerAction.Potion, new(252, 150), ThumbSize, Style.Refusal);
        roll = Add(Icons.Roll, PlayerAction.Roll, new(184, 52), ThumbSize, Style.Accent);
        counter = Add(Icons.Shield, PlayerAction.Counter, new(266, 60), ThumbSize, Style.Accent);
        attack = Add(Icons.Sword, PlayerAction.Attack, new(58, 58), 112, Style.Accent);
        strong = Add(Icons.Hammer, PlayerAction.Strong, new(172, 138), ThumbSize, Style.Price);
        skill = Add(Icons.Rage, PlayerAction.Skill, new(86, 186), ThumbSize, Colour.Hex(0xB56BFF));
        reload = Add(Icons.Bullets, PlayerAction.Reload, new(30, 270), ThumbSize, Style.Accent);
        Add(Icons.Sprint, PlayerAction.Sprint, new(344, 64), ThumbSize, Style.Accent);
        Add(Icons.Aim, PlayerAction.Lock, new(112, 268), ThumbSize, Style.Accent);
        row = [potion, strong, skill, reload];
    }

    /// <summary>Whether a roll would bring him out of trouble now.</summary>
    public bool CallsRoll { get => roll.IsCalling; set => roll.IsCalling = value; }

    /// <summary>Shows what he can do now.</summary>
    public void Show(DetectorHandler player, CharacterJoystickHandler hand, bool isTouched)
    {
        var hasGun = hand.Ammo(player.currentWeaponType) != null;
        if (this.isTouched != isTouched || this.hasGun != hasGun)
            Arrange(isTouched, hasGun);
        foreach (var (button, _, _, _) in buttons)
            button.Sign(isTouched);
        // Rounded down, so 0.9 already counts as empty.
        var isOut = MathF.Floor(player.currentFP) <= 0;
        foreach (var button in (ReadOnlySpan<ActionButton>)[attack, roll, counter])
            button.IsUsable = !isOut;
        // Whole charges plus the part of the next: 1 saved and a load of 0.5 give 1.5, drawn as
        // one full pip and one half full.
        strong.Charges = hand.saveStrongAttackCount + hand.StrongAttackLoad;
        // The pause is what is still missing: 30 of 100 leaves 0.7.
        skill.Pause = 1 - Math.Clamp(player.currentSp / player.MaxSp, 0, 1);
        skill.IsCalling = player.currentSkillSlot > 0;
        (potion.Pause, potion.Count, potion.IsUsable) = (hand.PotionPause, player.currentHpPotionCarry, player.currentHpPotionCarry > 0);
        // Reads the usability and pause set just above, so it has to come after them.
        potion.IsCalling = potion.IsUsable && potion.Pause <= 0 && player.HpBarValue <= 0.35f;
        reload.IsCalling = hand.Ammo(player.currentWeaponType) is { currentAmmo: 0, currentMagazineAmmo: > 0 };
    }

    /// <summary>The player used an action, by whatever key.</summary>
    public void Used(PlayerAction action)
    {
        foreach (var (button, own, _, _) in buttons)
            if (own == action)
                button.Flash();
    }

    private ActionButton Add(Icon icon, PlayerAction action, Vector2 underThumb, float size, Colour light)
    {
        var button = Add(new ActionButton(icon, action) { Light = light });
        buttons.Add((button, action, underThumb, size));
        return button;
    }

    private void Arrange(bool isTouched, bool hasGun)
    {
        (this.isTouched, this.hasGun) = (isTouched, hasGun);
        foreach (var (button, _, underThumb, size) in buttons)
        {
            var place = Array.IndexOf(row, button);
            button.IsActive = (isTouched || place >= 0) && (button != reload || hasGun);
            button.Side = isTouched ? size : ActionButton.Usual;
            // With a gun the four stand at 580, 518, 456 and 394 from the right. Without one the
            // first three move to 518, 456 and 394, and the hidden reload falls outside.
            button.Right = isTouched ? underThumb.X : BesideWeapons + ((hasGun ? row.Length : row.Length - 1) - 1 - place) * Distance;
            button.Bottom = isTouched ? underThumb.Y : UpFromEdge;
        }
    }
}
