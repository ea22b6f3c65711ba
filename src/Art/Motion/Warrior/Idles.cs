namespace GreyBastion.Art;

/// <summary>Standing ready, for each weapon: a breath every two seconds, the weight going from foot to foot, the eyes on the room.</summary>
internal static class Idles
{
    /// <summary>What the state "Idle" plays.</summary>
    public static Motion Idle { get; } = new Blend("WeaponType", [.. Styles.All.Select(static style => Breathe($"Idle_{(int)style.Kind}", style.Guard, style.Right, style.Left))]) { IsChoice = true };

    /// <summary>Any stance, kept alive.</summary>
    public static Clip Breathe(string name, Stance stance, Held right = Held.Nothing, Held left = Held.Nothing, float depth = 1, float length = 4) =>
        Baking.Clip(name, length, true, [], right, left, () => time => Alive(stance, time / length, depth));

    /// <summary>Two breaths and one shift of the weight in a round.</summary>
    public static Stance Alive(Stance stance, float part, float depth = 1)
    {
        var breath = MathF.Sin(MathF.Tau * 2 * part) * depth;
        var late = MathF.Sin(MathF.Tau * 2 * part - 0.7f) * depth;
        var shift = MathF.Sin(MathF.Tau * part) * depth;
        return stance with
        {
            Weight = stance.Weight + new Vector3(0.014f * shift, 0.005f * breath - 0.004f * shift * shift, 0.004f * shift),
            Hips = stance.Hips with { Side = stance.Hips.Side + 1.2f * shift, Turn = stance.Hips.Turn + 1.5f * shift },
            Chest = stance.Chest with { Lean = stance.Chest.Lean - 1.6f * breath, Side = stance.Chest.Side - 0.8f * shift, Turn = stance.Chest.Turn + 1.2f * shift },
            Head = stance.Head with { Turn = stance.Head.Turn + 4 * MathF.Sin(MathF.Tau * part + 2) * depth, Lean = stance.Head.Lean + 0.8f * breath },
            RightHand = stance.RightHand with { Up = stance.RightHand.Up + 0.008f * late },
            LeftHand = stance.LeftHand with { Up = stance.LeftHand.Up + 0.008f * late },
            RightBlade = new(stance.RightBlade.Round + 1.5f * shift, stance.RightBlade.Up + 2.2f * late),
            LeftBlade = new(stance.LeftBlade.Round + 1.5f * shift, stance.LeftBlade.Up + 2.2f * late),
        };
    }
}
