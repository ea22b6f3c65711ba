namespace GreyBastion.Art;

/// <summary>Gloves.</summary>
internal sealed partial class ClothingBuilder
{
    /// <summary>Gloves; without fingers if wished.</summary>
    public void Gloves(Surface leather, bool fingers, Surface? cuff = null, float up = 0.14f, float thickness = 0.003f)
    {
        var pad = leather.Tone(leather.Albedo.G < 0.1f ? 1.7f : 0.7f);
        Coat(
            leather,
            thickness,
            0,
            Humanoid.RightHand,
            keep =>
            {
                foreach (var side in Sides)
                {
                    var (elbow, hand, knuckles) = (
                        rest[On(side, Humanoid.RightForeArm)],
                        rest[On(side, Humanoid.RightHand)],
                        rest[On(side, Humanoid.RightFingers)]
                    );
                    var end = fingers ? knuckles + (knuckles - hand) * 1.6f : knuckles + (knuckles - hand) * 0.28f;
                    Along(keep with { Joint = On(side, Humanoid.RightHand), Blend = 0.003f, Detail = 2 }, Vector3.Lerp(hand, elbow, up), end, 0, 0.17f);
                    if (Sculpture.IsCloseUp)
                        PadKnuckles(new(pad, On(side, Humanoid.RightHand), 0.004f, 2), side, hand, knuckles);
                }
            }
        );
        foreach (var side in Sides)
        {
            Sleeve(side, 2 - up + 0.03f, 0.03f, 0.0075f, cuff ?? pad);
            if (IsRough)
                continue;
            // A strap around the wrist, and a sewn pad on the back of the hand.
            Sleeve(side, 1.985f, 0.014f, 0.0045f, leather.Tone(0.6f));
            var (arm, back) = (Fit.Limb(On(side, Humanoid.RightForeArm), side, 0.08f), Fit.Limb(On(side, Humanoid.RightHand), side, 0.07f));
            Fit.Plate(arm, (84, 13), (0.95f, 1.02f), 0.0065f, Fabric.Steel(), null, (3, 2));
            Fit.Plate(back, (88, 46), (0.16f, 0.8f), 0.0022f, pad, static (u, v) => new(u * (0.75f + 0.25f * v), v, 0), (6, 4), leather.Tone(0.6f));
        }
    }

    /// <summary>What wounds are bound with.</summary>
    public static readonly Surface Bandages = Fabric.Cloth(0xC4B89E);

    /// <summary>A strip of cloth that is wound around the forearm.</summary>
    public void Bandage(int side)
    {
        for (var i = 0; i < 6 && !IsRough; i++)
            Fit.Band(
                Fit.Limb(On(side, Humanoid.RightForeArm), side, 0.08f),
                0.62f + i * 0.072f,
                0.026f,
                0.0016f + i % 2 * 0.0009f,
                Bandages,
                new(i % 2 == 0 ? 9 : -7, 5 - i * 2),
                14
            );
    }

    // Pads on the back of a glove, one for each finger.
    private void PadKnuckles(Brush leather, int side, Vector3 hand, Vector3 knuckles)
    {
        var along = Vector3.Normalize(knuckles - hand);
        var (size, back) = (Vector3.Distance(knuckles, hand) / 0.085f, Vector3.Normalize(Vector3.Cross(Vector3.UnitZ, along)) * side);
        foreach (var place in (ReadOnlySpan<float>)[0.029f, 0.0105f, -0.0085f, -0.026f])
        {
            var at = knuckles + (Vector3.UnitZ * place * (Female ? 0.88f : 1) + back * 0.0125f - along * 0.005f) * size;
            Sculpture.Cone(leather, at, at - (along * 0.02f + back * 0.0005f) * size, 0.0068f * size, 0.0055f * size);
        }
    }
}
