/*
 * Lists the recipes for sounds of the world: doors, machines, coins, fire and echoes from far off.
 * EnvironmentSounds only builds a table of names and lambdas; nothing is synthesised until a clip
 * created by Make runs its recipe and then Finish. The table is the last one joined into recipes,
 * and recipesByName ignores case, so a name that repeats one from the joined tables makes
 * ToDictionary throw while Sounds initialises. The lambdas take raw material from the synth
 * classes, layer it with Add at an offset, and mostly end in Level.
 */
using static GreyBastion.Art.MachineSynth;

namespace GreyBastion.Art;

/// <content>Doors, pickups, machinery and distant sounds.</content>
public static partial class Sounds
{
    /// <summary>
    /// With a count, Find accepts the numbers 1 to that count behind the name and passes the number
    /// on as n. Since n also feeds the formulas, raising a count stretches their range: Far/Drop_
    /// starts its first drop from 1160, 1420, 1680 and 1940 for n = 1 to 4, and Far/Knock_ puts its
    /// second knock at 0.36 to 0.51. Far/Thunder_ closes its low-pass while it rolls, from 490 at t
    /// = 0 to about 225 at t = 1, and stays above 70 however long it lasts.
    /// </summary>
    private static SoundRecipe[] EnvironmentSounds() =>
        [
            new("Environment/wood_crate_break", 2, static n => DestructionSynth.Splinter(n)),
            new("Environment/bossDoorOpen_", 1, static n => Gate(1.8f, 1, n).Level(1.2f)),
            new("Gate_Open_", 1, static n => Gate(0.7f, 0.5f, n + 3)),
            new("IvoSound/Door_Open_", 2, static n => Lid(n).Level(0.45f)),
            new(
                "IvoSound/Door_Swing_",
                2,
                static n => Bolt(0.2f, n).Add(Creak(0.35f, 360 + 50 * n, n + 4), 0.04f, 0.5f).Add(DestructionSynth.Wood(130, 0.05f, n), 0.3f, 0.9f).Level(0.7f)
            ),
            new("IvoSound/scifi_opendoor", static () => Slide(0.55f, 1).Level(0.65f)),
            new("IvoSound/UpgradeHammer", static () => MeleeSynth.Clash(0.7f, 2).Add(MeleeSynth.Clash(0.6f, 5), 0.32f, 0.9f)),
            new("SoundEffect/scifi_gear_install", static () => Click(1100, 1).Add(Hiss(0.2f, 2), 0.05f, 0.4f).Add(Bolt(0.1f, 3), 0.24f, 0.8f).Level(0.6f)),
            new("Environment/Lift", static () => Lift(2.6f, 1).Level(0.8f)),
            new(
                "Machine/Wreck_",
                2,
                static n =>
                    Slam(0.6f, n + 4)
                        .Add(DestructionSynth.Spark(0.7f, n), 0.05f, 0.6f)
                        .Add(Servo(0.8f, n).Shape(static t => 1 - t), 0.1f, 0.4f)
                        .Add(Slam(0.4f, n + 8), 0.5f, 0.5f)
                        .Level(1.1f)
            ),
            new("Machine/Servo_", 3, static n => Servo(0.45f + 0.1f * n, n).Level(0.6f)),
            new(
                "Environment/Tube",
                static () =>
                    AudioBuffer
                        .Tone(3.2f, static _ => 100, 0.3f, 1, 0.3f, 0.8f, 0.35f, 0.6f, 0.3f, 0.5f)
                        .Flutter(9, 0.3f, 2)
                        .Add(AudioBuffer.Noise(3.2f, 3).BandPass(3100, 3).Flutter(14, 0.9f, 4), 0, 0.5f)
                        .Loop(0.4f)
                        .Level(0.1f)
            ),
            new("Environment/Torch", static () => DestructionSynth.Fire(4, 6).Loop(0.8f).Level(0.22f)),
            new("Environment/Lever", static () => Creak(0.2f, 520, 2).Add(Slam(0.2f, 2), 0.2f, 0.9f).Level(0.7f)),
            new("enemy_drop_coin_", 1, static n => InterfaceSynth.Coin(n).Add(InterfaceSynth.Coin(n + 3), 0.07f, 0.6f).Level(0.4f)),
            new("Coin_Pick_Sound", static () => InterfaceSynth.Coin(2).Add(InterfaceSynth.Notes(0.25f, 0.05f, 1319, 1976), 0, 0.5f).Level(0.4f)),
            new(
                "PurchaseCoin",
                static () => InterfaceSynth.Coin(1).Add(InterfaceSynth.Coin(3), 0.09f).Add(InterfaceSynth.Coin(5), 0.17f).Add(Click(900, 2), 0.25f).Level(0.5f)
            ),
            new("Far/Drop_", 4, static n => FleshSynth.Drop(900 + 260 * n).Add(FleshSynth.Drop(700 + 190 * n), 0.13f, 0.3f).Reverb(1.8f, 0.7f).Level(0.3f)),
            new(
                "Far/Knock_",
                4,
                static n =>
                    AudioBuffer
                        .Steel(120 + 34 * n, 0.16f, n, 520)
                        .Add(AudioBuffer.Steel(130 + 30 * n, 0.12f, n, 520), 0.31f + 0.05f * n, 0.5f)
                        .LowPass(1100)
                        .Reverb(2.4f, 1.2f)
                        .Level(0.35f)
            ),
            new("Far/Creak_", 3, static n => Creak(0.9f + 0.2f * n, 210 + 40 * n, n).LowPass(1500).Reverb(2, 1).Level(0.3f)),
            new("Far/Moan_", 4, static n => VoiceSynth.Moan(n + 1).LowPass(780).Reverb(2.6f, 1.8f).Level(0.3f)),
            new("Far/Rubble_", 3, static n => DestructionSynth.Rubble(0.8f, 13, n).LowPass(2300).Reverb(1.6f, 0.9f).Level(0.25f)),
            new("Far/Steam_", 2, static n => AudioBuffer.Noise(1.6f, n).BandPass(t => 3400 - 900 * t, 0.8f).Swell(0.08f, 1.2f).Reverb(1, 0.6f).Level(0.25f)),
            new(
                "Far/Thunder_",
                3,
                static n => AudioBuffer.Noise(3.5f, n).LowPass(t => 420 * MathF.Exp(-t) + 70).Flutter(5, 0.9f, n).Swell(0.3f, 2.6f).Level(0.5f)
            ),
        ];
}
