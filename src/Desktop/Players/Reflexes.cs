using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>
/// Decides, blow by blow, whether a person tries to escape and how well the roll is timed. A boss's blow is expected when it came last time, or
/// first after as long as most take, until its warning is seen.
/// </summary>
internal sealed class Reflexes(Habits habits)
{
    /// <summary>The seconds before a blow at which a roll is best, and those for which its direction is held.</summary>
    private const float BestLead = 0.25f,
        Hold = 0.2f,
        Forgotten = 1;

    /// <summary>The seconds that a blow is expected to take by somebody who has never seen it.</summary>
    private const float UsualWait = 0.85f;

    private readonly Dictionary<DetectorHandler, Answer> answers = [];
    private readonly Dictionary<SceneObject, (double From, double LastSeen)> dangers = [];
    private readonly Dictionary<(Clip? Attack, ClipEvent Blow), double> learned = [];

    /// <summary>Whether the person rolls now because of an enemy's blow. Ask it in every tick.</summary>
    public bool IsTimeToRoll(DetectorHandler enemy, float distance)
    {
        var answer = answers.GetValueOrDefault(enemy);
        if (BossWatcher.NextBlow(enemy, distance) is not var (blow, seconds))
        {
            answer?.IsWaiting = false;
            return Clock.Unpaused < answer?.HoldsUntil;
        }
        // The same blow lies further ahead than before when the attack has begun anew.
        if (answer == null || answer.Blow != blow || seconds > answer.Seconds + Hold)
            answers[enemy] = answer = Decide(blow, answer?.HoldsUntil ?? 0);
        answer.Seconds = seconds;
        var expected = ExpectedIn(enemy, answer);
        answer.IsWaiting = answer.Escapes && enemy.animatorHandler!.StateSeconds > answer.Reaction;
        if (answer.IsWaiting && expected < answer.Lead)
            (answer.Escapes, answer.HoldsUntil) = (false, Clock.Unpaused + Hold);
        return Clock.Unpaused < answer.HoldsUntil;
    }

    /// <summary>Whether the person has seen an enemy's blow coming and holds back to escape it.</summary>
    public bool IsWaitingFor(DetectorHandler enemy) => answers.GetValueOrDefault(enemy)?.IsWaiting == true;

    /// <summary>Whether the person runs from a lasting danger, such as a beam or a bomb. Ask it in every tick.</summary>
    public bool Minds(SceneObject danger)
    {
        var now = Clock.Unpaused;
        if (!dangers.TryGetValue(danger, out var known) || now > known.LastSeen + Forgotten)
            known.From = Escapes() ? now + Reaction() : double.MaxValue;
        dangers[danger] = (known.From, now);
        return now > known.From;
    }

    /// <summary>The seconds in which the person believes that the blow comes.</summary>
    private double ExpectedIn(DetectorHandler enemy, Answer answer)
    {
        if (enemy.Controller is not BossControllerBase boss || BossWatcher.IsShot(answer.Blow))
            return answer.Seconds;
        var (now, blow) = (Clock.Unpaused, (enemy.animatorHandler!.CurrentClip, answer.Blow));
        if (answer.Seconds < 2 * Clock.Delta)
            learned[blow] = now - answer.From;
        if (boss.WarnedAt < answer.From || now < boss.WarnedAt + answer.Reaction)
            return answer.From + learned.GetValueOrDefault(blow, UsualWait) - now;
        // After rolling too early, the simulated player tries once more.
        if (!answer.SeesWarning && answer.HoldsUntil > answer.From)
            answer.Escapes = true;
        answer.SeesWarning = true;
        return answer.Seconds;
    }

    private static float Random(float from, float to) => SeededRandom.Shared.Range(from, to);

    private bool Escapes() => Random(0, 1) < habits.EscapeChance;

    private float Reaction() => Random(habits.Reaction.Shortest, habits.Reaction.Longest);

    private Answer Decide(ClipEvent blow, double holdsUntil)
    {
        // The sum of three even errors is close to a bell curve.
        var error = (Random(-1, 1) + Random(-1, 1) + Random(-1, 1)) * habits.TimingError;
        return new(blow, Clock.Unpaused, Reaction(), BestLead + error) { Escapes = Escapes(), HoldsUntil = holdsUntil };
    }

    private sealed record Answer(ClipEvent Blow, double From, float Reaction, float Lead)
    {
        public bool SeesWarning { get; set; }

        public bool Escapes { get; set; }

        public bool IsWaiting { get; set; }

        public float Seconds { get; set; }

        public double HoldsUntil { get; set; }
    }
}
