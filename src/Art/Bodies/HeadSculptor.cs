/*
 * Builds one head from a body recipe by sending strokes, tints, box parts and strands to a shared
 * Sculpture. Sculpt drives it: it lays down the mass of the head, adds eyes, ears and nose, tints
 * the skin, then finishes mouth, lids, brows and marks. A recipe with Decay takes a separate path
 * for skull, nose and mouth. Positions are written in unscaled head units and placed by the
 * HeadFrame, while radii are scaled here. Order matters, because folds, freckles, scars and soft
 * brows measure the surface as it stands and are laid onto it.
 */
namespace GreyBastion.Art;

/// <summary>Sculpts a head and face, into the current layer.</summary>
internal sealed class HeadSculptor
{
    private readonly Sculpture sculpture;
    /// <summary>
    /// The head joint in the rest pose. Points from At are already offset by it, so SoftBrows has
    /// to subtract it before mirroring and add it again afterwards.
    /// </summary>
    private readonly Vector3 origin;
    private readonly BodyRecipe recipe;
    private readonly FacePreset face;
    private readonly HeadFrame frame;
    private readonly bool female;
    /// <summary>
    /// The same values as the frame's, from the same static methods. They are for radii and small
    /// offsets, which do not pass through At and would otherwise keep their size while the head
    /// grows.
    /// </summary>
    private readonly float size,
        width;
    private readonly Surface skin;
    /// <summary>
    /// Both are bound to the head joint and the body's skin. Strokes derive from them using "with",
    /// so a change here reaches nearly the whole head; parts that must follow the mouth switch to
    /// the jaw joint themselves.
    /// </summary>
    private readonly Brush flesh,
        fine;

    public HeadSculptor(Sculpture sculpture, Skeleton skeleton, BodyRecipe recipe)
    {
        (this.sculpture, this.recipe, female) = (sculpture, recipe, recipe.Female);
        // The frame has to exist before the next line, which takes the face preset from it, so
        // sliders and preset offsets are summed from one source.
        frame = new(skeleton, recipe);
        face = frame.Face;
        origin = skeleton.Rest[Humanoid.Head];
        size = Size(recipe);
        width = Width(recipe);
        skin = BodySculptor.Skin(recipe);
        flesh = new(skin, Humanoid.Head, 0.03f, 2);
        fine = flesh with { Detail = 4, Blend = 0.008f };
    }

    /// <summary>The head's scale; it grows less than the body does.</summary>
    public static float Size(BodyRecipe recipe) =>
        (recipe.Female ? 1.125f : 1.165f)
        * (1 + recipe.Shape.By(BodyShape.HeadSize, 0.12f) + recipe.Shape.By(BodyShape.Height, 0.05f))
        * MathF.Pow(recipe.Size, 0.72f);

    /// <summary>The head's width relative to its height.</summary>
    public static float Width(BodyRecipe recipe) =>
        (recipe.Female ? 0.925f : 0.895f)
        + recipe.Shape.By(BodyShape.HeadWidth, 0.13f)
        + FacePreset.Of(recipe.Female, recipe.Head).By(BodyShape.HeadWidth) * 0.13f;

    // A point on the head, relative to the head joint.
    private Vector3 At(float x, float y, float z) => frame.At(x, y, z);

    // The sum of a slider and the face preset's offset.
    private float By(BodyShape value, float amount) => frame.By(value, amount);

    /// <summary>
    /// The mass of the head comes first because the later steps cut into it, paint it or measure
    /// it. Moving Folds, Brows, Freckles or Scar ahead of it would leave them without a face to
    /// land on.
    /// </summary>
    public void Sculpt()
    {
        if (recipe.Decay == null)
        {
            // The cranium and forehead of a living head are two balls, and FaceSurface shapes the
            // face over them. A decayed head gets everything from Skull instead.
            Ball(flesh, At(0, 0.13f, -0.013f), 0.0765f, 0.081f, 0.091f);
            Ball(flesh with { Blend = 0.03f }, At(0, 0.152f, 0.018f), 0.053f, 0.048f, 0.054f);
            FaceSurface.Sculpt(sculpture, frame, flesh);
            // Soft flesh fills the corner between jaw and neck.
            var (rise, wide) = (
                (female ? 0.023f : 0.02f) - By(BodyShape.MandibleSize, 0.007f),
                MathF.Min(1, (female ? 0.7f : 0.85f) + By(BodyShape.JawsSize, 0.08f))
            );
            // A cone on each side runs from under the jaw inwards, down and forwards. Since wide
            // is capped at 1, broad jaws cannot push it beyond 0.033 from the middle; a woman with
            // no jaw offset gets 0.033 * 0.7 = 0.0231.
            foreach (var x in HeadFrame.Sides)
                sculpture.Cone(
                    flesh with
                    {
                        Blend = 0.02f,
                    },
                    At(0.033f * wide * x, 0.013f + rise, -0.003f),
                    At(0.012f * wide * x, -0.007f + rise, 0.025f),
                    (female ? 0.0082f : 0.0095f) * size,
                    (female ? 0.0082f : 0.0098f) * size
                );
        }
        else
            Skull();
        // One EyeShape is shared by the eyes here and the lids further down, so that they fit each
        // other.
        var eye = new EyeShape(frame);
        new EyeSculptor(sculpture, frame, eye, fine).Sculpt();
        foreach (var side in HeadFrame.Sides)
            Ear(side);
        // Skull leaves out the nose, so a decayed head needs one sculpted. A living face already
        // has its nose from FaceSurface and lacks just the nostrils.
        if (recipe.Decay != null)
            new NoseSculptor(sculpture, frame, fine).Sculpt();
        else
            Nostrils();
        // At age 0 the grooves would have no radius and their tint no strength, so the step is
        // skipped. It follows the nose because the folds beside it are measured on the finished
        // surface.
        if (face.Age > 0 && recipe.Decay == null && sculpture.IsCloseUp)
            Folds();
        Complexion();
        if (recipe.Decay is { } decay)
            ZombieMouth(decay);
        else
        {
            // Lips would show through a mask.
            if (!Headgear.HidesJaw(recipe.Helmet))
                new MouthSculptor(sculpture, frame, fine).Sculpt();
            new EyelidSculptor(sculpture, frame, eye).Sculpt();
            Brows();
            if (face.IsFreckled && sculpture.IsCloseUp)
                Freckles();
            if (sculpture.IsCloseUp)
                foreach (var (from, to) in face.Scars)
                    Scar(from, to);
        }
    }

    // Tints the skin: blush, shadows and beard stubble.
    private void Complexion()
    {
        // Blush shows less on darker skin.
        var fair = Math.Clamp(recipe.Skin.G * 1.6f - 0.25f, 0, 1);
        // The redness grows with the skin's green value: 0.15 or less gives the weak tint, 0.79 or
        // more the full one, and 0.5 lies between with 0.5 * 1.6 - 0.25 = 0.55.
        var blood = recipe.Skin.Times(new Colour(1, 0.94f, 0.93f).Mix(new(1, 0.73f, 0.75f), fair));
        var shade = recipe.Skin.Times(new(0.78f, 0.66f, 0.62f));
        // The points come from At and are already scaled, but the radius is not, so callers pass
        // it in head units.
        void Tint(Colour colour, Vector3 from, Vector3 to, float radius, float strength, float hard = 1) =>
            sculpture.Tint(colour, from, to, radius * size, strength, -1, hard, 0, Grain.Skin);
        // Taken from the mouth's own half width, so the dark corners stay just outside the lips
        // when the mouth slider moves. For a man without offsets this is 0.0218 + 0.0008 = 0.0226.
        var corner = frame.HalfMouth + 0.0008f;
        foreach (var x in (ReadOnlySpan<float>)[1, -1])
        {
            Tint(blood, At(0.034f * x, 0.076f, 0.074f), At(0.053f * x, 0.084f, 0.056f), 0.037f, female ? 0.4f : 0.3f);
            // Reddens the ears, whose root Ear places at 0.0705, 0.094.
            Tint(blood, At(0.074f * x, 0.1f, -0.01f), At(0.076f * x, 0.085f, -0.006f), 0.024f, 0.35f, 1.5f);
            // The thin skin around the eyes is darker.
            Tint(shade, At(0.02f * x, 0.101f, 0.07f), At(0.044f * x, 0.102f, 0.066f), 0.02f, female ? 0.08f : 0.12f);
            // Lies between the eye, at a height of 0.1, and the brow, which starts at about 0.116
            // on a man and 0.121 on a woman.
            Tint(shade, At(0.018f * x, 0.1145f, 0.075f), At(0.046f * x, 0.115f, 0.068f), 0.014f, female ? 0.2f : 0.3f);
            // Hollows are darker even in flat light: below the cheekbone, at the temple, beside the nose and under the jaw.
            Tint(shade, At(0.047f * x, 0.058f, 0.05f), At(0.064f * x, 0.07f, 0.008f), 0.028f, female ? 0.08f : 0.3f);
            Tint(shade, At(0.064f * x, 0.128f, 0.036f), At(0.07f * x, 0.118f, 0.016f), 0.03f, 0.16f);
            Tint(shade, At(0.0105f * x, 0.092f, 0.074f), At(0.0135f * x, 0.07f, 0.081f), 0.01f, female ? 0.05f : 0.16f);
            if (recipe.Decay == null)
                Tint(shade, At(corner * x, frame.Mouth + 0.003f, 0.074f), At((corner + 0.0025f) * x, frame.Mouth + 0.004f, 0.071f), 0.0065f, 0.5f);
            // From the wing of the nose to the corner of the mouth.
            Tint(shade, At(0.018f * x, 0.061f, 0.08f), At(0.029f * x, 0.04f, 0.07f), 0.009f, female ? 0.05f : 0.12f);
        }
        // The nose shades what is below it.
        if (recipe.Decay == null)
            Tint(shade, At(-0.006f, frame.Mouth + 0.0165f, 0.087f), At(0.006f, frame.Mouth + 0.0165f, 0.087f), 0.0095f, 0.4f);
        // The head shades the neck.
        if (recipe.Decay == null)
            Tint(recipe.Skin.Times(new(0.86f, 0.76f, 0.75f)), At(-0.026f, -0.014f, 0.034f), At(0.026f, -0.014f, 0.034f), 0.036f, 0.6f);
        // So does the jaw, from below its corner on.
        if (recipe.Decay == null)
            foreach (var x in HeadFrame.Sides)
                Tint(recipe.Skin.Times(new(0.78f, 0.67f, 0.66f)), At(0.024f * x, 0.004f, 0.024f), At(0.04f * x, 0.022f, -0.008f), 0.019f, 0.75f);
        // The colour is the skin's own, so the difference from Tint lies in the 0.46 passed where
        // Tint passes -1.
        void Gloss(Vector3 from, Vector3 to, float radius) => sculpture.Tint(recipe.Skin, from, to, radius * size, 0.3f, 0.46f, 1, 0, Grain.Skin);
        // Forehead and nose shine a little.
        Gloss(At(-0.02f, 0.15f, 0.08f), At(0.02f, 0.15f, 0.08f), 0.035f);
        Gloss(At(0, 0.074f, 0.1f), At(0, 0.068f, 0.104f), 0.012f);
        // Shade below the lower lip, then blood on the tip of the nose and on the chin. Decayed
        // heads get these too, and ZombieComplexion paints over them afterwards.
        Tint(shade, At(-0.009f, frame.Mouth - 0.0115f, 0.08f), At(0.009f, frame.Mouth - 0.0115f, 0.08f), 0.012f, female ? 0.3f : 0.36f);
        Tint(blood, At(0, 0.066f, 0.1f), At(0, 0.06f, 0.098f), 0.019f, 0.6f);
        Tint(blood, At(0, 0.014f, 0.084f), At(0, 0.018f, 0.084f), 0.018f, 0.4f);
        if (recipe.Decay is { } decay)
        {
            ZombieComplexion(decay);
            // Stubble and the light under the jaw are for living heads, so a decayed one stops
            // here.
            return;
        }
        if (!female)
            Stubble();
        // Light from the chest reaches the skin under the jaw.
        if (face.Beard is Beard.None or Beard.Stubble)
        {
            var dark = recipe.Skin.Times(new(0.7f, 0.58f, 0.57f));
            // The heights follow the underside of the jaw, which sinks as the mandible grows: if
            // By returns 0.006, a man's goes from -0.011 to -0.017. Without that, the shadow would
            // end up on the jaw itself.
            var under = (female ? -0.005f : -0.011f) - By(BodyShape.MandibleSize, 0.006f);
            Tint(dark, At(-0.014f, under, 0.034f), At(0.018f, under, 0.034f), 0.024f, 0.7f);
            // The warm edge sits above and in front of the dark band, and is tinted after it, so
            // it stays visible where the two overlap.
            var (warm, edge) = (recipe.Skin.Mix(Colour.Hex(0xFFD2B0), 0.12f), (female ? 0.0105f : 0.003f) - By(BodyShape.MandibleSize, 0.007f));
            Tint(warm, At(-0.014f, edge, 0.066f), At(0.014f, edge, 0.066f), 0.019f, 0.85f);
        }

        void Stubble()
        {
            // How much of the beard colour goes into the skin. A shaven man still gets 0.26, which
            // is more than the 0.14 of a freckled one with stubble; fuller beards get 0.5, so that
            // no bare skin shows between the hairs.
            var dense = face.Beard switch
            {
                Beard.None => 0.26f,
                Beard.Stubble => face.IsFreckled ? 0.14f : 0.38f,
                _ => 0.5f,
            };
            // Hair under the skin looks blue.
            var beard = recipe.Skin.Mix((BeardColour * 0.45f).Mix(Colour.Hex(0x2B2E34), 0.12f), dense);
            Tint(beard, At(-0.014f, frame.Mouth + 0.0095f, 0.086f), At(0.014f, frame.Mouth + 0.0095f, 0.086f), 0.016f, 0.8f, 1);
            Tint(beard, At(0, 0.012f, 0.08f), At(0, -0.006f, 0.07f), 0.034f, 0.9f, 1.1f);
            foreach (var x in (ReadOnlySpan<float>)[1, -1])
            {
                // The first stroke follows the jaw from the chin to its corner, and the second
                // starts at that same point and climbs towards the ear, so there is no gap between
                // them.
                Tint(beard, At(0.012f * x, 0.004f, 0.078f), At(0.054f * x, 0.036f, 0.016f), 0.034f, 0.9f, 1.1f);
                Tint(beard, At(0.054f * x, 0.036f, 0.016f), At(0.064f * x, 0.08f, 0.004f), 0.022f, 0.8f, 1);
            }
        }
    }

    // Zombie face: sunken eyes, hollow cheeks, blood around the mouth and an open wound.
    private void ZombieComplexion(Decay decay)
    {
        // Runs at the end of Complexion, over the ordinary tints. The sockets come first and are
        // the strongest, at 0.97.
        var (hollow, blood) = (recipe.Skin.Times(new(0.2f, 0.13f, 0.15f)), Decay.Blood.Albedo);
        void Tint(Colour colour, Vector3 from, Vector3 to, float radius, float strength, float hard = 1) =>
            sculpture.Tint(colour, from, to, radius * size, strength, 0.5f, hard, 0, Grain.Skin);
        foreach (var x in (ReadOnlySpan<float>)[1, -1])
        {
            Tint(hollow, At(0.024f * x, 0.1f, 0.084f), At(0.038f * x, 0.098f, 0.078f), 0.024f, 0.97f, 1.7f);
            Tint(hollow, At(0.05f * x, 0.062f, 0.05f), At(0.058f * x, 0.04f, 0.03f), 0.026f, 0.65f);
            Tint(hollow, At(0.062f * x, 0.135f, 0.04f), At(0.066f * x, 0.12f, 0.02f), 0.018f, 0.4f);
        }
        Tint(hollow, At(0, 0.056f, 0.096f), At(0, 0.06f, 0.1f), 0.013f, 0.8f);
        Tint(blood, At(-0.018f, 0.026f, 0.08f), At(0.018f, 0.022f, 0.08f), 0.026f, 0.9f, 1.4f);
        Tint(blood, At(0.01f, 0.006f, 0.082f), At(0.004f, -0.05f, 0.05f), 0.02f, 0.85f);
        // For seeds from zero up this is -1, 0 or 1: the side of the wound, or none. Together with
        // the even or odd test below, seeds 0 and 2 wound a cheek, 3 and 5 the forehead, and 1 and
        // 4 leave the face whole.
        var side = decay.Seed % 3 - 1;
        if (side == 0)
            return;
        var raw = fine with { Surface = Decay.Flesh, Blend = 0.004f, Detail = 3 };
        var at = decay.Seed % 2 == 0 ? At(0.052f * side, 0.062f, 0.06f) : At(0.04f * side, 0.168f, 0.066f);
        // Raw flesh is painted over a wider area than the cut that follows, 0.023 against 0.016,
        // so a raw rim remains around the hole.
        sculpture.Ball(raw with { Mode = StrokeMode.Paint }, at, new Vector3(0.023f, 0.018f, 0.026f) * size);
        sculpture.Ball(raw.Cutting, at + new Vector3(0.004f * side, 0, 0.006f) * size, new Vector3(0.016f, 0.012f, 0.017f) * size);
        Tint(blood, at, at - new Vector3(0, 0.03f, 0), 0.034f, 0.9f);
    }

    /// <summary>
    /// A recipe without a beard colour gets the hair's, darkened to 85 percent.
    /// </summary>
    private Colour BeardColour => recipe.Beard ?? recipe.HairColour * 0.85f;

    /// <summary>
    /// The sideways radius is multiplied by width as well as size, just as At does with x, so balls
    /// keep touching each other when the head gets wider or narrower. Calls that go straight to
    /// sculpture.Ball leave the width out.
    /// </summary>
    private void Ball(Brush brush, Vector3 at, float x, float y, float z, Quaternion? turn = null) =>
        sculpture.Ball(brush, at, new Vector3(x * width, y, z) * size, turn);

    /// <summary>
    /// Used for decayed heads, in place of FaceSurface. Overlapping balls and cones are blended
    /// into one form, so moving one of them without its neighbours can open a dent or leave a lump.
    /// </summary>
    private void Skull()
    {
        var (forward, bulge) = (By(BodyShape.ForeheadPosition, 0.011f), 1 + By(BodyShape.ForeheadSize, 0.17f));
        Ball(flesh, At(0, 0.134f, -0.014f), 0.0755f, 0.086f, 0.093f);
        Ball(flesh with { Blend = 0.04f }, At(0, 0.146f, 0.022f + forward), 0.06f * bulge, 0.05f * bulge, 0.0545f);
        Ball(flesh, At(0, 0.09f, 0.024f), 0.057f, 0.07f, 0.0515f);

        // The jaw: a corner below each ear, and from there to the chin.
        var (jawWidth, jawHeight) = (1 + By(BodyShape.JawsSize, 0.2f) + (female ? -0.15f : -0.05f), By(BodyShape.JawsPosition, 0.011f));
        // The chin sinks by the whole amount but the jaw's ball and corners by half, so the jaw
        // tilts as it lengthens. With 0.011, a man's chin goes from 0.002 to -0.009 and the
        // corners drop by 0.0055.
        var mandible = By(BodyShape.MandibleSize, 0.011f);
        var chinY = (female ? 0.0045f : 0.002f) - mandible + By(BodyShape.ChinPosition, 0.009f);
        var chinZ = 0.0715f + By(BodyShape.ChinPronounced, 0.01f) - (female ? 0.002f : 0);
        var chin = (female ? 0.78f : 1) * (1 + By(BodyShape.ChinSize, 0.25f));
        var (cheekY, cheek) = (By(BodyShape.CheekPosition, 0.011f), 1 + By(BodyShape.CheekSize, 0.3f));
        // A heavy body has a heavy face; but cheeks farther out than this would float beside it.
        var (lowY, low) = (
            By(BodyShape.LowCheekPosition, 0.01f),
            MathF.Min(0.01f, By(BodyShape.LowCheekPronounced, 0.008f) + recipe.Shape.By(BodyShape.UpperWeight, 0.0065f))
        );
        // What is made with this brush belongs to the jaw joint and moves when the mouth opens.
        // Cheeks and upper teeth stay on the head's brush.
        var jaw = flesh.On(Humanoid.Jaw);
        Ball(jaw with { Blend = 0.02f }, At(0, 0.03f - mandible / 2, 0.05f), 0.034f, 0.031f, 0.0305f);
        // The teeth carry the lips.
        Ball(flesh with { Blend = 0.014f, Detail = 3 }, At(0, 0.044f, 0.0515f), 0.0275f, 0.0215f, female ? 0.027f : 0.0285f);
        foreach (var x in HeadFrame.Sides)
        {
            // Jaw width moves the corner but not the chin end, so a wide jaw still narrows to the
            // same chin. A woman's corner is at 0.0455 * 0.85 = 0.0387 when no slider or preset
            // changes it.
            sculpture.Cone(
                jaw with
                {
                    Blend = 0.022f,
                },
                At(0.0455f * jawWidth * x, 0.046f + jawHeight - mandible / 2, 0.001f),
                At(0.0125f * x, chinY + 0.007f, chinZ - 0.008f),
                0.0145f * size * (female ? 0.92f : 1),
                0.0135f * size * chin
            );
            // The cheekbone, from under the eye to the ear.
            sculpture.Cone(
                flesh with
                {
                    Blend = 0.018f,
                },
                At(0.037f * x, 0.078f + cheekY, 0.0545f),
                At((female ? 0.0575f : 0.06f) * x, 0.088f + cheekY, 0.016f),
                0.0138f * size * cheek,
                0.0132f * size * cheek
            );
            // Closes the side of the face between cheekbone and jaw corner. Its lower end uses the
            // same width and height offsets as the corner, so the two stay joined.
            sculpture.Cone(
                flesh with
                {
                    Blend = 0.025f,
                },
                At((female ? 0.054f : 0.0555f) * x, 0.09f, 0.006f),
                At(0.0455f * jawWidth * x, 0.05f + jawHeight, 0.008f),
                0.0145f * size,
                0.0155f * size
            );
            // The soft cheek beside nose and mouth, and what fills the hollow between it and the jaw.
            Ball(
                flesh with
                {
                    Blend = 0.014f,
                    Detail = 3,
                },
                At((0.029f + low * 0.4f) * x, 0.0645f + lowY * 0.5f, 0.0565f + low * 0.3f),
                0.0165f,
                0.0165f,
                0.0152f
            );
            // The offset low goes fully into x and by 0.6 into z, so a full cheek grows more
            // sideways than forwards. At its limit of 0.01 the centre moves from 0.032 to 0.042
            // sideways and from 0.042 to 0.048 forwards.
            Ball(flesh with { Blend = 0.025f }, At((0.032f + low) * x, 0.047f + lowY, 0.042f + low * 0.6f), 0.018f, 0.027f, 0.0235f);
            // Its lower end takes 40 percent of the jaw's width, so it follows the jaw without
            // copying it: a jawWidth of 0.85 gives 0.038 * 0.94 = 0.0357.
            sculpture.Cone(
                flesh with
                {
                    Blend = 0.025f,
                },
                At((0.047f + low * 0.6f) * x, 0.078f, 0.032f),
                At((0.038f * (0.6f + jawWidth * 0.4f) + low) * x, 0.028f + lowY, 0.034f),
                0.0165f * size,
                0.0135f * size
            );
        }
        Ball(jaw with { Blend = 0.016f }, At(0, chinY + 0.002f, chinZ + 0.001f), 0.0175f * chin, 0.0135f * chin, 0.0135f * chin);
    }

    // A zombie's open mouth, with some teeth missing.
    private void ZombieMouth(Decay decay)
    {
        // Flesh is painted around the mouth before the mouth is cut, and the cuts are smaller than
        // the paint, so a raw edge is left in place of lips.
        var inside = fine with { Surface = Decay.Blood, Blend = 0.003f };
        // The lips are gone, and one corner is torn.
        var torn = decay.Seed % 2 == 0 ? 1 : -1;
        Ball(inside with { Mode = StrokeMode.Paint, Surface = Decay.Flesh }, At(0, 0.029f, 0.085f), 0.0275f, 0.0165f, 0.024f);
        Ball(
            inside with
            {
                Mode = StrokeMode.Paint,
                Surface = Decay.Flesh,
            },
            At(0.027f * torn, 0.033f, 0.072f),
            0.017f,
            0.0085f,
            0.024f,
            Quaternion.CreateFromAxisAngle(Vector3.UnitZ, 0.5f * torn)
        );
        Ball(inside.Cutting, At(0, 0.0285f, 0.087f), 0.0235f, 0.0115f, 0.022f);
        // Has the same tilt as the flesh painted for this corner; if one is turned, the other must
        // turn with it.
        Ball(inside.Cutting, At(0.026f * torn, 0.033f, 0.074f), 0.014f, 0.0048f, 0.02f, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, 0.5f * torn));
        foreach (var x in (ReadOnlySpan<float>)[1, -1])
            Ball(flesh.Cutting with { Blend = 0.02f }, At(0.056f * x, 0.05f, 0.06f), 0.016f, 0.022f, 0.02f);
        // Seeded from the recipe, so the same zombie keeps the same teeth whenever its head is
        // built again.
        var random = new Random(decay.Seed);
        var parts = sculpture.Parts;
        parts.Surface = Decay.Bone;
        for (var i = 0; i < 12; i++)
        {
            // Six places per row, from -2.5 to 2.5 so that they lie evenly about the middle. The
            // first six are the upper teeth and the rest the lower ones.
            var (place, low) = (i % 6 - 2.5f, i >= 6);
            // One tooth in five is missing on average. A missing tooth draws no length, so any
            // change to these draws also changes the teeth after it.
            if (random.Next(5) == 0)
                continue;
            // Lower teeth must follow the jaw, or they would hang in the air when it opens.
            parts.Joint = low ? Humanoid.Jaw : Humanoid.Head;
            var length = 0.007f + (float)random.NextDouble() * 0.004f;
            // The centre is moved by half the length, so roots stay in line while lengths differ.
            // Lengths are below 0.011, so upper teeth end above 0.0295 and lower ones below 0.0285
            // and do not meet. The square term bends the row: the outermost teeth are 0.0056
            // farther back.
            parts.Box(
                At(place * 0.0058f, low ? 0.0175f + length / 2 : 0.0405f - length / 2, 0.0795f - place * place * 0.0009f),
                new Vector3(0.005f, length, 0.004f) * size,
                0.001f
            );
        }
    }

    // The nose itself is a part of the face's surface.
    private void Nostrils()
    {
        var below = new NoseShape(frame).Below;
        // This patch covers both nostrils and is painted on all meshes; the holes and their tints
        // below need a MinStrokeSize of 0.
        sculpture.Ball(fine with { Mode = StrokeMode.Paint, Detail = 5 }, At(0, below.Y + 0.006f, below.Z), new Vector3(0.021f, 0.014f, 0.02f) * size);
        // On the first mesh, a hole would be a dark spot beside the nose.
        if (sculpture.MinStrokeSize > 0)
            return;
        var (soft, dark) = (recipe.Skin.Times(new(0.62f, 0.48f, 0.46f)), recipe.Skin.Times(new(0.34f, 0.21f, 0.2f)));
        foreach (var x in HeadFrame.Sides)
        {
            var at = At(below.X * x, below.Y, below.Z);
            sculpture.Ball(
                fine.Cutting with
                {
                    Blend = 0.0012f,
                    Detail = 5,
                },
                at,
                new Vector3(0.0026f, 0.0022f, 0.0042f) * size,
                Quaternion.CreateFromAxisAngle(Vector3.UnitX, 0.5f)
            );
            sculpture.Tint(soft, at, at, 0.0085f * size, 0.5f, -1, 1, 0, Grain.Skin);
            // The dark tint is narrower than the soft one and runs up and back along the hole, so
            // the nostril darkens inwards and has a soft edge.
            sculpture.Tint(dark, at, at + new Vector3(0, 0.002f, -0.0045f) * size, 0.0048f * size, 0.95f, -1, 1.8f, 0, Grain.Skin);
        }
    }

    /// <summary>
    /// The side x is 1 or -1. It mirrors the root, the outward direction and the lean, so one set
    /// of numbers serves both ears.
    /// </summary>
    private void Ear(int x)
    {
        var (up, turn, ear) = (
            By(BodyShape.EarsPosition, 0.012f),
            By(BodyShape.EarsRotation, 0.35f),
            (female ? 0.8f : 0.82f) * (1 + By(BodyShape.EarsSize, 0.3f))
        );
        // It leans on the head and opens like a door, hinged at the front.
        var lean = Quaternion.CreateFromAxisAngle(Vector3.UnitY, -(0.08f + turn) * x);
        var root = At(0.0705f * x, 0.094f + up, -0.004f);
        // Turns a point on the ear, given as outward, up and back from the hinge, into a place on
        // the head. Head width moves the hinge but does not stretch the ear. The lean carries the
        // back edge outwards: 0.0285 back at 0.08 radians adds about 0.0023.
        Vector3 On(float outward, float y, float back) => root + Vector3.Transform(new Vector3(outward * x, y, -back), lean) * size * ear;
        var lobe = fine with { Blend = 0.0025f };
        var scale = size * ear;
        // A thin plate on which the rim, ridge and lobe below are built up; its radius outwards is
        // the smallest of the three.
        sculpture.Ball(lobe with { Blend = 0.004f }, On(-0.0005f, 0.007f, 0.013f), new Vector3(0.0042f, 0.0225f, 0.0155f) * scale, lean);
        // The rim, the ridge inside it, the lobe, and the flap before the canal.
        sculpture.Sweep(
            lobe,
            Vector3.UnitX,
            new(On(0.004f, 0.012f, 0.002f), 0.002f * scale),
            new(On(0.005f, 0.026f, 0.008f), 0.0027f * scale),
            new(On(0.0055f, 0.027f, 0.02f), 0.0028f * scale),
            new(On(0.0055f, 0.012f, 0.0285f), 0.0027f * scale),
            new(On(0.005f, -0.005f, 0.0235f), 0.0024f * scale),
            new(On(0.003f, -0.0145f, 0.011f), 0.0028f * scale)
        );
        sculpture.Sweep(
            lobe,
            Vector3.UnitX,
            new(On(0.003f, 0.02f, 0.011f), 0.0016f * scale),
            new(On(0.0046f, 0.01f, 0.0195f), 0.002f * scale),
            new(On(0.0046f, -0.007f, 0.0135f), 0.002f * scale)
        );
        sculpture.Ball(lobe, On(0.001f, -0.0145f, 0.006f), new Vector3(0.0042f, 0.0072f, 0.0085f) * scale, lean);
        sculpture.Ball(lobe, On(0.004f, -0.002f, 0.0005f), new Vector3(0.003f, 0.0052f, 0.003f) * scale, lean);
        // The bowl is cut after the ridge and flap are in place, or they would fill it again.
        sculpture.Ball(lobe.Cutting, On(0.005f, 0.0005f, 0.009f), new Vector3(0.006f, 0.0075f, 0.0055f) * scale, lean);
        var shadow = recipe.Skin.Times(new(0.6f, 0.45f, 0.42f));
        sculpture.Tint(shadow, On(0, 0, 0.008f), On(0, 0.003f, 0.01f), 0.0095f * scale, 0.9f, -1, 1.6f, 0, Grain.Skin);
        // Darkens the groove between the rim and the inner ridge, while the tint before it darkens
        // the bowl.
        sculpture.Tint(shadow, On(0.002f, 0.023f, 0.015f), On(0.002f, 0.008f, 0.0245f), 0.0042f * scale, 0.7f, -1, 1.4f, 0, Grain.Skin);
    }

    private void Freckles()
    {
        const int Count = 72;
        // The seed is fixed, so freckled faces share one pattern, and changing the number or order
        // of the draws changes it for them all.
        var random = new Random(4);
        var (from, directions, found) = (new Vector3[Count], new Vector3[Count], new float[Count]);
        for (var i = 0; i < Count; i++)
        {
            // Most are beside the nose.
            var aside = MathF.Pow(random.NextSingle(), 1.3f) * 0.047f * (i % 2 * 2 - 1);
            // Starts at a depth of 0.03, inside the head, and is measured outwards from there. The
            // power of 1.3 crowds the spots towards the nose: a draw of 0.5 lands 0.019 to the
            // side instead of 0.0235. Even indices go to one side and odd ones to the other.
            from[i] = At(aside, 0.079f + (random.NextSingle() - 0.5f) * 0.024f + MathF.Abs(aside) * 0.12f, 0.03f);
            directions[i] = Vector3.Normalize(new(aside * 11, 0, 1));
        }
        // Fills found with the distance from each start to the skin, which is then walked along
        // the same direction to place the spot.
        sculpture.MeasureOutward(from, directions, 0.09f * size, found);
        var spot = new Surface(recipe.Skin.Times(new(0.74f, 0.56f, 0.46f)), 0.6f, 0, 0, Grain.Skin);
        Span<StrandPoint> points = stackalloc StrandPoint[9];
        for (var i = 0; i < Count; i++)
        {
            var at = from[i] + directions[i] * found[i];
            // The directions have no vertical part, so they are never parallel to the up axis and
            // this cross product cannot be zero.
            var side = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, directions[i]));
            // The patch has three by three points with cover just in the centre, so it fades to
            // nothing at its edge. Corners use 0.7 of the radius, which puts them 0.99 of it from
            // the centre and makes the spot almost round.
            var (radius, cover) = ((0.0008f + random.NextSingle() * 0.0007f) * size, 0.09f + random.NextSingle() * 0.14f);
            for (var point = 0; point < points.Length; point++)
                points[point] = new(
                    at + (side * (point % 3 - 1) + Vector3.UnitY * (point / 3 - 1)) * (point % 2 == 0 ? radius * 0.7f : radius),
                    directions[i],
                    spot,
                    1,
                    new(0.5f, 0.5f),
                    point == 4 ? cover : 0
                );
            sculpture.Strands.Add(0, points, 3, SkinningMode.Painted);
        }
    }

    // The lines of age: from the nose around the mouth, under the eye, between the brows and on the forehead.
    private void Folds()
    {
        var (cut, shade) = (fine.Cutting with { Blend = 0.0042f }, recipe.Skin.Times(new(0.72f, 0.58f, 0.54f)));
        foreach (var x in HeadFrame.Sides)
        {
            Fold(0.0016f, new(0.0185f, 0.068f), new(0.0255f, 0.062f), new(0.031f, 0.0545f), new(0.0335f, 0.047f));
            Fold(0.001f, new(0.02f, 0.0885f), new(0.028f, 0.0845f), new(0.036f, 0.0835f), new(0.0435f, 0.0855f));
            Fold(0.0009f, new(0.0048f, 0.1095f), new(0.0045f, 0.115f), new(0.0058f, 0.122f));
            // Two forehead lines, the second about 0.011 higher. They are by far the shallowest
            // folds.
            for (var line = 0; line < 2; line++)
                Fold(0.00024f, new(0.002f, 0.137f + line * 0.011f), new(0.018f, 0.1395f + line * 0.0112f), new(0.036f, 0.1375f + line * 0.0115f));

            // A shallow groove in darker skin: a deep one would shine at its edges.
            void Fold(float deep, params ReadOnlySpan<Vector2> through)
            {
                var sections = new SweepSection[through.Length];
                for (var i = 0; i < through.Length; i++)
                {
                    // Both ends get a fifth of the radius so that the groove runs out instead of
                    // stopping. At age 1 and a size of 1, the fold beside the nose is 0.0004 in
                    // the middle and 0.00008 at its ends.
                    var radius = deep * 0.25f * face.Age * (i == 0 || i == through.Length - 1 ? 0.2f : 1) * size;
                    // Looks straight back from in front of the face to find the skin. All points
                    // of a fold are measured before the sweep cuts it, so it does not follow its
                    // own groove.
                    var on = sculpture.Raycast(At(through[i].X * x, through[i].Y, 0.12f), -Vector3.UnitZ);
                    sections[i] = new(on, radius);
                    if (i > 0)
                        sculpture.Tint(shade, sections[i - 1].Position, on, 0.0055f * size, 0.36f * face.Age, -1, 1, 0, Grain.Skin);
                }
                sculpture.Sweep(cut, Vector3.UnitY, sections);
            }
        }
    }

    // A pale line on the skin, as seen from the front.
    private void Scar(Vector2 from, Vector2 to)
    {
        // The scar is a grid of nine rows along its length with five points across. Rows lie one
        // after another, so i / Across is the row and i % Across the place in it.
        const int Steps = 9,
            Across = 5;
        var (on, directions, found) = (new Vector3[Steps * Across], new Vector3[Steps * Across], new float[Steps * Across]);
        // At a right angle to the scar, and half its width long. The two ends must differ, since a
        // vector of zero length has no direction.
        var aside = Vector2.Normalize(new(from.Y - to.Y, to.X - from.X)) * 0.0011f;
        var pale = new Surface(recipe.Skin.Mix(Colour.Hex(0xC98472), 0.4f), 0.9f, 0, 0, Grain.Skin);
        for (var i = 0; i < on.Length; i++)
        {
            // Along the scar t runs from 0 to 1, and across it v runs from -1 to 1. Index 22 is
            // row 4, place 2: t = 4 / 8 = 0.5 and v = 0, the exact middle.
            var (t, v) = (i / Across / (Steps - 1f), i % Across / 2f - 1);
            // The width is 15 percent at both ends and full in the middle, so the scar is pointed.
            var at = Vector2.Lerp(from, to, t) + aside * (v * MathF.Min(1, 0.15f + 4 * t * (1 - t)));
            (on[i], directions[i]) = (At(at.X, at.Y, 0.03f), Vector3.Normalize(new(at.X * 9, 0, 1)));
        }
        sculpture.MeasureOutward(on, directions, 0.08f * size, found);
        for (var i = 0; i < on.Length; i++)
            on[i] += directions[i] * found[i];
        var points = new StrandPoint[on.Length];
        for (var i = 0; i < on.Length; i++)
        {
            var (t, v) = (i / Across / (Steps - 1f), i % Across / 2f - 1);
            // Lit as the skin around it, or it would flash at the edge of the face.
            var (row, ahead) = (i / Across * Across, Math.Min(i / Across + 1, Steps - 1) * Across + 2);
            // Crosses the line over the row with the line from the row before to the row after.
            // The first and last rows have one neighbour, and the limits above and here make them
            // use the nearest pair: for the last, points 42 and 37.
            var normal = Vector3.Normalize(Vector3.Cross(on[row + Across - 1] - on[row], on[ahead] - on[ahead - Across]));
            // Which way the cross product points depends on how the scar runs, so it is turned to
            // face outwards.
            normal = Vector3.Dot(normal, directions[i]) < 0 ? -normal : normal;
            // Lifted slightly so the skin does not come through. Cover is 0.75 along the middle
            // and falls to 0 at both sides and both ends, which hides the outline of the grid.
            points[i] = new(on[i] + normal * (0.0004f * size), normal, pale, 1, new(0.5f, 0.5f), 0.75f * (1 - v * v) * MathF.Min(1, 5 * t * (1 - t)));
        }
        sculpture.Strands.Add(0, points, Across, SkinningMode.Painted);
    }

    private void Brows()
    {
        // Fair and grey men keep darker brows.
        var colour = recipe.Brows ?? (recipe.HairColour * 0.9f).Mix(Colour.Hex(0x4A3226), female ? 0.2f : 0.2f + 0.4f * recipe.HairColour.G);
        // Thickness 0 still leaves 40 percent of a brow, so it never vanishes at that end: 0.328
        // for a man, against 0.82 at thickness 1.
        var (thick, heavy, arch) = (
            (female ? 0.62f : 0.82f) * (0.4f + 0.6f * face.Thick),
            face.Brow * 0.0006f,
            female ? 0.0006f + face.Arch * 0.7f : face.Arch * 0.4f
        );
        // One brow in head units, from nose to temple; callers mirror it. A heavy brow lowers the
        // inner end fully, the middle by 0.7 and the outer end not at all, which gives a frown.
        // The arch lifts the middle most.
        Vector3[] line =
        [
            new(0.0145f, (female ? 0.1206f : 0.1157f) - heavy, 0.086f),
            new(0.035f, (female ? 0.1213f : 0.1162f) + arch - heavy * 0.7f, 0.08f),
            new(0.0555f, (female ? 0.1148f : 0.1132f) + arch * 0.5f, 0.062f),
        ];
        // The finest mesh gets strands with soft edges, and any other a painted stroke.
        if (sculpture.MinStrokeSize == 0)
        {
            SoftBrows(colour, line, thick);
            return;
        }
        var brow = fine with { Surface = new(colour, 0.8f, 0, 0, Grain.Hair), Mode = StrokeMode.Paint };
        foreach (var x in (ReadOnlySpan<float>)[1, -1])
            sculpture.Sweep(
                brow,
                Vector3.UnitY,
                new(At(line[0].X * x, line[0].Y, line[0].Z), 0.0034f * thick * size, 0.012f * size),
                new(At(line[1].X * x, line[1].Y, line[1].Z), 0.0036f * thick * size, 0.012f * size),
                new(At(line[2].X * x, line[2].Y, line[2].Z), 0.0012f * size, 0.012f * size)
            );
    }

    // Hairs that stand upright beside the nose, then lie along the brow.
    private void SoftBrows(Colour colour, Vector3[] line, float thick)
    {
        const int Columns = 15,
            Rows = 5;
        var (from, directions, found) = (new Vector3[Columns * Rows], new Vector3[Columns * Rows], new float[Columns * Rows]);
        for (var i = 0; i < from.Length; i++)
        {
            // Columns run along the brow with t from 0 to 1, rows across it with v from -1 to 1.
            // Index 37 is column 7, row 2: t = 0.5 and v = 0.
            var (t, v) = (i / Rows / (Columns - 1f), i % Rows / (Rows - 1f) * 2 - 1);
            var on = Bow(t);
            from[i] = At(on.X, on.Y + v * High(t), 0.03f);
            directions[i] = Vector3.Normalize(new(on.X * 9, 0, 1));
        }
        // Just one brow is measured; the loop below mirrors the result for the other, which relies
        // on the face being alike on both sides.
        sculpture.MeasureOutward(from, directions, 0.08f * size, found);
        var points = new StrandPoint[from.Length];
        Span<StrandPoint> strip = stackalloc StrandPoint[10];
        foreach (var x in HeadFrame.Sides)
        {
            for (var i = 0; i < from.Length; i++)
            {
                var (t, v) = (i / Rows / (Columns - 1f), i % Rows / (Rows - 1f) * 2 - 1);
                // The hair's angle falls from 1.1 radians at the nose to 0.05 at the temple. The
                // square root makes most of the turn happen near the nose.
                var (sin, cos) = MathF.SinCos(float.Lerp(1.1f, 0.05f, MathF.Sqrt(t)));
                var (aside, up) = (t * 0.045f, v * High(t));
                // Fades to 0 at the upper and lower edge and at both ends. The limit of 0.38 below
                // flattens the inside: in the very middle this gives 0.78, so the fade shows just
                // near the edges.
                var cover = 0.78f * MathF.Pow(1 - v * v, 0.8f) * MathF.Min(1, MathF.Min(0.25f + t * 3, (1 - t) * 2.6f)) * MathF.Min(1, t * 12);
                // Mirrored about the head joint, so the origin is taken off first. Wry raises one
                // brow and lowers the other by the same amount, since x changes its sign.
                points[i] = new(
                    (from[i] + directions[i] * (found[i] + 0.001f * size) - origin) * new Vector3(x, 1, 1)
                        + origin
                        + new Vector3(0, face.Wry * x * 0.0022f * size, 0),
                    Vector3.Normalize(new Vector3(directions[i].X * x * 0.5f, 0.1f + v * 0.1f, 1)),
                    new(colour, 1, 0, 0, Grain.Hair),
                    0.7f,
                    new Vector2(0.3f + aside * sin - up * cos, 0.3f + aside * cos + up * sin),
                    Math.Clamp(cover, 0, 0.38f)
                );
            }
            sculpture.Strands.Add(0, points, Rows, SkinningMode.Painted);
            // From afar, a strip is left of it; simplified skin must not come through.
            for (var i = 0; i < strip.Length; i++)
            {
                // Takes columns 1, 4, 7, 10 and 13 and of each the rows 1 and 3, halfway between
                // middle and edge. The highest index is 68 of 75, so changing Columns or Rows
                // means checking this too.
                var point = points[(i / 2 * 3 + 1) * Rows + 1 + i % 2 * 2];
                strip[i] = point with
                {
                    Position = point.Position + new Vector3(0, 0, 0.0022f * size),
                    Surface = new(recipe.Skin.Mix(colour, 0.82f), 0.8f),
                    Cover = 1,
                };
            }
            sculpture.Strands.Add(1, strip, 2, SkinningMode.Painted);
            sculpture.Strands.Add(2, strip, 2, SkinningMode.Painted);
        }

        // A point on the parabola through all three.
        Vector3 Bow(float t) => line[0] * ((1 - t) * (1 - 2 * t)) + line[1] * (4 * t * (1 - t)) + line[2] * (t * (2 * t - 1));

        // Half the height of the brow at t. It is 62 percent at the nose, rises until t is about
        // 0.29, then shrinks to 26 percent at the temple.
        float High(float t) => thick * 0.0062f * MathF.Min(1, 0.62f + 1.3f * t) * (1 - t * t * 0.74f);
    }
}
