namespace GreyBastion.Art;

internal sealed partial class ClothingBuilder
{
    /// <summary>Fur around the neck of the top that was put on last.</summary>
    /// <param name="colour">Its colour.</param>
    /// <param name="lower">How much wider it lies than close to the neck.</param>
    public void FurCollar(int colour, float lower = 0)
    {
        var fur = new Surface(Colour.Hex(colour), 0.95f, 0, 0, Grain.Hair);
        Collar(fur.Tone(0.8f), (0.084f + lower) * NeckWidth, 0.02f);
        if (!Sculpture.IsCloseUp)
            return;
        var random = new Random(9);
        var crease = Sculpture.Parts.Crease;
        Sculpture.Parts.Crease = -1;
        for (var row = 0; row < 4; row++)
            foreach (var at in NeckLine((0.068f + lower + 0.012f * row) * NeckWidth, 0, 30))
            {
                // Tufts lie over each other like tiles.
                var away = Vector3.Normalize((at - Rest(Humanoid.Neck)) with { Y = 0 });
                var way =
                    away * (0.7f + 0.3f * random.NextSingle()) + new Vector3(random.NextSingle() - 0.5f, 0.9f - 0.35f * row, random.NextSingle() - 0.5f) * 0.7f;
                Fit.Tube(
                    Humanoid.Spine1,
                    fur.Tone(0.7f + 0.3f * random.NextSingle() + 0.06f * row),
                    [at, at + way * (0.018f * scale), at + (way * 0.034f - Vector3.UnitY * 0.014f) * scale],
                    [0.0135f, 0.0105f, 0.001f],
                    5,
                    SkinningMode.Bending
                );
            }
        Sculpture.Parts.Crease = crease;
    }
}
