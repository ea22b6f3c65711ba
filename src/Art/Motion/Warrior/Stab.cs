/*
 * Builds the key stances of a thrust that steps forward, with separate poses for one hand, two
 * hands and a long shaft. BuildKeys derives draw from the style's guard, hit from draw, and both
 * press and rest from hit, so whatever a stance leaves unset comes from its source. The keys then
 * run from the given stance through these to the guard, one Step further on.
 */
namespace GreyBastion.Art;

/// <summary>A straight thrust with the body's weight behind it.</summary>
internal sealed record Stab : IAttackMove
{
    /// <summary>The blade's direction at the hit.</summary>
    public AimAngles HitAim { get; init; } = new(-2, -2);

    /// <inheritdoc cref="Slash.Power"/>
    public float Power { get; init; } = 1;

    /// <inheritdoc cref="Slash.Step"/>
    public float Step { get; init; } = 0.5f;

    /// <inheritdoc cref="Slash.RightLeads"/>
    public bool RightLeads { get; init; }

    /// <inheritdoc cref="Slash.Height"/>
    public float Height { get; init; } = -0.12f;

    /// <inheritdoc/>
    public (List<(float At, Stance Stance)> Keys, Stance End) BuildKeys(FightingStyle style, Stance from, float length)
    {
        var guard = style.Guard;
        var isTwoHanded = guard.Grip > 0.5f;
        // A shaft held with the left hand in front passes the right hip, and the left shoulder stays forward.
        var isShaft = isTwoHanded && guard.GripOffset > 0;
        var feet = Footwork.StepForward(from, Step, RightLeads);
        // The blade already points within a few degrees of the hit, by default (-6, 3) against
        // (-2, -2), so the strike drives the point forward rather than sweeping it round.
        var draw = guard with
        {
            HipOffset = new(0.04f, guard.HipOffset.Y - 0.07f - 0.04f * Power, -0.13f - 0.05f * Power),
            Hips = new(38, 4, -5),
            Chest = new(isTwoHanded ? 56 : 70, 10, 14),
            Head = new(0, 4),
            RightFoot = from.RightFoot,
            LeftFoot = from.LeftFoot,
            RightHand = isTwoHanded ? Hand.At(0.26f, -0.26f, -0.02f, 10) : Hand.At(0.32f, -0.2f, 0.02f, 20),
            RightBlade = new(HitAim.Yaw - 4, HitAim.Up + 5),
            LeftHand = isTwoHanded ? guard.LeftHand : Hand.At(-0.08f, -0.06f, 0.48f, 5, 40),
        };
        if (Power > 1.45f)
        {
            // The strongest thrust is loaded on the back foot, with the front knee up.
            var lifted = new Foot(RightLeads ? 0.1f : -0.1f, 0.2f, RightLeads ? 8 : -8, 0.28f, 22);
            // The hips sit back over the standing foot: with its Z at -0.2 they go to -0.19. Only
            // the draw keys show the raised knee, because hit sets its own hips, chest and feet.
            draw = draw with
            {
                HipOffset = new(0.03f, -0.07f, (RightLeads ? from.LeftFoot.Z : from.RightFoot.Z) * 0.7f - 0.05f),
                Chest = draw.Chest with { Lean = -8 },
                RightFoot = RightLeads ? lifted : from.RightFoot,
                LeftFoot = RightLeads ? from.LeftFoot : lifted,
            };
        }
        // The chest's turn supplies much of the drive: one-handed it goes from 70 to -50,
        // two-handed from 56 to -16, and with a shaft only to 22, which leaves the left shoulder
        // in front.
        var hit = draw with
        {
            HipOffset = new(-0.02f, guard.HipOffset.Y - 0.13f - 0.09f * Power, Step + 0.14f),
            Hips = new(isShaft ? 12 : -14, 20),
            Chest = new(
                isShaft ? 22
                    : isTwoHanded ? -16
                    : -50,
                24 + 8 * Power,
                -8
            ),
            RightFoot = feet.Right,
            LeftFoot = feet.Left,
            RightHand = isShaft ? Hand.At(0.19f, Height - 0.08f, 0.36f) : new(isTwoHanded ? 6 : 2, Height, isTwoHanded ? 0.42f : 0.6f),
            RightBlade = isShaft ? HitAim with { Yaw = HitAim.Yaw - 6 } : HitAim,
            Mouth = 0.35f * Power,
            GripOffset = style.HitGripOffset,
            LeftHand = isTwoHanded ? guard.LeftHand : Hand.At(-0.44f, -0.12f, -0.26f, 25, 60),
            Travel = new(0, Step),
        };
        var press = hit with { HipOffset = hit.HipOffset + new Vector3(0, -0.015f, 0.025f), Chest = hit.Chest with { Lean = hit.Chest.Lean + 4 } };
        // Starts from hit, not press, so the feet, Travel, blade direction and grip offset stay as
        // they were at the hit while the body rises and the hand draws back.
        var rest = hit with
        {
            HipOffset = new(0, guard.HipOffset.Y - 0.04f, Step),
            Hips = new(isShaft ? 22 : 6, 6),
            Chest = new(
                isShaft ? 30
                    : isTwoHanded ? 8
                    : -8,
                9
            ),
            RightHand = isTwoHanded ? Hand.At(isShaft ? 0.22f : 0.16f, -0.26f, 0.2f) : Hand.At(0.14f, -0.22f, 0.38f),
        };
        // Times are shares of the length and rise through the list. The second draw key sinks
        // slightly back, so the pause isn't frozen, and the strike then takes just 10% of the
        // length. End is rest with the step taken back out.
        return (
            [
                (0, from),
                (length * 0.22f, draw),
                (length * 0.28f, draw with { HipOffset = draw.HipOffset - new Vector3(0, 0.01f, 0.015f) }),
                (length * 0.38f, hit),
                (length * 0.48f, press),
                (length * 0.66f, rest),
                (length, guard.Moved(Step)),
            ],
            rest.Moved(-Step)
        );
    }
}
