using GreyBastion.Art;

namespace GreyBastion.Ui;

/// <summary>The player's energy with the time to the next point and a button for more. It regenerates energy while it is shown.</summary>
public sealed class EnergyCounter : Row
{
    public const int TicksBetweenChecks = 15;

    private readonly Heading energy = new(size: 18) { Wraps = false };
    private readonly Note countdown = new(size: Style.Tiny) { Wraps = false };

    /// <summary>A counter that follows the profile by itself.</summary>
    public EnergyCounter()
        : base(8, across: Align.Centre) =>
        Children = [
            new CurrencyIcon(Currency.Energy, 21),
            energy,
            new IconButton(Icons.Plus, HubTexts.AddEnergy, static () => HubButtons.Find(HubSlot.AddEnergy)?.Open(), 34),
            countdown,
        ];

    /// <inheritdoc/>
    protected override void ActiveChanged()
    {
        base.ActiveChanged();
        if (IsActiveInWorld)
            Show();
        Animate();
    }

    /// <inheritdoc/>
    protected override bool Step()
    {
        if (Clock.Ticks % TicksBetweenChecks == 0)
            Show();
        return true;
    }

    private void Show()
    {
        var profile = SaveDataManager.GetProfile();
        EnergyManager.RestoreProfileEnergy(profile);
        energy.Text = $"{profile.playerEnergy}/{profile.getPlayerEnergyMax()}";
        countdown.Text = EnergyManager.TimeToNextPoint(profile) is { } left ? $"{(Text)MapTexts.NextPointIn} {left:mm':'ss}" : "";
    }
}
