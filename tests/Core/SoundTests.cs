namespace GreyBastion.Tests;

public sealed class SoundTests : IDisposable
{
    private readonly World world = new();

    public SoundTests()
    {
        world.Add(SoundHandler.Make());
    }

    [Fact]
    public void The_same_sound_does_not_pile_up()
    {
        Assert.NotNull(SoundHandler.Play("Block"));
        Pass(0.05f);
        Assert.Null(SoundHandler.Play("Block"));
        Assert.True(SoundHandler.CheckSoundData("Block", is3DSound: true));
        Assert.False(SoundHandler.CheckSoundData("Block", is3DSound: false));
        Pass(0.1f);
        Assert.NotNull(SoundHandler.Play("Block"));
        Assert.Null(SoundHandler.Play("No such sound"));
    }

    [Fact]
    public void A_track_asked_for_in_silence_plays_when_music_is_back()
    {
        SoundHandler.onMusic = false;
        SoundHandler.PlayBackgroundMusic("BGM/LabTheme", 0.7f);
        Assert.False(SoundHandler.backgroundMusic!.IsPlaying);
        SoundHandler.onMusic = true;
        SoundHandler.ResumeBackgroundMusicIfNeed();
        Assert.True(SoundHandler.backgroundMusic.IsPlaying);
        Assert.Equal(
            ("LabTheme", 0.7f),
            (SoundHandler.backgroundMusic.Clip!.Name.Replace("labtheme", "LabTheme"), SoundHandler.backgroundMusic.Volume)
        );
    }

    [Fact]
    public void A_line_is_spoken_as_long_as_it_reads_and_in_its_speaker_s_own_voice()
    {
        const int Short = 70010,
            Long = 73031;
        var (brief, full, other) = (Speak(NPCType.WeaponShop, Short), Speak(NPCType.WeaponShop, Long), Speak(NPCType.InfoShop, Long));
        Assert.True(full.Length > 2 * brief.Length);
        Assert.NotEqual(full.Length, other.Length);

        SoundHandler.StopSpeaking();
        Assert.Null(Voice);

        short[] Speak(NPCType character, int line)
        {
            SoundHandler.SpeakDialog(character, line);
            return Voice!.Clip!.Samples;
        }
    }

    [Fact]
    public void Every_place_has_an_ambience()
    {
        Theme[] places =
        [
            Themes.Home,
            Themes.Street,
            .. Enumerable.Range(1, Themes.Floors).Select(Themes.Of),
            .. DarkZoneArea.All.Select(static area => Themes.DarkZone(area.Number)),
        ];
        Assert.All(
            places
                .Select(static place => place.Ambience)
                .Distinct()
                .AsParallel()
                .Select(static name => Resources.Load<SoundClip>("Sound/Air/" + name)!.Samples),
            static samples => Assert.True(samples.Max() > 300)
        );
    }

    [Fact]
    public void Each_floor_has_a_track_in_its_own_way()
    {
        BattleMusic.Floor = 1;
        SoundHandler.PlayBackgroundMusic("BGM/prisondemo", 0.5f);
        var first = SoundHandler.backgroundMusic!.Clip;
        SoundHandler.PlayBackgroundMusic("BGM/prisondemo", 0.5f);
        Assert.Same(first, SoundHandler.backgroundMusic.Clip);

        BattleMusic.Floor = 4;
        SoundHandler.PlayBackgroundMusic("BGM/prisondemo", 0.5f);
        Assert.NotSame(first, SoundHandler.backgroundMusic.Clip);
        Assert.Equal("BGM/prisondemo", SoundHandler.cacheBackgroundMusic);
    }

    [Fact]
    public void A_sound_source_follows_its_character_and_returns_to_the_pool()
    {
        var fighter = world.Add(new SceneObject("fighter"));
        SoundHandler.instance!.PlayWeaponHit(fighter, WeaponType.SamuraiSword, 1);
        var source = Assert.Single(fighter.Children);
        Pass(1.5f);
        Assert.Empty(fighter.Children);
        SoundHandler.Play3DSound(fighter, "Punch", 1);
        Assert.Same(source, Assert.Single(fighter.Children));
        fighter.Destroy();
        Pass(1);
        SoundHandler.Play3DSound(Vector3.One, "Punch", 1);
        Assert.Empty(Debug.Lines);
    }

    [Fact]
    public void Loud_fights_never_clip_and_far_ones_fade()
    {
        var ears = world.Add(new SceneObject("ears"));
        world.Mixer.Listener = ears;
        var speakers = Enumerable
            .Range(0, 50)
            .Select(_ => new SoundSource { Clip = SoundHandler.GetAudioClip("Explosion"), Range = 25 })
            .ToArray();
        Assert.NotEmpty(speakers[0].Clip!.Samples);
        var blast = world.Add(new SceneObject { Components = speakers });
        var near = Loudest();
        Assert.InRange(near, 0.5f, 1);
        world.Mixer.Mix(new float[6 * SoundClip.Rate]);
        blast.Position = new(0, 0, 24.9f);
        Assert.InRange(Loudest(), 0, near * 0.05f);

        float Loudest()
        {
            foreach (var speaker in speakers)
                speaker.Play();
            world.Tick();
            var heard = new float[8820];
            world.Mixer.Mix(heard);
            return heard.Max(MathF.Abs);
        }
    }

    [Fact]
    public void With_sound_switched_off_only_music_goes_on()
    {
        var room = world.Add(
            new SceneObject
            {
                Components =
                [
                    new SoundSource
                    {
                        Clip = SoundHandler.GetAudioClip("Environment/Torch"),
                        IsLooping = true,
                        PlaysOnEnable = true,
                    },
                ],
            }
        );
        _ = room.Get<SoundSource>()!.Clip!.Samples;
        var heard = new float[8820];
        float Loudest()
        {
            world.Tick();
            for (var i = 0; i < 5; i++)
                world.Mixer.Mix(heard);
            return heard.Max(MathF.Abs);
        }

        Assert.True(Loudest() > 0.01f);
        SoundHandler.onSound = false;
        Assert.InRange(Loudest(), 0, 0.001f);
        _ = SoundHandler.GetAudioClip("BGM/Death")!.Samples;
        SoundHandler.PlayBackgroundMusic("BGM/Death", 1);
        Assert.True(Loudest() > 0.01f);
    }

    [Fact]
    public void Sound_settings_persist()
    {
        var next = new World();
        next.Preferences.Set(nameof(LocalSaveKey.GameSetting_BackgroundMusicValue), 1);
        next.Add(SoundHandler.Make());
        Assert.Equal((false, true), (SoundHandler.onMusic, SoundHandler.onSound));
    }

    [Fact]
    public void A_cut_scene_takes_over_the_music_and_the_game_goes_on_after_it()
    {
        List<string> told = [];
        SoundHandler.PlayBackgroundMusic("BGM/LabTheme", 1);
        SoundLoader.fadeOutWhenPlay = () => told.Add("fade");
        var movie = new SoundLoader { callbackWhenDestroy = () => throw new InvalidOperationException("the story is lost") };
        world.Add(new SceneObject("cut-scene") { Components = [movie] });
        movie.ReadyForMovie();
        movie.ReadyForMovie();
        Assert.Equal(["fade"], told);
        Assert.False(SoundHandler.backgroundMusic!.IsPlaying);
        movie.SelfDestroy();
        Assert.True(SoundHandler.backgroundMusic.IsPlaying);
        Assert.Null(movie.Owner.Alive());
        Faults.Expect("the story is lost");
    }

    [Theory]
    [InlineData("Punch", 1f)]
    [InlineData("Punch=0.5", 0.5f)]
    [InlineData("Punch=loud", null)]
    [InlineData("", null)]
    public void A_clip_event_names_a_sound_and_its_volume(string value, float? volume)
    {
        var loader = new SoundLoader();
        var fighter = world.Add(new SceneObject { Components = [loader] });
        loader.PlaySound(value);
        Assert.Equal(volume, fighter.Children.SingleOrDefault()?.Get<SoundSource>()!.Volume);
    }

    private static SoundSource? Voice =>
        SoundHandler.instance!.Owner.Components.OfType<SoundSource>().SingleOrDefault(static source => source.IsPlaying);

    private void Pass(float seconds)
    {
        for (var i = 0; i < (int)MathF.Round(seconds * Clock.Rate); i++)
            world.Tick();
    }

    public void Dispose() => world.Dispose();
}
