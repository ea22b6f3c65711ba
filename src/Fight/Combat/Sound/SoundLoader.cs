using System.Globalization;
using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Handles the sound events of a fighter's animation clips: footsteps, voices and named effects.</summary>
public sealed partial class SoundLoader : Behaviour
{
    private const float StepCooldown = 0.1f;

    private static readonly WorldLocal<Shared> shared = new(static () => new Shared());

    private double nextLeft,
        nextRight;

    /// <summary>Mutes all footsteps while set.</summary>
    public static bool SkipFootStepForEnv
    {
        get => shared.Value.AreStepsMuted;
        set => shared.Value.AreStepsMuted = value;
    }

    private DetectorHandler? Fighter => field ??= Get<DetectorHandler>();

    [On(AnimationEvent.PlaySound)]
    public void PlaySound(string value)
    {
        if (Read(value) is (var name, var volume))
            SoundHandler.Play3DSound(Owner, name, volume);
    }

    /// <summary>Plays the shout of an entrance or a fit of rage. Only zombies moan.</summary>
    [On(AnimationEvent.PlayZombieSound)]
    public void PlayZombieSound(string volume)
    {
        if (float.TryParse(volume, NumberStyles.Float, CultureInfo.InvariantCulture, out var loud))
            Get<FighterVoice>()?.Shout(loud);
    }

    /// <summary>Plays a heavy landing or a strike on the ground.</summary>
    [On(AnimationEvent.HeavyLanding)]
    public void PlayLandingSound() =>
        StepSounds.Land(Owner, Fighter is { roleType: RoleType.Enemy_MiniBoss or RoleType.Enemy_Boss or RoleType.Enemy_Zombie });

    [On(AnimationEvent.LeftFootstep)]
    public void StepLeft(int type) => Step(type, ref nextLeft);

    [On(AnimationEvent.RightFootstep)]
    public void StepRight(int type) => Step(type, ref nextRight);

    /// <summary>Parses "name" or "name=volume".</summary>
    private static (string Name, float Volume)? Read(string value) =>
        value.Split('=') switch
        {
            [{ Length: > 0 } name] => (name, 1),
            [{ Length: > 0 } name, var loud, ..]
                when float.TryParse(loud, NumberStyles.Float, CultureInfo.InvariantCulture, out var volume) => (name, volume),
            _ => null,
        };

    /// <summary>
    /// Plays a footstep event. Of the player's blended run clips only the one at the actual pace counts, and each foot has a cooldown.
    /// </summary>
    private void Step(int type, ref double next)
    {
        if (SkipFootStepForEnv || Fighter is not { animatorHandler: { } animator } fighter)
            return;
        if (fighter.roleType == RoleType.Player)
            PlayEvents.Current.RaiseStepped();
        if (!fighter.IsGameEnemy())
        {
            if (Clock.Now < next || StepSounds.IsBoot(type) && animator.IsPlaying(States.Run) && StepSounds.PaceOf(type) != Pace(animator))
                return;
            next = Clock.Now + StepCooldown;
        }
        StepSounds.Play(Owner, type, fighter.IsPlayer);
    }

    /// <summary>The player's pace; while aiming, the player strafes and never sprints.</summary>
    private static int Pace(Animator animator) =>
        animator.GetFloat(Parameters.OnShootingMode) >= 0.5f ? 1
        : animator.GetFloat(Parameters.OnSprint) >= 0.5f ? 2
        : animator.GetFloat(Parameters.RunSpeed) >= 0.5f ? 1
        : 0;

    private sealed class Shared
    {
        public bool AreStepsMuted;
        public Action? WhenMovieStarts;
    }
}
