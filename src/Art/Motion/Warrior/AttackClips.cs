namespace GreyBastion.Art;

/// <summary>Builds attack clips.</summary>
internal static class AttackClips
{
    private static readonly ClipEvent[] cancelWindows =
    [
        new(0.6f, AnimationEvent.SetNextAttackTrue),
        new(0.6f, AnimationEvent.SetNextRollTrue),
        new(0.85f, AnimationEvent.SetNextRunTrue),
    ];

    /// <summary>One clip for each attack of the combo, each starting where the previous one ends.</summary>
    public static IEnumerable<Clip> Combo(FightingStyle style)
    {
        var from = style.Guard;
        for (var step = 0; step < style.Combo.Length; step++)
        {
            var (keys, rest) = style.Combo[step].BuildKeys(style, from, style.Length * style.Combo[step].Duration);
            yield return Make($"Attack_{step}_{(int)style.Kind}", style, keys, [.. style.Combo[step].Events(style), .. cancelWindows]);
            from = rest;
        }
    }

    /// <summary>A single attack from the guard stance.</summary>
    public static Clip Single(string name, FightingStyle style, IAttackMove attack, float length, ClipEvent[]? events = null) =>
        Make(name, style, attack.BuildKeys(style, style.Guard, length).Keys, events ?? [.. attack.Events(style), .. cancelWindows]);

    /// <summary>A sprint attack: the legs keep running during the wind-up.</summary>
    public static Clip SprintAttack(string name, FightingStyle style, IAttackMove attack, float length)
    {
        const float RunUp = 1.1f,
            RunFraction = 0.2f;
        var (keys, _) = attack.BuildKeys(style, style.Guard, length);
        keys = [.. keys.Select(key => (key.At, key.Stance.Moved(RunUp * MathF.Min(1, key.At / (RunFraction * length)))))];
        return new KeyframedClip(name, length)
        {
            Right = style.Right,
            Left = style.Left,
            Blade = style.Blade,
            Events = [.. attack.Events(style), .. cancelWindows],
            Keys = keys,
            // A spin attack has no run-up cycle.
            LegCycle = keys[^1].Stance.Yaw == 0 ? new(0, RunFraction * length, Locomotion.Sprint) : null,
        };
    }

    /// <summary>A boss's weapon attacks by the parameter "AttackType": a heavy attack, two hits, the whole combo, and a lunge.</summary>
    public static Motion ForBoss(FightingStyle style)
    {
        var kind = (int)style.Kind;
        var heavy = WithBossEvents(Single($"Boss_Attack_0_{kind}", style, style.Heavy!, MathF.Max(1.4f, style.Length * 1.5f)));
        var lunge = WithBossEvents(Single($"Boss_Attack_3_{kind}", style, style.Sprint[0], 1.4f));
        return style.Combo.Length == 0
            ? new BlendTree(Parameters.AttackType, heavy, lunge, heavy, lunge) { IsChoice = true }
            : new BlendTree(
                Parameters.AttackType,
                heavy,
                WithBossEvents(Chain($"Boss_Attack_1_{kind}", style, 2.2f, [style.Combo[0], style.Combo[2]])),
                WithBossEvents(Chain($"Boss_Attack_2_{kind}", style, 3.5f, style.Combo)),
                lunge
            )
            {
                IsChoice = true,
            };
    }

    /// <summary>Several attacks in one clip; each but the last is cut short by the next.</summary>
    public static Clip Chain(string name, FightingStyle style, float length, IReadOnlyList<IAttackMove> attacks)
    {
        const float KeptFraction = 0.64f;
        var each = length / ((attacks.Count - 1) * KeptFraction + 1);
        var (keys, events) = (new List<(float At, Stance Stance)>(), new List<ClipEvent>());
        var (from, travelled, spun) = (style.Guard, 0f, 0f);
        for (var i = 0; i < attacks.Count; i++)
        {
            var (part, end) = attacks[i].BuildKeys(style, from, each);
            var (start, isLast) = (i * each * KeptFraction, i == attacks.Count - 1);
            keys.AddRange(
                part.Where(key => (i == 0 || key.At > 0) && (isLast || key.At <= each * KeptFraction + 0.001f))
                    .Select(key => (key.At + start, key.Stance.Rotated(spun).Moved(travelled)))
            );
            events.AddRange(attacks[i].Events(style).Select(call => call with { At = (start + each * call.At) / length }));
            // Keeps the yaw after a spin, or the body would spin back.
            (travelled, spun) = (keys[^1].Stance.Travel.Y, keys[^1].Stance.Yaw);
            from = end;
        }
        return Make(name, style, keys, [.. events]);
    }

    private static Clip Make(string name, FightingStyle style, List<(float At, Stance Stance)> keys, ClipEvent[] events) =>
        new KeyframedClip(name, keys[^1].At)
        {
            Right = style.Right,
            Left = style.Left,
            Blade = style.Blade,
            Events = events,
            Keys = keys,
        };

    /// <summary>Adds the events that make a boss track its target until the hit and tell its AI when the attack ends.</summary>
    private static Clip WithBossEvents(Clip clip) =>
        clip.With(
            clip.Name,
            [
                .. clip.Events,
                new(0.01f, AnimationEvent.StartTracking),
                new(clip.Events[0].At, AnimationEvent.StopTracking),
                new(0.96f, AnimationEvent.BackToIdle),
            ]
        );
}
