namespace GreyBastion.Art;

internal sealed partial class ClothingBuilder
{
    /// <summary>Fur around the neck of the top that was put on last.</summary>
    /// <param name="colour">Its colour.</param>
    /// <param name="lower">How much wider it lies than close to the neck.</param>
    /// <param name="radius">How thick it is.</param>
    public void FurCollar(int colour, float lower = 0, float radius = 0.021f)
    {
        var fur = new Surface(Colour.Hex(colour), 0.95f, 0, 0, Grain.Hair);
        var around = Sculpture.IsCloseUp ? 44 : 20;
        var line = Smooth(NeckLine((0.084f + lower) * NeckWidth, 0.004f, around), Sculpture.IsCloseUp ? 5 : 1);
        Fit.Cord(Humanoid.Spine1, fur.Tone(0.94f), line, radius, 8);
        // Its lining closes on the neck.
        Collar(Fabric.Cloth(0x4A443C), 0.062f * NeckWidth, 0.014f);
        Sculpture.Collar = (line, radius * scale);
        if (!Sculpture.IsCloseUp)
            return;
        var random = new Random(9);
        var crease = Sculpture.Parts.Crease;
        Sculpture.Parts.Crease = -1;
        var middle = line.Aggregate((a, b) => a + b) / around;
        for (var i = 0; i < around; i++)
        {
            var along = Vector3.Normalize(line[(i + 1) % around] - line[(i + around - 1) % around]);
            var outward = Vector3.Normalize(line[i] - middle - along * Vector3.Dot(line[i] - middle, along));
            var up = Vector3.Cross(along, outward) is var normal && normal.Y < 0 ? -normal : normal;
            // Short tufts lie flat on each other, from the neck over the top to the outside.
            for (var row = 0; row < 6; row++)
            {
                var (start, aside) = (176 - row * 32 - random.NextSingle() * 34, (random.NextSingle() - 0.5f) * 0.017f);
                var tip = 0.0015f + 0.0045f * random.NextSingle();
                Fit.Fold(
                    Humanoid.Spine1,
                    fur.Tone(0.97f + 0.05f * random.NextSingle()),
                    [Across(start, -0.0025f, 0, 0.0042f), Across(start - 34, 0.0009f, 0.4f * aside, 0.004f), Across(start - 84, tip, aside, 0.0006f)],
                    line[i]
                );
            }

            Vector3[] Across(float degrees, float lift, float aside, float half) =>
                [On(degrees, lift - 0.2f * half, aside - half), On(degrees, lift, aside), On(degrees, lift - 0.2f * half, aside + half)];

            Vector3 On(float degrees, float lift, float aside)
            {
                var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
                return line[i] + ((outward * cos + up * sin) * (radius + lift) + along * aside) * scale;
            }
        }
        Sculpture.Parts.Crease = crease;
    }
}
