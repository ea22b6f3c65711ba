using static GreyBastion.Engine.ParticleShape;

namespace GreyBastion.Art;

/// <summary>What flies when steel, boots and bullets meet something.</summary>
public static class BattleEffects
{
    private static readonly Colour blood = Colour.Hex(0x8E0F14), gore = Colour.Hex(0x4A060A), hot = Colour.Hex(0xFFD08A), steel = Colour.Hex(0xCFE6FF);

    private static readonly Dictionary<string, EffectData> all = new(StringComparer.OrdinalIgnoreCase)
    {
        ["Hit"] = new(Star(0.5f, steel), Sparks(10, 5, steel)) { Length = 0.1f, Flash = new(steel, 1.1f, 3, 0.12f) },
        ["Blood_HitSmallWeapon"] = Wound(14, 2.6f, 0.05f),
        ["Blood_MiddleWeapon"] = Wound(22, 3.2f, 0.06f),
        ["Blood_HitHeavyWeapon"] = new([.. Wound(34, 4.2f, 0.075f).Emitters, Sparks(8, 6, hot)]) { Length = 0.1f, Flash = new(hot, 1.2f, 3, 0.14f), Mark = new(MarkShape.Splash, gore, (0.4f, 0.9f)), Shake = 0.04f },
        ["Jump_Smoke"] = new(new Emitter(Smoke) { Burst = 9, Life = (0.4f, 0.8f), Speed = (0.5f, 1.4f), Size = (0.16f, 0.3f), Growth = 2.4f, Direction = Vector3.UnitY, Spread = 95, Drag = 3, From = Colour.Hex(0xA8A49C, 0.32f), To = Colour.Hex(0xA8A49C, 0) }) { Length = 0.1f },
        ["MuzzleFlashes"] = new(Star(0.32f, hot), Sparks(7, 8, hot) with { Direction = Vector3.UnitZ, Spread = 18 }, new Emitter(Smoke) { Burst = 3, Life = (0.3f, 0.6f), Speed = (0.4f, 1), Size = 0.08f, Growth = 3, Direction = Vector3.UnitZ, Spread = 30, From = Colour.Hex(0xB8B8B8, 0.3f), To = Colour.Hex(0xB8B8B8, 0) }) { Length = 0.05f, Flash = new(hot, 2, 5, 0.07f) },
        ["Healing"] = new(new Emitter(Cross) { Rate = 22, Stream = 0.9f, Life = (0.6f, 1), Speed = (0.7f, 1.3f), Size = (0.05f, 0.1f), Direction = Vector3.UnitY, Spread = 12, Room = new(0.35f, 0.3f, 0.35f), Offset = new(0, 0.6f, 0), From = Colour.Hex(0x6CFF9A), To = Colour.Hex(0x6CFF9A, 0), Light = 2, Follows = true }) { Length = 1, Flash = new(Colour.Hex(0x6CFF9A), 0.9f, 4, 0.9f) },
        ["CounterAttack_Start"] = new(new Emitter(Ring) { Burst = 2, Life = 0.45f, Size = 0.3f, Growth = 3, From = steel, To = steel.Fade(0), Light = 2 }) { Length = 0.2f, Flash = new(steel, 1.5f, 4, 0.3f) },
        ["Skill_StartEffect"] = new(new Emitter(Ring) { Burst = 1, Life = 0.5f, Size = 0.6f, Growth = 5, IsFlat = true, Offset = new(0, 0.05f, 0), From = hot, To = hot.Fade(0), Light = 2 }, Sparks(20, 4, hot) with { Offset = new(0, 0.3f, 0) }) { Length = 0.2f, Flash = new(hot, 2, 5, 0.4f), Shake = 0.08f },
    };

    /// <summary>An effect by its name; null when there is none.</summary>
    public static EffectData? Of(string name) => all.GetValueOrDefault(name);

    private static Emitter Star(float size, Colour colour) => new(ParticleShape.Star) { Burst = 1, Life = 0.09f, Size = size, Growth = 1.5f, From = colour, To = colour.Fade(0), Light = 3 };

    private static Emitter Sparks(int count, float speed, Colour colour) =>
        new(Spark) { Burst = count, Life = (0.12f, 0.34f), Speed = (speed * 0.4f, speed), Size = (0.015f, 0.03f), Gravity = 9, Drag = 1.5f, From = colour, To = Colour.Hex(0xFF5A1E, 0), Light = 3, Stretch = 0.03f };

    private static EffectData Wound(int drops, float speed, float size) => new(
        new Emitter(Drop) { Burst = drops, Life = (0.35f, 0.7f), Speed = (speed * 0.3f, speed), Size = (size * 0.4f, size), Gravity = 12, Drag = 0.6f, From = blood, To = gore, Stretch = 0.035f, LandsOnFloor = true },
        new Emitter(Smoke) { Burst = 3, Life = (0.18f, 0.3f), Speed = (0.3f, 0.9f), Size = size * 4, Growth = 2, From = blood.Fade(0.5f), To = blood.Fade(0) })
    { Length = 0.1f, Mark = new(MarkShape.Splash, gore, (0.2f, 0.5f)) };
}
