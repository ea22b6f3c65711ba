/*
 * Roughens a sculpted body with holes, boils, bared ribs and dirt, then carries the blood through
 * to the clothes. AddToBody must run before AddToClothes, because it fills the list of wound
 * places that the clothes are stained from. Places on the body come from a joint-to-joint axis, a
 * random direction around it and, for wounds and boils, a ray cast back onto the surface. One
 * seeded random stream feeds all of this, so the order of the steps is part of the result.
 */
namespace GreyBastion.Art;

/// <summary>Adds a zombie's wounds, exposed ribs, boils and stains to a body.</summary>
internal sealed class ZombieWounds
{
    private readonly Sculpture sculpture;
    private readonly Decay decay;
    private readonly Vector3[] rest;
    private readonly float scale;
    private readonly BodyRecipe recipe;
    /// <summary>
    /// Seeded from the decay, so equal seeds and settings repeat the same wounds. Adding, dropping
    /// or reordering a draw shifts everything drawn after it.
    /// </summary>
    private readonly Random random;
    /// <summary>
    /// Holds the wounds and the rib opening, but no boils, so boils leave no stain on the clothes.
    /// </summary>
    private readonly List<(Vector3 Place, float Size)> wounds = [];

    public ZombieWounds(Sculpture sculpture, Skeleton skeleton, BodyRecipe recipe, Decay decay)
    {
        (this.sculpture, this.recipe, this.decay) = (sculpture, recipe, decay);
        (rest, scale, random) = (skeleton.Rest, Proportions.Scale(recipe), new(decay.Seed));
    }

    // A low-detail mesh has few vertices, and the face needs them more.
    private int WoundDetail => sculpture.MinStrokeSize > 0 ? 1 : 2;

    /// <summary>Adds wounds to the body, in the current layer.</summary>
    public void AddToBody()
    {
        // The hump goes first because the rays below are cast against the sculpture as it stands;
        // flesh added later could bury a wound.
        if (decay.Hump > 0)
            Hump();
        for (var i = 0; i < decay.Wounds; i++)
        {
            var (joint, axis) = RandomBodyPart(i);
            var look = axis.Outward((float)random.NextDouble() * 360);
            var from = axis.At(0.2f + (float)random.NextDouble() * 0.6f);
            // The ray starts well outside the body and runs back towards the axis, so it meets the
            // outer surface. A start inside the flesh would not.
            var at = sculpture.Raycast(from + look * 0.45f * scale, -look);
            var size = (0.022f + (float)random.NextDouble() * 0.028f) * scale;
            Wound(joint, at, look, size);
            wounds.Add((at, size));
        }
        Boils();
        // An even seed opens the side of positive x, an odd one the other. This takes no random
        // draw.
        if (decay.Ribs)
            Ribs(decay.Seed % 2 == 0 ? 1 : -1);
        var dirt = recipe.Skin.Times(new(0.45f, 0.42f, 0.36f));
        for (var i = 0; i < 7; i++)
        {
            // Starting at 3 gives the seven stains the order belly, leg, chest, forearm, upper
            // arm, belly, leg.
            var (_, axis) = RandomBodyPart(i + 3);
            var at = axis.At((float)random.NextDouble()) + axis.Outward((float)random.NextDouble() * 360) * axis.MaxRadius * 0.4f;
            sculpture.Tint(dirt, at, at + axis.Direction * 0.05f * scale, (0.05f + (float)random.NextDouble() * 0.05f) * scale, 0.55f, 0.7f, 1, 0, Grain.Skin);
        }
    }

    /// <summary>Adds blood and dirt to the clothes, over the wounds and below the mouth.</summary>
    public void AddToClothes(int firstLayer)
    {
        // Stains each layer from firstLayer up to the last one present, so the clothes must
        // already be sculpted. With no such layer nothing happens.
        for (var layer = firstLayer; layer < sculpture.Layers.Count; layer++)
        {
            // The stain is wider than its wound and runs downwards: a wound of size 0.03 gives a
            // radius of 0.078 and a run of 0.066.
            foreach (var (place, size) in wounds)
                sculpture.Tint(Decay.Blood.Albedo, place, place - new Vector3(0, size * 2.2f, 0), size * 2.6f, 0.95f, 0.45f, 1.6f, layer);
            var chest = rest[Humanoid.Neck] + new Vector3(0, -0.05f, 0.09f) * scale;
            sculpture.Tint(Decay.Blood.Albedo, chest, chest - new Vector3(0.02f, 0.14f, 0) * scale, 0.085f * scale, 0.85f, 0.45f, 1.3f, layer);
            var mud = Colour.Hex(0x2A2218);
            foreach (var side in ClothingBuilder.Sides)
                sculpture.Tint(
                    mud,
                    rest[ClothingBuilder.On(side, Humanoid.RightFoot)],
                    rest[ClothingBuilder.On(side, Humanoid.RightLeg)] - new Vector3(0, 0.06f, 0) * scale,
                    0.15f * scale,
                    0.65f,
                    0.9f,
                    1.2f,
                    layer
                );
        }
    }

    // A hump of muscle on back and shoulders.
    private void Hump()
    {
        // Multiplies the thickness of the strokes but not their places, so a larger hump swells
        // where it is instead of moving away from the skeleton.
        var by = decay.Hump * scale;
        var flesh = new Brush(BodySculptor.Skin(recipe), Humanoid.Spine1, 0.07f);
        sculpture.Ball(flesh, rest[Humanoid.Spine1] + new Vector3(0, 0.1f, -0.07f) * scale, new Vector3(0.22f, 0.15f, 0.12f) * by);
        foreach (var side in ClothingBuilder.Sides)
        {
            var arm = rest[ClothingBuilder.On(side, Humanoid.RightArm)];
            sculpture.Cone(
                flesh,
                rest[Humanoid.Neck] + new Vector3(0.05f * side, 0, -0.03f) * scale,
                Vector3.Lerp(rest[Humanoid.Neck], arm, 0.85f) + new Vector3(0, 0.02f, -0.01f) * scale,
                0.075f * by,
                0.085f * by
            );
            sculpture.Ball(
                flesh with
                {
                    Blend = 0.03f,
                },
                rest[Humanoid.Spine1] + new Vector3(0.1f * side, 0.035f, 0.075f) * scale,
                new Vector3(0.115f, 0.075f, 0.06f) * by
            );
            sculpture.Cone(
                flesh,
                rest[Humanoid.Spine1] + new Vector3(0.17f * side, 0.05f, -0.03f) * scale,
                rest[Humanoid.Spine] + new Vector3(0.11f * side, 0, -0.02f) * scale,
                0.07f * by,
                0.06f * by
            );
        }
    }

    /// <summary>
    /// Two of every three boils are steered to the torso. The third uses its own index, so boil 2
    /// lands on an upper arm, 11 on a forearm and 14 on a leg, while 5 and 8 reach the torso as
    /// well.
    /// </summary>
    private void Boils()
    {
        for (var i = 0; i < decay.Boils; i++)
        {
            var (joint, axis) = RandomBodyPart(
                i % 3 == 0 ? 0
                : i % 3 == 1 ? 3
                : i
            );
            var look = axis.Outward((float)random.NextDouble() * 360);
            var from = axis.At(0.1f + (float)random.NextDouble() * 0.8f);
            var at = sculpture.Raycast(from + look * 0.6f * scale, -look);
            // Multiplying two draws favours small values: sizes run from 0.014 to 0.059 before
            // scaling but average about 0.025, so large boils are rare.
            var size = (0.014f + (float)(random.NextDouble() * random.NextDouble()) * 0.045f) * scale;
            var skin = new Brush(BodySculptor.Skin(recipe), joint, 0.02f, 1);
            sculpture.Ball(skin, at - look * size * 0.25f, size * 1.15f);
            // The coloured head reaches 1.22 sizes above the skin and the mound under it 0.9, so
            // the head shows through the top.
            sculpture.Ball(new(new(decay.Eyes.Mix(Colour.Hex(0xC8C060), 0.5f), 0.25f, 0, 0.35f), joint, 0.004f, 2), at + look * size * 0.42f, size * 0.8f);
            sculpture.Tint(Decay.Blood.Albedo, at, at, size * 2.6f, 0.6f, 0.5f, 1, 0, Grain.Skin);
        }
    }

    /// <summary>
    /// The number picks the part, and chance picks the side alone. The side is drawn even for the
    /// torso, which ignores it, so each call takes one draw from the stream. Numbers must not be
    /// negative, or they may fall through to the leg.
    /// </summary>
    private (int Joint, BodyAxis Core) RandomBodyPart(int number)
    {
        var side = random.Next(2) * 2 - 1;
        var joint = (number % 5) switch
        {
            0 => Humanoid.Spine1,
            1 => ClothingBuilder.On(side, Humanoid.RightForeArm),
            2 => ClothingBuilder.On(side, Humanoid.RightArm),
            3 => Humanoid.Spine,
            _ => ClothingBuilder.On(side, Humanoid.RightLeg),
        };
        // Both spine joints share one axis from lower back to neck. A limb's axis ends at joint +
        // 1, which relies on the joint numbers running down the limb.
        return (
            joint,
            joint is Humanoid.Spine or Humanoid.Spine1
                ? new(rest[Humanoid.LowerBack], rest[Humanoid.Neck], joint, 1, 0.2f * scale)
                : new(rest[joint], rest[joint + 1], joint, side, 0.08f * scale)
        );
    }

    private void Wound(int joint, Vector3 at, Vector3 look, float size)
    {
        var turn = HardSurfaceBuilder.RotationBetween(Vector3.UnitZ, look);
        var brush = new Brush(Decay.Flesh, joint, 0.006f, WoundDetail);
        // Paint reaches 0.8 sizes deep and the cut below 0.4, since its 0.75 radius is centred
        // 0.35 outside. The walls of the hole therefore lie within painted flesh.
        sculpture.Ball(brush with { Mode = StrokeMode.Paint }, at, new Vector3(size * 1.15f, size * 0.8f, size * 0.8f), turn);
        sculpture.Ball(brush.Cutting, at + look * size * 0.35f, new Vector3(size, size * 0.66f, size * 0.75f), turn);
        sculpture.Tint(Decay.Blood.Albedo, at, at - new Vector3(0, size * 1.5f, 0), size * 2.4f, 0.9f, 0.4f, 1, 0, Grain.Skin);
    }

    private void Ribs(int side)
    {
        var spine = rest[Humanoid.Spine];
        var girth =
            scale
            * (1 + recipe.Shape.By(BodyShape.UpperWeight, 0.15f) + recipe.Shape.By(BodyShape.UpperMuscle, 0.05f) + recipe.Shape.By(BodyShape.Waist, 0.05f));
        // Width and depth follow the body's girth while height follows scale alone, so the opening
        // and the ribs stay at the surface of a broad body without growing taller.
        var build = new Vector3(girth, scale, girth);
        var middle = spine + new Vector3(0.125f * side, 0.07f, 0.055f) * build;
        var brush = new Brush(Decay.Blood, Humanoid.Spine, 0.006f, WoundDetail);
        sculpture.Ball(brush with { Mode = StrokeMode.Paint }, middle, new Vector3(0.075f, 0.095f, 0.1f) * build);
        sculpture.Ball(brush.Cutting, middle + new Vector3(0.02f * side, 0, 0.02f) * build, new Vector3(0.062f, 0.082f, 0.085f) * build);
        var fit = new GearBuilder(sculpture, rest, scale);
        // One buffer is refilled for each rib; allocating inside the loop would take more stack on
        // every pass.
        Span<Vector3> line = stackalloc Vector3[6];
        for (var i = 0; i < 5; i++)
        {
            for (var step = 0; step < 6; step++)
            {
                // Six points run from -10 to 110 degrees in steps of 24, where 0 is straight ahead
                // and 90 the side. Each rib thus starts just past the middle and wraps round
                // behind the flank.
                var (sin, cos) = MathF.SinCos((-10 + step * 24) * MathF.PI / 180);
                line[step] = spine + new Vector3(sin * 0.128f * side, 0.005f + i * 0.031f + cos * 0.012f, cos * 0.094f) * build;
            }
            fit.Tube(Humanoid.Spine, Decay.Bone, line, [0.0075f, 0.0085f, 0.0085f, 0.0085f, 0.0085f, 0.0075f], 6);
        }
        wounds.Add((middle, 0.05f * scale));
    }
}
