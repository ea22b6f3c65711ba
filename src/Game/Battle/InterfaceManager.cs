namespace GreyBastion.Game;

/// <summary>What the player sees over the game while he plays.</summary>
public sealed class InterfaceManager : Behaviour
{
    private static readonly Sole<InterfaceManager> sole = new();

    public static InterfaceManager? instance => sole.Value;

    /// <summary>The weapon slot in hand.</summary>
    public static int selectedWeaponIndex => BattleManager.instance?.player?.warrior?.warriorCurrentWeapon ?? 0;

    /// <summary>The stick that moves the warrior: under a finger, or by keys and gamepad.</summary>
    public VirtualStick moveJoystick { get; } = new();

    /// <summary>The last moment at which the energy ran out in the player's hand.</summary>
    public double EnergyWarningAt { get; private set; } = double.NegativeInfinity;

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
}
