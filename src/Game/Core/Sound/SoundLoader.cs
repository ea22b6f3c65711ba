using System.Globalization;

namespace GreyBastion.Game;

/// <summary>What the clips of a fighter have to say: steps, cries and whatever else they name.</summary>
public sealed class SoundLoader : Behaviour
{
    private const string Own = "IvoSound/", Dead = "zombie/Zombie";
    private const float StepPause = 0.1f, StepVolume = 0.35f;
    private const int RaisedGun = 2, Armed = 3;

    private double nextLeft, nextRight;

    private DetectorHandler? Fighter => field ??= Get<DetectorHandler>();

    public void ______________PlaySound(string value) => Play(Own, value);

    public void ______________PlaySoundWithPath(string value) => Play("", value);

    public void ______________PlaySoundByPath(string value) => Play("", value);

    public void ______________PlayZombieSound(string volume)
    {
        if (float.TryParse(volume, NumberStyles.Float, CultureInfo.InvariantCulture, out var loud))
            SoundHandler.Play3DSound(Owner, Dead + Chance.Shared.Range(1, 8), loud);
    }

    public void _FootStepLeftSound(int type) => Step(type, ref nextLeft);

    public void _FootStepRightSound(int type) => Step(type, ref nextRight);

    /// <summary>A name, or a name with "=" and how loud it is.</summary>
    private void Play(string path, string value)
    {
        if (value.Split('=') is [{ Length: > 0 } name, .. var rest] && (rest.Length == 0 || float.TryParse(rest[0], NumberStyles.Float, CultureInfo.InvariantCulture, out _)))
            SoundHandler.Play3DSound(Owner, path + name, rest.Length == 0 ? 1 : float.Parse(rest[0], CultureInfo.InvariantCulture));
    }

    /// <summary>A player's mixed clips all report their steps: only those of the way he really goes count.</summary>
    private void Step(int type, ref double next)
    {
        if (Fighter is not { animatorHandler: { } animator } fighter)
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
}
