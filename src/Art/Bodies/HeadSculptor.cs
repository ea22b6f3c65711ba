namespace GreyBastion.Art;

/// <summary>Sculpts a head and face, into the current layer.</summary>
internal sealed class HeadSculptor
{
    private readonly Sculpture sculpture;
    private readonly Vector3 origin;
    private readonly BodyRecipe recipe;
    private readonly FacePreset face;
    private readonly bool female;
    private readonly float size,
        width;
    private readonly Surface skin;
    private readonly Brush flesh,
        fine;

    public HeadSculptor(Sculpture sculpture, Skeleton skeleton, BodyRecipe recipe)
    {
        (this.sculpture, this.recipe, female) = (sculpture, recipe, recipe.Female);
        face = FacePreset.Of(recipe.Female, recipe.Head);
        origin = skeleton.Rest[Humanoid.Head];
        size = Size(recipe);
        width = Width(recipe);
        skin = BodySculptor.Skin(recipe);
        flesh = new(skin, Humanoid.Head, 0.03f, 2);
        fine = flesh with { Detail = 4, Blend = 0.008f };
    }

    /// <summary>The head's scale; it grows less than the body does.</summary>
    public static float Size(BodyRecipe recipe) =>
        (recipe.Female ? 0.98f : 1.025f)
        * (1 + recipe.Shape.By(BodyShape.HeadSize, 0.12f) + recipe.Shape.By(BodyShape.Height, 0.05f))
        * MathF.Pow(recipe.Size, 0.72f);

    /// <summary>The head's width relative to its height.</summary>
    public static float Width(BodyRecipe recipe) =>
        1 + recipe.Shape.By(BodyShape.HeadWidth, 0.13f) + FacePreset.Of(recipe.Female, recipe.Head).By(BodyShape.HeadWidth) * 0.13f;

    // A point on the head, relative to the head joint.
    private Vector3 At(float x, float y, float z) => origin + new Vector3(x * width, y, z) * size;

    // The sum of a slider and the face preset's offset.
    private float By(BodyShape value, float amount) => recipe.Shape.By(value, amount) + face.By(value) * amount;

    public void Sculpt()
    {
        Skull();
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            EyeSocket(side);
            Eye(side);
            Ear(side);
        }
        Nose();
        if (recipe.Decay is { } decay)
            ZombieMouth(decay);
        else
        {
            Mouth();
            Brows();
        }
        Complexion();
        if (sculpture.IsCloseUp)
            Lips();
    }

    // Tints the skin: blush, shadows and beard stubble.
    private void Complexion()
    {
        // Blush shows less on darker skin.
        var fair = Math.Clamp(recipe.Skin.G * 1.6f - 0.25f, 0, 1);
        var blood = recipe.Skin.Times(new Colour(1, 0.94f, 0.93f).Mix(new(1.02f, 0.72f, 0.66f), fair));
        var shade = recipe.Skin.Times(new(0.74f, 0.66f, 0.64f));
        void Tint(Colour colour, Vector3 from, Vector3 to, float radius, float strength, float hard = 1) =>
            sculpture.Tint(colour, from, to, radius * size, strength, -1, hard, 0, Grain.Skin);
        foreach (var x in (ReadOnlySpan<float>)[1, -1])
        {
            Tint(blood, At(0.036f * x, 0.066f, 0.076f), At(0.052f * x, 0.074f, 0.05f), 0.032f, 0.32f);
            Tint(blood, At(0.074f * x, 0.1f, -0.01f), At(0.076f * x, 0.085f, -0.006f), 0.024f, 0.7f, 2);
            Tint(shade, At(0.022f * x, 0.1f, 0.082f), At(0.04f * x, 0.101f, 0.078f), 0.017f, female ? 0.4f : 0.55f);
            Tint(shade, At(0.02f * x, 0.058f, 0.086f), At(0.033f * x, 0.036f, 0.074f), 0.009f, 0.35f);
        }
        Tint(blood, At(0, 0.068f, 0.1f), At(0, 0.062f, 0.1f), 0.017f, 0.5f);
        Tint(blood, At(0, 0.004f, 0.084f), At(0, 0.008f, 0.084f), 0.016f, 0.3f);
        if (recipe.Decay is { } decay)
        {
            ZombieComplexion(decay);
            return;
        }
        if (female)
            return;

        var dense = face.Beard switch
        {
            Beard.None => 0.13f,
            Beard.Stubble => 0.34f,
            _ => 0.5f,
        };
        var beard = recipe.Skin.Mix(BeardColour * 0.45f, dense);
        Tint(beard, At(-0.014f, 0.0475f, 0.086f), At(0.014f, 0.0475f, 0.086f), 0.015f, 0.8f, 1.2f);
        Tint(beard, At(0, 0.012f, 0.08f), At(0, -0.006f, 0.07f), 0.032f, 1, 1.6f);
        foreach (var x in (ReadOnlySpan<float>)[1, -1])
        {
            Tint(beard, At(0.012f * x, 0.004f, 0.078f), At(0.054f * x, 0.036f, 0.016f), 0.032f, 1, 1.4f);
            Tint(beard, At(0.054f * x, 0.036f, 0.016f), At(0.064f * x, 0.08f, 0.004f), 0.02f, 0.8f, 1.2f);
        }
        // A man's lips are too thin for a low-detail mesh, so they are painted on.
        if (!sculpture.IsCloseUp)
            Tint(recipe.Skin.Times(new(0.6f, 0.4f, 0.38f)), At(-0.015f, 0.034f, 0.083f), At(0.015f, 0.034f, 0.083f), 0.011f, 0.9f, 1.6f);
        FacialHair();
    }

    // Zombie face: sunken eyes, hollow cheeks, blood around the mouth and an open wound.
    private void ZombieComplexion(Decay decay)
    {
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
        var side = decay.Seed % 3 - 1;
        if (side == 0)
            return;
        var raw = fine with { Surface = Decay.Flesh, Blend = 0.004f, Detail = 3 };
        var at = decay.Seed % 2 == 0 ? At(0.052f * side, 0.062f, 0.06f) : At(0.04f * side, 0.168f, 0.066f);
        sculpture.Ball(raw with { Mode = StrokeMode.Paint }, at, new Vector3(0.023f, 0.018f, 0.026f) * size);
        sculpture.Ball(raw.Cutting, at + new Vector3(0.004f * side, 0, 0.006f) * size, new Vector3(0.016f, 0.012f, 0.017f) * size);
        Tint(blood, at, at - new Vector3(0, 0.03f, 0), 0.034f, 0.9f);
    }

    private Colour BeardColour => recipe.Beard ?? recipe.HairColour * 0.85f;

    private void FacialHair()
    {
        if (face.Beard is Beard.None or Beard.Stubble || Headgear.HidesJaw(recipe.Helmet))
            return;
        var full = face.Beard == Beard.Full ? 1 : 0;
        sculpture.Coat(new(BeardColour, 0.6f, 0, 0, Grain.Hair), (0.0035f + full * 0.004f) * size, 0.003f * size);
        var keep = fine.On(Humanoid.Jaw) with { Mode = StrokeMode.Keep, Blend = 0.008f, Detail = 2 };
        // The chin, the moustache and what joins them; then the cheeks.
        sculpture.Ball(keep, At(0, 0.004f - full * 0.006f, 0.08f), new Vector3(0.024f, 0.021f, 0.026f) * size);
        sculpture.Sweep(
            keep,
            Vector3.UnitY,
            new(At(-0.028f, 0.026f, 0.078f), 0.006f * size),
            new(At(-0.018f, 0.046f, 0.09f), 0.0055f * size),
            new(At(0, 0.0485f, 0.098f), 0.0045f * size),
            new(At(0.018f, 0.046f, 0.09f), 0.0055f * size),
            new(At(0.028f, 0.026f, 0.078f), 0.006f * size)
        );
        foreach (var x in (ReadOnlySpan<float>)[1, -1])
        {
            sculpture.Cone(keep, At(0.028f * x, 0.028f, 0.078f), At(0.018f * x, 0.004f, 0.082f), 0.007f * size, 0.012f * size);
            if (face.Beard == Beard.Goatee)
                continue;
            sculpture.Cone(keep, At(0.014f * x, 0.001f, 0.076f), At(0.056f * x, 0.034f, 0.018f), 0.023f * size, 0.021f * size);
            sculpture.Cone(keep, At(0.056f * x, 0.034f, 0.018f), At(0.068f * x, 0.094f, 0.012f), 0.019f * size, 0.009f * size);
        }
        sculpture.Ball(keep with { Mode = StrokeMode.Cut, Blend = 0.003f }, At(0, 0.033f, 0.095f), new Vector3(0.0235f, 0.0085f, 0.02f) * size);
    }

    private void Ball(Brush brush, Vector3 at, float x, float y, float z, Quaternion? turn = null) =>
        sculpture.Ball(brush, at, new Vector3(x * width, y, z) * size, turn);

    private void Skull()
    {
        var (forward, bulge) = (By(BodyShape.ForeheadPosition, 0.011f), 1 + By(BodyShape.ForeheadSize, 0.17f));
        Ball(flesh, At(0, 0.134f, -0.014f), 0.0755f, 0.086f, 0.093f);
        Ball(flesh with { Blend = 0.04f }, At(0, 0.145f, 0.022f + forward), 0.06f * bulge, 0.05f * bulge, 0.055f);
        Ball(flesh, At(0, 0.088f, 0.026f), 0.0585f, 0.07f, 0.058f);

        // The jaw: a corner below each ear, and from there to the chin.
        var (jawWidth, jawHeight) = (1 + By(BodyShape.JawsSize, 0.2f) + (female ? -0.2f : 0.02f), By(BodyShape.JawsPosition, 0.011f));
        var mandible = By(BodyShape.MandibleSize, 0.011f);
        var chinY = 0.003f - mandible + By(BodyShape.ChinPosition, 0.009f);
        var chinZ = 0.071f + By(BodyShape.ChinPronounced, 0.01f);
        var chin = (female ? 0.86f : 1) * (1 + By(BodyShape.ChinSize, 0.25f));
        var (cheekY, cheek) = (By(BodyShape.CheekPosition, 0.011f), 1 + By(BodyShape.CheekSize, 0.3f));
        // A heavy body has a heavy face; but cheeks farther out than this would float beside it.
        var (lowY, low) = (
            By(BodyShape.LowCheekPosition, 0.01f),
            MathF.Min(0.01f, By(BodyShape.LowCheekPronounced, 0.008f) + recipe.Shape.By(BodyShape.UpperWeight, 0.0065f))
        );
        var jaw = flesh.On(Humanoid.Jaw);
        Ball(jaw with { Blend = 0.02f }, At(0, 0.034f - mandible / 2, 0.05f), 0.037f, 0.032f, 0.0335f);
        // The teeth carry the upper lip.
        Ball(flesh with { Blend = 0.014f }, At(0, 0.05f, 0.058f), 0.0265f, 0.02f, 0.0265f);
        foreach (var x in (ReadOnlySpan<float>)[1, -1])
        {
            sculpture.Cone(
                jaw with
                {
                    Blend = 0.022f,
                },
                At(0.0455f * jawWidth * x, 0.046f + jawHeight - mandible / 2, 0.001f),
                At(0.015f * x, chinY + 0.007f, chinZ - 0.008f),
                0.0145f * size * (female ? 0.92f : 1),
                0.0135f * size * chin
            );
            sculpture.Cone(
                flesh with
                {
                    Blend = 0.02f,
                },
                At(0.04f * x, 0.078f + cheekY, 0.056f),
                At(0.06f * x, 0.087f + cheekY, 0.016f),
                0.0155f * size * cheek,
                0.0135f * size * cheek
            );
            sculpture.Cone(
                flesh with
                {
                    Blend = 0.025f,
                },
                At(0.0555f * x, 0.09f, 0.006f),
                At(0.0455f * jawWidth * x, 0.05f + jawHeight, 0.008f),
                0.0145f * size,
                0.0155f * size
            );
            Ball(flesh with { Blend = 0.02f }, At((0.034f + low) * x, 0.05f + lowY, 0.05f + low * 0.6f), 0.018f, 0.022f, 0.02f);
        }
        Ball(jaw with { Blend = 0.016f }, At(0, chinY + 0.002f, chinZ + 0.001f), 0.0185f * chin, 0.0135f * chin, 0.0135f * chin);
    }

    private void EyeSocket(int x)
    {
        var heavy = face.Brow - (female ? 0.6f : 0) + (recipe.Decay == null ? 0 : 0.7f);
        sculpture.Sweep(
            fine with
            {
                Blend = 0.015f,
            },
            Vector3.UnitZ,
            new(At(0.008f * x, 0.1175f, 0.0795f + heavy * 0.002f), 0.0062f * size),
            new(At(0.03f * x, 0.1225f, 0.0755f + heavy * 0.0035f), (0.0068f + heavy * 0.0022f) * size),
            new(At(0.0535f * x, 0.1145f, 0.0555f + heavy * 0.001f), 0.0066f * size)
        );
        Ball(fine.Cutting with { Blend = 0.012f }, At(0.0315f * x, 0.1005f, 0.0925f), 0.0205f, 0.0145f, 0.019f);
    }

    private void Eye(int x)
    {
        var big = (female ? 1.07f : 1) * (1 + By(BodyShape.EyeSize, 0.16f));
        var tilt = By(BodyShape.EyeRotation, 0.22f) + (female ? 0.1f : 0.04f);
        var radius = 0.0133f * size * big;
        var eye = At(0.0318f * x, 0.1f, 0.0645f);
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, tilt * x);
        var slit = new Vector3(0.0136f, female ? 0.0053f : 0.0047f, 0.013f) * size * big;
        var opening = eye + new Vector3(0.0008f * x, -0.0011f, 0.0125f) * size;
        sculpture.Ball(fine with { Blend = 0.006f }, eye, radius + 0.0021f * size);
        // The lashes show as a dark rim over the opening.
        var lashes = fine with
        {
            Mode = StrokeMode.Paint,
            Surface = new(Colour.Hex(0x1A120E).Mix(recipe.Skin, female ? 0.08f : 0.4f), 0.6f),
        };
        sculpture.Ball(
            lashes,
            opening + new Vector3(0.0006f * x, female ? 0.0017f : 0.0012f, 0) * size,
            slit + new Vector3(0.0012f, 0.0008f, 0.004f) * size,
            turn
        );
        sculpture.Ball(fine.Cutting with { Blend = 0.002f }, opening, slit, turn);

        // The upper lid rests on the iris and shades the eye.
        SweepSection Lid(float across, float up, float back, float thick) =>
            new(opening + Vector3.Transform(new Vector3(across * x, slit.Y / (size * big) * up, -back) * size * big, turn), thick * size);
        sculpture.Sweep(
            fine with
            {
                Blend = 0.003f,
            },
            Vector3.UnitY,
            Lid(-0.0125f, 0.7f, 0.0035f, 0.0012f),
            Lid(-0.006f, 1.36f, 0.0004f, 0.0019f),
            Lid(0.003f, 1.42f, -0.0004f, 0.0021f),
            Lid(0.0135f, 0.7f, 0.006f, 0.0014f)
        );

        // The fold of the lid.
        Vector3 Fold(float across, float down) =>
            opening + Vector3.Transform(new Vector3(across * x, -down, 0) * size * big + new Vector3(0, slit.Y + 0.0034f * size, 0), turn);
        var fold = recipe.Skin.Times(new(0.74f, 0.63f, 0.6f));
        foreach (
            var (from, to) in (ReadOnlySpan<(Vector3, Vector3)>)
                [(Fold(-0.0125f, 0.0034f), Fold(-0.005f, 0.0003f)), (Fold(-0.005f, 0.0003f), Fold(0.005f, 0)), (Fold(0.005f, 0), Fold(0.0145f, 0.0034f))]
        )
            sculpture.Tint(fold, from, to, 0.0034f * size, 0.8f, -1, 1.3f, 0, Grain.Skin);

        var parts = sculpture.Parts;
        parts.Joint = Humanoid.Head;
        parts.Transform = Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateRotationY(0.03f * x) * Matrix4x4.CreateTranslation(eye);
        var white = new Surface(Dye.EyeWhite, 0.22f);
        var iris = new Surface((recipe.Eyes ?? face.Eyes).Mix(Colour.Hex(0x2E2A26), 0.35f), 0.12f);
        var rim = iris with { Albedo = iris.Albedo * 0.45f };
        var pupil = new Surface(Dye.Pupil, 0.08f);
        // Zombie eyes glow.
        if (recipe.Decay is { } decay)
        {
            white = new(Colour.Hex(0x8A8468), 0.3f);
            iris = new(decay.Eyes, 0.3f, 0, 1.1f);
            rim = new(decay.Eyes * 0.5f, 0.3f, 0, 0.2f);
            pupil = new(decay.Eyes.Mix(Colour.White, 0.4f), 0.3f, 0, 1.8f);
        }
        var (i, p) = (radius * 0.49f, radius * 0.2f);
        parts.Lathe(
            [
                (radius * 1.035f, 0),
                (radius * 1.02f, p),
                (Height(i * 0.86f), i * 0.86f),
                (Height(i), i),
                (Height(radius * 0.8f), radius * 0.8f),
                (0, radius),
                (-radius, 0),
            ],
            16,
            1,
            ring =>
                ring switch
                {
                    0 => pupil,
                    1 => iris,
                    2 => rim,
                    _ => white,
                }
        );
        // A glint where a lamp above would be mirrored brings the eye to life.
        if (sculpture.IsCloseUp)
        {
            (parts.Surface, parts.Level) = (new(Colour.White, 0.2f, 0, 0.55f), 0);
            parts.Transform = Matrix4x4.CreateTranslation(eye);
            Vector3 On(float turn, float far) => Vector3.Normalize(new(0.16f + far * MathF.Cos(turn), 0.13f + far * MathF.Sin(turn), 1)) * (radius * 1.042f);
            parts.Sheet([.. Enumerable.Range(0, 6).Select(i => new[] { On(i * MathF.Tau / 6, 0.001f), On(i * MathF.Tau / 6, 0.07f) })], default, null, true);
        }
        (parts.Transform, parts.Level) = (Matrix4x4.Identity, -1);

        float Height(float r) => MathF.Sqrt(radius * radius - r * r);
    }

    // A zombie's open mouth, with some teeth missing.
    private void ZombieMouth(Decay decay)
    {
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
        Ball(inside.Cutting, At(0.026f * torn, 0.033f, 0.074f), 0.014f, 0.0048f, 0.02f, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, 0.5f * torn));
        foreach (var x in (ReadOnlySpan<float>)[1, -1])
            Ball(flesh.Cutting with { Blend = 0.02f }, At(0.056f * x, 0.05f, 0.06f), 0.016f, 0.022f, 0.02f);
        var random = new Random(decay.Seed);
        var parts = sculpture.Parts;
        parts.Surface = Decay.Bone;
        for (var i = 0; i < 12; i++)
        {
            var (place, low) = (i % 6 - 2.5f, i >= 6);
            if (random.Next(5) == 0)
                continue;
            parts.Joint = low ? Humanoid.Jaw : Humanoid.Head;
            var length = 0.007f + (float)random.NextDouble() * 0.004f;
            parts.Box(
                At(place * 0.0058f, low ? 0.0175f + length / 2 : 0.0405f - length / 2, 0.0795f - place * place * 0.0009f),
                new Vector3(0.005f, length, 0.004f) * size,
                0.001f
            );
        }
    }

    private void Ear(int x)
    {
        var (up, turn, ear) = (
            By(BodyShape.EarsPosition, 0.012f),
            By(BodyShape.EarsRotation, 0.35f),
            (female ? 0.86f : 0.95f) * (1 + By(BodyShape.EarsSize, 0.3f))
        );
        // It leans on the head and opens like a door, hinged at the front.
        var lean = Quaternion.CreateFromAxisAngle(Vector3.UnitY, -(0.36f + turn) * x);
        var root = At(0.0745f * x, 0.094f + up, -0.004f);
        Vector3 On(float outward, float y, float back) => root + Vector3.Transform(new Vector3(outward * x, y, -back), lean) * size * ear;
        var lobe = fine with { Blend = 0.0025f };
        var scale = size * ear;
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
            new(On(0.004f, -0.016f, 0.013f), 0.0028f * scale)
        );
        sculpture.Sweep(
            lobe,
            Vector3.UnitX,
            new(On(0.003f, 0.02f, 0.011f), 0.0016f * scale),
            new(On(0.0046f, 0.01f, 0.0195f), 0.002f * scale),
            new(On(0.0046f, -0.007f, 0.0135f), 0.002f * scale)
        );
        sculpture.Ball(lobe, On(0.002f, -0.018f, 0.008f), new Vector3(0.0042f, 0.009f, 0.008f) * scale, lean);
        sculpture.Ball(lobe, On(0.004f, -0.002f, 0.0005f), new Vector3(0.003f, 0.0052f, 0.003f) * scale, lean);
        sculpture.Ball(lobe.Cutting, On(0.005f, 0.0005f, 0.009f), new Vector3(0.006f, 0.0075f, 0.0055f) * scale, lean);
        var shadow = recipe.Skin.Times(new(0.5f, 0.34f, 0.32f));
        sculpture.Tint(shadow, On(0, 0, 0.008f), On(0, 0.003f, 0.01f), 0.0095f * scale, 0.9f, -1, 1.6f, 0, Grain.Skin);
        sculpture.Tint(shadow, On(0.002f, 0.023f, 0.015f), On(0.002f, 0.008f, 0.0245f), 0.0042f * scale, 0.7f, -1, 1.4f, 0, Grain.Skin);
    }

    private void Nose()
    {
        var big = (female ? 0.87f : 1) * (1 + By(BodyShape.NoseSize, 0.22f));
        var wide = big * (1 + By(BodyShape.NoseWidth, 0.3f));
        var up = By(BodyShape.NosePosition, 0.0065f);
        var forward = MathF.Max(By(BodyShape.NosePronounced, 0.009f), By(BodyShape.NosePronounced, 0.0055f));
        var tip = By(BodyShape.NoseInclination, 0.006f) + (female ? 0.0015f : 0);
        var hump = By(BodyShape.NoseCurve, 0.0055f) + (female ? -0.001f : 0.0005f);
        var flat = By(BodyShape.NoseFlatten, 0.006f);
        sculpture.Sweep(
            fine with
            {
                Blend = 0.011f,
            },
            Vector3.UnitX,
            new(At(0, 0.109f, 0.0795f - flat * 0.6f), 0.0056f * wide * size, 0.007f * size),
            Bridge(0.086f + up * 0.6f, 0.0885f, hump - flat + forward * 0.4f, 0.006f, 0.0075f),
            Bridge(0.0675f + up + tip * 0.6f, 0.0922f, forward - flat * 0.3f, 0.0078f, 0.0078f)
        );
        Ball(fine with { Blend = 0.006f }, At(0, 0.0632f + up + tip, 0.0922f + forward), 0.0094f * wide, 0.0082f * big, 0.0088f * big);
        foreach (var x in (ReadOnlySpan<float>)[1, -1])
        {
            Ball(
                fine with
                {
                    Blend = 0.009f,
                },
                At(0.0116f * wide * x, 0.061f + up + tip * 0.6f, 0.0878f + forward * 0.7f),
                0.006f * wide,
                0.006f * big,
                0.0082f * big
            );
            Ball(
                fine.Cutting with
                {
                    Blend = 0.003f,
                },
                At(0.0062f * wide * x, 0.0545f + up + tip * 0.75f, 0.09f + forward * 0.8f),
                0.0027f * wide,
                0.003f,
                0.004f
            );
        }

        // A protruding nose is made deeper, or a gap would open behind it.
        SweepSection Bridge(float y, float z, float ahead, float across, float deep)
        {
            var deeper = MathF.Max(0, ahead) * 0.65f;
            return new(At(0, y, z + ahead - deeper), across * wide * size, (deep + deeper) * size);
        }
    }

    private void Mouth()
    {
        var wide = (female ? 1.02f : 1.08f) * (1 + By(BodyShape.MouthSize, 0.2f));
        var full = (female ? 1.04f : 0.86f) * (1 + By(BodyShape.LipsSize, 0.35f));
        // Only a woman's lips are coloured at a distance.
        var lip = fine with
        {
            Blend = 0.0045f,
            Surface = female && !sculpture.IsCloseUp ? new(LipColour, 0.4f) : skin,
        };
        sculpture.Sweep(
            lip,
            Vector3.UnitY,
            Lip(-0.0228f, 0.035f, 0.0765f, 0.0024f),
            Lip(-0.0075f, 0.0396f, 0.0835f, 0.004f),
            Lip(0, 0.0385f, 0.0853f, 0.0038f),
            Lip(0.0075f, 0.0396f, 0.0835f, 0.004f),
            Lip(0.0228f, 0.035f, 0.0765f, 0.0024f)
        );
        sculpture.Sweep(
            lip.On(Humanoid.Jaw),
            Vector3.UnitY,
            Lip(-0.0212f, 0.034f, 0.076f, 0.0024f),
            Lip(-0.0085f, 0.0302f, 0.0812f, 0.0047f),
            Lip(0, 0.0296f, 0.0826f, 0.0048f),
            Lip(0.0085f, 0.0302f, 0.0812f, 0.0047f),
            Lip(0.0212f, 0.034f, 0.076f, 0.0024f)
        );

        if (!sculpture.IsCloseUp)
        {
            var between = fine with { Surface = new(LipColour.Times(new(0.46f, 0.36f, 0.36f)), 0.6f), Mode = StrokeMode.Paint };
            sculpture.Sweep(
                between,
                Vector3.UnitY,
                new(At(-0.0212f * wide, 0.035f, 0.077f), 0.0007f * size, 0.007f * size),
                new(At(0, 0.0352f, 0.0885f), 0.0011f * size, 0.01f * size),
                new(At(0.0212f * wide, 0.035f, 0.077f), 0.0007f * size, 0.007f * size)
            );
        }

        SweepSection Lip(float x, float y, float z, float radius) =>
            new(At(x * wide, y, z + 0.0009f - MathF.Abs(x) * (wide - 1) * 0.7f), radius * 1.1f * full * size, radius * full * size);
    }

    private Colour LipColour =>
        recipe.Mouth is { } painted ? recipe.Skin.Mix(painted, 0.75f) : recipe.Skin.Mix(Colour.Hex(0x9E423C), female ? 0.5f : 0.3f) * (female ? 1 : 0.92f);

    // The colour of the lips fades into the skin; the line between them is a thin sheet, finer than the mesh.
    private void Lips()
    {
        const int Steps = 17;
        var wide = (female ? 1.02f : 1.08f) * (1 + By(BodyShape.MouthSize, 0.2f));
        var full = (female ? 1 : 0.85f) * (1 + By(BodyShape.LipsSize, 0.35f));
        void Stain(Colour colour, float x, float y, float toX, float toY, float radius) =>
            sculpture.Tint(colour, At(x * wide, y, 0.085f), At(toX * wide, toY, 0.085f - MathF.Abs(toX) * 0.35f), radius * size, 1, 0.38f, 3.2f, 0, Grain.Skin);
        foreach (var x in (ReadOnlySpan<float>)[1, -1])
        {
            Stain(LipColour.Times(new(0.88f, 0.74f, 0.74f)), 0.005f * x, 0.0386f, 0.0175f * x, 0.0366f, 0.0058f * full);
            Stain(LipColour, 0.002f * x, 0.0304f, 0.0135f * x, 0.0322f, 0.0066f * full);
        }

        var rows = new Vector3[Steps][];
        for (var i = 0; i < Steps; i++)
        {
            var x = i * 2f / (Steps - 1) - 1;
            // A shallow wave that dips in the middle.
            var y = 0.0351f + 0.0005f * MathF.Cos(x * MathF.PI * 1.6f + MathF.PI) + 0.0004f * x * x;
            var at = sculpture.Raycast(At(x * 0.0215f * wide, y, 0.12f), -Vector3.UnitZ) + new Vector3(0, 0, 0.0005f * size);
            var half = new Vector3(0, 0.00075f * (1.04f - x * x) * size, 0);
            rows[i] = [at - half, at + half];
        }
        (sculpture.Parts.Surface, sculpture.Parts.Joint, sculpture.Parts.Level) = (new(LipColour.Times(new(0.34f, 0.24f, 0.24f)), 0.7f), Humanoid.Head, 0);
        sculpture.Parts.Sheet(rows, origin - Vector3.UnitZ);
        sculpture.Parts.Level = -1;
    }

    private void Brows()
    {
        var colour = recipe.Brows ?? (recipe.HairColour * 0.75f).Mix(Colour.Hex(0x2A1C14), 0.35f);
        var (thick, heavy, arch) = (female ? 0.62f : 0.95f, face.Brow * 0.0012f, female ? 0.0035f : 0.0008f);
        Span<Vector3> line =
        [
            new(0.0135f, (female ? 0.1185f : 0.1168f) - heavy, 0.086f),
            new(0.031f, 0.1215f + arch - heavy, 0.084f),
            new(0.0525f, 0.1155f + arch * 0.5f, 0.064f),
        ];
        if (sculpture.IsCloseUp)
        {
            BrowHairs(colour, line, thick);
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

    // Single hairs over a soft shadow: upright beside the nose, then lying along the brow.
    private void BrowHairs(Colour colour, ReadOnlySpan<Vector3> line, float thick)
    {
        const int Count = 40;
        var (parts, random) = (sculpture.Parts, new Random(7));
        (parts.Joint, parts.Transform, parts.Level) = (Humanoid.Head, Matrix4x4.Identity, 0);
        var shadow = recipe.Skin.Mix(colour, 0.72f);
        var hairs = new (Vector3 Root, Vector3 Tip, Vector3 Aside, float Tone)[Count];
        for (var i = 0; i < Count; i++)
        {
            var t = (i + random.NextSingle() * 0.8f) / Count;
            var on = t < 0.5f ? Vector3.Lerp(line[0], line[1], t * 2) : Vector3.Lerp(line[1], line[2], t * 2 - 1);
            var bow = new Vector3(0, 0.0012f * MathF.Sin(t * MathF.PI), 0);
            var high = thick * 0.0042f * MathF.Min(1, 0.75f + t) * (1 - t * t * 0.75f);
            var slant = float.Lerp(1.15f, -0.35f, MathF.Pow(t, 0.6f));
            var along = new Vector3(MathF.Cos(slant), MathF.Sin(slant), 0);
            var root = on + bow + new Vector3(0, (random.NextSingle() * 1.5f - 1) * high, 0);
            var length = 0.0062f + random.NextSingle() * 0.0025f;
            hairs[i] = (
                Surfaced(root),
                Surfaced(root + along * length),
                new Vector3(-along.Y, along.X, 0) * 0.00055f * size,
                0.85f + random.NextSingle() * 0.4f
            );
        }
        foreach (var x in (ReadOnlySpan<float>)[1, -1])
        {
            var mirror = new Vector3(x, 1, 1);
            for (var i = 0; i < 2; i++)
                sculpture.Tint(
                    shadow,
                    At(line[i].X * x, line[i].Y, line[i].Z),
                    At(line[i + 1].X * x, line[i + 1].Y, line[i + 1].Z),
                    (0.0072f - i * 0.0012f) * thick * size,
                    0.85f,
                    -1,
                    1.5f,
                    0,
                    Grain.Skin
                );
            foreach (var (root, tip, aside, tone) in hairs)
            {
                parts.Surface = new(colour * tone, 0.8f);
                parts.Sheet(
                    [
                        [(root - aside) * mirror, (root + aside) * mirror],
                        [tip * mirror, (tip + aside * 0.2f) * mirror],
                    ],
                    origin - Vector3.UnitZ
                );
            }
        }
        parts.Level = -1;

        Vector3 Surfaced(Vector3 place)
        {
            var from = At(place.X, place.Y, 0.13f);
            return sculpture.Raycast(from, -Vector3.UnitZ) + new Vector3(0, 0, 0.0006f * size);
        }
    }
}
