namespace GreyBastion.Game;

/// <summary>What a fighter lets out as he does things or has them done to him, and what the dead say for no reason at all.</summary>
internal sealed class FighterVoice : Behaviour
{
    private const float MoanReach = 20, Quiet = 0.9f;

    private static readonly WorldLocal<Crowd> crowd = new(static () => new Crowd());

    private string state = "";
    private float seconds;
    private double moansAt;

    private DetectorHandler? Fighter => field ??= Get<DetectorHandler>();

    /// <inheritdoc/>
    protected override void OnEnable() => Wait(VoiceKind.Of(Fighter));

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (Fighter is not { animatorHandler: { } animator } fighter)
            return;
        var (before, now) = (state, animator.StateName);
        var isOver = ReferenceEquals(before, now) && animator.StateSeconds >= seconds;
        (state, seconds) = (now, animator.StateSeconds);
        if (!isOver)
        {
            if (VoiceKind.Of(fighter).Cries.TryGetValue(now, out var cry) && crowd.Value.Chance.NextSingle() < cry.Odds)
                Say(cry);
        }
        else if (Clock.Now >= moansAt && VoiceKind.Of(fighter) is { Moan: { } moan } kind)
        {
            Wait(kind);
            if (fighter.IsDead() || now is not ("Idle" or "Run" or "MoveAround") || Clock.Now < crowd.Value.QuietUntil)
                return;
            // A crowd takes turns, or nobody could hear one of them.
            crowd.Value.QuietUntil = Clock.Now + Quiet;
            Say(moan);
        }
    }

    private void Say(in Cry cry) => SoundHandler.Play3DSound(Owner, cry.Sounds.Next(), cry.Volume, MoanReach);

    private void Wait(VoiceKind kind) => moansAt = Clock.Now + kind.Pause * (0.5f + crowd.Value.Chance.NextSingle());

    private sealed class Crowd
    {
        public readonly Random Chance = new(1);
        public double QuietUntil;
    }
}
