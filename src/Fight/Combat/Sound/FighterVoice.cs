using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Plays a fighter's vocal sounds on animation state changes, and zombies' idle moans.</summary>
internal sealed class FighterVoice : Behaviour
{
    private const float Range = 20,
        MoanCooldown = 0.9f;

    /// <summary>Its multiples spread evenly, so that neighbouring ids sound different.</summary>
    private const float GoldenRatio = 0.618034f;

    private const float DeepestThroat = 0.82f,
        HighestThroat = 1.2f;

    private static readonly WorldLocal<Crowd> crowd = new(static () => new Crowd());

    private StateKey? state;
    private float seconds;
    private double nextMoan;

    private DetectorHandler? Fighter => field ??= Get<DetectorHandler>();

    /// <summary>The pitch of the fighter's cries: each kind of enemy has a throat of its own.</summary>
    public float Throat =>
        Fighter is { IsPlayer: false, warrior.warriorId: var kind }
            ? DeepestThroat + (HighestThroat - DeepestThroat) * (kind * GoldenRatio % 1)
            : 1;

    /// <inheritdoc/>
    protected override void OnEnable() => ScheduleMoan(VoiceProfile.Of(Fighter));

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (Fighter is not { animatorHandler: { } animator } fighter)
            return;
        var (before, now) = (state, animator.State);
        var isSameState = before == now && animator.StateSeconds >= seconds;
        (state, seconds) = (now, animator.StateSeconds);
        if (!isSameState)
        {
            if (
                now != null
                && VoiceProfile.Of(fighter).ByState.TryGetValue(now, out var cry)
                && crowd.Value.Random.NextSingle() < cry.Probability
            )
                Play(cry);
        }
        else if (Clock.Unpaused >= nextMoan && VoiceProfile.Of(fighter) is { Moan: { } moan } kind)
        {
            ScheduleMoan(kind);
            if (
                fighter.IsDead()
                || now != States.Idle && now != States.Run && now != States.MoveAround
                || Clock.Unpaused < crowd.Value.QuietUntil
            )
                return;
            // A shared cooldown keeps the moans of a crowd from overlapping.
            crowd.Value.QuietUntil = Clock.Unpaused + MoanCooldown;
            Play(moan);
        }
    }

    /// <summary>Shouts in an entrance or a fit of rage.</summary>
    public void Shout(float volume) => Play(new(VoiceProfile.Of(Fighter).Shout, volume));

    private void Play(in VocalSound cry) => SoundHandler.Play3DSound(Owner, cry.Sounds.Next(), cry.Volume, Range, Throat);

    private void ScheduleMoan(VoiceProfile kind) =>
        nextMoan = Clock.Unpaused + kind.MoanInterval * (0.5f + crowd.Value.Random.NextSingle());

    private sealed class Crowd
    {
        public readonly Random Random = new(1);
        public double QuietUntil;
    }
}
