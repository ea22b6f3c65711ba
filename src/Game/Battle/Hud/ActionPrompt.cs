/*
 * Offers the interaction at hand, or a backstab, as a key beside coloured words. Show is meant to
 * be called again and again: each call moves the opacity a step and renews the key's name, but
 * words and colour change only when the offer does. The element stays active and is hidden by
 * opacity alone.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The prompt for interacting with a nearby object or character: a verb and its key.</summary>
public sealed class ActionPrompt : Row
{
    /// <summary>
    /// Static fields are set in the order they are written, so these colours have to stand above
    /// the table that uses them.
    /// </summary>
    private static readonly Colour orange = FormulaManager.getColor(ColorType.Orange),
        yellow = Colour.Hex(0xFFEB04),
        magenta = Colour.Hex(0xFF00FF),
        sky = Colour.Hex(0x0DEBEB),
        red = Colour.Hex(0xFF2929);

    /// <summary>
    /// Words and light for each mode. Attack has no entry on purpose of the lookup in Show, which
    /// falls back to the backstab words in white for a mode that isn't listed.
    /// </summary>
    private static readonly Dictionary<ActionButtonMode, (Text Words, Colour Light)> looks = new()
    {
        [ActionButtonMode.NPC] = (3101, Colour.Hex(0x00FF00)),
        [ActionButtonMode.Ladder] = ("Ladder", magenta),
        [ActionButtonMode.OpenTreasureBox] = (4216, yellow),
        [ActionButtonMode.Pickup] = (1064, orange),
        [ActionButtonMode.TurnOn] = (1065, orange),
        [ActionButtonMode.Bomb] = (1066, FormulaManager.getColor(ColorType.Blue)),
        [ActionButtonMode.Collect] = (1067, yellow),
        [ActionButtonMode.OpenTeleport] = (1065, orange),
        [ActionButtonMode.Fish] = (3102, sky),
        [ActionButtonMode.OpenSafeDepositBox] = (4216, yellow),
        [ActionButtonMode.ActiveMythCube] = (1067, yellow),
        [ActionButtonMode.MythBox] = (4216, magenta),
        [ActionButtonMode.Network] = (7335, magenta),
        [ActionButtonMode.SupplyPortal] = (4216, yellow),
        [ActionButtonMode.SafeBox] = (4216, yellow),
        [ActionButtonMode.BossDoor] = (4216, yellow),
        [ActionButtonMode.CustomizationCharacter] = (4216, yellow),
        [ActionButtonMode.Mission] = (1068, orange),
        [ActionButtonMode.UserRoom] = (3129, Colour.Hex(0x00FFFF)),
        [ActionButtonMode.Coop] = (3020, red),
        [ActionButtonMode.ViewStaff] = (1072, yellow),
        [ActionButtonMode.ClimbOverBus] = (3010, orange),
        [ActionButtonMode.Info] = (3021, orange),
        [ActionButtonMode.NPCLite] = (3101, sky),
        [ActionButtonMode.EquipTrap] = (3125, sky),
        [ActionButtonMode.ExploreOutside] = (3022, red),
        [ActionButtonMode.OpenCoopTreasureBox] = (4216, yellow),
        [ActionButtonMode.OpenPvpMoneyBox] = (4216, yellow),
        [ActionButtonMode.SecretShop] = (168141, red),
    };

    private readonly KeyCap key = new();
    private readonly Label label = new()
    {
        TextSize = Style.Heading,
        IsBold = true,
        Outline = 2,
        Wraps = false,
    };
    /// <summary>
    /// The last offer whose words were set. It isn't cleared when the offer ends, so the same one
    /// coming back fades in without another punch.
    /// </summary>
    private (ActionButtonMode, bool) shown;

    /// <summary>
    /// Starts unseen, and lets touches through because it keeps its place even at opacity 0.
    /// </summary>
    public ActionPrompt()
        : base(10, across: Align.Centre)
    {
        (BlocksTouches, Opacity) = (false, 0);
        Add(key);
        Add(label);
    }

    /// <summary>Fades the prompt in or out for the available interaction or backstab.</summary>
    public void Show(ActionButtonMode mode, bool canBackstab)
    {
        var isOffered = mode != ActionButtonMode.Attack || canBackstab;
        // Goes a quarter of the remaining way per call, from 0 to 0.25, then 0.44, then 0.58, so
        // the speed depends on how often Show is called.
        Opacity += ((isOffered ? 1 : 0) - Opacity) * 0.25f;
        (key.KeyName, key.IsOnPad) = (
            PlayerControls.NameOf(mode == ActionButtonMode.Attack ? PlayerAction.Attack : PlayerAction.Use),
            World.Current.Input.UsesPad
        );
        // Leaving here without an offer keeps the old words in place while they fade out.
        if (!isOffered || shown == (mode, canBackstab))
            return;
        shown = (mode, canBackstab);
        (label.Text, label.Colour) = looks.GetValueOrDefault(mode, (HudTexts.Backstab, Colour.White));
        Tween.Value(this, 0, 1, 0.25f, t => Scale = 1 + 0.15f * Ease.Punch(t));
    }
}
