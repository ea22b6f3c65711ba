/*
 * Draws the fighter's state from scratch on each call of Show, which the HUD makes in its late
 * tick. Bars, texts and colours hold nothing over from the call before, so effects such as
 * blinking are worked out from the clock alone.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The fighter's health, breath, rage and potions.</summary>
public sealed class VitalsPanel : Column
{
    private const float Wide = 260, Warning = 0.5f;

    private static readonly Colour breath = Colour.Hex(0xF2C14E), rage = Colour.Hex(0xC05CFF);

    private readonly Bar health = new() { Width = Wide, Height = 14, Colour = Style.Refusal }, energy = new() { Width = Wide * 0.86f, Height = 9, Colour = breath }, skill = new() { Width = Wide * 0.72f, Height = 6, Colour = rage };
    private readonly Label healthText = new() { TextSize = Style.Small, IsBold = true, Outline = 1.5f }, potionText = new() { TextSize = Style.Body, IsBold = true, Outline = 1.5f };
    private readonly Image potion = new(Icons.Potion, Style.Refusal, 24);
    private readonly Image[] charges = [.. Enumerable.Range(0, 3).Select(static _ => new Image(Icons.Energy, Style.Accent, 16))];

    public VitalsPanel() : base(6, across: Align.Start)
    {
        Add(new Row(8, across: Align.Centre) { Children = [potion, potionText, .. charges] });
        Add(healthText);
        Add(health);
        Add(energy);
        Add(skill);
    }

    /// <summary>Shows how he is now.</summary>
    public void Show(DetectorHandler player, CharacterJoystickHandler hand, double warnedAt)
    {
        health.Fill = player.HpBarValue;
        energy.Fill = player.FpBarValue;
        skill.Fill = player.currentSp / player.MaxSp;
        healthText.Text = $"{player.currentHp:n0} / {player.MaxHp:n0}";
        potionText.Text = $"{player.currentHpPotionCarry}";
        // Faint at 0.3 with no potion left. Otherwise the pause dims it: full at PotionPause 0,
        // and 0.3 again at 1.
        potion.Opacity = player.currentHpPotionCarry < 1 ? 0.3f : 1 - 0.7f * hand.PotionPause;
        // Seconds since the last warning. Negative infinity, for no warning yet, gives an endless
        // time and so no effect.
        var since = (float)(Clock.Now - warnedAt);
        // Red for the first 0.1 s of every 0.2 s, so three flashes within the half second of
        // Warning.
        energy.Colour = since < Warning && since % 0.2f < 0.1f ? Style.Refusal : breath;
        energy.Scale = since < Warning ? 1 + 0.08f * Ease.Punch(since / Warning) : 1;
        skill.Colour = player.currentSkillSlot > 0 && Clock.Now % 0.6 < 0.3 ? Colour.White : rage;
        // Charges in store are full, the next one brightens as it loads, later ones stay faint.
        // With one stored and a load of 0.5 the three show 1, 0.4 and 0.15.
        for (var i = 0; i < charges.Length; i++)
            charges[i].Opacity = i < hand.saveStrongAttackCount ? 1 : i == hand.saveStrongAttackCount ? 0.15f + 0.5f * hand.StrongAttackLoad : 0.15f;
    }
}
