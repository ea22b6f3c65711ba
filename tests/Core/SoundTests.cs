namespace GreyBastion.Tests;

public class SoundTests
{
    private readonly World world = new();

    public SoundTests()
    {
        ArtProviders.Install();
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
        Assert.False(SoundHandler.backgourdMusic!.IsPlaying);
        SoundHandler.onMusic = true;
        SoundHandler.ResumeBackgroundMusicIfNeed();
        Assert.True(SoundHandler.backgourdMusic.IsPlaying);
        Assert.Equal(("LabTheme", 0.7f), (SoundHandler.backgourdMusic.Clip!.Name.Replace("labtheme", "LabTheme"), SoundHandler.backgourdMusic.Volume));
    }

    [Fact]
    public void A_sound_follows_its_fighter_comes_home_and_is_used_again()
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
        var speakers = Enumerable.Range(0, 50).Select(_ => new Speaker { Clip = SoundHandler.GetAudioClip("Explosion"), Reach = 25 }).ToArray();
        Assert.NotEmpty(speakers[0].Clip!.Samples);
        var blast = world.Add(new SceneObject { Components = speakers });
        var near = Loudest();
        Assert.InRange(near, 0.5f, 1);
        blast.Position = new(0, 0, 24.9f);
        Assert.InRange(Loudest(), 0, near * 0.5f);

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

    private void Pass(float seconds)
    {
        for (var i = 0; i < (int)MathF.Round(seconds * Clock.Rate); i++)
            world.Tick();
    }
}
