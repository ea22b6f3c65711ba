using System.Numerics;
using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>The prompt for interacting with a nearby object or character: a verb and its key. A finger or the free pointer can press it.</summary>
public sealed class ActionPrompt : Row
{
    private static readonly Colour orange = FormulaManager.getColor(ColorType.Orange),
        yellow = Colour.Hex(0xFFEB04),
        magenta = Colour.Hex(0xFF00FF),
        sky = Colour.Hex(0x0DEBEB),
        red = Colour.Hex(0xFF2929);

    private static readonly Dictionary<ActionButtonMode, (Text Words, Colour Light)> looks = new()
    {
        [ActionButtonMode.NPC] = (BattleTexts.Talk, Colour.Hex(0x00FF00)),
        [ActionButtonMode.Ladder] = ("Ladder", magenta),
        [ActionButtonMode.OpenTreasureBox] = (BattleTexts.Open, yellow),
        [ActionButtonMode.Pickup] = (BattleTexts.PickUp, orange),
        [ActionButtonMode.TurnOn] = (BattleTexts.Activate, orange),
        [ActionButtonMode.Bomb] = (BattleTexts.PlantBomb, FormulaManager.getColor(ColorType.Blue)),
        [ActionButtonMode.Collect] = (BattleTexts.Collect, yellow),
        [ActionButtonMode.OpenTeleport] = (BattleTexts.Activate, orange),
        [ActionButtonMode.Fish] = (BattleTexts.Fish, sky),
        [ActionButtonMode.OpenSafeDepositBox] = (BattleTexts.Open, yellow),
        [ActionButtonMode.ActiveMythCube] = (BattleTexts.Collect, yellow),
        [ActionButtonMode.MythBox] = (BattleTexts.Open, magenta),
        [ActionButtonMode.Network] = (BattleTexts.Terminal, magenta),
        [ActionButtonMode.SupplyPortal] = (BattleTexts.Open, yellow),
        [ActionButtonMode.SafeBox] = (BattleTexts.Open, yellow),
        [ActionButtonMode.BossDoor] = (BattleTexts.Open, yellow),
        [ActionButtonMode.CustomizationCharacter] = (BattleTexts.Open, yellow),
        [ActionButtonMode.Mission] = (BattleTexts.Mission, orange),
        [ActionButtonMode.UserRoom] = (BattleTexts.Room, Colour.Hex(0x00FFFF)),
        [ActionButtonMode.Coop] = (BattleTexts.Coop, red),
        [ActionButtonMode.ViewStaff] = (BattleTexts.Crew, yellow),
        [ActionButtonMode.ClimbOverBus] = (BattleTexts.Climb, orange),
        [ActionButtonMode.Info] = (BattleTexts.Inspect, orange),
        [ActionButtonMode.NPCLite] = (BattleTexts.Talk, sky),
        [ActionButtonMode.EquipTrap] = (BattleTexts.SetTrap, sky),
        [ActionButtonMode.ExploreOutside] = (BattleTexts.GoOutside, red),
        [ActionButtonMode.OpenCoopTreasureBox] = (BattleTexts.Open, yellow),
        [ActionButtonMode.OpenPvpMoneyBox] = (BattleTexts.Open, yellow),
        [ActionButtonMode.SecretShop] = (BattleTexts.SecretShop, red),
    };

    private readonly KeyCap key = new();
    private readonly Label label = new()
    {
        TextSize = Style.Heading,
        IsBold = true,
        Outline = 2,
        Wraps = false,
    };
    private readonly Label subjectLabel = new()
    {
        TextSize = Style.Heading,
        Outline = 2,
        Wraps = false,
    };
    private (ActionButtonMode, bool, Text) shown;
    private PlayerAction action;

    public ActionPrompt()
        : base(10, across: Align.Centre)
    {
        BlocksTouches = false;
        IsSolid = true;
        Opacity = 0;
        Padding = new(14, 6);
        Add(key);
        Add(label);
        Add(subjectLabel);
    }

    /// <inheritdoc/>
    protected override bool TakesPointer => true;

    /// <inheritdoc/>
    protected override void PointerUp(Vector2 at, bool isInside)
    {
        if (!isInside || PlayerControls.instance is not { HasJustReturned: false } controls)
            return;
        controls.Press(action);
        controls.Release(action);
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter) =>
        painter.Fill(new(0, 0, Size.X, Size.Y), Colour.Hex(0x0B1119, 0.66f), null, Style.SmallCorner);

    /// <summary>Fades the prompt in or out for the available interaction or backstab.</summary>
    public void Show(ActionButtonMode mode, bool canBackstab, Text subject)
    {
        var isOffered = mode != ActionButtonMode.Attack || canBackstab;
        Opacity += ((isOffered ? 1 : 0) - Opacity) * 0.25f;
        BlocksTouches = isOffered && World.Current.Input.CanPoint;
        action = mode == ActionButtonMode.Attack ? PlayerAction.Attack : PlayerAction.Use;
        key.Show(action);
        if (!isOffered || shown == (mode, canBackstab, subject))
            return;
        shown = (mode, canBackstab, subject);
        (subjectLabel.Text, subjectLabel.IsActive) = (subject, !subject.IsEmpty);
        (label.Text, label.Colour) = looks.GetValueOrDefault(mode, (HudTexts.BackstabBanner, Colour.White));
        Tween.Value(this, 0, 1, 0.25f, t => Scale = 1 + 0.15f * Ease.Punch(t));
    }
}
