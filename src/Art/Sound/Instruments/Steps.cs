namespace GreyBastion.Art;

/// <summary>Feet, on any floor. Force 0 walks, 0.5 runs, 1 sprints.</summary>
internal static class Steps
{
    /// <summary>A boot: the heel lands, then the sole rolls down. The faster, the closer both are, until they are one.</summary>
    public static Signal Boot(Ground ground, float force, int n)
    {
        var (heel, sole) = (Touch(ground, n), Touch(ground, n + 11));
        return heel.Gain(0.8f + 0.6f * force).Add(sole, 0.085f - 0.07f * force, 0.55f).Add(Grit(ground, 0.05f + 0.02f * force, n), 0.06f - 0.04f * force, 0.3f + 0.35f * force)
            .Add(Signal.Thump(170, 75, 0.014f + 0.012f * force), 0, 0.25f + 0.25f * force);
    }

    /// <summary>What somebody in armour brings along with each step.</summary>
    public static Signal Rattle(int n) =>
        Signal.Scatter(0.1f, 5, n, static chance => Signal.Steel(900 + chance.Next(900), 0.012f, chance.Next(), 4600), 1).Add(Cloth(0.12f, n), 0, 0.8f);

    /// <summary>Cloth and leather that rub.</summary>
    public static Signal Cloth(float seconds, int n) => Signal.Noise(seconds, n).Band(1500 + 140 * (n % 4), 0.7f).Rough(60, 0.7f, n).Swell(seconds * 0.3f, seconds * 0.5f);

    /// <summary>A foot that is fetched, not lifted.</summary>
    public static Signal Drag(int n) =>
        Signal.Noise(0.5f, n).Band(t => 750 + 300 * MathF.Sin(t * 11 + n), 0.8f).Rough(48, 0.85f, n).Swell(0.1f, 0.2f)
            .Add(Signal.Scatter(0.45f, 16, n, static chance => Signal.Noise(0.01f, chance.Next()).Band(2600 + chance.Next(2000), 1).Fade(0, 0.003f), 1), 0, 0.6f);

    /// <summary>A bare, dead foot.</summary>
    public static Signal Bare(int n) =>
        Signal.Noise(0.1f, n).Band(620 + 60 * n, 0.7f).Fade(0.002f, 0.016f).Gain(2).Add(Signal.Thump(150, 75, 0.014f), 0, 0.35f).Add(Flesh.Squelch(0.07f, n), 0.01f, 0.4f);

    /// <summary>Something that weighs a ton: the floor gives, and dust falls.</summary>
    public static Signal Thud(int n) =>
        Signal.Noise(0.25f, n).Low(t => 2600 * MathF.Exp(-t * 22) + 260).Fade(0.001f, 0.045f).Gain(2.2f).Drive(1.4f).Add(Signal.Thump(140, 50, 0.05f), 0, 0.6f).Add(Wreckage.Rubble(0.35f, 8, n), 0.04f, 0.22f);

    /// <summary>The same in steel: plates, and a joint that takes the load.</summary>
    public static Signal Stomp(int n) =>
        Works.Slam(0.5f, n).Gain(0.7f).Add(Signal.Tone(0.22f, t => 260 - 500 * t, 0.7f, 1, 0.6f, 0.4f).Swell(0.03f, 0.12f), 0.03f, 0.1f).Add(Works.Hiss(0.2f, n), 0.05f, 0.12f);

    /// <summary>Over the shoulder and up again: cloth, the back on the floor, and the feet.</summary>
    public static Signal Roll(int n) =>
        Cloth(0.42f, n).Shape(static t => 0.5f + 0.5f * MathF.Sin(t * 18)).Add(Signal.Thump(150, 70, 0.03f), 0.13f, 0.4f).Add(Signal.Noise(0.15f, n).Band(420, 0.7f).Fade(0.002f, 0.03f), 0.13f, 2)
            .Add(Rattle(n), 0.16f, 0.5f).Add(Boot(Ground.Stone, 0.6f, n), 0.46f, 0.7f);

    /// <summary>Feet that come down from a height.</summary>
    public static Signal Land(int n) => Boot(Ground.Stone, 1, n).Add(Signal.Thump(150, 60, 0.035f), 0, 0.5f).Add(Rattle(n), 0.02f, 0.5f).Add(Cloth(0.2f, n), 0.02f, 0.5f);

    private static Signal Touch(Ground ground, int n)
    {
        var vary = 0.92f + 0.05f * (n % 4);
        return ground switch
        {
            Ground.Steel => Signal.Steel(165 * vary, 0.045f, n, 900).Gain(0.8f).Add(Signal.Noise(0.03f, n).Band(2200, 0.8f).Fade(0, 0.004f), 0, 1.2f),
            Ground.Wood => Wreckage.Wood(210 * vary, 0.016f, n).Gain(1.3f).Add(Signal.Noise(0.03f, n).Band(1100, 0.8f).Fade(0, 0.005f), 0, 1),
            Ground.Tile => Signal.Struck(0.06f, 1450 * vary, 0.008f, n, 1, 1.6f, 2.7f).Gain(1.7f).Add(Signal.Noise(0.03f, n).Band(3600, 0.8f).Fade(0, 0.0035f), 0, 2.2f),
            Ground.Snow => Crumbs(0.1f, 26, 1900, n).Gain(1.4f).Add(Signal.Noise(0.1f, n).Band(700, 0.7f).Swell(0.012f, 0.07f), 0, 0.8f),
            Ground.Earth => Signal.Noise(0.07f, n).Band(620 * vary, 0.6f).Fade(0.002f, 0.013f).Gain(1.5f).Add(Crumbs(0.07f, 9, 1300, n), 0, 0.7f),
            _ => Signal.Noise(0.06f, n).Band(1250 * vary, 0.7f).Fade(0.0005f, 0.009f).Gain(2.2f).Add(Signal.Struck(0.05f, 520 * vary, 0.008f, n, 1, 1.9f, 3.2f), 0, 0.4f),
        };
    }

    private static Signal Grit(Ground ground, float seconds, int n) => ground switch
    {
        Ground.Snow => Crumbs(seconds * 2, 14, 2600, n),
        Ground.Earth => Crumbs(seconds * 1.5f, 10, 1700, n),
        Ground.Wood => Signal.Noise(seconds, n).Band(1300, 0.8f).Rough(120, 0.8f, n).Swell(0.01f, seconds * 0.7f).Gain(0.6f),
        _ => Signal.Noise(seconds, n).Band(4300, 0.8f).Rough(150, 0.8f, n).Swell(0.008f, seconds * 0.7f),
    };

    private static Signal Crumbs(float seconds, int count, int pitch, int n) =>
        Signal.Scatter(seconds, count, n, chance => Signal.Noise(0.012f, chance.Next()).Band(pitch + chance.Next(pitch * 2), 1.2f).Fade(0.0005f, 0.0025f), 1);
}
