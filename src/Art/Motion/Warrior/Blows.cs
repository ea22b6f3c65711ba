namespace GreyBastion.Art;

/// <summary>Makes clips of blows.</summary>
internal static class Blows
{
    /// <summary>What a blow calls: the weapon hurts while it sweeps, and the next press counts from then on.</summary>
    public static readonly ClipEvent[] Events = [new(0.3f, "EnableWeaponDetection"), new(0.5f, "DisableWeaponDetection"), new(0.6f, "SetNextAttackTrue"), new(0.6f, "SetNextRollTrue"), new(0.85f, "SetNextRunTrue")];

    /// <summary>One clip for each blow of the combo. Each begins where the one before ends.</summary>
    public static IEnumerable<Clip> Combo(FightingStyle style)
    {
        var from = style.Guard;
        for (var step = 0; step < style.Combo.Length; step++)
        {
            var (keys, rest) = style.Combo[step].Write(style, from, style.Length * style.Combo[step].Duration);
            yield return Make($"Attack_{step}_{(int)style.Kind}", style, keys, Events);
            from = rest;
        }
    }

    /// <summary>A blow by itself, out of the guard.</summary>
    public static Clip Single(string name, FightingStyle style, IBlow blow, float length, ClipEvent[]? events = null) => Make(name, style, blow.Write(style, style.Guard, length).Keys, events ?? Events);

    /// <summary>Several blows in one go; each but the last is cut short by the next.</summary>
    public static Clip Chain(string name, FightingStyle style, float length, IReadOnlyList<IBlow> blows)
    {
        const float Cut = 0.64f;
        var each = length / ((blows.Count - 1) * Cut + 1);
        var (keys, events) = (new List<(float At, Stance Stance)>(), new List<ClipEvent>());
        var (from, way) = (style.Guard, 0f);
        for (var i = 0; i < blows.Count; i++)
        {
            var (part, end) = blows[i].Write(style, from, each);
            var (start, isLast) = (i * each * Cut, i == blows.Count - 1);
            keys.AddRange(part.Where(key => (i == 0 || key.At > 0) && (isLast || key.At <= each * Cut + 0.001f)).Select(key => (key.At + start, key.Stance.Moved(way))));
            events.AddRange([new((start + each * 0.26f) / length, "PlayWeaponSound", (int)style.Kind), new((start + each * 0.3f) / length, "EnableWeaponDetection"), new((start + each * 0.5f) / length, "DisableWeaponDetection")]);
            way = keys[^1].Stance.Travel.Y;
            from = end;
        }
        return Make(name, style, keys, [.. events]);
    }

    private static Clip Make(string name, FightingStyle style, List<(float At, Stance Stance)> keys, ClipEvent[] events) =>
        new Choreography(name, keys[^1].At) { Right = style.Right, Left = style.Left, Events = events, Keys = keys };
}
