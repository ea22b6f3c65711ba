namespace GreyBastion.Art;

internal sealed partial class ClothingBuilder
{
    /// <summary>Fur around the neck of the top that was put on last.</summary>
    /// <param name="colour">Its colour.</param>
    /// <param name="lower">How much wider it lies than close to the neck.</param>
    /// <param name="radius">How thick it is.</param>
    public void FurCollar(int colour, float lower = 0, float radius = 0.024f)
    {
        var fur = new Surface(Colour.Hex(colour), 0.95f, 0, 0, Grain.Hair);
        var around = Sculpture.IsCloseUp ? 56 : 20;
        var line = Smooth(NeckLine((0.084f + lower) * NeckWidth, 0.004f, around), Sculpture.IsCloseUp ? 5 : 1);
        Fit.Cord(Humanoid.Spine1, fur.Tone(0.92f), line, radius, Sculpture.IsCloseUp ? 16 : 8);
        // Its lining closes on the neck.
        Collar(Fabric.Cloth(0x4A443C), 0.062f * NeckWidth, 0.014f);
        Sculpture.Collar = (line, radius * scale);
        if (!Sculpture.IsCloseUp)
            return;
        var random = new Random(9);
        var (crease, level) = (Sculpture.Parts.Crease, Sculpture.Parts.Level);
        // Coarser meshes keep only the roll below: hundreds of tufts can't be simplified, and a cape would lose its cloth in their place.
        (Sculpture.Parts.Crease, Sculpture.Parts.Level) = (-1, 0);
        var middle = line.Aggregate((a, b) => a + b) / around;
        for (var i = 0; i < around; i++)
        {
            var along = Vector3.Normalize(line[(i + 1) % around] - line[(i + around - 1) % around]);
            var outward = Vector3.Normalize(line[i] - middle - along * Vector3.Dot(line[i] - middle, along));
            var up = Vector3.Cross(along, outward) is var normal && normal.Y < 0 ? -normal : normal;
            // Pointed tufts lie over each other, from the neck over the top to the outside, and part into locks.
            var parting = 0.004f * MathF.Sin(i * 0.9f) + 0.003f * MathF.Sin(i * 2.3f + 1);
            for (var row = 0; row < 9; row++)
            {
                var (start, aside) = (188 - row * 25 - random.NextSingle() * 22, parting + (random.NextSingle() - 0.5f) * 0.02f);
                var tip = 0.0015f + 0.0045f * random.NextSingle();
                Fit.Fold(
                    Humanoid.Spine1,
                    fur.Tone(0.9f + 0.18f * random.NextSingle()),
                    [
                        Across(start, -0.0012f, 0, 0.006f),
                        Across(start - 24, 0.0014f, 0.25f * aside, 0.0062f),
                        Across(start - 48, 0.4f * tip + 0.0014f, 0.65f * aside, 0.004f),
                        Across(start - 72, tip, aside, 0.0008f),
                    ],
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
        (Sculpture.Parts.Crease, Sculpture.Parts.Level) = (crease, level);
    }
}
