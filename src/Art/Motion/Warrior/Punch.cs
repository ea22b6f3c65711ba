/*
 * Turns a few numbers into the timed stances of a punch. BuildKeys poses a right-hand punch,
 * mirrors it for the left hand, then puts the feet back in place, since footwork follows the
 * starting stance and not the mirror. Key times scale with the length, while Events gives
 * fractions of the clip: weapon detection from 0.3 to 0.5 encloses the hit at 0.37 and the
 * follow-through at 0.46.
 */
namespace GreyBastion.Art;

/// <summary>A punch with a fist or a katar: straight, hook or uppercut.</summary>
/// <param name="IsLeft">Which hand strikes.</param>
internal sealed record Punch(bool IsLeft) : IAttackMove
{
    /// <summary>How much of a hook it is, from 0 to 1.</summary>
    public float Hook { get; init; }

    /// <summary>How much of an uppercut it is, from 0 to 1.</summary>
    public float Rise { get; init; }

    /// <inheritdoc cref="Slash.Power"/>
    public float Power { get; init; } = 1;

    /// <inheritdoc cref="Slash.Step"/>
    public float Step { get; init; } = 0.2f;

    /// <inheritdoc cref="Slash.Leap"/>
    public float Leap { get; init; }

    /// <summary>Loads the strongest punch on the back foot, with the front knee up.</summary>
    private Stance LeanBack(in Stance draw)
    {
        // The foot on the striking side is lifted and the hips move over the other: with that foot
        // at Z -0.4 they go to -0.3.
        var lifted = new Foot(IsLeft ? -0.1f : 0.1f, 0.16f, IsLeft ? -8 : 8, 0.26f, 20);
        return draw with
        {
            HipOffset = new(0, -0.07f, (IsLeft ? draw.RightFoot.Z : draw.LeftFoot.Z) * 0.6f - 0.06f),
            Chest = draw.Chest with { Lean = -8 },
            RightFoot = IsLeft ? draw.RightFoot : lifted,
            LeftFoot = IsLeft ? lifted : draw.LeftFoot,
        };
    }

    /// <inheritdoc/>
    public ClipEvent[] Events(FightingStyle style) =>
        [
            new(0.26f, AnimationEvent.PlayWeaponSound, (int)style.Kind),
            new(0.3f, IsLeft ? AnimationEvent.EnableLeftWeaponDetection : AnimationEvent.EnableRightWeaponDetection),
            new(0.5f, AnimationEvent.DisableWeaponDetection),
        ];

    /// <inheritdoc/>
    public (List<(float At, Stance Stance)> Keys, Stance End) BuildKeys(FightingStyle style, Stance from, float length)
    {
        var guard = style.Guard;
        var feet = Footwork.StepForward(from, Step, IsLeft ? false : Power > 1.2f);
        // Rise drops the hips here and lifts them in the hit: at Power 1 and Rise 1 they go from
        // 0.17 below the guard to 0.01 above it.
        var draw = guard with
        {
            HipOffset = new(0.05f, guard.HipOffset.Y - 0.05f * Power - 0.12f * Rise, -0.06f - 0.05f * Power),
            Hips = new(32 * Power, 6, -4),
            Chest = new(52 * Power, 12 + 12 * Rise, 13 + 10 * Rise),
            RightHand = Hand.At(0.24f + 0.12f * Hook, -0.16f - 0.28f * Rise + 0.06f * Hook, 0.08f, 10 + 45 * Hook, 30),
            RightBlade = new(10 - 30 * Hook, -5 + 30 * Rise),
            LeftHand = Hand.At(-0.08f, -0.08f, 0.32f, 0, 50),
            LeftBlade = new(15, 35),
        };
        // Above a Rise of 0.5 the hand takes the uppercut pose and Hook no longer affects it,
        // though Hook still turns chest and blade.
        var hit = draw with
        {
            HipOffset = new(-0.05f, guard.HipOffset.Y - 0.04f - 0.08f * Power + 0.13f * Rise, Step + 0.1f),
            Hips = new(-24 * Power, 15 - 18 * Rise, 4),
            Chest = new(-46 * Power, 17 + 8 * Power - 32 * Rise, -12 - 6 * Hook),
            RightHand = Rise > 0.5f ? Hand.At(0.02f, 0.1f, 0.42f, 0, -60) : Hand.At(0.02f - 0.06f * Hook, -0.02f, 0.58f - 0.12f * Hook, 15 + 50 * Hook, 80),
            RightBlade = new(-4 - 55 * Hook, 2 + 68 * Rise),
            LeftHand = Hand.At(-0.2f, -0.1f, 0.2f, 0, 40),
            Travel = new(0, Step),
        };
        var through = hit with
        {
            HipOffset = hit.HipOffset + new Vector3(0, -0.012f, 0.02f),
            Chest = hit.Chest with { Turn = hit.Chest.Turn - 10 - 8 * Hook, Lean = hit.Chest.Lean + 3 },
            RightHand = hit.RightHand with { Yaw = hit.RightHand.Yaw - 8 - 30 * Hook, Out = hit.RightHand.Out - 0.02f, Up = hit.RightHand.Up + 0.08f * Rise },
            RightBlade = hit.RightBlade with { Yaw = hit.RightBlade.Yaw - 30 * Hook },
        };
        var back = Stance.Lerp(through, guard.Moved(Step), 0.55f);
        // Mirroring comes after all four poses are built, because each derives from the one
        // before.
        if (IsLeft)
        {
            draw = draw.Mirrored;
            hit = hit.Mirrored;
            through = through.Mirrored;
            back = back.Mirrored;
        }
        // Undoes the mirroring of the feet, which must still stand where the previous stance left
        // them. LeanBack reads them, so it has to follow.
        draw = draw with { RightFoot = from.RightFoot, LeftFoot = from.LeftFoot, Travel = default };
        if (Power > 1.35f && Leap <= 0)
            draw = LeanBack(draw);
        (hit, through, back) = (Stand(hit), Stand(through), Stand(back));
        // Used only when Leap is above 0. A Leap of 0.5 lifts the hips by 0.5 and the feet to 0.4
        // and 0.6.
        var flight = Stance.Lerp(draw, hit, 0.35f).Moved(Step * 0.2f);
        flight = flight with
        {
            HipOffset = flight.HipOffset + new Vector3(0, Leap, 0),
            RightFoot = flight.RightFoot with { Up = Leap * 0.8f, Heel = 50 },
            LeftFoot = flight.LeftFoot with { Up = Leap * 1.2f, Heel = 15 },
        };
        // The second value is the recovery stance with the step taken out, so that a following
        // attack can start from it at zero travel.
        return (
            [
                (0, from),
                (length * 0.22f, draw),
                .. Leap > 0 ? new[] { (length * 0.3f, flight) } : [],
                (length * 0.37f, hit),
                (length * 0.46f, through),
                (length * 0.66f, back),
                (length, guard.Moved(Step)),
            ],
            back.Moved(-Step)
        );

        Stance Stand(Stance stance) => stance with { RightFoot = feet.Right, LeftFoot = feet.Left, Travel = new(0, Step) };
    }
}
