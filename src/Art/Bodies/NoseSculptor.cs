/*
 * Builds a nose from overlapping soft strokes: a bridge swept downwards, a ball for the tip, a
 * cone between the nostrils and a ball for each wing, with tints darkening the underside. The
 * recipe's nose settings are first turned into a few shared offsets, and every stroke adds its own
 * share of them, so the pieces move together. A change to one stroke's share can pull it away from
 * its neighbours.
 */
namespace GreyBastion.Art;

/// <summary>Sculpts the noses of the dead. A living one is a part of its face's surface.</summary>
internal sealed class NoseSculptor
{
    private readonly Sculpture sculpture;
    private readonly HeadFrame head;
    private readonly BodyRecipe recipe;
    private readonly bool female;
    private readonly Brush fine;
    private readonly float size;

    public NoseSculptor(Sculpture sculpture, HeadFrame head, Brush fine)
    {
        (this.sculpture, this.head, this.fine, recipe, female, size) = (sculpture, head, fine, head.Recipe, head.Female, head.Size);
    }

    public void Sculpt()
    {
        var big = (female ? 0.76f : 0.98f) * (1 + head.By(BodyShape.NoseSize, 0.18f));
        // Contains big, so a larger nose is also a wider one, up to the cap of 1.35.
        var wide = MathF.Min(1.35f, big * (1 + head.By(BodyShape.NoseWidth, 0.22f)));
        var up = head.By(BodyShape.NosePosition, 0.0045f) + 0.002f;
        // Taking the larger value gives a raised setting the reach 0.009 and a lowered one only
        // 0.0055.
        var forward = MathF.Max(head.By(BodyShape.NosePronounced, 0.009f), head.By(BodyShape.NosePronounced, 0.0055f)) - (female ? 0.0062f : 0.0036f);
        var tip = head.By(BodyShape.NoseInclination, 0.004f) + (female ? 0.0015f : 0);
        var hump = head.By(BodyShape.NoseCurve, 0.0055f) + (female ? -0.0012f : 0.0003f);
        var flat = head.By(BodyShape.NoseFlatten, 0.006f);
        // The shares of up grow from 0 through 0.3 and 0.6 to 1, so the root stays between the
        // brows while the tip moves.
        sculpture.Sweep(
            fine with
            {
                Blend = 0.012f,
            },
            Vector3.UnitX,
            new(head.At(0, 0.11f, 0.073f - flat * 0.5f), 0.0045f * wide * size, 0.0062f * size),
            Bridge(0.097f + up * 0.3f, 0.0778f, hump * 0.3f - flat + forward * 0.15f, 0.005f, 0.0066f),
            Bridge(0.0855f + up * 0.6f, 0.0842f, hump - flat + forward * 0.45f, 0.0055f, 0.007f),
            Bridge(0.0735f + up + tip * 0.6f, 0.0912f, forward - flat * 0.3f, 0.0066f, 0.0072f)
        );
        sculpture.Ball(
            fine with
            {
                Blend = 0.009f,
            },
            head.At(0, 0.0652f + up + tip, 0.0958f + forward),
            head.Radii(0.0084f * wide, 0.0082f * big, 0.0086f * big)
        );
        // The column between the nostrils.
        sculpture.Cone(
            fine with
            {
                Blend = 0.005f,
            },
            head.At(0, 0.0618f + up + tip * 0.9f, 0.097f + forward * 0.9f),
            head.At(0, 0.0605f + up + tip * 0.7f, 0.0855f + forward * 0.4f),
            0.0048f * big * size,
            0.0036f * big * size
        );
        // Shared by the tint under the tip and by both nostrils, which mirror its X.
        var below = new Vector3(0.0062f * wide, 0.0585f + up + tip * 0.75f, 0.0915f + forward * 0.8f);
        sculpture.Tint(
            recipe.Skin.Times(new(0.62f, 0.48f, 0.46f)),
            head.At(-below.X, below.Y, below.Z),
            head.At(below.X, below.Y, below.Z),
            0.006f * big * size,
            female ? 0.3f : 0.5f,
            -1,
            1.4f,
            0,
            Grain.Skin
        );
        foreach (var x in HeadFrame.Sides)
        {
            // A protruding wing moves less but grows deeper: at forward 0.005 it shifts by 0.002
            // and gains 0.0025, so its back stays in the face.
            sculpture.Ball(
                fine with
                {
                    Blend = 0.011f,
                },
                head.At(0.0106f * wide * x, 0.063f + up + tip * 0.6f, 0.0852f + forward * (forward > 0 ? 0.4f : 0.7f)),
                head.Radii(0.0054f * wide, 0.0064f * big, 0.0083f * big + MathF.Max(0, forward) * 0.5f),
                Quaternion.CreateFromAxisAngle(Vector3.UnitY, 0.35f * x)
            );
            var shadow = recipe.Skin.Times(new(0.4f, 0.27f, 0.25f));
            var nostril = head.At(below.X * x, below.Y, below.Z);
            // Both ends are the same point, which makes the tint a round spot.
            sculpture.Tint(shadow, nostril, nostril, 0.0048f * big * size, 0.9f, -1, 1.6f, 0, Grain.Skin);
        }

        // A protruding nose is made deeper, or a gap would open behind it.
        SweepSection Bridge(float y, float z, float ahead, float across, float deep)
        {
            // With ahead 0.004, deeper is 0.0026: the centre moves 0.0014, the front the full
            // 0.004, and the back goes 0.0012 inwards. A negative ahead just shifts the section.
            var deeper = MathF.Max(0, ahead) * 0.65f;
            return new(head.At(0, y, z + ahead - deeper), across * wide * size, (deep + deeper) * size);
        }
    }
}
