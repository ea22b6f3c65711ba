using System.Globalization;

namespace GreyBastion.Game;

/// <summary>What the clips of a fighter have to say: steps, cries and whatever else they name.</summary>
public sealed partial class SoundLoader : Behaviour
{
    private const string Own = "IvoSound/", Dead = "zombie/Zombie";
    private const float StepPause = 0.1f, StepVolume = 0.35f;
    private const int RaisedGun = 2, Armed = 3;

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
            SoundHandler.Play3DSound(Owner, Dead + Chance.Shared.Range(1, 8), loud);
    }

    public void PlayDyingSound() => SoundHandler.Play3DSound(Owner, StaticHelper.GetCurrentWarrior().gender == 0 ? "Dying_Male_2" : "Dying_Female_1", 1);

    public void StopSound(string name) => SoundHandler.Stop3DSound(Own + name);

    public void BackgroundMusic(string track) => SoundHandler.PlayBackgroundMusic(track, 1);

    public void ___NewShakeCamera(float power)
    {
        if (Fighter?.roleType is RoleType.Player or RoleType.Pvp_Player or RoleType.Enemy_Boss or RoleType.Enemy_MiniBoss)
            v3rdPersonCamera.instance?.ShakeCamera(power);
    }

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

    /// <summary>A player's mixed clips all report their steps: only those of the way he really goes count.</summary>
    private void Step(int type, ref double next)
    {
        if (SkipFootStepForEnv || Fighter is not { animatorHandler: { } animator } fighter)
            return;
        if (!fighter.IsGameEnemy())
        {
            var pace = animator.GetFloat("OnSprint") == 1 ? 2 : animator.GetFloat("RunSpeed") >= 0.5f ? 1 : 0;
            if (Clock.Now < next || type != pace + (animator.GetLayerWeight(RaisedGun) == 0 ? 0 : Armed))
                return;
            next = Clock.Now + StepPause;
        }
        SoundHandler.Play3DSound(Owner, $"Footstep_{type}", StepVolume);
    }

    private sealed class Shared
    {
        public bool IsStepless;
        public Action? WhenMovieStarts;
    }
}
