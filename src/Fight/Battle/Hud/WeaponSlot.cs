/*
 * Shows one weapon of the HUD and selects it on a click. Show keeps what it derives from the
 * weapon in rarity and blink, and Draw only reads these, so Show must be called repeatedly for the
 * blinking to move. IsInHand and Pulse both change Scale through tweens owned by the slot, and
 * each cancels the running ones first so that two never compete for it.
 */
using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A weapon slot of the HUD: the picture on its rarity colour, the ammunition and the rune.</summary>
public sealed class WeaponSlot : Button
{
    private const float SlotWidth = 92,
        SlotHeight = 62,
        SelectedScale = 1.2f;

    private readonly int slot;
    private readonly Image picture =
            new()
            {
                Left = 3,
                Top = 1,
                Right = 3,
                Bottom = 1,
            },
        rune =
            new(Icons.Gem, Style.Accent, 13)
            {
                Right = 5,
                Top = 5,
                IsActive = false,
            };
    private readonly Label ammo = new()
    {
        Right = 6,
        Bottom = 2,
        TextSize = Style.Tiny,
        IsBold = true,
        Outline = 2,
        Wraps = false,
    };
    private readonly KeyCap key = new() { Left = 4, Top = 4 };
    /// <summary>
    /// A rarity of 0 means no weapon; real ones count from 1.
    /// </summary>
    private int shownId = -1,
        rarity;
    private float blink,
        pulse;

    public WeaponSlot(int slot)
    {
        this.slot = slot;
        (Width, Height) = (SlotWidth, SlotHeight);
        IsFocusable = false;
        Sound = null;
        Bounces = false;
        Pivot = new(0.5f, 1);
        Clicked = () => InterfaceManager.instance?.SelectWeaponButton(slot);
        Add(picture);
        Add(rune);
        Add(ammo);
        Add(key);
    }

    /// <summary>Whether it holds the current weapon, which is drawn larger.</summary>
    public bool IsInHand
    {
        get;
        set
        {
            // Setting the same value again neither restarts the size change nor cuts off a running
            // pulse.
            if (field == value)
                return;
            field = value;
            Tween.Cancel(this);
            Tween.To(this, () => Scale, value ? SelectedScale : 1, 0.2f, size => Scale = size).WithEase(Ease.OutExpo);
        }
    }

    /// <summary>The slots side by side in the lower right corner.</summary>
    public static Row InRow(IReadOnlyList<WeaponSlot> slots) =>
        new(22, across: Align.End)
        {
            Right = Style.Margin + 8,
            Bottom = 46,
            Children = [.. slots],
        };

    /// <summary>Draws attention to it for some seconds: it stands out, and its border pulses.</summary>
    public void Pulse(float seconds)
    {
        // Also drops the delayed stop of an earlier call. A second Pulse(5) after 3 s therefore
        // ends at 8 s, not at 5.
        Tween.Cancel(this);
        Scale = SelectedScale;
        // The light stays between 1 and 0.1 and so above 0, the value at which Draw leaves the
        // border out.
        Tween.Value(this, 1, 0.1f, 1, light => pulse = light).PingPong();
        Tween.Delay(this, seconds, StopPulse);
    }

    /// <summary>Ends that.</summary>
    public void StopPulse()
    {
        // Takes the pending delayed stop with it, so this can be called early. The size is then
        // set directly, because a cancelled tween may have left it part way.
        Tween.Cancel(this);
        (pulse, Scale) = (0, IsInHand ? SelectedScale : 1);
    }

    /// <summary>Shows a weapon and its ammunition, which is null for melee weapons.</summary>
    public void Show(GameWeapon weapon, GunAmmo? bullets)
    {
        // The picture and rarity are looked up only when the id changes. An id of 0 or less is an
        // empty slot, without picture or rarity.
        if (shownId != weapon.itemId)
        {
            shownId = weapon.itemId;
            picture.Picture = weapon.itemId > 0 ? Sprites.GetSpriteDirectly(weapon) : null;
            rarity = weapon.itemId > 0 ? CommonUtil.ConvertRarityToInt(weapon.itemRarity) : 0;
        }
        // Read on each call, outside the id check, so that a rune changed on the same weapon
        // shows. Without an entry under 1 the gem is hidden.
        var stone = weapon.stone.GetValueOrDefault(1);
        rune.IsActive = stone != null;
        if (stone != null)
            rune.Tint = RuneColours.Of(stone.effectType);
        ammo.IsActive = bullets != null;
        // Only the loaded rounds count: "0 / 60" blinks although there are spare ones. Melee
        // weapons have no ammunition and don't blink.
        blink = bullets is { currentAmmo: <= 0 } ? 0.25f + 0.25f * Clock.Wave(MathF.Tau) : 0;
        if (bullets != null)
            ammo.Write($"{bullets.currentAmmo} <color=#93A1B5>/ {bullets.currentMagazineAmmo}</color>");
        // Relies on the weapon actions following each other in PlayerAction, with slots counted
        // from 0: slot 2 shows the key of FirstWeapon + 2.
        key.Show(PlayerAction.FirstWeapon + slot);
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        var box = new Box(0, 0, Size.X, Size.Y);
        // Rarity 1 is entry 0 of the palette. The check keeps an empty slot from reading entry -1.
        var colour = rarity > 0 ? Palette.Rarity[rarity - 1].Mix(Style.Dim, 0.12f) : Style.Line;
        painter.Fill(box, Colour.Hex(0x0D131C, 0.82f), Colour.Hex(0x080C12, 0.82f), Style.SmallCorner);
        if (rarity > 0)
            painter.Fill(box, colour.Fade(0.03f), colour.Fade(IsInHand ? 0.34f : 0.16f), Style.SmallCorner);
        if (blink > 0)
            painter.Fill(box, Style.Error.Fade(blink), null, Style.SmallCorner);
        // Hovering brightens the border only while the weapon isn't in hand.
        painter.Border(
            box,
            IsInHand ? colour.Mix(Colour.White, 0.35f) : colour.Fade(IsHovered ? 0.9f : 0.5f),
            Style.SmallCorner,
            IsInHand ? 2 : 1
        );
        // Painted after the normal border, so that the wider pulsing one covers it.
        if (pulse > 0)
            painter.Border(box, Style.Price.Fade(pulse), Style.SmallCorner, 3);
        picture.Opacity = IsInHand ? 1 : 0.88f;
    }

    /// <inheritdoc/>
    protected override void DrawOver(Painter painter)
    {
        // The beads come first, so whatever the base class draws lies over them.
        RarityBeads.Draw(painter, Size, rarity);
        base.DrawOver(painter);
    }
}
