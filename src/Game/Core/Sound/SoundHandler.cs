namespace GreyBastion.Game;

/// <summary>
/// The one sound service: short effects, effects that follow a fighter or stay at a point, one voice line at a time,
/// and one looping track of music. It lives on an object that every scene keeps.
/// </summary>
public sealed class SoundHandler : Behaviour
{
    /// <summary>How soon the same effect may sound again, in seconds: everywhere, and at a place.</summary>
    public const float HOLD_2DSOUND = 0.1f, HOLD_3DSOUND = 0.05f;

    private const float Reach = 25, CrossFade = 0.9f, Sway = 0.05f;

    private static readonly WorldLocal<Memory> memory = new(() => new Memory());

    /// <summary>The live service; null before the game has started one.</summary>
    public static SoundHandler? instance
    {
        get => memory.Value.Instance.Alive();
        private set => memory.Value.Instance = value;
    }

    /// <summary>Whether effects and voices may sound.</summary>
    public static bool onSound
    {
        get => World.Current.Mixer.HasEffects;
        set => World.Current.Mixer.HasEffects = value;
    }

    /// <summary>Whether music may sound.</summary>
    public static bool onMusic
    {
        get => memory.Value.IsMusicOn;
        set => memory.Value.IsMusicOn = value;
    }

    /// <summary>The track last asked for, whether it could sound or not.</summary>
    public static string cacheBackgroundMusic
    {
        get => memory.Value.Track;
        private set => memory.Value.Track = value;
    }

    /// <summary>The music channel.</summary>
    public static Speaker? backgourdMusic => memory.Value.Music.Alive();

    /// <summary>The service on an object of its own, ready to be added to the world.</summary>
    public static SceneObject Make() => new("SoundHandler") { SurvivesScenes = true, Components = [new SoundHandler(), new FightMusic()] };

    /// <summary>The sound of a name below "Sound/"; null when there is none.</summary>
    public static SoundClip? GetAudioClip(string name)
    {
        var clips = memory.Value.Clips;
        return clips.TryGetValue(name, out var clip) ? clip : clips[name] = Resources.Load<SoundClip>("Sound/" + name);
    }

    /// <summary>
    /// Plays an effect that is heard everywhere. Names below "Voice/" take the voice channel from whoever speaks.
    /// A looping one goes on until the caller stops the speaker that he gets.
    /// </summary>
    public static Speaker? Play(string name, bool skipCheckSoundData = false, bool isLoop = false)
    {
        if (!onSound || instance is not { } service)
            return null;
        var clip = GetAudioClip(name);
        if (!(skipCheckSoundData || CheckSoundData(name, false)) || clip == null)
            return null;
        if (name.StartsWith("Voice/", StringComparison.Ordinal))
            return Speak(clip);
        return service.Start(clip, 1, isLoop);
    }

    /// <summary>Plays an effect that is heard everywhere, at a volume.</summary>
    public static void Play(string name, float volume)
    {
        if (onSound && instance is { } service && GetAudioClip(name) is { } clip && CheckSoundData(name, false))
            service.Start(clip, volume, false);
    }

    /// <summary>Plays an effect that follows an object, unless the game has too much to do.</summary>
    /// <param name="target">Whom it follows.</param>
    /// <param name="name">Its name below "Sound/".</param>
    /// <param name="volume">From 0 to 1.</param>
    /// <param name="reach">How far it is heard.</param>
    public static void Play3DSound(SceneObject? target, string name, float volume, float reach = Reach)
    {
        if (!World.Current.Tweens.HasFreeSlot || !onSound || instance is not { } service)
            return;
        if (GetAudioClip(name) is { } clip && target.Alive() != null && CheckSoundData(name, true))
            service.StartAt(clip, name, volume, reach).SetParent(target);
    }

    /// <summary>Plays an effect at a point of the world.</summary>
    public static void Play3DSound(Vector3 position, string name, float volume)
    {
        if (onSound && instance is { } service && GetAudioClip(name) is { } clip && CheckSoundData(name, true))
            service.StartAt(clip, name, volume, Reach).Position = position;
    }

    /// <summary>Ends the latest effect of that name that sounds at a place.</summary>
    public static void Stop3DSound(string name)
    {
        if (memory.Value.Placed.TryGetValue(name, out var speaker))
            speaker.Alive()?.Stop();
    }

    /// <summary>The number of one of so many like sounds. Ears have a chance of their own: what is heard changes nothing that happens.</summary>
    public static int OneOf(int count) => memory.Value.Ear.Next(1, count + 1);

    /// <summary>The name of a sound with its number, put together only once.</summary>
    public static string Numbered(string name, int number)
    {
        var names = memory.Value.Names;
        return names.TryGetValue((name, number), out var whole) ? whole : names[(name, number)] = name + number;
    }

    /// <summary>Keeps a burst of the same sound from piling up: true when it may sound.</summary>
    public static bool CheckSoundData(string name, bool is3DSound)
    {
        var window = is3DSound ? HOLD_3DSOUND : HOLD_2DSOUND;
        var now = Clock.Now;
        var recent = memory.Value.Recent;
        foreach (var (other, time) in recent)
            if (other != name && now - time > window)
                recent.Remove(other);
        if (recent.TryGetValue(name, out var last) && now - last < window - 1e-6)
            return false;
        recent[name] = now;
        return true;
    }

    /// <summary>Ends all effects that are heard everywhere; music and voices go on.</summary>
    public static void StopAllSound() => memory.Value.Effects.ForEach(static speaker => speaker.Alive()?.Stop());

    /// <summary>Starts a looping track. The one that already plays goes on as it is.</summary>
    public static void PlayBackgroundMusic(string trackName, float volume)
    {
        if (backgourdMusic is not { } music || trackName == cacheBackgroundMusic && music.IsPlaying)
            return;
        cacheBackgroundMusic = trackName;
        if (!onMusic)
        {
            music.Volume = volume;
            return;
        }
        if (GetAudioClip(trackName) is not { } clip || music.IsPlaying && music.Clip == clip)
            return;
        music.Volume = volume;
        Loop(music, clip);
    }

    /// <summary>Starts the track of the running mission's floor.</summary>
    public static void PlayBackGroundMusicBaseOnFloor()
    {
        var (track, volume) = BattleMusic.OfFight(BattleManager.instance?.missionFloorNumber ?? 0);
        PlayBackgroundMusic(track, volume);
    }

    /// <summary>Ends the music; the track is remembered.</summary>
    public static void StopBackgroundMusic(bool muteTheSpeaker = false)
    {
        if (backgourdMusic is not { } music)
            return;
        music.Stop();
        music.IsMuted |= muteTheSpeaker;
    }

    /// <summary>Lets the remembered track go on, or the one that fits the place.</summary>
    public static void ResumeBackgroundMusicIfNeed()
    {
        if (!onMusic || backgourdMusic is not { } music)
            return;
        music.IsMuted = false;
        if (music.IsPlaying)
            return;
        if (GetAudioClip(cacheBackgroundMusic) is { } track)
            Loop(music, track);
        else if (cacheBackgroundMusic == "" && music.Clip is { } last)
            Loop(music, last);
        else if (BattleMusic.OfPlace() is { } place)
            PlayBackgroundMusic(place, 1);
    }

    /// <summary>Speaks a character's line, or blips when nobody has recorded it.</summary>
    public static void SpeakDialog(NPCType character, int dialogId)
    {
        if (!onSound)
            return;
        var folder = character switch
        {
            NPCType.IntroNPC => "Ysolde",
            NPCType.UpgradeShop => "UpgradeCenter",
            NPCType.WeaponShop => "Brennick",
            NPCType.InfoShop => "SkyHacker",
            NPCType.ChipShop => "DarkWalker",
            NPCType.ArmourShop => "Queen",
            NPCType.ItemShop => "Fisher",
            _ => "",
        };
        if (GetAudioClip($"Voice/{folder}/{dialogId}") is { } line)
            Speak(line);
        else
            Play("MenuEffect/DialogBlip");
    }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        if (instance != null)
        {
            Owner.Destroy();
            return;
        }
        instance = this;
        var settings = World.Current.Preferences;
        onMusic = settings.GetInt(nameof(LocalSaveKey.GameSetting_BackgroundMusicValue)) == 0;
        onSound = settings.GetInt(nameof(LocalSaveKey.GameSetting_SoundEffectValue)) == 0;
        memory.Value.Music = Owner.Attach(new Speaker { IsMusic = true, Fade = CrossFade });
        memory.Value.Voice = Owner.Attach(new Speaker());
    }

    /// <inheritdoc/>
    protected override void OnFrame() => World.Current.Mixer.Centre = BattleManager.instance?.player?.Owner;

    /// <summary>The new track comes in while the old one dies away. Long pieces take much memory, so only the last two are kept.</summary>
    private static void Loop(Speaker music, SoundClip track)
    {
        var own = memory.Value;
        if (music.Clip is { } last && last != track)
        {
            if (own.TrackBefore != track)
                own.TrackBefore?.Forget();
            own.TrackBefore = last;
        }
        music.Clip = track;
        music.IsLooping = true;
        music.Play();
    }

    private static Speaker? Speak(SoundClip line)
    {
        if (memory.Value.Voice.Alive() is not { } voice)
            return null;
        voice.Clip = line;
        voice.Play();
        return voice;
    }

    private Speaker Start(SoundClip clip, float volume, bool isLoop)
    {
        var effects = memory.Value.Effects;
        effects.DropDestroyed();
        var speaker = effects.Find(static speaker => !speaker.IsPlaying);
        if (speaker == null)
            effects.Add(speaker = Owner.Attach(new Speaker()));
        (speaker.Clip, speaker.Volume, speaker.IsLooping) = (clip, volume, isLoop);
        speaker.Play();
        return speaker;
    }

    /// <summary>Takes a free source for a sound with a place; it comes home when the sound is over, unless its host took it along.</summary>
    private SceneObject StartAt(SoundClip clip, string name, float volume, float reach)
    {
        var sources = memory.Value.Sources;
        sources.DropDestroyed();
        var source = sources.Find(static source => !source.IsActive);
        if (source == null)
            sources.Add(source = Owner.Add(new SceneObject("Sound") { Components = [new Speaker(), new Loan(Owner)] }));
        source.LocalPosition = Vector3.Zero;
        source.IsActive = true;
        var speaker = source.Get<Speaker>()!;
        (speaker.Clip, speaker.Volume, speaker.Reach) = (clip, volume, reach);
        // No two blows sound quite alike.
        speaker.Pitch = 1 + Sway * (2 * memory.Value.Ear.NextSingle() - 1);
        speaker.Play();
        memory.Value.Placed[name] = speaker;
        source.Get<Loan>()!.Begin(name, clip.Length / speaker.Pitch);
        return source;
    }

    /// <summary>Takes a source home when its sound is over.</summary>
    private sealed class Loan(SceneObject home) : Behaviour
    {
        private string sound = "";
        private Action? end;

        public void Begin(string name, float seconds)
        {
            sound = name;
            Tween.Delay(Owner, seconds, end ??= End);
        }

        private void End()
        {
            Owner.IsActive = false;
            Owner.SetParent(home);
            memory.Value.Placed.Remove(sound);
        }
    }

    private sealed class Memory
    {
        public SoundHandler? Instance;
        public bool IsMusicOn = true;
        public string Track = "";
        public Speaker? Music, Voice;
        public SoundClip? TrackBefore;
        public readonly Random Ear = new(1);
        public readonly Dictionary<string, SoundClip?> Clips = [];
        public readonly Dictionary<(string, int), string> Names = [];
        public readonly List<Speaker> Effects = [];
        public readonly List<SceneObject> Sources = [];
        public readonly Dictionary<string, Speaker> Placed = [];
        public readonly Dictionary<string, double> Recent = [];
    }
}
