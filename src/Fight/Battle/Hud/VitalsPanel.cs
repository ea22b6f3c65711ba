/*
 * Lays out the level ring beside a column of buffs, health text, power and three bars. Show copies
 * the player's state into the bars, the text and the buffs, and works out the warning colours from
 * the clock, so it has to be called continually for the pulses to move. It leaves Ring and Power
 * alone; callers update those through their properties.
 */
namespace GreyBastion.Fight;

/// <summary>The warrior's level, health, stamina and rage.</summary>
public sealed class VitalsPanel : Row
{
    private const float BarWidth = 280,
        WarningTime = 0.5f;

    /// <summary>The stamina bar pulses when it holds less than this many blows.</summary>
    private const int BlowsWarnedOf = 2;

    /// <summary>The share of health at which the warning starts.</summary>
    public const float LowHealth = 0.35f;

    private static readonly Colour healthColour = Colour.Hex(0xE5473C),
        staminaColour = Colour.Hex(0xF2C14E),
        rageColour = Colour.Hex(0xB56BFF),
        background = Colour.Hex(0x05080D, 0.62f);

    /// <summary>
    /// The energy bar shows stamina (FP) and the skill bar rage (SP). The colours given here are
    /// only the starting ones, as Show sets them anew on each call.
    /// </summary>
    private readonly Bar health =
            new()
            {
                Height = 15,
                Colour = healthColour,
                BackgroundColour = background,
                ShowsLoss = true,
            },
        energy =
            new()
            {
                Height = 8,
                Colour = staminaColour,
                BackgroundColour = background,
                ShowsLoss = true,
            },
        skill =
            new()
            {
                Height = 5,
                Colour = rageColour,
                BackgroundColour = background,
                ShowsLoss = true,
            };
    private readonly Label healthText;

    /// <summary>Above the health, where as many fit as there can be.</summary>
    private readonly BuffIcons buffs = new() { Left = 0, Top = -26 };

    public VitalsPanel()
        : base(14, across: Align.Centre)
    {
        Add(Ring);
        Add(
            new Column(6)
            {
                Width = BarWidth,
                Children =
                [
                    buffs,
                    new Row(6, across: Align.Centre)
                    {
                        Children =
                        [
                            healthText = new Label
                            {
                                TextSize = Style.Hud,
                                IsBold = true,
                                Outline = 2.2f,
                                Wraps = false,
                                Grow = 1,
                            },
                            Power,
                        ],
                    },
                    health,
                    energy,
                    skill,
                ],
            }
        );
    }

    /// <summary>The level and experience ring.</summary>
    public LevelRing Ring { get; } = new() { IsSolid = true };

    /// <summary>The total power.</summary>
    public PowerLabel Power { get; } = new();

    /// <summary>Updates the bars from the player's state.</summary>
    public void Show(DetectorHandler player, double warnedAt)
    {
        health.Fill = player.Stats.HpBarValue;
        energy.Fill = player.Stats.FpBarValue;
        skill.Fill = player.Stats.currentSp / player.Stats.MaxSp;
        // Exactly 0.35 already counts as low. PotionHint tests against the same constant, so the
        // hint and this warning share one threshold.
        var isLow = player.Stats.HpBarValue <= LowHealth;
        // Zero above the threshold, which brings the bar back to its plain colour once the warrior
        // has healed.
        var pulse = isLow ? 0.5f + 0.5f * Clock.Wave(MathF.Tau) : 0;
        health.Colour = healthColour.Mix(Colour.White, pulse * 0.35f);
        // Rounded up, so that a warrior with 0.4 health left reads 1 and not 0.
        healthText.Write($"{MathF.Ceiling(player.Stats.currentHp):n0} <color=#C5D0DF>/ {MathF.Ceiling(player.Stats.MaxHp):n0}</color>");
        healthText.Colour = isLow ? Style.Error.Mix(Colour.White, 0.3f) : Style.TextColour;
        buffs.Show(player.buffDetector.buffs);
        var since = (float)(Clock.Now - warnedAt);
        // At 15 stamina a blow the limit is 30: the bar warns at 29, but not at 30.
        var isTiring = player.Stats.currentFP < BlowsWarnedOf * player.Stats.weaponReduceEnergy;
        // The recent warning comes before the tiring pulse. Within its half second the bar turns
        // to the error colour from 0 to 0.1, 0.2 to 0.3 and 0.4 to 0.5 s, which makes three
        // flashes; in the gaps it falls through to the two cases below.
        energy.Colour =
            since < WarningTime && since % 0.2f < 0.1f ? Style.Error
            : isTiring ? staminaColour.Mix(Style.Error, 0.5f + 0.5f * Clock.Wave(2 * MathF.Tau))
            : staminaColour;
        // The quotient runs from 0 to 1 during the warning, such as 0.5 after 0.25 s. Afterwards
        // the scale is set to 1 outright, so no part of the punch remains.
        energy.Scale = since < WarningTime ? 1 + 0.08f * Ease.Punch(since / WarningTime) : 1;
        skill.Colour = player.Stats.currentSkillSlot > 0 ? rageColour.Mix(Colour.White, 0.35f + 0.35f * Clock.Wave(8)) : rageColour;
    }
}
