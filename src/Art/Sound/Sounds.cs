using static GreyBastion.Art.Instruments;

namespace GreyBastion.Art;

/// <summary>Every sound of the game by its name under "Sound/". A number at the end of a name picks one of a family.</summary>
public static class Sounds
{
    private static readonly (int, bool)[] siege = [(0, true), (0, true), (8, false), (7, false)], lament = [(0, true), (5, true), (8, false), (10, false)],
        climb = [(0, true), (3, false), (8, false), (10, false)], haven = [(0, true), (8, false), (3, false), (10, false)];

    private static readonly Dictionary<string, Func<int, Signal>> families = new(StringComparer.OrdinalIgnoreCase)
    {
        ["Attack/Weapon_Light"] = n => Swing(0.1f, n),
        ["Attack/Weapon_Heavy"] = n => Swing(0.9f, n),
        ["Attack/Hit"] = n => Flesh(0.5f, n),
        ["Attack/Hit_Shooting"] = _ => Flesh(0.2f, 5),
        ["Attack/Sword_Hit"] = n => Cut(0.2f, n),
        ["Attack/Heavy_Hit"] = n => Cut(0.9f, n),
        ["Attack/Blood"] = n => Flesh(0.7f, n + 20),
        ["Attack/CounterAttackOK"] = _ => Clash(0.4f, 3).Add(Notes(0.5f, 0.05f, 880, 1320), 0.02f, 0.5f),
        ["Punch"] = _ => Swing(0.35f, 6),
        ["Block"] = _ => Clash(0.6f, 1),
        ["IvoSound/Block_"] = n => Clash(0.3f + 0.2f * n, n),
        ["IvoSound/Shield_"] = n => Hiss(0.5f, n).Add(Notes(0.6f, 0.1f, 220, 330)),
        ["Roll_"] = n => Signal.Noise(0.45f, n).Low(t => 900 + 700 * MathF.Sin(t * 14)).Swell(0.06f, 0.25f).Add(Step(0.6f, true, n), 0.28f, 0.8f),
        ["HandgunFire_"] = n => Shot(0.15f, n),
        ["Gun/Pistol_Fire_"] = n => Shot(0.2f, n + 3),
        ["RifleFire_"] = n => Shot(0.45f, n),
        ["Gun/Rifle_Fire_"] = n => Shot(0.5f, n + 3),
        ["Gun/Rifle_NoAmmo"] = _ => Click(1300, 2),
        ["IvoSound/Gun_Smg_"] = n => Shot(0.05f, n + 7),
        ["Weapon_Laser_"] = n => Signal.Tone(0.4f, t => 300 + 2600 * MathF.Exp(-t * 14), 1, 0.5f, 0.4f).Fade(0.002f, 0.1f).Drive(2).Room(0.5f, 0.2f),
        ["Footstep_"] = n => Step(n % 3 * 0.5f, n >= 3, n),
        ["Dead/Man_Die_"] = n => Cry(118 + 9 * n, n),
        ["Dead/Woman_Die_"] = n => Cry(205 + 11 * n, n),
        ["Dead/Boy_Die_"] = n => Cry(280, n),
        ["Dying_Male_"] = n => Cry(104, n + 6),
        ["Dying_Female_"] = n => Cry(215, n + 6),
        ["Male_MissionCompleted"] = _ => Notes(0.9f, 0.16f, 330, 440, 660).Room(0.9f, 0.3f),
        ["zombie/Zombie"] = Groan,
        ["PotionDrink"] = _ => Gulps(),
        ["ThrowableItem_Molotov"] = n => Shatter(n).Add(Fire(1.2f, n), 0.05f, 0.9f),
        ["ThrowableItem_HitOnGround"] = _ => Click(300, 4).Add(Step(1, false, 3)),
        ["ThrowableItem_FireExplosion"] = n => Blast(0.5f, n).Add(Fire(1.4f, n), 0.1f, 0.7f),
        ["ThrowableItem_BreakingIce"] = Shatter,
        ["ThrowableItem_TurretTransformation"] = n => Gate(0.7f, n).Add(Hiss(0.5f, n), 0.2f),
        ["FallingLightning"] = n => Spark(1.2f, n).Add(Blast(0.6f, n), 0.03f, 0.7f),
        ["Explosion"] = n => Blast(0.7f, n),
        ["Environment/wood_crate_break"] = Splinter,
        ["Environment/bossDoorOpen_"] = n => Gate(1.9f, n),
        ["Environment/defusebomb"] = _ => Notes(0.12f, 0.5f, 1500, 1500),
        ["Gate_Open_"] = n => Gate(0.9f, n),
        ["IvoSound/Door_Open_"] = n => Gate(0.5f, n + 2),
        ["IvoSound/scifi_opendoor"] = n => Hiss(0.6f, n),
        ["IvoSound/Whoosh_"] = n => Swing(0.7f, n + 4),
        ["IvoSound/Flame_4S"] = n => Fire(4, n),
        ["IvoSound/UpgradeHammer"] = _ => Clash(0.8f, 2).Add(Clash(0.7f, 5), 0.32f, 0.9f),
        ["SoundEffect/scifi_gear_install"] = n => Click(700, n).Add(Hiss(0.25f, n), 0.06f, 0.5f).Add(Click(430, n), 0.26f),
        ["WindStorm"] = n => Signal.Noise(6, n).Band(t => 420 + 180 * MathF.Sin(t * 1.05f) + 90 * MathF.Sin(t * 3.1f), 1.1f).Swell(0.4f, 0.4f),
        ["enemy_drop_coin_"] = Coin,
        ["Coin_Pick_Sound"] = _ => Coin(2),
        ["PurchaseCoin"] = _ => Coin(1).Add(Coin(3), 0.09f).Add(Coin(5), 0.17f),
        ["QTE_Click"] = _ => Tap(700),
        ["QTE_Success"] = _ => Notes(0.4f, 0.07f, 660, 880, 1320),
        ["QTE_Fail"] = _ => Notes(0.5f, 0.12f, 294, 208),
        ["Voice/Follower/Female_Follow_Small_Hurt_"] = n => Cry(260, n).Swell(0.02f, 0.6f),

        ["MenuEffect/NormalMenuSelect"] = _ => Tap(620),
        ["MenuEffect/SelectNavigate"] = _ => Tap(880),
        ["MenuEffect/KelvaneStyleSelect"] = _ => Tap(520).Add(Tap(780), 0.05f, 0.7f),
        ["MenuEffect/ZuzezovivStyleSelect"] = _ => Tap(700).Add(Tap(1050), 0.045f, 0.6f),
        ["MenuEffect/PageFlipClick"] = n => Signal.Noise(0.09f, n).Band(t => 2600 + 9000 * t, 1.5f).Swell(0.015f, 0.06f).Add(Tap(420), 0.03f, 0.5f),
        ["MenuEffect/OpenMenu"] = _ => Rise(0.3f, 180, 520),
        ["MenuEffect/OpenMenu_"] = _ => Rise(0.3f, 220, 620),
        ["MenuEffect/OpenOverlayPanel"] = _ => Rise(0.22f, 260, 560),
        ["MenuEffect/TesloyStyleShowMenu"] = _ => Rise(0.35f, 160, 480),
        ["MenuEffect/RoruStyleShowMenu"] = _ => Rise(0.28f, 200, 700),
        ["MenuEffect/SmallMenu"] = _ => Rise(0.16f, 320, 640),
        ["MenuEffect/SmallMenu_"] = _ => Rise(0.16f, 560, 300),
        ["MenuEffect/QuickCloseMenu"] = _ => Rise(0.14f, 480, 220),
        ["MenuEffect/ExitButton"] = _ => Rise(0.2f, 520, 200),
        ["SoundEffect/ExitButton"] = _ => Rise(0.2f, 500, 190),
        ["SoundEffect/CloseMenu"] = _ => Rise(0.2f, 600, 240),
        ["MenuEffect/WrongButton"] = _ => Notes(0.16f, 0.09f, 196, 165).Drive(2),
        ["MenuEffect/Warning"] = _ => Notes(0.4f, 0.42f, 466, 392, 466, 392).Drive(2.5f).Room(0.6f, 0.2f),
        ["MenuEffect/NoticeMenu"] = _ => Notes(0.35f, 0.08f, 660, 990),
        ["MenuEffect/QuickShowNotice"] = _ => Notes(0.25f, 0.06f, 740, 1110),
        ["MenuEffect/Sound_ItemGainNotice"] = _ => Notes(0.4f, 0.07f, 784, 1175, 1568),
        ["SoundEffect/Menu_Gain_Confirm"] = _ => Notes(0.45f, 0.07f, 587, 880, 1175),
        ["SoundEffect/Sound_SmallNotice"] = _ => Notes(0.25f, 0, 988),
        ["SoundEffect/Sound_SmallClick"] = _ => Tap(1000),
        ["MenuEffect/RobotSignal"] = _ => Notes(0.07f, 0.06f, 1200, 1500, 1000, 1700),
        ["MenuEffect/DialogBlip"] = _ => Notes(0.06f, 0.045f, 520, 610),
        ["MenuEffect/MissionAccept"] = _ => Notes(0.8f, 0.1f, 220, 330, 440, 660).Add(Clash(0.7f, 4), 0, 0.25f).Room(0.8f, 0.3f),
        ["MenuEffect/WeaponLevelUp"] = _ => Clash(0.2f, 2).Gain(0.5f).Add(Notes(0.7f, 0.07f, 523, 659, 784, 1047), 0.05f).Room(0.8f, 0.3f),
        ["MenuEffect/PickLevelUp"] = _ => Notes(0.5f, 0.06f, 523, 784, 1047),
        ["MenuEffect/changeRunes_sound"] = _ => Notes(0.9f, 0.05f, 440, 587, 880).Room(1.2f, 0.5f),
        ["MenuEffect/equipRunes_Sound"] = n => Click(900, n).Add(Notes(0.6f, 0.04f, 587, 880), 0.05f, 0.6f).Room(0.8f, 0.4f),
        ["SoundEffect/StageTitle"] = _ => Blast(0.2f, 3).Low(500).Add(Notes(1.4f, 0.02f, 110, 165, 220)).Room(1.6f, 0.5f),
        ["SoundEffect/Stage_Complete"] = _ => Notes(1.2f, 0.13f, 330, 440, 554, 659, 880).Room(1.4f, 0.4f),
        ["SoundEffect/upstep_next"] = _ => Notes(0.3f, 0.07f, 440, 554),

        ["BGM/scifidemo"] = n => new Score(68, 55, haven, 0, 0, 0.8f, 0.4f).Play(n),
        ["BGM/Knight"] = n => new Score(76, 49, siege, 0.2f, 0.3f, 0.7f, 0.5f).Play(n),
        ["BGM/BaseUIBGM"] = n => new Score(72, 58, haven, 0.15f, 0.2f, 0.6f, 0.3f).Play(n),
        ["BGM/safeshelter"] = n => new Score(64, 52, lament, 0, 0, 0.9f, 0.5f).Play(n),
        ["BGM/prisondemo"] = n => new Score(96, 49, siege, 0.5f, 0.8f, 0, 0.6f).Play(n),
        ["BGM/MeaningOfWar"] = n => new Score(108, 46, climb, 0.7f, 0.9f, 0.3f, 0.4f).Play(n),
        ["BGM/LabTheme"] = n => new Score(100, 55, lament, 0.45f, 0.9f, 0.4f, 0.2f).Play(n),
        ["BGM/BGM_InDoor_Tower"] = n => new Score(88, 44, climb, 0.45f, 0.6f, 0.2f, 0.6f).Play(n),
        ["BGM/MissionNow"] = n => new Score(116, 49, siege, 0.85f, 1, 0.2f, 0.3f).Play(n),
        ["BGM/Lord_Fight_Battle"] = n => new Score(132, 41, siege, 1, 1, 0.4f, 0.2f).Play(n),
        ["BGM/IntenseRisingCinematicPercussionLongMP3"] = n => new Score(140, 41, climb, 1, 0.7f, 0, 0.3f).Play(n),
        ["Boss/bossfight"] = n => new Score(126, 44, climb, 1, 1, 0.5f, 0.3f).Play(n),
    };

    /// <summary>Serves every sound under "Sound/".</summary>
    public static void Install() => Resources.Provide("Sound/", Make, name => Find(name) != null);

    /// <summary>Makes all short sounds ahead, on other threads.</summary>
    public static void Warm()
    {
        foreach (var name in families.Keys)
            if (!name.StartsWith("BGM/") && !name.StartsWith("Boss/"))
                for (var number = 1; number <= 5; number++)
                    _ = Resources.Load<SoundClip>("Sound/" + name + (name[^1] == '_' || number > 1 ? number : ""))?.Samples;
    }

    private static SoundClip? Make(string path) =>
        Find(path) is var (make, number) ? new SoundClip(path[(path.LastIndexOf('/') + 1)..], () => make(number).Finish()) : null;

    private static (Func<int, Signal> Make, int Number)? Find(string path)
    {
        if (families.TryGetValue(path, out var exact))
            return (exact, 1);
        var name = path.TrimEnd('0', '1', '2', '3', '4', '5', '6', '7', '8', '9');
        return name.Length < path.Length && families.TryGetValue(name, out var family) ? (family, int.Parse(path[name.Length..])) : null;
    }

    private static Signal Gulps()
    {
        var signal = new Signal(0);
        for (var i = 0; i < 3; i++)
            signal.Add(Signal.Tone(0.14f, t => 180 + 40 * i + 1500 * t, 1, 0.3f).Swell(0.03f, 0.06f), i * 0.24f, 0.8f).Add(Signal.Noise(0.1f, i).Low(700).Swell(0.02f, 0.05f), i * 0.24f, 0.5f);
        return signal;
    }

    private static Signal Rise(float seconds, float from, float to) =>
        Signal.Tone(seconds, t => from + (to - from) * MathF.Sqrt(t / seconds), 1, 0.15f, 0.05f).Swell(0.02f, seconds * 0.7f)
            .Add(Signal.Noise(seconds, 4).Band(t => 4 * (from + (to - from) * t / seconds), 2).Swell(0.03f, seconds * 0.6f), 0, 0.25f);
}
