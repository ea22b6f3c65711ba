namespace GreyBastion.Art;

/// <summary>Builds soft clothes on a body. Each garment is a layer over the previous ones.</summary>
internal sealed partial class ClothingBuilder
{
    /// <summary>How far each half of an open garment moves aside per metre down.</summary>
    private const float Spread = 0.033f;

    /// <summary>How far the knitted band at the end of a jacket stands out.</summary>
    public const float RibThickness = 0.008f;

    private readonly Vector3[] rest;
    private readonly float scale;
    private readonly Decay? decay;
    private readonly BodyRecipe recipe;
    private Action? belt;

    public ClothingBuilder(Sculpture sculpture, Skeleton skeleton, BodyRecipe recipe)
    {
        Sculpture = sculpture;
        rest = skeleton.Rest;
        scale = Proportions.Scale(recipe);
        Female = recipe.Female;
        Waist = rest[Humanoid.LowerBack].Y - 0.018f * scale;
        NeckWidth = BodySculptor.NeckWidth(recipe);
        (this.recipe, decay) = (recipe, recipe.Decay);
        (ArmScale, KneeScale) = (MathF.Max(1, BodySculptor.ArmWidth(recipe.Shape) * (Female ? 0.8f : 1)), MathF.Max(1, BodySculptor.ShinWidth(recipe.Shape)));
        Fit = new(sculpture, rest, scale) { Dye = Dye.Of(recipe) };
    }

    public static ReadOnlySpan<int> Sides => [1, -1];

    public Sculpture Sculpture { get; }

    /// <summary>Builds the hard-surface parts.</summary>
    public GearBuilder Fit { get; }

    /// <summary>Height of the belt.</summary>
    public float Waist { get; }

    public bool Female { get; }

    public float Scale => scale;

    /// <summary>Neck thickness; 1 is an average man's.</summary>
    public float NeckWidth { get; }

    /// <summary>The scale that gear needs to fit around the upper arms.</summary>
    public float ArmScale { get; }

    /// <summary>The same for the knees.</summary>
    public float KneeScale { get; }

    /// <summary>Whether a garment's own collar shows; zombies have lost theirs, and raiders' scarves, ponchos and capes lie over it.</summary>
    public bool ShowsCollar => !IsZombie && !recipe.IsRaider && !Cloaks.HidesCollar(recipe.Cloak);

    /// <summary>Whether the wearer is a zombie.</summary>
    public bool IsZombie => decay != null;

    /// <summary>The trim of an item on this body; zombies always get rusty trim without glow.</summary>
    public Trim Trim(GearRange block, int id) => decay != null || !block.Has(id) ? new(decay != null ? 1 : 2, Elemental.None) : block.Trim(id);

    /// <summary>Whether the top hangs over the belt.</summary>
    public bool HidesBelt { get; private set; }

    /// <summary>Whether a coat, an apron or a poncho lies over the thighs, where plates and pockets would cut through it.</summary>
    public bool HidesThighs => ReachesKnees || recipe.Cloak == Cloaks.RainPoncho;

    /// <summary>Whether the top ends just above the knees, so that pads there must lie flat.</summary>
    public bool ReachesKnees => Tops.IsLong(recipe.Chest);

    /// <summary>Whether the top ends so high that a belt on the hips shows below it.</summary>
    public bool ShowsHips => Tops.IsShort(recipe.Chest);

    /// <summary>Whether a cape hides the back, where plates and packs would cut through it.</summary>
    public bool HidesBack => Cloaks.IsCape(recipe.Cloak);

    /// <summary>Whether the top falls over the legs, as coats do.</summary>
    public bool HasSkirt { get; set; }

    /// <summary>Foot size; 1 is an average man's.</summary>
    public float FootSize => (rest[Humanoid.RightToe].Z - rest[Humanoid.RightFoot].Z) / (0.13f * scale) * (Female ? 0.94f : 1);

    /// <summary>How far up the legs the footwear goes: 0 the ankle, 1 the knee.</summary>
    public float BootTop { get; set; }

    public Vector3 Rest(int joint) => rest[joint];

    /// <summary>The arm or leg joint of one side, given the right-side joint.</summary>
    public static int On(int side, int rightJoint) => side > 0 ? rightJoint : rightJoint + (rightJoint < Humanoid.LeftShoulder ? 6 : 4);

    /// <summary>A point relative to a joint, in the measurements of an average man.</summary>
    public Vector3 From(int joint, float x, float y, float z) => rest[joint] + new Vector3(x, y, z) * scale;

    /// <summary>A layer that follows the body, inside a region that the caller draws.</summary>
    public void Coat(Surface cloth, float thickness, float folds, int joint, Action<Brush> region, Garment cut = Garment.None)
    {
        Sculpture.Coat(cloth, thickness * scale, folds * scale);
        Sculpture.Cut(cut);
        region(new(cloth, joint, 0.004f, 0, StrokeMode.Keep));
    }

    /// <summary>A top: over the trunk down to below the waist, with sleeves as long as told (1 reaches the elbow, 2 the wrist).</summary>
    /// <param name="cloth">What it is made of.</param>
    /// <param name="thickness">How thick it is.</param>
    /// <param name="sleeves">How long the sleeves are; 0 leaves the arms bare.</param>
    /// <param name="below">How far it hangs below the waist.</param>
    /// <param name="folds">How deep its folds are.</param>
    /// <param name="neck">How wide the neck is open.</param>
    /// <param name="open">How far it is open in front, to each side.</param>
    /// <param name="hem">What its edges are made of; none leaves them frayed.</param>
    /// <param name="cut">How it is cut.</param>
    public void Top(
        Surface cloth,
        float thickness,
        float sleeves,
        float below = 0.01f,
        float folds = 0.004f,
        float neck = 0.06f,
        float open = 0,
        Surface? hem = null,
        Garment cut = Garment.Shirt
    )
    {
        neck *= NeckWidth;
        HidesBelt |= below > 0.03f;
        // A neck band hides the edge below it.
        var (hasBand, isPadded) = (hem != null && open <= 0 && decay == null, cut == Garment.Quilt);
        var (arm, top, bottom) = (rest[Humanoid.RightArm], Shoulders, Waist - below * scale);
        Coat(
            cloth,
            thickness,
            folds,
            Humanoid.Spine,
            keep =>
            {
                Sculpture.Box(
                    keep,
                    new(0, (top + bottom) / 2, 0),
                    new(arm.X * 2 + (sleeves > 0 ? 0.02f : -0.052f) * scale, top - bottom, 0.6f * scale),
                    0.004f
                );
                // Hips and a fat belly are wider than the shoulders.
                var ribs = rest[Humanoid.Spine].Y + 0.07f * scale;
                var wide = recipe.Shape.By(BodyShape.UpperWeight, 1) > 0.9f ? 0.6f : 0.5f;
                Sculpture.Box(keep, new(0, (ribs + bottom) / 2, 0), new Vector3(wide * scale, ribs - bottom, 0.8f * scale), 0.004f);
                if (sleeves > 0)
                    foreach (var side in Sides)
                        Along(keep, rest[On(side, Humanoid.RightArm)], Arm(side, sleeves), -0.03f * ArmScale * ArmScale, 0.19f * ArmScale);
                if (folds >= LooseFolds)
                    LoosenTop(new(cloth, Humanoid.Spine, 0.02f), thickness * scale, sleeves, bottom, isPadded);
                var cut = keep with { Mode = StrokeMode.Cut, Blend = 0.003f, Detail = Sculpture.IsCloseUp ? 3 : 1 };
                foreach (var side in sleeves > 0 ? [] : Sides)
                    Sculpture.Ball(cut, From(On(side, Humanoid.RightArm), 0.024f * side, -0.022f, 0), new Vector3(0.062f, 0.088f, 0.2f) * scale);
                var opening = neck + (hasBand ? 0.005f : 0);
                Sculpture.Cone(cut, NeckOpening.Low, NeckOpening.High, opening * scale, (opening + 0.03f) * scale);
                foreach (var side in open > 0 ? Sides : [])
                {
                    // Both halves fall apart towards the hem.
                    var down = Vector3.Normalize(new(side * Spread, -1, 0));
                    Sculpture.Box(
                        cut,
                        new Vector3(0, top, 0.25f * scale) + down * ((top - bottom) / 2),
                        new(open * 2 * scale, top - bottom + 0.1f, 0.5f * scale),
                        0.004f,
                        HardSurfaceBuilder.RotationBetween(Vector3.UnitY, -down)
                    );
                }
            },
            cut
        );
        // Above its hem, what it covers is left out, or it would come through when the body bends.
        if (!IsRough)
            Sculpture.RemoveCoveredParts(bottom + 0.03f * scale, rest[Humanoid.Spine1].Y);
        if (decay != null)
        {
            Tear(decay.Seed + 17, 2 + decay.Wounds, below > 0.02f ? 11 : 0);
            return;
        }
        if (hem is not { } edge)
            return;
        if (hasBand)
            NeckBand(edge.Tone(0.78f), neck);
        if (sleeves > 0)
            foreach (var side in Sides)
                if (sleeves < 0.5f)
                    continue; // They end below a jacket.
                else if (sleeves < 1)
                    Fit.Hem(Fit.Limb(On(side, Humanoid.RightArm), side), sleeves, 0.008f, edge.Tone(0.94f), 18, rise: 0.013f);
                else
                    Sleeve(side, sleeves - 0.05f, 0.017f, 0.0024f, edge);
        if (open <= 0 && below > 0.02f && !HasSkirt)
            Fit.Hem(Torso with { Joint = Humanoid.Hips, MaxRadius = 0.5f * scale }, OnTorso(bottom), 0.008f, edge.Tone(0.94f), 42, rise: 0.018f);
    }

    /// <summary>Legwear from the waist down to a part of the leg: 1 is the knee, 2 the ankle. It ends inside boots.</summary>
    public void Trousers(Surface cloth, float thickness, float length = 2, float folds = 0.006f, Surface? hem = null, Garment cut = Garment.Slacks)
    {
        var tucked = BootTop > 0 && length > 1;
        length = MathF.Min(length, tucked ? 2.02f - BootTop : 1.93f);
        var end = Leg(1, length);
        Coat(
            cloth,
            thickness,
            folds,
            Humanoid.Hips,
            keep =>
            {
                Sculpture.Box(keep, new(0, (Waist + end.Y) / 2, 0), new(0.7f * scale, Waist - end.Y, 0.7f * scale), 0.004f);
                if (folds >= LooseFolds && length > 1.5f)
                    LoosenTrousers(new(cloth, Humanoid.Hips, 0.008f), thickness * scale, end.Y, tucked);
                if (folds >= LooseFolds)
                    Sculpture.Box(
                        new(cloth, Humanoid.Hips, 0.003f, 0, StrokeMode.Cut),
                        new(0, end.Y - 0.05f * scale, 0),
                        new Vector3(0.7f, 0.1f, 0.7f) * scale,
                        0.003f
                    );
            },
            cut
        );
        if (decay != null)
            Tear(decay.Seed + 5, 1 + decay.Wounds, tucked ? 0 : 12, end.Y);
        else if (!tucked && folds >= LooseFolds)
            foreach (var side in Sides)
                Fit.Hem(
                    Fit.Limb(On(side, length <= 1 ? Humanoid.RightUpLeg : Humanoid.RightLeg), side),
                    length <= 1 ? length : length - 1,
                    0.016f,
                    hem ?? (cut == Garment.Jeans ? cloth.Tone(1.16f) : cloth),
                    cut == Garment.Jeans ? 24 : 18,
                    rise: cut == Garment.Jeans ? 0.02f : 0.012f
                );
    }

    /// <summary>A seam around the neck opening of the top that was put on last.</summary>
    public void Collar(Surface surface, float neck, float radius)
    {
        var line = Smooth(NeckLine(neck, radius * 0.2f, Sculpture.IsCloseUp ? 40 : 20), Sculpture.IsCloseUp ? 5 : 1);
        Fit.Cord(Humanoid.Spine1, surface, line, radius);
    }

    // The ribbed band that is sewn around the neck of a shirt.
    private void NeckBand(Surface surface, float neck, float width = 0.019f)
    {
        var (steps, ribs) = Sculpture.IsCloseUp ? (36, 4) : (16, 1);
        var (low, high) = NeckOpening;
        var axis = new BodyAxis(low, high, Humanoid.Spine1, 1, 0);
        var opening = Smooth(NeckLine(neck, 0, steps), Sculpture.IsCloseUp ? 6 : 1);
        // The garment's own edge is uneven, so the band is measured beside it and covers it.
        var (from, normals, distances) = (new Vector3[steps * 2], new Vector3[steps * 2], new float[steps * 2]);
        for (var i = 0; i < from.Length; i++)
        {
            var outward = axis.Outward(i / 2 * 360f / steps);
            // Shoulders are flat, chest and back are steep.
            var (away, down) = MathF.SinCos(float.Lerp(1.05f, 0.5f, outward.Z * outward.Z));
            normals[i] = outward * down + Vector3.UnitY * away;
            from[i] = opening[i / 2] + (outward * away - Vector3.UnitY * down) * ((i % 2 == 0 ? 0.012f : width) * scale) - normals[i] * (0.04f * scale);
        }
        Sculpture.MeasureOutward(from, normals, 0.1f * scale, distances);
        // Where the garment's edge hangs lower, the skin was measured.
        var (measured, aside) = (distances.ToArray(), steps / 9 * 2);
        for (var i = 0; i < from.Length; i++)
            distances[i] = MathF.Max(measured[i], (measured[(i + aside) % from.Length] + measured[(i + from.Length - aside) % from.Length]) / 2);
        var (edges, middles) = (new Vector3[steps], new Vector3[steps]);
        for (var i = 0; i < steps; i++)
            (middles[i], edges[i]) = (from[i * 2] + normals[i * 2] * distances[i * 2], from[i * 2 + 1] + normals[i * 2] * distances[i * 2 + 1]);
        (middles, edges) = (Smooth(middles, 1), Smooth(edges, 1));
        var rows = new Vector3[steps * ribs][];
        for (var i = 0; i < rows.Length; i++)
        {
            var (at, next, part) = (i / ribs, (i / ribs + 1) % steps, i % ribs / (float)ribs);
            var (middle, outer) = (Vector3.Lerp(middles[at], middles[next], part), Vector3.Lerp(edges[at], edges[next], part));
            var normal = Vector3.Normalize(Vector3.Lerp(normals[at * 2], normals[next * 2], part)) * scale;
            var inward = Vector3.Normalize(middle - outer) * scale;
            var rib = ribs > 1 && i % 2 == 0 ? 0.0007f : 0;
            rows[i] =
            [
                middle + inward * 0.012f - normal * 0.008f,
                middle + inward * 0.0135f,
                middle + inward * 0.0115f + normal * 0.002f,
                middle + normal * (0.0032f + rib),
                outer + inward * 0.002f + normal * 0.0018f,
                outer - normal * 0.001f,
            ];
        }
        Fit.Fold(Humanoid.Spine1, surface, [.. rows, rows[0]], low);
    }

    private static Vector3[] Smooth(Vector3[] ring, int rounds)
    {
        for (; rounds > 0; rounds--)
            ring = [.. ring.Select((point, i) => point / 2 + (ring[(i + 1) % ring.Length] + ring[(i + ring.Length - 1) % ring.Length]) / 4)];
        return ring;
    }

    /// <summary>A collar that stands up behind the neck and falls over the shoulders, with two points in front.</summary>
    /// <param name="cloth">What it is made of.</param>
    /// <param name="neck">How wide the neck is open, as for the top below it.</param>
    /// <param name="gap">Degrees that stay open to each side of the middle.</param>
    /// <param name="stand">How high it stands behind.</param>
    /// <param name="fall">How far it falls behind; in front it is longer.</param>
    /// <param name="edge">How thick the front edge is that its points lie on.</param>
    /// <param name="front">Where that edge begins, from the middle; 0 if the garment is closed.</param>
    public void FoldedCollar(Surface cloth, float neck, float gap = 24, float stand = 0.034f, float fall = 0.03f, float edge = 0, float front = 0)
    {
        var (steps, around, down) = IsRough ? (13, 18, 1) : (31, 36, 3);
        var (low, high) = NeckOpening;
        var axis = new BodyAxis(low, high, Humanoid.Spine1, 1, 0);
        var opening = Smooth(NeckLine(neck * NeckWidth, 0, around), 2);
        var (starts, crests, normals) = (new Vector3[steps], new Vector3[steps], new Vector3[steps]);
        var (inside, directions, distances) = (new Vector3[steps * down], new Vector3[steps * down], new float[steps * down]);
        for (var i = 0; i < steps; i++)
        {
            var degrees = float.Lerp(gap, 360 - gap, i / (steps - 1f));
            var place = degrees / 360 * around;
            starts[i] = Vector3.Lerp(opening[(int)place % around], opening[((int)place + 1) % around], place - (int)place);
            var outward = axis.Outward(degrees);
            // It leans on the neck, and is highest behind.
            var behind = 0.5f - 0.5f * outward.Z;
            var up = Vector3.Dot(starts[i] - low, axis.Direction) + stand * (0.6f + 0.4f * behind) * scale;
            crests[i] =
                low
                + axis.Direction * up
                + outward * MathF.Max(0.071f * NeckWidth * scale, (starts[i] - low - axis.Direction * (up - stand * scale)).Length() * 0.82f);
            // Shoulders are flat, chest and back are steep.
            var (away, fallen) = MathF.SinCos(float.Lerp(1.05f, 0.5f, outward.Z * outward.Z));
            normals[i] = outward * fallen + Vector3.UnitY * away;
            var pointed = MathF.Pow(MathF.Abs(i * 2f / (steps - 1) - 1), 4);
            for (var d = 0; d < down; d++)
            {
                var far = (fall + 0.03f * pointed) * (d + 1) / down * scale;
                inside[i * down + d] = starts[i] + (outward * away - Vector3.UnitY * fallen) * far - normals[i] * (0.045f * scale);
                directions[i * down + d] = normals[i];
            }
        }
        Sculpture.MeasureOutward(inside, directions, 0.1f * scale, distances);
        // It clears the shoulders when they lift, and what its points lie on.
        var (lifts, edges) = (new float[steps], new Vector3[steps]);
        for (var i = 0; i < steps; i++)
        {
            lifts[i] = (0.0075f + edge * SmoothStep.Up(MathF.Abs(i * 2f / (steps - 1) - 1), 0.6f, 0.8f)) * scale;
            edges[i] = inside[(i + 1) * down - 1] + normals[i] * (distances[(i + 1) * down - 1] + lifts[i]);
        }
        for (var round = IsRough ? 1 : 6; round > 0; round--)
        {
            var before = edges.ToArray();
            for (var i = 1; i < steps - 1; i++)
                edges[i] = before[i] / 2 + (before[i - 1] + before[i + 1]) / 4;
        }
        // Its points end on that edge, or its corner would stand out beside them.
        var ends = (Left: edges[0], Right: edges[^1]);
        for (var i = front > 0 ? 0 : steps; i < steps; i++)
        {
            var (along, end) = (i * 2f / (steps - 1) - 1, i * 2 < steps ? ends.Left : ends.Right);
            var aside = (front + Apart(end.Y) - 0.006f) * scale - MathF.Abs(end.X);
            edges[i].X += aside * MathF.Sign(end.X) * SmoothStep.Up(MathF.Abs(along), 0.6f, 1);
        }
        var rows = new Vector3[steps + 2][];
        for (var i = 0; i < steps; i++)
        {
            var outward = Vector3.Normalize(edges[i] - crests[i] with { Y = edges[i].Y }) * scale;
            var row = new List<Vector3>
            {
                starts[i] - Vector3.UnitY * (0.004f * scale),
                crests[i] - Vector3.UnitY * (0.003f * scale),
                crests[i] + outward * 0.003f,
                crests[i] + outward * 0.0075f - Vector3.UnitY * (0.002f * scale),
            };
            for (var d = 0; d < down; d++)
            {
                // It falls straight to its edge, and never below what it lies on.
                var at = Vector3.Lerp(row[3], edges[i], (d + 1f) / down);
                var below = inside[i * down + d] + normals[i] * (distances[i * down + d] + lifts[i] * 0.9f);
                row.Add(at + normals[i] * MathF.Max(d == down - 1 ? 0 : 0.002f * scale, Vector3.Dot(below - at, normals[i])));
            }
            // Its edge slopes, as one that faces down would be black.
            var fallen = Vector3.Normalize(row[^1] - row[3]);
            row.Add(row[^1] + (fallen * 0.8f - normals[i] * 0.9f) * lifts[i]);
            row.Add(row[^1] - normals[i] * (lifts[i] * 0.7f));
            rows[i + 1] = [.. row];
        }
        // Both ends are closed.
        foreach (var (end, next) in (ReadOnlySpan<(int, int)>)[(0, 1), (steps + 1, steps)])
        {
            var beyond = front > 0 ? default : Vector3.Normalize(rows[next][4] - rows[end == 0 ? next + 1 : next - 1][4]) * (0.007f * scale);
            rows[end] =
            [
                .. rows[next].Select((point, i) => i < 3 ? point : point + beyond * MathF.Min(1, (i - 2) / 4f) - normals[next - 1] * (0.011f * scale)),
            ];
        }
        Fit.Fold(Humanoid.Spine1, cloth, rows, low);
    }

    /// <summary>The end of a jacket that is gathered into the band below it.</summary>
    /// <param name="end">The height where the jacket ends.</param>
    /// <param name="surface">What it is made of.</param>
    /// <param name="gap">Degrees that stay open to each side of the front.</param>
    public void GatheredEdge(float end, Surface surface, float gap)
    {
        const int Rings = 2;
        var steps = IsRough ? 16 : 40;
        var (from, directions, distances) = (new Vector3[steps * Rings], new Vector3[steps * Rings], new float[steps * Rings]);
        for (var i = 0; i < from.Length; i++)
            (from[i], directions[i]) = (
                new(0, end + (i % Rings == 0 ? 0.011f : -0.012f) * scale, 0),
                Torso.Outward(float.Lerp(gap, 360 - gap, i / Rings / (steps - 1f)))
            );
        Sculpture.MeasureOutward(from, directions, 0.5f * scale, distances);
        var rows = new Vector3[steps][];
        for (var i = 0; i < steps; i++)
        {
            var (jacket, band) = (distances[i * Rings], distances[i * Rings + 1] + (RibThickness + 0.0005f) * scale);
            rows[i] =
            [
                At(0.012f, jacket - 0.002f * scale),
                At(0.011f, jacket + 0.0008f * scale),
                At(0.002f, jacket + 0.0024f * scale),
                At(-0.006f, float.Lerp(band, jacket, 0.75f)),
                At(-0.011f, float.Lerp(band, jacket, 0.3f)),
                At(-0.0125f, band - 0.003f * scale),
            ];

            Vector3 At(float up, float far) => new Vector3(0, end + up * scale, 0) + directions[i * Rings] * far;
        }
        Fit.Fold(Humanoid.Hips, surface, rows, new(0, end, 0));
    }

    /// <summary>How much farther from the middle the front edge of an open garment lies at a height than at its top.</summary>
    public float Apart(float y) => MathF.Max(0, Shoulders - y) * Spread / scale;

    /// <summary>Sews a strip along the front edge of a garment that stands open, turned over the edge.</summary>
    /// <param name="side">1 for the right half, -1 for the left one.</param>
    /// <param name="x">Where it begins, from the middle; see the opening of the top below it.</param>
    /// <param name="width">How wide it is.</param>
    /// <param name="lift">How far it stands out.</param>
    /// <param name="surface">What it is made of.</param>
    /// <param name="below">How far it hangs below the waist.</param>
    /// <param name="end">Where it ends, on the torso's axis.</param>
    /// <param name="isBelowCollar">Whether it runs out flat there.</param>
    public void FrontEdge(int side, float x, float width, float lift, Surface surface, float below, float end = 0.97f, bool isBelowCollar = false)
    {
        var steps =
            IsRough ? 6
            : Sculpture.IsCloseUp ? 25
            : 13;
        var (from, directions, distances) = (new Vector3[steps * 2], new Vector3[steps * 2], new float[steps * 2]);
        for (var i = 0; i < from.Length; i++)
        {
            var y = float.Lerp(Waist - (below - 0.004f) * scale, Torso.At(end).Y, i / 2 / (steps - 1f));
            from[i] = new((x + (i % 2 == 0 ? MathF.Min(0.007f, width * 0.5f) : width) + Apart(y)) * side * scale, y, 0);
            directions[i] = Vector3.UnitZ;
        }
        Sculpture.MeasureOutward(from, directions, 0.4f * scale, distances);
        // It is stiffer than the garment.
        for (var round = 0; round < 3; round++)
        for (var i = 2; i < distances.Length - 2; i++)
            distances[i] = MathF.Max(distances[i], (distances[i - 2] + distances[i + 2]) / 2);
        var rows = new Vector3[steps][];
        for (var i = 0; i < steps; i++)
        {
            var (inner, outer) = (from[i * 2] with { Z = distances[i * 2] }, from[i * 2 + 1] with { Z = distances[i * 2 + 1] });
            var edge = inner with { X = (x + Apart(inner.Y)) * side * scale };
            var high = isBelowCollar ? float.Lerp(0.0022f, lift, SmoothStep.Down(i / (steps - 1f), 0.68f, 0.88f)) : lift;
            rows[i] =
            [
                edge + new Vector3(-0.0015f * side, 0, -0.018f) * scale,
                edge + new Vector3(-0.0035f * side, 0, high * 0.2f) * scale,
                edge + new Vector3(-0.001f * side, 0, high) * scale,
                Vector3.Lerp(edge, outer, 0.5f) + new Vector3(0, 0, MathF.Min(high * 1.15f, 0.004f + high * 0.3f)) * scale,
                outer + new Vector3(0, 0, MathF.Min(high * 0.8f, 0.0028f)) * scale,
                outer + new Vector3(0.0005f * side, 0, -0.003f) * scale,
            ];
        }
        Fit.Fold(Humanoid.Spine1, surface, rows, From(Humanoid.Spine, 0, 0, 0));
    }

    /// <summary>Points around the neck opening of the top that was put on last.</summary>
    public Vector3[] NeckLine(float neck, float lift, int round)
    {
        const int steps = 9;
        var (low, high) = NeckOpening;
        var axis = new BodyAxis(low, high, Humanoid.Spine1, 1, 0);
        var (from, directions, distances) = (new Vector3[round * steps], new Vector3[round * steps], new float[round * steps]);
        for (var i = 0; i < from.Length; i++)
        {
            var (sin, cos) = MathF.SinCos((i % steps * 14 - 56) * MathF.PI / 180);
            (from[i], directions[i]) = (low, axis.Outward(i / steps * 360f / round) * cos + axis.Direction * sin);
        }
        Sculpture.MeasureOutward(from, directions, 0.2f * scale, distances);
        var line = new Vector3[round];
        for (var i = 0; i < round; i++)
        {
            // Walking up from the chest, find the first point inside the opening and the one before it.
            var (before, at) = (new Vector3(), new Vector3());
            var (outside, inside) = (0f, 0f);
            for (var step = 0; step < steps; step++)
            {
                (before, at) = (at, low + directions[i * steps + step] * distances[i * steps + step]);
                var up = Vector3.Dot(at - low, axis.Direction);
                var beside = up > 0 ? (at - low - axis.Direction * up).Length() - up * 0.2f : Vector3.Distance(at, low);
                (outside, inside) = (inside, MathF.Min(beside - neck * scale, Shoulders - at.Y));
                if (inside < 0)
                    break;
            }
            line[i] = outside > inside ? Vector3.Lerp(before, at, outside / (outside - inside)) : at;
            // It stands out, or it would meet the cloth in a ragged line.
            line[i] += Vector3.Normalize(line[i] - low) * (lift * scale);
        }
        return line;
    }

    // The upper limit of every top.
    private float Shoulders => rest[Humanoid.Neck].Y + 0.042f * scale;

    // The hole for the neck is a cone around this line.
    private (Vector3 Low, Vector3 High) NeckOpening => (From(Humanoid.Neck, 0, 0.012f, 0.014f), From(Humanoid.Neck, 0, 0.16f, 0.05f));

    /// <summary>Holes and ragged hems in the piece that was put on last.</summary>
    public void Tear(int seed, int holes, int hems = 0, float hemHeight = 0)
    {
        var random = new Random(seed);
        var cut = new Brush(default, 0, 0.003f, 1, StrokeMode.Cut);
        for (var i = 0; i < holes; i++)
        {
            // On legs from the middle of the thigh down, on the belly and all over the back: never on breast, seat or groin.
            var (up, aside, isBehind) = (random.NextSingle(), random.NextSingle() * 2 - 1, random.Next(3) == 0);
            var at =
                hemHeight > 0
                    ? Front(float.Lerp(hemHeight, Leg(1, 0.5f).Y, up), MathF.CopySign(rest[Humanoid.RightLeg].X, aside) + aside * 0.015f * scale, isBehind)
                    : Front(
                        float.Lerp(Waist + 0.04f * scale, isBehind ? rest[Humanoid.Neck].Y - 0.06f * scale : rest[Humanoid.Spine1].Y - 0.08f * scale, up),
                        aside * 0.1f * scale,
                        isBehind
                    );
            var size = new Vector3(0.032f + random.NextSingle() * 0.03f, 0.011f + random.NextSingle() * 0.01f, 0.04f) * scale;
            Sculpture.Ball(cut, at, size, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, random.NextSingle() * 1.6f - 0.8f));
            Sculpture.Tint(Decay.Blood.Albedo, at, at, size.X * 1.6f, 0.95f, 0.45f, 2, 0, Grain.Skin);
            Sculpture.Tint(Decay.Blood.Albedo, at, at - new Vector3(0, size.X, 0), size.X * 1.5f, 0.85f, 0.6f, 1.3f);
        }
        for (var i = 0; i < hems; i++)
        {
            // Bites out of the lower edge, all around.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / hems);
            var depth = 0.02f + (float)random.NextDouble() * 0.055f;
            var at =
                hemHeight > 0
                    ? new Vector3(0, hemHeight, 0) + new Vector3(sin * 0.17f, 0, cos * 0.1f) * scale
                    : new Vector3(sin * 0.16f, Waist - 0.05f * scale, cos * 0.12f);
            Sculpture.Ball(cut, at, new Vector3(0.022f, depth, 0.05f) * scale, Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(sin, cos)));
        }
    }

    /// <summary>Gives a part of the piece that was put on last another material, which follows its surface.</summary>
    public void Patch(Surface surface, Vector3 centre, Vector3 size, Quaternion? rotation = null)
    {
        if (!IsRough)
            Sculpture.Box(new(surface, 0, 0.0005f, Sculpture.IsCloseUp ? 1 : 0, StrokeMode.Paint), centre, size * scale, 0.004f * scale, rotation);
    }

    /// <summary>A small hole in the top that was put on last.</summary>
    public void Hole(float y, float x, Vector2 size, Surface cloth, bool isBehind = false) =>
        Fray(Front(y, x * scale, isBehind), new Vector3(size, 0.04f) * scale, isBehind, Humanoid.Spine, cloth.Tone(1.1f), 0.2f, isOpen: true);

    /// <summary>Knees that are rubbed through to the white threads, one more than the other.</summary>
    public void WornKnees()
    {
        foreach (var side in Sides)
        {
            var size = new Vector3(0.03f, side > 0 ? 0.014f : 0.009f, 0.04f) * scale;
            var at = Front(rest[Humanoid.RightLeg].Y + 0.012f * side * scale, rest[On(side, Humanoid.RightLeg)].X);
            Fray(at, size, false, Humanoid.Hips, Fabric.Cloth(0xB4B8BA), 0.4f, isOpen: false);
        }
    }

    /// <summary>A tear in the front of a shirt that somebody has sewn up with coarse stitches.</summary>
    public void MendedTear(float y, float x, Surface thread)
    {
        const int Stitches = 5;
        Sculpture.Parts.Level = 0;
        Sew(0.0009f, 0, 0, 0.25f, 0, 0.5f, 0, 0.75f, 0, 1, 0);
        for (var i = 0; i < Stitches; i++)
            Sew(0.0011f, (i + 0.35f) / Stitches, -0.0045f, (i + 0.65f) / Stitches, 0.0045f);
        Sculpture.Parts.Level = -1;

        // Each place is how far along the tear, and how far above it.
        void Sew(float radius, params ReadOnlySpan<float> places)
        {
            var line = new Vector3[places.Length / 2];
            for (var i = 0; i < line.Length; i++)
            {
                var along = places[i * 2] - 0.5f;
                line[i] = Front(y + (places[i * 2 + 1] - along * 0.014f) * scale, (x + along * 0.036f) * scale);
            }
            Fit.Tube(Humanoid.Spine, thread, line, [radius], 4, SkinningMode.Bending);
        }
    }

    // A hole that was worn through: it is a slit, its edges are pale, and threads still run across, with darkness behind them.
    private void Fray(Vector3 at, Vector3 size, bool isBehind, int joint, Surface thread, float pale, bool isOpen)
    {
        const int Points = 3;
        var count = !Sculpture.IsCloseUp ? 0 : (int)(size.Y / (0.003f * scale)) + 2;
        var (line, directions, distances) = (new Vector3[count * Points], new Vector3[count * Points], new float[count * Points]);
        for (var i = 0; i < line.Length; i++)
        {
            var (number, place) = (i / Points, i % Points - 1);
            // Some lie closer, and some hang through.
            var high = Math.Clamp((number - (count - 1) / 2f) / count * 1.9f + (number * 7 % 5 - 2) * 0.07f, -0.95f, 0.95f) * size.Y;
            var wide = size.X * MathF.Sqrt(1 - high * high / (size.Y * size.Y)) + 0.004f * scale;
            var sag = place == 0 ? number * 7 % 5 * 0.0011f * scale : 0;
            (line[i], directions[i]) = (
                new(at.X + wide * place, at.Y + high - sag + (number % 3 - 1) * place * 0.0012f * scale, 0),
                new(0, 0, isBehind ? -1 : 1)
            );
        }
        if (count > 0)
            Sculpture.MeasureOutward(line, directions, 0.25f * scale, distances);
        for (var i = 0; i < line.Length; i++)
            line[i] += directions[i] * (distances[i] + (isOpen ? -0.0008f : 0.0003f) * scale);

        var aside = new Vector3(size.X * 0.8f, 0, 0);
        Sculpture.Tint(thread.Albedo, at - aside, at + aside, size.Y * (isOpen ? 1.9f : 3.2f), pale);
        if (isOpen)
        {
            Sculpture.Ball(new(default, 0, 0.003f, 2, StrokeMode.Cut), at, size, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, 0.1f));
            Sculpture.Tint(recipe.Skin * 0.16f, at - aside, at + aside, size.Y * 2.2f, 0.85f, hard: 1.6f, layer: 0);
        }
        else
            Sculpture.Tint(Colour.Hex(0x2A3444), at - aside, at + aside, size.Y * 1.2f, 0.6f);
        Sculpture.Parts.Level = 0;
        for (var i = 0; i < count; i++)
            Fit.Tube(joint, thread, line.AsSpan(i * Points, Points), [i % 2 == 0 ? 0.0013f : 0.0009f], 3, SkinningMode.Bending);
        Sculpture.Parts.Level = -1;
    }

    /// <summary>A button on the front of the trunk.</summary>
    public void Button(float y, float x, Surface surface, float lift = 0.002f)
    {
        if (IsRough)
            return;
        var joint =
            y < rest[Humanoid.Spine].Y ? Humanoid.LowerBack
            : y < rest[Humanoid.Spine1].Y ? Humanoid.Spine
            : Humanoid.Spine1;
        var at = Front(y, x * scale) + new Vector3(0, 0, lift * scale);
        Button(joint, at, x, surface);
    }

    /// <summary>A button somewhere else.</summary>
    public void Button(int joint, Vector3 at, float x, Surface surface, SkinningMode drape = SkinningMode.Bending) =>
        Fit.Lathe(
            joint,
            at,
            new(x * 3, 0, 1),
            surface,
            [(0, 0), (0, 0.0075f), (0.003f, 0.0072f), (0.0034f, 0.0055f), (0.0022f, 0.004f), (0.0022f, 0)],
            9,
            drape: drape
        );

    /// <summary>The strip down the front of a shirt, with its buttons.</summary>
    /// <param name="strip">What it is made of.</param>
    /// <param name="button">What the buttons are made of.</param>
    /// <param name="end">Where it ends below, on the torso's axis.</param>
    /// <param name="top">Where it ends above.</param>
    /// <param name="buttons">How many buttons it has.</param>
    public void Placket(Surface strip, Surface button, float end, float top, int buttons = 6)
    {
        const float Width = 0.03f,
            Thickness = 0.0034f;
        const int Across = 3;
        var steps = IsRough ? 10 : 36;
        var (from, directions, distances) = (new Vector3[steps * Across], new Vector3[steps * Across], new float[steps * Across]);
        for (var i = 0; i < from.Length; i++)
            (from[i], directions[i]) = (
                new((i % Across - 1) * Width / 2 * scale, Torso.At(float.Lerp(end, top, i / Across / (steps - 1f))).Y, 0),
                Vector3.UnitZ
            );
        Sculpture.MeasureOutward(from, directions, 0.4f * scale, distances);
        var line = new Vector3[steps];
        for (var i = 0; i < steps; i++)
            line[i] = from[i * Across + 1] with { Z = MathF.Max(distances[i * Across + 1], MathF.Max(distances[i * Across], distances[i * Across + 2])) };
        // It is stiff, and spans the folds below it.
        for (var round = 0; round < 6; round++)
        for (var i = 1; i + 1 < steps; i++)
            line[i].Z = MathF.Max(line[i].Z, (line[i - 1].Z + line[i + 1].Z) / 2);
        Fit.Fold(Humanoid.Spine1, strip, [.. line.Select(Profile)], From(Humanoid.Spine, 0, 0, 0));
        for (var i = IsRough ? steps : steps / buttons / 2; i < steps - 2; i += steps / buttons)
            Button(Humanoid.Spine, line[i] + new Vector3(0, 0, Thickness * 0.9f * scale), 0, button);

        Vector3[] Profile(Vector3 at) =>
            [
                at + new Vector3(-Width / 2 - 0.003f, 0, -0.002f) * scale,
                at + new Vector3(-Width / 2, 0, Thickness * 0.5f) * scale,
                at + new Vector3(-Width * 0.44f, 0, Thickness) * scale,
                at + new Vector3(Width * 0.44f, 0, Thickness) * scale,
                at + new Vector3(Width / 2, 0, Thickness * 0.5f) * scale,
                at + new Vector3(Width / 2 + 0.003f, 0, -0.002f) * scale,
            ];
    }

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

    /// <summary>Adds a belt after the top, unless the top covers it.</summary>
    public void BeltLater(Surface leather, Surface metal, float drop = 0.01f, float width = 0.042f) => belt = () => Belt(leather, metal, drop, width);

    /// <summary>A belt in the loops of jeans that sit on the hips. Shirts that end there hang over its upper edge.</summary>
    public void HipBelt(Surface leather, Surface metal, Surface loops)
    {
        const float Drop = 0.076f,
            Width = 0.034f;
        Belt(leather, metal, Drop, Width, 0.0045f);
        var (middle, half) = (OnTorso(Waist - Drop * scale), 0.023f * scale / (Torso.To.Y - Torso.From.Y));
        foreach (var degrees in IsRough ? [] : (ReadOnlySpan<float>)[-140, -78, -33, 33, 78, 140, 180])
            Fit.Plate(
                Torso with
                {
                    Joint = Humanoid.Hips,
                    MaxRadius = 0.5f * scale,
                },
                (degrees, 2.6f),
                (middle - half, middle + half),
                0.007f,
                loops,
                null,
                (3, 4),
                null,
                SkinningMode.Bending
            );
    }

    /// <summary>Adds the deferred belt.</summary>
    public void Finish()
    {
        if (!HidesBelt)
            belt?.Invoke();
    }

    /// <summary>A belt with a buckle.</summary>
    /// <param name="leather">What it is made of.</param>
    /// <param name="metal">What the buckle is made of.</param>
    /// <param name="drop">How far below the waist it sits.</param>
    /// <param name="width">How wide it is.</param>
    /// <param name="thickness">How far it stands out; more, when parts that were added before lie below it.</param>
    public void Belt(Surface leather, Surface metal, float drop = 0.01f, float width = 0.042f, float thickness = 0.011f)
    {
        belt = null;
        var (low, high) = Fit.Band(
            Torso with
            {
                Joint = Humanoid.Hips,
                MaxRadius = 0.5f * scale,
            },
            OnTorso(Waist - drop * scale),
            width,
            thickness,
            leather,
            default,
            Sculpture.IsCloseUp ? 32 : 22,
            // Skirts lie below it all around.
            sides: HasSkirt ? 0.018f : 0.008f
        );
        // The buckle leans with it.
        var (middle, lean) = ((low + high) / 2, HardSurfaceBuilder.RotationBetween(Vector3.UnitY, Vector3.Normalize(high - low)));
        Fit.Box(Humanoid.Hips, middle, new(0.056f, width + 0.012f, 0.008f), metal, lean);
        Fit.Box(
            Humanoid.Hips,
            middle + Vector3.Transform(Vector3.UnitZ, lean) * (0.003f * scale),
            new(0.034f, width - 0.01f, 0.008f),
            leather.Tone(0.7f),
            lean,
            0.002f
        );
    }

    /// <summary>A strap over one shoulder to the other hip.</summary>
    public void Bandolier(Surface leather, int side, float width = 0.045f, float thickness = 0.009f) =>
        Fit.Band(Torso with { MaxRadius = 0.36f * scale }, 0.66f, width, thickness, leather, new(-59 * side, 0), Sculpture.MinStrokeSize > 0 ? 22 : 64);

    /// <summary>A strap over one shoulder, from the chest down the back.</summary>
    /// <param name="side">1 for the right shoulder, -1 for the left one.</param>
    /// <param name="surface">What it is made of.</param>
    /// <param name="width">How wide it is.</param>
    /// <param name="thickness">How far it stands out.</param>
    /// <param name="crossing">Where it begins in front, on the torso's axis, if it crosses the other one and ends at the waist; else it ends below the shoulder blade.</param>
    public void Strap(int side, Surface surface, float width = 0.05f, float thickness = 0.009f, float crossing = 0)
    {
        const int Across = 3;
        var count = crossing > 0 ? 17 : 9;
        var (line, from, directions, distances) = (new Vector3[count], new Vector3[count * Across], new Vector3[count * Across], new float[count * Across]);
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos((Math.Min(i, 8) * 25 - 10) * MathF.PI / 180);
            var (start, direction) = (From(Humanoid.Spine1, 0.088f * side, 0.1f, -0.01f), new Vector3(0, sin, cos));
            if (crossing > 0)
            {
                var down = MathF.Max(0, (i - 7) / 9f);
                start.X = float.Lerp(i == 0 ? 0.068f : 0.086f, -0.045f, down) * side * scale;
                start.Y =
                    i == 0 ? Torso.At(crossing).Y
                    : i < 8 ? start.Y
                    : float.Lerp(start.Y, Waist, down);
                if (i is 0 or > 7)
                    direction = i == 0 ? Vector3.UnitZ : -Vector3.UnitZ;
            }
            for (var edge = 0; edge < Across; edge++)
                (from[i * Across + edge], directions[i * Across + edge]) = (start + Vector3.UnitX * ((edge - 1) * width / 2 * scale), direction);
        }
        Sculpture.MeasureOutward(from, directions, 0.2f * scale, distances);
        // It is taut: the folds below it don't show.
        for (var round = 0; round < 4; round++)
        for (var i = Across; i < distances.Length - Across; i++)
            if (i / Across is > 1 and not 8)
                distances[i] = MathF.Max(
                    distances[i],
                    (distances[i - Across] + distances[i + Across]) / 2 * Vector3.Dot(directions[i - Across], directions[i])
                );
        var aside = new Vector3[count];
        for (var i = 0; i < count; i++)
        {
            var (left, middle, right) = (distances[i * Across], distances[i * Across + 1], distances[i * Across + 2]);
            var direction = directions[i * Across];
            line[i] = from[i * Across + 1] + direction * MathF.Max(middle, (left + right) / 2);
            aside[i] = Vector3.UnitX * (width * scale) + direction * (right - left);
        }
        Fit.Ribbon(Humanoid.Spine1, surface, line, width, thickness, aside);
    }

    /// <summary>A hem or cuff on a sleeve: 1 is the elbow, 2 the wrist.</summary>
    public void Sleeve(int side, float part, float width, float thickness, Surface surface) =>
        Fit.Band(
            Fit.Limb(On(side, part <= 1 ? Humanoid.RightArm : Humanoid.RightForeArm), side, 0.1f),
            part <= 1 ? part : part - 1,
            width,
            thickness,
            surface,
            default,
            14
        );

    /// <summary>The torso axis.</summary>
    public BodyAxis Torso => Fit.Torso;

    /// <summary>The position on the torso axis at a height, 0 to 1.</summary>
    public float OnTorso(float height) => (height - Torso.From.Y) / (Torso.To.Y - Torso.From.Y);

    /// <summary>A point on an arm: 0 the shoulder, 1 the elbow, 2 the wrist.</summary>
    public Vector3 Arm(int side, float part) => Limb(On(side, Humanoid.RightArm), part);

    /// <summary>A point on a leg: 0 the hip, 1 the knee, 2 the ankle.</summary>
    public Vector3 Leg(int side, float part) => Limb(On(side, Humanoid.RightUpLeg), part);

    /// <summary>The surface point on the front of the torso, or on its back.</summary>
    public Vector3 Front(float y, float x, bool behind = false) => Sculpture.Raycast(new(x, y, behind ? -0.5f : 0.5f), new(0, 0, behind ? 1 : -1));

    /// <summary>A region around a line, cut off square at both ends.</summary>
    public void Along(Brush brush, Vector3 from, Vector3 to, float before, float width)
    {
        var direction = Vector3.Normalize(to - from);
        from += direction * before * scale;
        Sculpture.Box(
            brush,
            (from + to) / 2,
            new(width * scale, Vector3.Distance(from, to), width * scale),
            0.003f,
            HardSurfaceBuilder.RotationBetween(Vector3.UnitY, direction)
        );
    }

    private Vector3 Limb(int joint, float part) =>
        part <= 1 ? Vector3.Lerp(rest[joint], rest[joint + 1], part) : Vector3.Lerp(rest[joint + 1], rest[joint + 2], part - 1);
}
