namespace GreyBastion.Art;

/// <summary>Makes clips of blows.</summary>
internal static class Blows
{
    /// <summary>What a blow calls: the weapon hurts while it sweeps, and the next press counts from then on.</summary>
    public static readonly ClipEvent[] Events = [new(0.3f, "EnableWeaponDetection"), new(0.5f, "DisableWeaponDetection"), new(0.6f, "SetNextAttackTrue"), new(0.6f, "SetNextRollTrue"), new(0.85f, "SetNextRunTrue")];

    /// <summary>One clip for each blow of the combo. Each begins where the one before ends.</summary>
    public static IEnumerable<Clip> Combo(Style style)
    {
        var from = style.Guard;
        for (var step = 0; step < style.Combo.Length; step++)
        {
            var (keys, rest) = style.Combo[step].Write(style, from, style.Length);
            yield return Make($"Attack_{step}_{(int)style.Kind}", style, keys, Events);
            from = rest;
        }
    }

    /// <summary>A blow by itself, out of the guard.</summary>
    public static Clip Single(string name, Style style, IBlow blow, float length, ClipEvent[]? events = null) => Make(name, style, blow.Write(style, style.Guard, length).Keys, events ?? Events);

    private static Clip Make(string name, Style style, List<(float At, Stance Stance)> keys, ClipEvent[] events) =>
        new Choreography(name, keys[^1].At) { Right = style.Right, Left = style.Left, Events = events, Keys = keys };
}
