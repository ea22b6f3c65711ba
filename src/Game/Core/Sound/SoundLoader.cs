using System.Globalization;

namespace GreyBastion.Game;

/// <summary>What the clips of a fighter have to say: steps, cries and whatever else they name.</summary>
public sealed partial class SoundLoader : Behaviour
{
    private const string Own = "IvoSound/", Dead = "zombie/Zombie";
    private const float StepPause = 0.1f;

    private static readonly WorldLocal<Shared> shared = new(static () => new Shared());

    private double nextLeft, nextRight;

    /// <summary>While set, nobody's steps are heard.</summary>
    public static bool SkipFootStepForEnv
    {
        get => shared.Value.IsStepless;
        set => shared.Value.IsStepless = value;
    }

    private DetectorHandler? Fighter => field ??= Get<DetectorHandler>();

    public void ______________PlaySound(string value) => PlayHere(Own, value);

    public void ______________PlaySoundWithPath(string value) => PlayHere("", value);

    public void ______________PlaySoundByPath(string value) => PlayHere("", value);

    public void ______________2DPlaySound(string value) => PlayEverywhere(Own, value);

    public void ______________2DPlaySoundWithPath(string value) => PlayEverywhere("", value);

    public void ______________PlayZombieSound(string volume)
    {
        if (float.TryParse(volume, NumberStyles.Float, CultureInfo.InvariantCulture, out var loud))
            SoundHandler.Play3DSound(Owner, Dead + SoundHandler.OneOf(7), loud);
    }

    public void PlayDyingSound() => SoundHandler.Play3DSound(Owner, StaticHelper.GetCurrentWarrior().gender == 0 ? "Dying_Male_2" : "Dying_Female_1", 1);

    public void StopSound(string name) => SoundHandler.Stop3DSound(Own + name);

    public void BackgroundMusic(string track) => SoundHandler.PlayBackgroundMusic(track, 1);

    public void ___NewShakeCamera(float power)
    {
        if (Fighter?.roleType is RoleType.Player or RoleType.Pvp_Player or RoleType.Enemy_Boss or RoleType.Enemy_MiniBoss)
            v3rdPersonCamera.instance?.ShakeCamera(power);
    }

    /// <summary>Somebody comes down hard, or strikes the ground.</summary>
    public void JumpSmoke() => StepSounds.Land(Owner, Fighter is { roleType: RoleType.Enemy_MiniBoss or RoleType.Enemy_Boss or RoleType.Enemy_Zombie });

    public void _FootStepLeftSound(int type) => Step(type, ref nextLeft);

    public void _FootStepRightSound(int type) => Step(type, ref nextRight);

    private void PlayHere(string path, string value)
    {
        if (Read(value) is (var name, var volume))
            SoundHandler.Play3DSound(Owner, path + name, volume);
    }

    private static void PlayEverywhere(string path, string value)
    {
        if (Read(value) is (var name, var volume))
            SoundHandler.Play(path + name, volume);
    }

    /// <summary>A name, or a name with "=" and how loud it is.</summary>
    private static (string Name, float Volume)? Read(string value) => value.Split('=') switch
    {
        [{ Length: > 0 } name] => (name, 1),
        [{ Length: > 0 } name, var loud, ..] when float.TryParse(loud, NumberStyles.Float, CultureInfo.InvariantCulture, out var volume) => (name, volume),
        _ => null,
    };

    /// <summary>Clips tell each step as the foot lands. Of the player's running only those count that go his real pace, and no foot lands twice at once.</summary>
    private void Step(int type, ref double next)
    {
        if (SkipFootStepForEnv || Fighter is not { animatorHandler: { } animator } fighter)
            return;
        if (!fighter.IsGameEnemy())
        {
            if (Clock.Now < next || StepSounds.IsBoot(type) && animator.IsPlaying("Run") && StepSounds.PaceOf(type) != Pace(animator))
                return;
            next = Clock.Now + StepPause;
        }
        StepSounds.Play(Owner, type, fighter.IsPlayer);
    }

    /// <summary>Who keeps somebody in his sights goes sideways, and never sprints.</summary>
    private static int Pace(Animator animator) =>
        animator.GetFloat("OnShootingMode") >= 0.5f ? 1 : animator.GetFloat("OnSprint") >= 0.5f ? 2 : animator.GetFloat("RunSpeed") >= 0.5f ? 1 : 0;

    private sealed class Shared
    {
        public bool IsStepless;
        public Action? WhenMovieStarts;
    }
}
