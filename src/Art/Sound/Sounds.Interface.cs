/*
 * Lists the recipes for menus, notices, rewards and quick-time prompts, and holds the small tone
 * builders they need. InterfaceSounds returns a table of names and lambdas, the first one joined
 * into recipes, so these names also lead Names and are loaded first by Preload. When a clip is
 * rendered, its lambda combines taps, sweeps and notes from InterfaceSynth with clicks and slams
 * from other synths. Buzz, Alarm, Brass and Beeps serve the sounds that those synths do not cover,
 * and the pitch constants keep the melodies in tune with one another.
 */
using static GreyBastion.Art.InterfaceSynth;

namespace GreyBastion.Art;

/// <content>Interface sounds.</content>
public static partial class Sounds
{
    /// <summary>
    /// Pitches in hertz, in equal temperament around A5 = 880. Recipes reach the octave below by
    /// halving, as in D5 / 2 = 293.65; the constants are floats, so G5 / 2 is a float division too.
    /// </summary>
    private const float C5 = 523.3f,
        D5 = 587.3f,
        E5 = 659.3f,
        G5 = 784,
        A5 = 880,
        B5 = 987.8f,
        C6 = 1046.5f,
        D6 = 1174.7f,
        E6 = 1318.5f,
        G6 = 1568;

    /// <summary>
    /// Offsets in Add are start times from the beginning of the sound, so they must follow the
    /// lengths of the parts. Warning starts alarms of 0.55 at 0 and 0.62, leaving a pause of 0.07,
    /// while Male_MissionCompleted starts its 0.35 long brass notes 0.3 apart so that they overlap
    /// by 0.05. Where n picks a pitch, the last branch takes the remaining numbers: Star_1 and
    /// Star_2 sound C6 and E6, and Star_3 falls to G6, as would further stars if the count grew.
    /// </summary>
    private static SoundRecipe[] InterfaceSounds() =>
        [
            new("MenuEffect/NormalMenuSelect", static () => Tap(560).Level(0.4f)),
            new("MenuEffect/SelectNavigate", static () => Tap(940).Add(Paper(3), 0, 0.25f).Level(0.35f)),
            new("MenuEffect/KelvaneStyleSelect", static () => Tap(460).Add(Tap(690), 0.055f, 0.9f).Level(0.4f)),
            new("MenuEffect/ZuzezovivStyleSelect", static () => Tap(760).Add(MachineSynth.Click(2400, 2), 0.035f, 0.5f).Level(0.4f)),
            new("MenuEffect/PageFlipClick", static () => Paper(1).Add(Tap(420), 0.06f, 0.5f).Level(0.4f)),
            new("MenuEffect/OpenMenu", static () => Sweep(0.3f, 170, 420).Add(Note(0.4f, G5 / 2), 0.12f, 0.4f).Level(0.4f)),
            new("MenuEffect/OpenMenu_", 2, static n => Sweep(0.26f, 220, 640).Add(Note(0.35f, n == 1 ? A5 / 2 : B5 / 2), 0.08f, 0.5f).Level(0.4f)),
            new("MenuEffect/OpenOverlayPanel", static () => Sweep(0.18f, 300, 520, 1.6f).Level(0.35f)),
            new("MenuEffect/TesloyStyleShowMenu", static () => MachineSynth.Click(800, 1).Gain(0.5f).Add(Sweep(0.34f, 140, 350, 1.2f), 0.02f).Level(0.4f)),
            new(
                "MenuEffect/RoruStyleShowMenu",
                static () => MachineSynth.Hiss(0.2f, 3).Gain(0.5f).Add(Notes(0.3f, 0.05f, D5 / 2, A5 / 2), 0.02f, 0.7f).Level(0.4f)
            ),
            new("MenuEffect/SmallMenu", static () => Tap(380).Add(Sweep(0.12f, 380, 820, 0.3f), 0.01f).Level(0.38f)),
            new("MenuEffect/SmallMenu_", 2, static n => Tap(620).Add(Sweep(0.13f, n == 1 ? 520 : 640, n == 1 ? 900 : 270, 0.3f), 0.01f).Level(0.38f)),
            new("MenuEffect/QuickCloseMenu", static () => Sweep(0.1f, 540, 180, 1.8f).Level(0.35f)),
            new("MenuEffect/ExitButton", static () => Tap(500).Add(Tap(330), 0.07f).Level(0.4f)),
            new("SoundEffect/ExitButton", static () => MachineSynth.Click(1200, 5).Gain(0.6f).Add(Sweep(0.24f, 420, 130, 0.9f), 0.02f).Level(0.4f)),
            new("SoundEffect/CloseMenu", static () => Sweep(0.22f, 700, 240, 1.1f).Add(MachineSynth.Click(700, 4), 0.16f, 0.6f).Level(0.4f)),
            new("MenuEffect/WrongButton", static () => Buzz(0.09f, 175).Add(Buzz(0.14f, 139), 0.11f).Level(0.42f)),
            new(
                "MenuEffect/Warning",
                static () => Alarm(0.55f, 440, 330).Add(Alarm(0.55f, 440, 330), 0.62f).Add(Alarm(0.6f, 440, 330), 1.24f).Reverb(0.9f, 0.4f).Level(0.8f)
            ),
            new("MenuEffect/NoticeMenu", static () => Notes(0.5f, 0.1f, E5, B5).Level(0.45f)),
            new("MenuEffect/QuickShowNotice", static () => Notes(0.28f, 0.055f, G5, D6).Level(0.4f)),
            new("MenuEffect/Sound_ItemGainNotice", static () => Notes(0.45f, 0.065f, D5, A5, E6).Add(Coin(4), 0.12f, 0.25f).Level(0.45f)),
            new("SoundEffect/Menu_Gain_Confirm", static () => Tap(330).Add(Notes(0.5f, 0.08f, C5, G5, C6), 0.02f).Level(0.45f)),
            new("SoundEffect/Sound_SmallNotice", static () => Note(0.3f, B5).Level(0.35f)),
            new("SoundEffect/Sound_SmallClick", static () => MachineSynth.Click(1700, 6).Add(MachineSynth.Click(1100, 2), 0.02f, 0.4f).Level(0.25f)),
            new("MenuEffect/RobotSignal", static () => Beeps(1200, 1500, 1000, 1700, 1350).Level(0.35f)),
            new("MenuEffect/DialogBlip", static () => Beeps(410, 470).LowPass(1800).Level(0.3f)),
            new(
                "MenuEffect/MissionAccept",
                static () => MachineSynth.Slam(0.6f, 4).Gain(0.6f).Add(Notes(0.9f, 0.12f, D5 / 2, A5 / 2, D5), 0.05f).Reverb(1, 0.4f).Level(0.65f)
            ),
            new(
                "MenuEffect/WeaponLevelUp",
                static () => MeleeSynth.Clash(0.3f, 2).Gain(0.7f).Add(Notes(0.7f, 0.075f, C5, E5, G5, C6), 0.1f).Reverb(0.8f, 0.3f).Level(0.6f)
            ),
            new("MenuEffect/PickLevelUp", static () => Notes(0.5f, 0.06f, E5, A5, E6).Add(Sweep(0.35f, 330, 1300, 0.5f), 0, 0.5f).Level(0.5f)),
            new(
                "MenuEffect/changeRunes_sound",
                static () =>
                    AudioBuffer
                        .Tone(0.8f, static t => 220 + 220 * t, 0.5f, 0.4f, 0.4f, 0.2f)
                        .Flutter(24, 0.6f, 3)
                        .Swell(0.1f, 0.5f)
                        .Add(Notes(0.9f, 0.09f, D5, G5, A5, D6), 0.1f, 0.8f)
                        .Reverb(1.2f, 0.5f)
                        .Level(0.5f)
            ),
            new("MenuEffect/equipRunes_Sound", static () => MachineSynth.Bolt(0, 6).Gain(0.8f).Add(Notes(0.6f, 0.05f, A5, D6), 0.06f, 0.7f).Level(0.45f)),
            new(
                "Notice/warrior_charge_up",
                static () => Sweep(0.9f, 110, 880, 0.9f).Add(Note(0.7f, A5), 0.82f).Add(AudioBuffer.Thump(200, 60, 0.06f), 0.82f).Level(0.6f)
            ),
            new(
                "SoundEffect/StageTitle",
                static () =>
                    AudioBuffer
                        .Thump(120, 41, 0.32f)
                        .Gain(1.3f)
                        .Add(MachineSynth.Slam(1, 3), 0, 0.6f)
                        .Add(
                            AudioBuffer
                                .Tone(2.4f, static _ => 73.4f, 0.5f, 1, 0.8f, 0.6f, 0.5f, 0.3f, 0.2f)
                                .LowPass(static t => 1900 * MathF.Exp(-t) + 150)
                                .Swell(0.03f, 2),
                            0,
                            0.5f
                        )
                        .Reverb(1.6f, 0.6f)
                        .Level(0.9f)
            ),
            new(
                "SoundEffect/Stage_Complete",
                static () => Notes(1.3f, 0.14f, D5 / 2, A5 / 2, D5, E5, A5).Add(AudioBuffer.Thump(140, 55, 0.15f), 0, 0.8f).Reverb(1.4f, 0.5f).Level(0.75f)
            ),
            new("SoundEffect/upstep_next", static () => MachineSynth.Click(700, 2).Gain(0.5f).Add(Notes(0.35f, 0.08f, A5 / 2, C5), 0.02f).Level(0.4f)),
            new(
                "SoundEffect/Star_",
                3,
                static n =>
                    Note(
                            0.9f,
                            n switch
                            {
                                1 => C6,
                                2 => E6,
                                _ => G6,
                            }
                        )
                        .Add(Coin(n), 0, 0.3f)
                        .Reverb(0.8f, 0.4f)
                        .Level(0.5f)
            ),
            new(
                "Male_MissionCompleted",
                static () => Brass(0.35f, D5 / 2).Add(Brass(0.35f, A5 / 2), 0.3f).Add(Brass(1.2f, D5), 0.6f).Reverb(1.4f, 0.6f).Level(0.7f)
            ),
            new("QTE_Click", static () => MachineSynth.Click(1500, 1).Add(Tap(1180), 0, 0.8f).Level(0.4f)),
            new("QTE_Success", static () => Tap(500).Add(Notes(0.45f, 0.07f, A5, C6, E6), 0.01f).Level(0.55f)),
            new("QTE_Fail", static () => Buzz(0.12f, 220).Add(Buzz(0.12f, 196), 0.13f).Add(Buzz(0.3f, 147), 0.26f).Level(0.5f)),
        ];

    /// <summary>
    /// Drive comes before LowPass so that the filter also rounds off the overtones which the
    /// distortion adds. The second Swell value follows the length: 0.045 for a buzz of 0.09, 0.15
    /// for one of 0.3.
    /// </summary>
    private static AudioBuffer Buzz(float seconds, float pitch) =>
        AudioBuffer.Tone(seconds, _ => pitch, 1, 0.6f, 0.8f, 0.4f, 0.5f).Drive(1.4f).LowPass(1500).Swell(0.006f, seconds * 0.5f);

    /// <summary>
    /// The pitch glides in a straight line over the whole length: from 440 to 330 in 0.55 it passes
    /// 385 at t = 0.275. The length is a divisor here and must stay above zero.
    /// </summary>
    private static AudioBuffer Alarm(float seconds, float from, float to) =>
        AudioBuffer.Tone(seconds, t => from + (to - from) * t / seconds, 0.7f, 0.8f, 0.7f, 0.5f, 0.5f, 0.3f).Drive(2).BandPass(1100, 0.6f).Swell(0.02f, 0.12f);

    /// <summary>
    /// The sine bends the pitch by 0.4 percent about five times a second (33 / 2π), and the
    /// low-pass opens from 500 to 2700 within the first ninth of a second, which gives the note its
    /// blown attack. Min holds the filter there for the rest of the note.
    /// </summary>
    private static AudioBuffer Brass(float seconds, float pitch) =>
        AudioBuffer
            .Tone(seconds, t => pitch * (1 + 0.004f * MathF.Sin(t * 33)), 0.8f, 1, 0.8f, 0.65f, 0.5f, 0.35f, 0.25f, 0.2f)
            .LowPass(t => 500 + 2200 * MathF.Min(1, t * 9))
            .Swell(0.04f, seconds * 0.5f);

    /// <summary>
    /// Strings short beeps together, one for each pitch. They last 0.05 and start 0.055 apart, so
    /// five pitches end at 0.27 with gaps of 0.005 between them. Without pitches the result is the
    /// empty buffer.
    /// </summary>
    private static AudioBuffer Beeps(params ReadOnlySpan<float> pitches)
    {
        var signal = new AudioBuffer(0);
        for (var i = 0; i < pitches.Length; i++)
        {
            // Copied to a local because a lambda cannot capture a span, and so that each tone
            // keeps its own pitch.
            var pitch = pitches[i];
            // The result of Add is dropped: the loop relies on Add changing signal in place and
            // lengthening it beyond its initial zero.
            signal.Add(AudioBuffer.Tone(0.05f, _ => pitch, 1, 0, 0.3f, 0, 0.15f).Swell(0.004f, 0.02f), i * 0.055f);
        }
        return signal;
    }
}
