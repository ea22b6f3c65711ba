using static GreyBastion.Engine.ParticleShape;

namespace GreyBastion.Art;

/// <summary>The particle effects of battles, by name.</summary>
public static partial class BattleEffects
{
    private static readonly Colour blood = Colour.Hex(0x9E1016),
        gore = Colour.Hex(0x4A060A),
        hot = Colour.Hex(0xFFD08A),
        ember = Colour.Hex(0xFF5A1E),
        steel = Colour.Hex(0xCFE6FF),
        oil = Colour.Hex(0x17181C),
        gold = Colour.Hex(0xFFC83D),
        soul = Colour.Hex(0x5FE0FF),
        life = Colour.Hex(0x6CFF9A),
        smoke = Colour.Hex(0x4B4A4C),
        dust = Colour.Hex(0xA8A49C),
        violet = Colour.Hex(0xB070FF);

    private static readonly Dictionary<string, EffectData> all = new(StringComparer.OrdinalIgnoreCase);

    static BattleEffects()
    {
        foreach (
            var (name, data) in (IEnumerable<(string, EffectData)>)
                [.. Hits, .. Wounds, .. Blasts, .. Moves, .. Rewards, .. Buffs, .. Enemies, .. Traps, .. Skills, .. Elements]
        )
            all.Add(name, data);
    }

    /// <summary>An effect by its name; null when there is none.</summary>
    public static EffectData? Of(string name) => all.GetValueOrDefault(name);

    /// <summary>A star-shaped flash at the point of contact.</summary>
    private static Emitter Star(float size, Colour colour) =>
        new(ParticleShape.Star)
        {
            Burst = 1,
            Life = 0.09f,
            Size = size,
            Growth = 1.5f,
            From = colour,
            To = colour.Fade(0),
            Emission = 3,
        };

    /// <summary>Rising flames.</summary>
    private static Emitter Fire(Colour from, Colour to, float rate, float size) =>
        new(Flame)
        {
            Rate = rate,
            Life = (0.3f, 0.6f),
            Speed = (0.7f, 1.5f),
            Size = (size * 0.5f, size),
            Growth = 0.7f,
            Spread = 12,
            SpawnExtents = new(0.2f, 0.65f, 0.2f),
            From = from,
            To = to,
            Emission = 1.5f,
            Stretch = 0.02f,
            IsLocal = true,
        };

    /// <summary>A soft glow that grows and fades.</summary>
    private static Emitter Glow(float size, Colour colour, float seconds = 0.14f) =>
        new(Dot)
        {
            Burst = 1,
            Life = seconds,
            Size = size,
            Growth = 1.6f,
            From = colour.Fade(0.7f),
            To = colour.Fade(0),
            Emission = 1.6f,
        };

    /// <summary>Glowing sparks that fall in an arc.</summary>
    private static Emitter Sparks(int count, float speed, Colour colour, float life = 0.34f) =>
        new(Spark)
        {
            Burst = count,
            Life = (life * 0.35f, life),
            Speed = (speed * 0.4f, speed),
            Size = (0.022f, 0.045f),
            Gravity = 9,
            Drag = 1.8f,
            From = colour,
            To = ember.Fade(0.2f),
            Emission = 4,
            Stretch = 0.045f,
        };

    /// <summary>An expanding ring in the air.</summary>
    private static Emitter Wave(float size, Colour colour, float seconds = 0.28f) =>
        new(Ring)
        {
            Burst = 1,
            Life = seconds,
            Size = size * 0.25f,
            Growth = 4,
            From = colour.Fade(0.42f),
            To = colour.Fade(0),
            Emission = 1.2f,
        };

    /// <summary>An expanding ring on the floor.</summary>
    private static Emitter FloorWave(float size, Colour colour, float seconds = 0.5f) =>
        Wave(size, colour, seconds) with
        {
            IsFlat = true,
            Offset = new(0, 0.06f, 0),
        };

    /// <summary>Smoke that spreads and fades.</summary>
    private static Emitter Cloud(int count, float size, Colour colour, float speed, float seconds) =>
        new(Smoke)
        {
            Burst = count,
            Life = (seconds * 0.55f, seconds),
            Speed = (speed * 0.3f, speed),
            Size = (size * 0.6f, size),
            Growth = 2.4f,
            Drag = 2.6f,
            Gravity = -0.5f,
            Spin = 40,
            From = colour,
            To = colour.Fade(0),
        };

    /// <summary>Particles that stream from a unit and follow it while the effect runs.</summary>
    private static Emitter Aura(ParticleShape shape, Colour from, Colour to, float rate, float rise, float size, float light = 2) =>
        new(shape)
        {
            Rate = rate,
            Life = (0.5f, 0.9f),
            Speed = (rise * 0.6f, rise),
            Size = (size * 0.6f, size),
            Spread = 14,
            SpawnExtents = new(0.28f, 0.7f, 0.28f),
            From = from,
            To = to,
            Emission = light,
            IsLocal = true,
        };
}
