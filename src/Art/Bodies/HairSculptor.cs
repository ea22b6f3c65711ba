namespace GreyBastion.Art;

/// <summary>Sculpts hair: a cap that follows the skull, and locks combed over it.</summary>
internal sealed class HairSculptor
{
    private readonly Sculpture clay;
    private readonly BodyRecipe recipe;
    private readonly Vector3 origin;
    private readonly float size, width;
    private readonly Surface hair;
    private readonly Brush lockBrush;
    private readonly Random chance;
    private readonly Vector3[] rest;

    public HairSculptor(Sculpture clay, Skeleton skeleton, BodyRecipe recipe)
    {
        (this.clay, this.recipe, rest) = (clay, recipe, skeleton.Rest);
        (origin, size, width) = (skeleton.Rest[Humanoid.Head], HeadSculptor.Size(recipe), HeadSculptor.Width(recipe));
        hair = new(recipe.HairColour, 0.55f, 0, 0, Grain.Hair);
        lockBrush = new(hair, Humanoid.Head, 0.004f, 2);
        chance = new(recipe.Hair * 7 + (recipe.Female ? 1 : 0));
    }

    public void Sculpt()
    {
        if (recipe.Hair == 0)
            return;
        var style = Math.Clamp(recipe.Hair - 101, 0, 5);
        if (recipe.Helmet != 0)
        {
            Cap(0.0035f, recipe.Female ? 0 : 1);
            if (recipe.Female && style is 1 or 2)
                Mane(0.75f);
            return;
        }
        if (recipe.Female)
            Women(style);
        else
            Men(style);
    }

    private void Men(int style)
    {
        switch (style)
        {
            case 0: // Swept up from the brow, short at the sides.
                Cap(0.005f, 1);
                for (var row = 0; row < 4; row++)
                    for (var i = -3; i <= 3; i++)
                        Lock(i * 17 + Jitter(5), 50 + row * 13, i * 12 + 10 + Jitter(6), 84 + row * 15, 0.012f, 0.021f - row * 0.003f, 0.0115f);
                break;
            case 1: // Cropped.
                Cap(0.0035f, 1);
                break;
            case 2: // A crest, shaved beside it.
                Cap(0.0022f, 1);
                for (var row = 0; row < 9; row++)
                    for (var i = -1; i <= 1; i++)
                        Spike(i * 0.011f, 46 + row * 17, 0.035f + 0.012f * MathF.Sin(row * 0.4f) + Jitter(0.004f), 0.012f, i * 0.25f);
                break;
            case 3: // Combed back, down to the neck.
                Cap(0.008f, 0.4f);
                for (var row = 0; row < 5; row++)
                    for (var i = -4; i <= 4; i++)
                        Lock(i * 20 + Jitter(4), 45 + row * 12, i * 24 + Jitter(5), 95 + row * 22, 0.013f, 0.012f, 0.012f);
                for (var i = -3; i <= 3; i++)
                    Hang(180 + i * 22, 5, 0.06f + Jitter(0.01f), 0.013f);
                break;
            case 4: // Unruly.
                Cap(0.008f, 0.8f);
                for (var row = 0; row < 5; row++)
                    for (var i = 0; i < 9; i++)
                        Tuft(i * 40 + row * 17 + Jitter(12), 35 + row * 13, 0.034f + Jitter(0.009f));
                break;
            default: // Tied up at the back.
                Cap(0.006f, 0.6f);
                for (var i = -4; i <= 4; i++)
                    Lock(i * 21, 48, i * 8, 128, 0.009f, 0.014f, 0.011f);
                Knot(0.2f, -0.075f, 0.027f);
                break;
        }
    }

    private void Women(int style)
    {
        switch (style)
        {
            case 0: // A bob with a fringe.
                Cap(0.011f, 0);
                for (var i = -3; i <= 3; i++)
                    Lock(i * 14 + Jitter(2), 80, i * 15, 38 + MathF.Abs(i) * 2, 0.012f, 0.012f, 0.0125f);
                for (var i = -6; i <= 6; i++)
                    Hang(180 + i * 19, 22, 0.105f + Jitter(0.006f), 0.0165f);
                break;
            case 1: // A high tail.
                Cap(0.006f, 0);
                for (var i = -5; i <= 5; i++)
                    Lock(i * 19, 44, i * 6, 125, 0.008f, 0.012f, 0.011f);
                Knot(0.19f, -0.08f, 0.02f);
                Mane(1);
                break;
            case 2: // Long and loose, parted at the side.
                Cap(0.01f, 0);
                for (var i = -4; i <= 4; i++)
                    if (i != 1)
                        Lock(14 + i * 5, 84, i * 24 + 6, 34, 0.013f, 0.013f, 0.013f);
                for (var i = -6; i <= 6; i++)
                    Hang(180 + i * 19, 25, (MathF.Abs(i) > 4 ? 0.17f : 0.23f) + Jitter(0.012f), 0.0175f);
                break;
            case 3: // Short and light.
                Cap(0.008f, 0.5f);
                for (var row = 0; row < 4; row++)
                    for (var i = -4; i <= 4; i++)
                        Lock(i * 20 + 25 + Jitter(5), 78 - row * 14, i * 22 - 12 + Jitter(6), 52 - row * 16, 0.011f, 0.013f, 0.011f);
                break;
            case 4: // Long on one side, shaved on the other.
                Cap(0.003f, 0.6f);
                for (var row = 0; row < 3; row++)
                    for (var i = -3; i <= 4; i++)
                        Lock(-40 + i * 26, 74 + row * 5, 62 + i * 22, 26 - row * 10, 0.015f, 0.016f, 0.0135f);
                for (var i = 0; i < 5; i++)
                    Hang(62 + i * 22, 12, 0.1f + Jitter(0.01f), 0.0155f);
                break;
            default: // Two knots.
                Cap(0.007f, 0);
                for (var i = -3; i <= 3; i++)
                    Lock(i * 13, 76, i * 17, 42, 0.01f, 0.01f, 0.011f);
                foreach (var side in (ReadOnlySpan<float>)[1, -1])
                {
                    clay.Ball(lockBrush, At(0.052f * side, 0.215f, -0.03f), 0.029f * size);
                    clay.Ball(lockBrush with { Melt = 0.002f }, At(0.062f * side, 0.228f, -0.03f), 0.019f * size);
                }
                break;
        }
    }

    private float Jitter(float by) => ((float)chance.NextDouble() * 2 - 1) * by;

    private Vector3 At(float x, float y, float z) => origin + new Vector3(x * width, y, z) * size;

    // Over the skull: degrees around it from the front, degrees up from the ears and on over the crown, metres above it.
    private Vector3 Over(float around, float up, float lift)
    {
        var (sin, cos) = MathF.SinCos(around * MathF.PI / 180);
        var (rise, flat) = MathF.SinCos(up * MathF.PI / 180);
        return At(sin * flat * (0.0755f + lift), 0.138f + rise * (0.083f + lift), -0.01f + cos * flat * (0.0925f + lift));
    }

    // Hair that lies on the head; short temples leave the sides of the face free.
    private void Cap(float thickness, float temples)
    {
        clay.Coat(hair, thickness * size, thickness * 0.5f);
        var keep = lockBrush with { Use = StrokeUse.Keep, Melt = 0.02f };
        clay.Ball(keep, At(0, 0.17f, -0.026f), new Vector3(0.11f, 0.08f, recipe.Female ? 0.1045f : 0.1025f) * size);
        clay.Ball(keep, At(0, 0.11f, -0.07f), new Vector3(0.1f, 0.068f - temples * 0.006f, 0.066f) * size);
        foreach (var side in (ReadOnlySpan<float>)[1, -1])
            clay.Ball(keep with { Melt = 0.01f }, At(0.075f * side, 0.115f, 0.014f), new Vector3(0.03f, 0.034f, 0.012f) * size);
        foreach (var side in (ReadOnlySpan<float>)[1, -1])
            clay.Ball(lockBrush.Cutting with { Melt = 0.003f }, At(0.083f * side, 0.095f, -0.006f), new Vector3(0.024f, 0.03f, 0.019f) * size);
    }

    // A lock that runs over the head from one place to another, thin at both ends.
    private void Lock(float around, float up, float aroundEnd, float upEnd, float lift, float middleLift, float radius)
    {
        radius *= size;
        clay.Sweep(lockBrush, Vector3.UnitX,
            new(Over(around, up, 0.002f), radius * 0.6f),
            new(Over(float.Lerp(around, aroundEnd, 0.35f), float.Lerp(up, upEnd, 0.35f), middleLift * 0.7f), radius),
            new(Over(float.Lerp(around, aroundEnd, 0.7f), float.Lerp(up, upEnd, 0.7f), lift * 0.6f), radius * 0.85f),
            new(Over(aroundEnd, upEnd, 0.001f), radius * 0.3f));
    }

    private void Spike(float x, float up, float length, float radius, float lean)
    {
        var root = Over(0, up, -0.004f);
        var away = Vector3.Normalize(root - At(0, 0.125f, -0.01f)) + new Vector3(lean, 0.1f, -0.35f);
        root += new Vector3(x, 0, 0) * size;
        clay.Cone(lockBrush, root, root + Vector3.Normalize(away) * length * size, radius * size, 0.003f * size);
    }

    private void Tuft(float around, float up, float length)
    {
        var root = Over(around, up, 0);
        var away = Vector3.Normalize(Vector3.Normalize(root - At(0, 0.13f, -0.01f)) + new Vector3(Jitter(0.5f), 0.15f, 0.35f + Jitter(0.4f)));
        clay.Sweep(lockBrush, Vector3.UnitX, new(root, 0.0145f * size), new(root + away * length * 0.55f * size, 0.0105f * size), new(root + (away + new Vector3(0, -0.35f, 0.1f)) * length * size, 0.0025f * size));
    }

    // A strand that leaves the head and falls.
    private void Hang(float around, float up, float length, float radius)
    {
        var start = Over(around, up, 0.004f);
        var bottom = Over(around, -5, 0.011f);
        var end = bottom with { Y = start.Y - length * size };
        // It lies on the shoulders and the back instead of running into them.
        var shoulder = rest[Humanoid.Neck].Y + 0.02f;
        if (end.Y < shoulder)
            end += new Vector3(0, 0, -0.055f) * Math.Clamp((shoulder - end.Y) / 0.06f, 0, 1.3f);
        var middle = Vector3.Lerp(bottom, end, 0.5f) + new Vector3(0, 0, end.Y < shoulder ? -0.006f : 0);
        clay.Sweep(lockBrush with { Melt = 0.006f }, Vector3.UnitX,
            new(start, radius * 0.8f * size), new(bottom, radius * size), new(middle, radius * 1.05f * size, radius * 1.05f * size, end.Y < shoulder ? Humanoid.Neck : Humanoid.Head), new(end, radius * 0.35f * size, radius * 0.35f * size, end.Y < shoulder ? Humanoid.Spine1 : Humanoid.Head));
    }

    private void Knot(float y, float z, float radius)
    {
        clay.Ball(lockBrush with { Melt = 0.008f }, At(0, y, z), radius * size);
        clay.Ball(lockBrush with { Melt = 0.003f }, At(0, y + 0.012f, z - 0.012f), radius * 0.8f * size);
    }

    private void Mane(float length)
    {
        var root = At(0, 0.185f, -0.09f);
        for (var i = -1; i <= 1; i++)
        {
            var aside = new Vector3(0.016f * i, -0.004f * MathF.Abs(i), 0.002f * i) * size;
            clay.Sweep(lockBrush with { Melt = 0.005f }, Vector3.UnitX,
                new(root + aside * 0.3f, 0.013f * size, 0.013f * size, Humanoid.Head),
                new(root + aside + new Vector3(0, -0.02f, -0.04f) * size, 0.02f * size, 0.02f * size, Humanoid.Head),
                new(root + aside * 1.2f + new Vector3(0, -0.12f, -0.055f) * size, 0.019f * size, 0.019f * size, Humanoid.Neck),
                new(root + aside * 0.8f + new Vector3(0.005f * i, (-0.27f - 0.01f * i) * length, -0.045f) * size, 0.005f * size, 0.005f * size, Humanoid.Spine1));
        }
    }
}
