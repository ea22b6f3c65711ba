namespace GreyBastion.Art;

/// <summary>Both fists go up over the head and come down together, for bosses who wear their weapons on them.</summary>
internal sealed record DoubleSlam : IAttackMove
{
    private const float Step = 0.45f;

    /// <inheritdoc/>
    public (List<(float At, Stance Stance)> Keys, Stance End) BuildKeys(FightingStyle style, Stance from, float length)
    {
        var raised = Arms(
            style.Guard with
            {
                HipOffset = new(0, -0.04f, -0.1f),
                Hips = new(0, -8),
                Chest = new(0, -20),
            },
            Hand.At(0.36f, 0.42f, 0.04f, 20),
            new(15, 85)
        );
        var hit = Arms(
                style.Guard with
                {
                    HipOffset = new(0, -0.24f, 0.06f),
                    Hips = new(0, 20),
                    Chest = new(0, 38),
                },
                Hand.At(0.16f, -0.14f, 0.54f, 15),
                new(-8, -12)
            )
            .Moved(Step);
        var down = Arms(hit with { Chest = new(0, 50), Head = new(0, 20) }, Hand.At(0.2f, -0.26f, 0.46f, 15), new(-6, -30));
        return (
            [(0, from), (length * 0.27f, raised), (length * 0.42f, hit), (length * 0.52f, down), (length * 0.66f, down), (length, style.Guard.Moved(Step))],
            down.Moved(-Step)
        );
    }

    private static Stance Arms(Stance stance, Hand hand, AimAngles aim) =>
        stance with
        {
            RightHand = hand,
            LeftHand = hand.Mirrored,
            RightBlade = aim,
            LeftBlade = aim.Mirrored,
        };
}
