using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>
/// The warrior's total power. A change counts up and shows a banner, but not in a fight; pointing at it shows what it is made of.
/// </summary>
public sealed class PowerLabel : Row
{
    private readonly CountingLabel number = new()
    {
        TextSize = Style.Body,
        IsBold = true,
        Outline = 2,
        Wraps = false,
    };
    private UserWarrior? owner;
    private int power,
        weapon;

    public PowerLabel()
        : base(5, across: Align.Centre)
    {
        IsSolid = true;
        Add(new Image(Icons.Sword, Style.Price, 16));
        Add(number);
    }

    /// <summary>Takes the next power as it is, without announcing a change.</summary>
    public void Forget() => owner = null;

    /// <summary>Recalculates the power.</summary>
    public void RefreshCharacterPower(UserWarrior warrior)
    {
        var sheet = FormulaManagerNew.CalculatePlayerAbilitiesValue(warrior);
        FormulaManagerNew.CalculateTotalPower(ref sheet, warrior);
        var (before, now) = (power, (int)Math.Round(sheet.power));
        if (owner == warrior && before == now)
            return;
        if (owner == warrior && !IsFighting(warrior))
        {
            UIPowerEffect.instance.PlayPowerEffect(before, now, now - before);
            number.CountTo(now);
        }
        else
        {
            number.Value = now;
        }
        (owner, power, weapon) = (warrior, now, warrior.warriorCurrentWeapon);
        Tooltip = string.Join('\n', Rating.All.Select(rating => $"{(Text)rating.Name}  <b>{rating.Read(sheet):n0}</b>"));
    }

    /// <summary>Whether an enemy is near, or another weapon was drawn on the way, which is no gain or loss.</summary>
    private bool IsFighting(UserWarrior warrior) =>
        warrior.warriorCurrentWeapon != weapon && PageStack.Top == null
        || !MapManager.IsAtHome && (warrior.warriorCurrentWeapon != weapon || BattleManager.instance is { hasNearEnemy: true });
}
