namespace GreyBastion.Game;

/// <summary>What the player sees over the game while he plays: it reads his fighter every tick and tells nobody anything.</summary>
public sealed class InterfaceManager : Behaviour
{
    private static readonly Sole<InterfaceManager> sole = new();

    private readonly VitalsPanel vitals = new() { Left = Style.Margin, Bottom = Style.Margin };
    private readonly WeaponPanel weapon = new() { Right = Style.Margin, Bottom = Style.Margin };
    private readonly AimMark aim = new();
    private readonly KeyHints hints = new() { Bottom = Style.Margin };
    private readonly TouchControls touch = new();

    public static InterfaceManager? instance => sole.Value;

    /// <summary>The weapon slot in hand.</summary>
    public static int selectedWeaponIndex => BattleManager.instance?.player?.warrior?.warriorCurrentWeapon ?? 0;

    /// <summary>The stick that moves the warrior: under a finger, or by keys and gamepad.</summary>
    public VirtualStick moveJoystick => touch.Stick;

    /// <summary>The last moment at which the energy ran out in the player's hand.</summary>
    public double EnergyWarningAt { get; private set; } = double.NegativeInfinity;

    [Template("DontDestroy/InterfaceManager")]
    public static SceneObject Make()
    {
        var hud = new InterfaceManager();
        return new Group { Name = "Hud", Tier = Tier.Hud, Components = [hud], Children = [hud.touch, hud.aim, hud.vitals, hud.weapon, hud.hints] };
    }

    /// <summary>The player used an action; what he knows needs no hint.</summary>
    public void Used(PlayerAction action) => hints.Used(action);

    /// <summary>A few words over the player's head.</summary>
    public void PlayerMessage(string text, Colour colour)
    {
        if (BattleManager.instance?.player?.Owner is { } player)
            PSEffectManager.TextEffect(text, colour, player.Position + Vector3.UnitY * 1.9f, 50);
    }

    /// <summary>Tells the player that he is out of breath.</summary>
    public void WarnOfEnergy(int text)
    {
        EnergyWarningAt = Clock.Now;
        PlayerMessage(GameLanguageManager.GetStringById(text), Colour.Hex(0xFF4DFF));
    }

    /// <inheritdoc/>
    protected override void OnCreate() => sole.Value = this;

    /// <inheritdoc/>
    protected override void OnLate()
    {
        if (BattleManager.instance?.player is not { characterJoystickHandler: { } hand } player)
            return;
        vitals.Show(player, hand, EnergyWarningAt);
        weapon.Show(player, hand);
        aim.Show();
        touch.Follow(World.Current.Input);
        hints.Label(PlayerControls.NameOf);
    }
}
