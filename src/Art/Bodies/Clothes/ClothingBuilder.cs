namespace GreyBastion.Art;

/// <summary>Builds soft clothes on a body. Each garment is a layer over the previous ones.</summary>
internal sealed partial class ClothingBuilder
{
    /// <summary>How far each half of an open garment moves aside per metre down.</summary>
    private const float Spread = 0.033f;

    /// <summary>How far the band around a jacket's end stands out.</summary>
    private const float BandThickness = 0.0065f;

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

    /// <summary>Whether a poncho lies around the trunk, and what is below it gives way.</summary>
    public bool WearsPoncho => Cloaks.IsPoncho(recipe.Cloak);

    /// <summary>Whether the top falls over the legs, as coats do.</summary>
    public bool HasSkirt { get; set; }

    /// <summary>How much wider than others its tops are cut.</summary>
    public float Room { get; set; }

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
        // Under a poncho it ends at the belt, or it would come through at every step.
        if (WearsPoncho)
            below = MathF.Min(below, 0);
        HidesBelt |= below > 0.03f;
        // A neck band hides the edge below it.
        var (hasBand, isPadded) = (hem != null && open <= 0 && decay == null, cut is Garment.Quilt or Garment.DiamondQuilt);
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
                else if (isPadded)
                    PadWaist(new(cloth, Humanoid.Spine, 0.03f), thickness * scale);
                var cut = keep with { Mode = StrokeMode.Cut, Blend = 0.003f, Detail = Sculpture.IsCloseUp ? 3 : 1 };
                foreach (var side in sleeves > 0 ? [] : Sides)
                    Sculpture.Ball(cut, From(On(side, Humanoid.RightArm), 0.024f * side, -0.022f, 0), new Vector3(0.062f, 0.088f, 0.2f) * scale);
                var opening = neck + (hasBand ? 0.005f : 0);
                Sculpture.Cone(cut, NeckOpening.Low, NeckOpening.High, opening * scale, (opening + 0.03f) * scale);
                CutOffChin(cut);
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
        // Edges of another colour are sewn on, and hide what is below them.
        var isTurned = edge == cloth;
        if (hasBand)
            NeckBand(edge.Tone(0.86f), neck);
        if (sleeves > 0)
            foreach (var side in Sides)
                if (sleeves < 0.5f)
                    continue; // They end below a jacket.
                else if (sleeves < 1)
                    Fit.Hem(Fit.Limb(On(side, Humanoid.RightArm), side), sleeves, 0.004f, edge, 18, rise: 0.016f, isThin: isTurned);
                else if (sleeves < 1.8f)
                    RolledSleeve(side, sleeves - 0.075f, 0.05f, edge);
                else
                    Sleeve(side, sleeves - 0.02f, 0.022f, 0.0032f, edge);
        if (open <= 0 && below > 0.02f && !HasSkirt)
            Fit.Hem(Torso with { Joint = Humanoid.Hips, MaxRadius = 0.5f * scale }, OnTorso(bottom), 0.011f, edge, 42, rise: 0.018f, isThin: isTurned);
    }

    // Chin and jaw are no shoulders.
    private void CutOffChin(Brush cut)
    {
        Sculpture.Ball(cut, From(Humanoid.Neck, 0, 0.086f, 0.1f), new Vector3(0.075f, 0.06f, 0.065f) * scale);
        Sculpture.Box(cut, From(Humanoid.Neck, 0, 0.158f, 0.1775f), new Vector3(0.18f, 0.2f, 0.325f) * scale, 0.004f);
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

    // The upper limit of every top.
    private float Shoulders => rest[Humanoid.Neck].Y + (Female ? 0.072f : 0.08f) * scale;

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
