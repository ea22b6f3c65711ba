/*
 * Lists the world's sounds as Family entries: doors, finds and machines near the player, then the
 * Far/ group of distant noises. Places returns a new array at each call, and the lambdas in it do
 * no synthesis until somebody invokes them. A recipe starts from one source, lays others over it
 * with Add at an offset and a strength, and then filters or levels the mix, so the order within a
 * chain matters.
 */
using static GreyBastion.Art.Works;

namespace GreyBastion.Art;

/// <content>Doors, finds and machinery, and what is heard from far away.</content>
public static partial class Sounds
{
    /// <summary>
    /// The entries with a count vary by n, those without take no argument. Several formulas move
    /// with n: Far/Creak_ passes 250, 290 and 330 for n = 1 to 3, and Machine/Servo_ passes 0.55,
    /// 0.65 and 0.75. Others move with time: the band of Far/Steam_ sinks from 3400 at the start to
    /// 1960 at its end, t = 1.6. In the Far/ chains that use both, Low or Band comes before Room,
    /// so the echo is made from sound that is already dulled.
    /// </summary>
    private static Family[] Places() =>
    [
        new("Environment/wood_crate_break", 2, static n => Wreckage.Splinter(n)),
        new("Environment/bossDoorOpen_", 1, static n => Gate(1.8f, 1, n).Level(1.2f)),
        new("Environment/defusebomb", static () => Click(1400, 3).Add(Signs.Note(0.1f, 1760), 0, 0.4f).Add(new(0.5f)).Loop(0).Level(0.4f)),
        new("Gate_Open_", 1, static n => Gate(0.7f, 0.5f, n + 3)),
        new("IvoSound/Door_Open_", 2, static n => Lid(n).Level(0.7f)),
        new("IvoSound/Door_Swing_", 2, static n => Bolt(0.2f, n).Add(Creak(0.35f, 360 + 50 * n, n + 4), 0.04f, 0.5f).Add(Wreckage.Wood(130, 0.05f, n), 0.3f, 0.9f).Level(0.7f)),
        new("IvoSound/scifi_opendoor", static () => Slide(0.55f, 1).Level(0.65f)),
        new("IvoSound/UpgradeHammer", static () => Swords.Clash(0.7f, 2).Add(Swords.Clash(0.6f, 5), 0.32f, 0.9f)),
        new("SoundEffect/scifi_gear_install", static () => Click(1100, 1).Add(Hiss(0.2f, 2), 0.05f, 0.4f).Add(Bolt(0.1f, 3), 0.24f, 0.8f).Level(0.6f)),
        new("Environment/Lift", static () => Lift(2.6f, 1).Level(0.8f)),
        new("Machine/Wreck_", 2, static n => Slam(0.6f, n + 4).Add(Wreckage.Spark(0.7f, n), 0.05f, 0.6f).Add(Servo(0.8f, n).Shape(static t => 1 - t), 0.1f, 0.4f).Add(Slam(0.4f, n + 8), 0.5f, 0.5f).Level(1.1f)),
        new("Machine/Servo_", 3, static n => Servo(0.45f + 0.1f * n, n).Level(0.6f)),
        new("Environment/Tube", static () => Signal.Tone(3.2f, static _ => 100, 0.3f, 1, 0.3f, 0.8f, 0.35f, 0.6f, 0.3f, 0.5f).Rough(9, 0.3f, 2).Add(Signal.Noise(3.2f, 3).Band(3100, 3).Rough(14, 0.9f, 4), 0, 0.5f).Loop(0.4f).Level(0.1f)),
        new("Environment/Torch", static () => Wreckage.Fire(4, 6).Loop(0.8f).Level(0.22f)),
        new("Environment/Lever", static () => Creak(0.2f, 520, 2).Add(Slam(0.2f, 2), 0.2f, 0.9f).Level(0.7f)),
        new("enemy_drop_coin_", 1, static n => Signs.Coin(n).Add(Signs.Coin(n + 3), 0.07f, 0.6f).Level(0.4f)),
        new("Coin_Pick_Sound", static () => Signs.Coin(2).Add(Signs.Notes(0.25f, 0.05f, 1319, 1976), 0, 0.5f).Level(0.4f)),
        new("PurchaseCoin", static () => Signs.Coin(1).Add(Signs.Coin(3), 0.09f).Add(Signs.Coin(5), 0.17f).Add(Click(900, 2), 0.25f).Level(0.5f)),

        new("Far/Drop_", 4, static n => Flesh.Drop(900 + 260 * n).Add(Flesh.Drop(700 + 190 * n), 0.13f, 0.3f).Room(1.8f, 0.7f).Level(0.3f)),
        new("Far/Knock_", 4, static n => Signal.Steel(120 + 34 * n, 0.16f, n, 520).Add(Signal.Steel(130 + 30 * n, 0.12f, n, 520), 0.31f + 0.05f * n, 0.5f).Low(1100).Room(2.4f, 1.2f).Level(0.35f)),
        new("Far/Creak_", 3, static n => Creak(0.9f + 0.2f * n, 210 + 40 * n, n).Low(1500).Room(2, 1).Level(0.3f)),
        new("Far/Moan_", 4, static n => Voices.Moan(n + 1).Low(780).Room(2.6f, 1.8f).Level(0.3f)),
        new("Far/Rubble_", 3, static n => Wreckage.Rubble(0.8f, 13, n).Low(2300).Room(1.6f, 0.9f).Level(0.25f)),
        new("Far/Steam_", 2, static n => Signal.Noise(1.6f, n).Band(t => 3400 - 900 * t, 0.8f).Swell(0.08f, 1.2f).Room(1, 0.6f).Level(0.25f)),
        new("Far/Thunder_", 3, static n => Signal.Noise(3.5f, n).Low(t => 420 * MathF.Exp(-t) + 70).Rough(5, 0.9f, n).Swell(0.3f, 2.6f).Level(0.5f)),
    ];
}
