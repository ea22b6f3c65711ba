namespace GreyBastion.Art;

/// <summary>Makes clips of blows.</summary>
internal static class Blows
{
    private static readonly ClipEvent[] next = [new(0.6f, "SetNextAttackTrue"), new(0.6f, "SetNextRollTrue"), new(0.85f, "SetNextRunTrue")];

    /// <summary>One clip for each blow of the combo. Each begins where the one before ends.</summary>
    public static IEnumerable<Clip> Combo(FightingStyle style)
    {
        var from = style.Guard;
        for (var step = 0; step < style.Combo.Length; step++)
        {
            var (keys, rest) = style.Combo[step].Write(style, from, style.Length * style.Combo[step].Duration);
            yield return Make($"Attack_{step}_{(int)style.Kind}", style, keys, [.. style.Combo[step].Calls(style), .. next]);
            from = rest;
        }
    }

    /// <summary>A blow by itself, out of the guard.</summary>
    public static Clip Single(string name, FightingStyle style, IBlow blow, float length, ClipEvent[]? events = null) => Make(name, style, blow.Write(style, style.Guard, length).Keys, events ?? [.. blow.Calls(style), .. next]);

    /// <summary>A blow out of a sprint: the legs run on while the weapon goes back, and all that speed goes into it.</summary>
    public static Clip Rush(string name, FightingStyle style, IBlow blow, float length)
    {
        const float RunUp = 1.1f, Part = 0.2f;
        var (keys, _) = blow.Write(style, style.Guard, length);
        keys = [.. keys.Select(key => (key.At, key.Stance.Moved(RunUp * MathF.Min(1, key.At / (Part * length)))))];
        return new Choreography(name, length)
        {
            Right = style.Right,
            Left = style.Left,
            Blade = style.Blade,
            Events = [.. blow.Calls(style), .. next],
            Keys = keys,
            // Who whirls round can't run on.
            Legs = keys[^1].Stance.Around == 0 ? new(0, Part * length, Going.Sprint) : null,
        };
    }

    /// <summary>What a boss does with a weapon, by the parameter "AttackType": one heavy blow, two, the whole combo, and a lunge.</summary>
    public static Motion OfBoss(FightingStyle style)
    {
        var kind = (int)style.Kind;
        var heavy = Told(Single($"Boss_Attack_0_{kind}", style, style.Heavy!, MathF.Max(1.4f, style.Length * 1.5f)));
        var lunge = Told(Single($"Boss_Attack_3_{kind}", style, style.Sprint[0], 1.4f));
        return style.Combo.Length == 0
            ? new Blend("AttackType", heavy, lunge, heavy, lunge) { IsChoice = true }
            : new Blend("AttackType", heavy, Told(Chain($"Boss_Attack_1_{kind}", style, 2.2f, [style.Combo[0], style.Combo[2]])), Told(Chain($"Boss_Attack_2_{kind}", style, 3.5f, style.Combo)), lunge) { IsChoice = true };
    }

    /// <summary>Several blows in one go; each but the last is cut short by the next.</summary>
    public static Clip Chain(string name, FightingStyle style, float length, IReadOnlyList<IBlow> blows)
    {
        const float Cut = 0.64f;
        var each = length / ((blows.Count - 1) * Cut + 1);
        var (keys, events) = (new List<(float At, Stance Stance)>(), new List<ClipEvent>());
        var (from, way, spun) = (style.Guard, 0f, 0f);
        for (var i = 0; i < blows.Count; i++)
        {
            var (part, end) = blows[i].Write(style, from, each);
            var (start, isLast) = (i * each * Cut, i == blows.Count - 1);
            keys.AddRange(part.Where(key => (i == 0 || key.At > 0) && (isLast || key.At <= each * Cut + 0.001f)).Select(key => (key.At + start, key.Stance.Spun(spun).Moved(way))));
            events.AddRange(blows[i].Calls(style).Select(call => call with { At = (start + each * call.At) / length }));
            // Who has whirled round goes on from there, or he would whirl back.
            (way, spun) = (keys[^1].Stance.Travel.Y, keys[^1].Stance.Around);
            from = end;
        }
        return Make(name, style, keys, [.. events]);
    }

    private static Clip Make(string name, FightingStyle style, List<(float At, Stance Stance)> keys, ClipEvent[] events) =>
        new Choreography(name, keys[^1].At) { Right = style.Right, Left = style.Left, Blade = style.Blade, Events = events, Keys = keys };

    /// <summary>The boss turns with its prey until the blow falls, and its mind hears of the end.</summary>
    private static Clip Told(Clip clip) => clip.With(clip.Name, [.. clip.Events, new(0.01f, "ZZZZZZZZZZZZZZSuperLookAtTrue"), new(clip.Events[0].At, "ZZZZZZZZZZZZZZSuperLookAtFalse"), new(0.96f, "BackToIdle")]);
}
