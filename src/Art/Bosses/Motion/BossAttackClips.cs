/*
 * Turns the strikes of a boss's style into clips with a held wind-up. The public methods only
 * choose strikes, hold, recovery and approach, and Build does the work. For each strike it takes
 * the keys from the move, replaces the part up to the wind-up with its own slower one, and shifts
 * the rest later. Keys run in seconds on one growing list, to which the helpers append relative to
 * the last key, so their order matters. Events become fractions of the clip only once its full
 * length is known.
 */
namespace GreyBastion.Art;

/// <summary>Builds a boss's melee clips. Each holds its wind-up long enough to be read, and its follow-through long enough to be punished.</summary>
internal sealed class BossAttackClips(Giant giant, BossStyle style, WeaponModelKind kind)
{
    // A strike's wind-up and follow-through end at these parts of it.
    private const float WindUpEnd = 0.29f,
        FollowThroughEnd = 0.71f;
    /// <summary>
    /// Seconds, except for ChargeDistance. A charge covers 2.2 in 0.5 seconds, so its gait is made
    /// for a speed of 4.4.
    /// </summary>
    private const float RaiseTime = 0.4f,
        ChargeTime = 0.5f,
        ChargeDistance = 2.2f,
        FlightTime = 0.55f,
        GatherTime = 0.45f;

    private readonly FightingStyle fighting = new(kind, style.Guard)
    {
        Right = giant.Right,
        Left = giant.Left,
        HitGripOffset = MathF.Min(style.Guard.GripOffset, 0.2f),
    };

    private enum Approach
    {
        None,
        Run,
        Leap,
        Feint,
    }

    public Clip Quick() => Build("Attack_0", [style.Combo[0]], style.Rhythm.Quick, 0.2f);

    public Clip Combo() => Build("Attack_1", style.Combo, style.Rhythm.Combo, 0.4f);

    public Clip Heavy() => Build("Attack_2", [style.Heavy], style.Rhythm.Heavy, 0.8f, style.Rhythm.IsHeavyFeinted ? Approach.Feint : Approach.None);

    public Clip Charge() => Build("Attack_3", [style.Charge], style.Rhythm.Charge, 0.5f, Approach.Run, ChargeDistance);

    public Clip Leap(int index, float distance) => Build($"Jump_{index}", [style.Heavy], 0.25f, 0.6f, Approach.Leap, distance);

    /// <summary>A strike that launches a shot instead of hitting.</summary>
    public Clip Launch(string name, IAttackMove strike, int slot)
    {
        // Build has already turned the event times into fractions of the clip, so they can be
        // blended directly. First throws if the strike never opens or closes a hit window.
        var clip = Build(name, [strike], 0.4f, 0.3f);
        var (opens, closes) = (clip.Events.First(static call => call.OpensHitWindow()), clip.Events.First(static call => call.ClosesHitWindow()));
        // The shot leaves 40% into the hit window: one from 0.5 to 0.6 fires at 0.54. The strike's
        // own events are dropped, so it cannot hit; only the last event, which Build makes
        // BackToIdle, is kept.
        return clip.With(clip.Name, [new(float.Lerp(opens.At, closes.At, 0.4f), AnimationEvent.EnemyLaunchShooting, slot), clip.Events[^1]]);
    }

    /// <summary>
    /// Distance is added on each pass of the loop, so the callers that give one pass a single
    /// strike.
    /// </summary>
    private Clip Build(string name, IAttackMove[] strikes, float hold, float recovery, Approach approach = Approach.None, float distance = 0)
    {
        var (keys, events) = (new List<(float At, Stance Stance)> { (0, style.Guard) }, new List<ClipEvent>());
        var (from, length) = (style.Guard, style.StrikeTime);
        LegCycle? run = null;
        foreach (var (i, strike) in strikes.Index())
        {
            var (own, end) = strike.BuildKeys(fighting, from, length);
            // The pose to hold is the strike's last key within its first 29%. Its earlier keys are
            // not used.
            var windUp = own.Last(key => key.At <= WindUpEnd * length);
            // Ground covered so far; without it each strike of a combo would start again from the
            // origin.
            var travelled = keys[^1].Stance.Travel.Y;
            if (approach == Approach.Leap)
                AddLeap(keys, windUp.Stance, hold, distance);
            else
                AddWindUp(keys, from.Moved(travelled), windUp.Stance.Moved(travelled), i == 0 ? RaiseTime + hold : style.Rhythm.PauseBefore(i));
            if (approach == Approach.Feint)
                AddFeint(keys, windUp.Stance, own.First(key => key.At > windUp.At).Stance);
            if (approach == Approach.Run)
            {
                // The run starts when the wind-up is complete and keeps that pose, so the weapon
                // stays raised until the strike.
                run = new(keys[^1].At, keys[^1].At + ChargeTime, giant.MakeGait(distance / ChargeTime, ChargeTime, 0.36f));
                Add(keys, ChargeTime, windUp.Stance.Moved(distance));
            }
            // Must follow the wind-up, feint and run, as it measures all of them. If the wind-up
            // key lay at 0.25 and the hold ends at 0.65, the delay is 0.4 and a key at 0.5 moves
            // to 0.9.
            var delay = keys[^1].At - windUp.At;
            keys.AddRange(
                own.Where(key => key.At > windUp.At && key.At <= FollowThroughEnd * length)
                    .Select(key => (key.At + delay, key.Stance.Moved(travelled + distance)))
            );
            // The move gives event times as fractions of the strike, hence the factor before the
            // delay in seconds.
            events.AddRange(strike.Events(fighting).Select(call => call with { At = call.At * length + delay }));
            if (approach == Approach.Leap)
                events.AddRange([new(0.45f * length + delay, AnimationEvent.HeavyLanding), new(0.45f * length + delay, AnimationEvent.ShakeCamera, 0.25f)]);
            from = end;
        }
        var last = keys[^1].Stance;
        Add(keys, recovery, last with { HipOffset = last.HipOffset - new Vector3(0, 0.015f, 0) });
        // Back to the guard where the boss now stands, not where it began.
        Add(keys, 0.45f, style.Guard.Moved(last.Travel.Y));
        var seconds = keys[^1].At;
        return new KeyframedClip($"{giant.Name}_{name}", seconds)
        {
            Right = giant.Right,
            Left = giant.Left,
            Blade = giant.Blade,
            LegCycle = run,
            Keys = keys,
            Events = [.. events.Select(call => call with { At = call.At / seconds }), new(0.96f, AnimationEvent.BackToIdle)],
        };
    }

    /// <summary>The weapon goes up and waits. Shortly before the strike it is drawn back further, and the body sinks.</summary>
    private static void AddWindUp(List<(float At, Stance Stance)> keys, in Stance from, in Stance windUp, float seconds)
    {
        // Short pauses shrink the raise: 0.14 seconds gives 0.112 of raising and 0.028 to finish.
        var raise = MathF.Min(RaiseTime, seconds * 0.8f);
        // Too little time is left for a visible wait and a gather, so the weapon goes almost all
        // the way up and creeps to the end.
        if (seconds - raise < GatherTime + 0.2f)
        {
            Add(keys, raise, Stance.Lerp(from, windUp, 0.94f));
            Add(keys, seconds - raise, windUp);
            return;
        }
        // With 1.2 seconds: 0.4 to raise, 0.35 waiting, 0.27 to sink and 0.18 to rise into the
        // wind-up.
        var waiting = Stance.Lerp(from, windUp, 0.72f);
        Add(keys, raise, waiting);
        Add(keys, seconds - raise - GatherTime, waiting);
        Add(keys, GatherTime * 0.6f, windUp with { HipOffset = windUp.HipOffset - new Vector3(0, 0.07f, 0.05f) });
        Add(keys, GatherTime * 0.4f, windUp);
    }

    /// <summary>The strike begins, stops halfway and is drawn back.</summary>
    private static void AddFeint(List<(float At, Stance Stance)> keys, in Stance windUp, in Stance strike)
    {
        // Adds 1.18 seconds in all, and ends on the wind-up again so that the real strike can
        // follow.
        var halfway = Stance.Lerp(windUp, strike, 0.7f);
        Add(keys, 0.16f, halfway);
        Add(keys, 0.22f, halfway);
        AddWindUp(keys, halfway, windUp, 0.8f);
    }

    private void AddLeap(List<(float At, Stance Stance)> keys, Stance windUp, float hold, float distance)
    {
        var crouch = style.Guard with
        {
            HipOffset = new(0, -0.4f, -0.06f),
            Hips = style.Guard.Hips with { Lean = 26 },
            Chest = style.Guard.Chest with { Lean = 46 },
        };
        Add(keys, RaiseTime, Stance.Lerp(style.Guard, crouch, 0.9f));
        Add(keys, hold, crouch);
        // The peak grows with the leap: 0.54 high for a distance of 1.8, 0.9 for 3. The last key
        // is still airborne, and the strike's own keys bring the boss down.
        Add(keys, FlightTime * 0.6f, BossSceneClips.Airborne(windUp, 0.3f * distance).Moved(distance * 0.55f));
        Add(keys, FlightTime * 0.4f, BossSceneClips.Airborne(windUp, 0.2f).Moved(distance));
    }

    /// <summary>
    /// Needs a key in the list already; Build puts the guard there first.
    /// </summary>
    private static void Add(List<(float At, Stance Stance)> keys, float seconds, Stance stance) => keys.Add((keys[^1].At + seconds, stance));
}
