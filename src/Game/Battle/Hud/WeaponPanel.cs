/*
 * Shows the ammunition of the weapon in hand above its name, both read anew from the fighter and
 * his hand on each call of Show.
 */
namespace GreyBastion.Game;

/// <summary>What is in hand, and what is left in it.</summary>
public sealed class WeaponPanel : Column
{
    private readonly Label name = new() { TextSize = Style.Heading, IsBold = true, Outline = 1.5f, Wraps = false }, ammo = new() { TextSize = Style.Title, IsBold = true, Outline = 2, Wraps = false };

    public WeaponPanel() : base(2, across: Align.End)
    {
        Add(ammo);
        Add(name);
    }

    /// <summary>Shows what he holds now.</summary>
    public void Show(DetectorHandler player, CharacterJoystickHandler hand)
    {
        // Null means that this weapon type has no ammunition to count, so the line is hidden and
        // its old text left alone.
        var bullets = hand.Ammo(player.currentWeaponType);
        ammo.IsActive = bullets != null;
        if (bullets != null)
            ammo.Text = $"{(bullets.currentAmmo == 0 ? "<color=#FF5A4D>0</color>" : $"{bullets.currentAmmo}")}<size=18> / {bullets.currentMagazineAmmo}</size>";
        // Without a weapon, or with an item id of 0 or less, the name is emptied.
        name.Text = hand.Weapon is { itemId: > 0 } weapon ? GameLanguageManager.GetStringById(weapon.itemId) : "";
    }
}
