/*
 * Turns a kick into timed key stances and the events that switch the leg's hitbox. BuildKeys
 * derives the lifted knee from the guard, the strike from the lifted knee, and the landing from
 * the guard again, which brings back the grip that the kick released. Positions are measured from
 * where the kick began, so the end stance is moved back by Step before the next attack uses it.
 */
namespace GreyBastion.Art;

/// <summary>A kick: the knee lifts, the foot extends and lands in a step forward.</summary>
/// <param name="IsRoundhouse">Whether it is a roundhouse kick instead of a front kick.</param>
internal sealed record Kick(bool IsRoundhouse = false) : IAttackMove
{
    /// <inheritdoc cref="Slash.Step"/>
    public float Step { get; init; } = 0.45f;

    /// <summary>How high the foot lands.</summary>
    public float Height { get; init; } = 0.95f;

    /// <inheritdoc/>
    public ClipEvent[] Events(FightingStyle style) =>
        [new(0.3f, AnimationEvent.EnableRightLegDetector), new(0.33f, AnimationEvent.PunchSound), new(0.5f, AnimationEvent.DisableLegDetector)];

    /// <inheritdoc/>
    public (List<(float At, Stance Stance)> Keys, Stance End) BuildKeys(FightingStyle style, Stance from, float length)
    {
        var guard = style.Guard;
        // All three stances share this planted foot, so it doesn't slide while the body passes
        // over it. Its third value is -20, or -60 for a roundhouse.
        var stand = new Foot(-0.1f, 0.2f, -20 - (IsRoundhouse ? 40 : 0));
        // The blade's choice has to read the guard's grip, because this stance sets its own to 0.
        var up = guard with
        {
            HipOffset = new(-0.08f, 0.0f, 0.12f),
            Hips = new(IsRoundhouse ? 20 : 12, -8, IsRoundhouse ? -14 : -4),
            Chest = new(IsRoundhouse ? 30 : 20, -4, -8),
            RightFoot = IsRoundhouse ? new(0.34f, 0.1f, 30, 0.62f, 40) : new(0.1f, 0.3f, 4, 0.62f, 25),
            LeftFoot = stand,
            RightHand = Hand.At(0.26f, -0.2f, 0.22f, 0, 40),
            LeftHand = Hand.At(-0.14f, -0.08f, 0.3f, 0, 40),
            // A gun is held in one hand, clear of the leg.
            RightBlade = guard.Grip > 0.5f ? new(12, 20) : guard.RightBlade,
            Grip = 0,
            Travel = new(0, 0.08f),
        };
        var hit = up with
        {
            HipOffset = new(-0.06f, 0.01f, 0.28f),
            Hips = new(IsRoundhouse ? -38 : -10, -20, IsRoundhouse ? -26 : -4),
            Chest = new(IsRoundhouse ? -10 : -4, -22, IsRoundhouse ? -26 : -6),
            Head = new(0, -4),
            RightFoot = IsRoundhouse ? new(0.02f, 1.02f, -50, Height, 30) : new(0.04f, 1.04f, 0, Height, -55),
            RightHand = Hand.At(0.4f, -0.24f, -0.08f, 0, 40),
            LeftHand = Hand.At(-0.24f, -0.1f, 0.24f, 0, 40),
            Travel = new(0, Step * 0.5f),
        };
        // The hips arrive at Step and the right foot lands 0.24 beyond them, at 0.69 by default.
        var land = guard with
        {
            HipOffset = new(0.02f, guard.HipOffset.Y - 0.05f, Step),
            Hips = new(-16, 8),
            Chest = new(-10, 12),
            RightFoot = new(0.12f, Step + 0.24f, 6),
            LeftFoot = stand,
            Travel = new(0, Step),
        };
        // The strike is held from 38% to 47% with a slight forward drift, inside the hitbox's
        // window of 30% to 50%. The next attack starts from the landing, not from the guard of the
        // last key.
        return (
            [
                (0, from),
                (length * 0.26f, up),
                (length * 0.38f, hit),
                (length * 0.47f, hit with { HipOffset = hit.HipOffset + new Vector3(0, 0, 0.02f) }),
                (length * 0.7f, land),
                (length, guard.Moved(Step)),
            ],
            land.Moved(-Step)
        );
    }
}
