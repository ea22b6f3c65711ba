namespace GreyBastion.Art;

/// <summary>What things of this world sound like. The number makes one of a kind that differs from its brothers.</summary>
public static class Instruments
{
    /// <summary>A blade or a club that cuts the air. Weight 0 is a knife, 1 a sledgehammer.</summary>
    public static Signal Swing(float weight, int number)
    {
        var length = 0.22f + 0.2f * weight;
        var top = 3200 - 2000 * weight + number * 170;
        return Signal.Noise(length, number).Band(t => 300 + top * MathF.Sin(MathF.PI * MathF.Min(1, t / length * 1.1f)), 2.2f - weight)
            .Swell(length * 0.45f, length * 0.4f).Add(Signal.Tone(length, t => 90 + 60 * t / length, 1).Swell(length * 0.5f, length * 0.3f), 0, 0.25f * weight);
    }

    /// <summary>Steel that bites into a body: the edge, then what it met.</summary>
    public static Signal Cut(float weight, int number) =>
        Signal.Struck(0.35f, 620 - 300 * weight + number * 41, 0.09f, number, 1, 2.76f, 4.1f, 5.4f, 7.9f).Gain(0.35f)
            .Add(Flesh(weight, number + 9), 0.004f, 1)
            .Add(Signal.Noise(0.05f, number).High(3000).Fade(0, 0.012f), 0, 0.6f);

    /// <summary>A blow that lands in flesh: a thump, a slap and something wet.</summary>
    public static Signal Flesh(float weight, int number) =>
        Signal.Tone(0.3f, t => 55 + 30 * (1 - weight) + 130 * MathF.Exp(-t * 45), 1, 0.3f).Fade(0.001f, 0.05f + 0.05f * weight)
            .Add(Signal.Noise(0.16f, number).Low(t => 2600 - 1300 * weight - 6000 * t).Fade(0, 0.03f), 0, 0.8f)
            .Add(Signal.Noise(0.2f, number + 3).Band(t => 700 + 260 * MathF.Sin(t * (110 + number * 13)), 6).Fade(0.02f, 0.05f), 0.015f, 1.1f)
            .Drive(1.6f);

    /// <summary>Steel on steel.</summary>
    public static Signal Clash(float weight, int number) =>
        Signal.Struck(0.9f, 880 - 420 * weight + number * 57, 0.22f, number, 1, 1.52f, 2.43f, 3.61f, 4.77f, 6.9f, 9.3f)
            .Add(Signal.Noise(0.04f, number).High(2500).Fade(0, 0.01f), 0, 1.4f).Room(0.5f, 0.3f);

    /// <summary>A shot: the crack, the gas, the body of the gun, and the room that answers. Size 0 is a pistol, 1 a cannon.</summary>
    public static Signal Shot(float size, int number) =>
        Signal.Noise(0.45f, number).Low(t => 9000 * MathF.Exp(-t * (26 - 14 * size)) + 350).Fade(0, 0.05f + 0.09f * size)
            .Add(Signal.Tone(0.35f, t => 48 + 190 * MathF.Exp(-t * 38), 1, 0.4f).Fade(0, 0.07f + 0.08f * size), 0, 1.2f)
            .Add(Signal.Struck(0.2f, 1900 - 700 * size, 0.03f, number, 1, 1.9f, 3.3f), 0.012f, 0.2f)
            .Drive(3).Room(0.9f, 0.35f);

    /// <summary>The dry click of an empty gun, or any small catch of metal.</summary>
    public static Signal Click(float pitch, int number) =>
        Signal.Struck(0.08f, pitch, 0.012f, number, 1, 2.3f, 3.9f, 5.2f).Add(Signal.Noise(0.01f, number).High(4000), 0, 0.5f);

    /// <summary>A foot: the heel, then the sole. Force 0 walks, 1 sprints; armour rattles along.</summary>
    public static Signal Step(float force, bool isArmed, int number)
    {
        var step = Signal.Tone(0.12f, t => 70 + 90 * MathF.Exp(-t * 70), 1).Fade(0.001f, 0.025f)
            .Add(Signal.Noise(0.12f, number).Low(1400 + 1500 * force).Fade(0.002f, 0.02f), 0.005f, 0.5f + 0.4f * force)
            .Add(Signal.Noise(0.09f, number + 5).Band(_ => 3400, 1.5f).Fade(0.012f, 0.018f), 0.035f, 0.25f);
        return isArmed ? step.Add(Signal.Struck(0.14f, 2300 + number * 90, 0.03f, number, 1, 1.43f, 2.9f).Gain(0.1f), 0.02f) : step;
    }

    /// <summary>A grown-up's cry at the end.</summary>
    public static Signal Cry(float pitch, int number) =>
        Signal.Throat(0.75f + 0.08f * number, t => pitch * (1.25f - 0.55f * t + 0.1f * MathF.Sin(t * 31)), (730, 1250), (430, 980), 0.35f, 0.12f + 0.02f * number, number)
            .Swell(0.03f, 0.45f).Drive(1.8f).Room(0.6f, 0.2f);

    /// <summary>What is left of a voice when nobody is at home any more.</summary>
    public static Signal Groan(int number) =>
        Signal.Throat(1.1f + 0.15f * (number % 4), t => 62 + 7 * number + 16 * MathF.Sin(t * (2.2f + number * 0.3f)), (520 - 20 * number, 880), (330, 1150 + 50 * number), 0.6f, 0.55f, number)
            .Swell(0.18f, 0.5f).Drive(2.6f).Room(0.8f, 0.25f);

    /// <summary>Something blows up. Size 0 is a squib, 1 takes the room along.</summary>
    public static Signal Blast(float size, int number) =>
        Signal.Noise(1.2f + size, number).Low(t => 5000 * MathF.Exp(-t * 7) + 130).Fade(0.002f, 0.22f + 0.3f * size)
            .Add(Signal.Tone(1, t => 32 + 90 * MathF.Exp(-t * 12), 1, 0.5f).Fade(0, 0.3f), 0, 1.4f)
            .Add(Debris(0.8f, 30, number), 0.15f, 0.25f).Drive(2.6f).Room(1.6f, 0.4f);

    /// <summary>Small hard pieces that fall and scatter.</summary>
    public static Signal Debris(float seconds, int pieces, int number)
    {
        var chance = new Random(number);
        var signal = new Signal(seconds);
        for (var i = 0; i < pieces; i++)
        {
            var at = (float)(chance.NextDouble() * chance.NextDouble()) * seconds;
            signal.Add(Signal.Struck(0.05f, 600 + chance.Next(2200), 0.012f, i, 1, 2.1f, 3.4f), at, 0.2f + 0.8f * (1 - at / seconds) * (float)chance.NextDouble());
        }
        return signal;
    }

    /// <summary>Wood that breaks: the crack of the boards, then the pieces.</summary>
    public static Signal Splinter(int number) =>
        Signal.Struck(0.3f, 190 + number * 22, 0.05f, number, 1, 1.7f, 2.4f, 3.9f)
            .Add(Signal.Noise(0.12f, number).Band(_ => 1700, 0.8f).Fade(0, 0.03f), 0, 1.2f)
            .Add(Signal.Noise(0.08f, number + 2).Band(_ => 2600, 0.9f).Fade(0, 0.02f), 0.07f, 0.9f)
            .Add(Debris(0.6f, 26, number).Low(1800), 0.08f, 0.5f);

    /// <summary>Ice or glass that shatters.</summary>
    public static Signal Shatter(int number)
    {
        var signal = Signal.Noise(0.1f, number).High(3500).Fade(0, 0.025f);
        var chance = new Random(number);
        for (var i = 0; i < 22; i++)
            signal.Add(Signal.Struck(0.3f, 2100 + chance.Next(4200), 0.05f, i, 1, 1.53f, 2.2f), 0.4f * (float)(chance.NextDouble() * chance.NextDouble()), 0.22f);
        return signal.Room(0.6f, 0.25f);
    }

    /// <summary>A flame that takes, and burns for a while.</summary>
    public static Signal Fire(float seconds, int number)
    {
        var roar = Signal.Noise(seconds, number).Low(t => 480 + 260 * MathF.Sin(t * 17) + 900 * MathF.Exp(-t * 5)).Swell(0.08f, seconds * 0.4f);
        return roar.Add(Debris(seconds, (int)(seconds * 16), number).High(1400), 0, 0.35f);
    }

    /// <summary>Current that jumps: a crackle over a hum.</summary>
    public static Signal Spark(float seconds, int number)
    {
        var chance = new Random(number);
        var signal = Signal.Tone(seconds, _ => 100, 0.3f, 1, 0.6f, 0.8f, 0.4f, 0.5f).Fade(0.005f, seconds * 0.4f);
        for (var at = 0f; at < seconds * 0.8f; at += 0.01f + 0.05f * (float)chance.NextDouble())
            signal.Add(Signal.Noise(0.02f, chance.Next()).High(2200).Fade(0, 0.005f), at, 1.6f * (1 - at / seconds));
        return signal.Drive(2).Room(0.7f, 0.2f);
    }

    /// <summary>A heavy door on its rail: the latch, the motor, the stop.</summary>
    public static Signal Gate(float seconds, int number) =>
        Click(420, number).Gain(0.8f)
            .Add(Signal.Tone(seconds, t => 74 + 40 * MathF.Min(1, t * 3), 1, 0.7f, 0.5f, 0.4f, 0.3f).Low(700).Swell(0.1f, 0.15f), 0.05f, 0.4f)
            .Add(Signal.Noise(seconds, number).Band(t => 500 + 300 * MathF.Sin(t * 9), 1.4f).Swell(0.1f, 0.1f), 0.05f, 0.6f)
            .Add(Signal.Struck(0.6f, 96, 0.14f, number, 1, 1.6f, 2.7f, 4.2f), seconds, 1.2f).Room(0.9f, 0.3f);

    /// <summary>A machine that gives way to air: doors that slide, shields that open.</summary>
    public static Signal Hiss(float seconds, int number) =>
        Signal.Noise(seconds, number).Band(t => 5200 - 3600 * t / seconds, 1.3f).Swell(0.02f, seconds * 0.7f)
            .Add(Signal.Tone(seconds, t => 240 + 340 * t / seconds, 1, 0.2f).Swell(0.05f, 0.1f), 0, 0.3f);

    /// <summary>Notes of the interface: clean, short, a little glassy.</summary>
    public static Signal Notes(float length, float gap, params float[] pitches)
    {
        var signal = new Signal(0);
        for (var i = 0; i < pitches.Length; i++)
        {
            var pitch = pitches[i];
            signal.Add(Signal.Tone(length, _ => pitch, 1, 0.12f, 0.2f).Fade(0.002f, length * 0.28f), i * gap, 0.8f);
        }
        return signal;
    }

    /// <summary>A soft tap, the base of everything that can be pressed.</summary>
    public static Signal Tap(float pitch) =>
        Signal.Tone(0.09f, t => pitch * (1 + 0.5f * MathF.Exp(-t * 160)), 1, 0.15f).Fade(0.001f, 0.018f).Add(Signal.Noise(0.02f, 1).High(5000).Fade(0, 0.003f), 0, 0.15f);

    /// <summary>A coin that lands and spins out.</summary>
    public static Signal Coin(int number) =>
        Signal.Struck(0.5f, 2900 + number * 130, 0.13f, number, 1, 1.49f, 2.21f).Add(Signal.Struck(0.4f, 3350 + number * 90, 0.1f, number + 1, 1, 1.5f), 0.07f, 0.6f);
}
