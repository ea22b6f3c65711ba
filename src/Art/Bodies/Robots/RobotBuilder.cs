/*
 * Turns a robot's look into a figure: a stretched humanoid skeleton, bounds taken from its height,
 * and a callback that builds the mesh when it is called. The callback makes a fresh builder, which
 * lays torso, extras, head, arms, legs, tools and any boss parts into one shared mesh, then welds
 * that mesh into detail levels in which a vertex follows a single joint. Parts land on whichever
 * joint was last selected with On, so the order of calls matters: a method that selects no joint
 * itself draws on the one its caller left selected. Positions are written for a man-sized figure,
 * and the part builder's frame applies the robot's size.
 */
namespace GreyBastion.Art;

/// <summary>Builds a robot's body from its look.</summary>
internal sealed class RobotBuilder
{
    private readonly RobotLook look;
    /// <summary>
    /// Shared by the part builder, which adds to it, and by RigidSkin, which welds it at the end.
    /// It fills up only once, so one RobotBuilder serves for one Build.
    /// </summary>
    private readonly HardSurfaceBuilder mesh = new();
    /// <summary>
    /// Remembers the selected joint, its axes and its limb length between calls. Parts go through
    /// it rather than straight to the mesh, since it also applies the size and the corrupted
    /// colours.
    /// </summary>
    private readonly PartBuilder m;
    private readonly Surface hull,
        second,
        dark,
        steel,
        light,
        rubber;
    /// <summary>
    /// Multiplies mostly the thickness of limbs and tools, while spans along a limb come from its
    /// Length. A heavy robot therefore gets thicker arms and legs without its joints moving.
    /// </summary>
    private readonly float bulk;

    /// <summary>
    /// Wear shifts the hull and steel colours toward rust and raises the second value of the worn
    /// surfaces. For the hull, wear 0 gives no rust and 0.42, wear 1 gives a rust share of 0.35 and
    /// 0.77. The accent keeps its colour and changes only in that second value, and the dark, light
    /// and rubber surfaces ignore wear.
    /// </summary>
    private RobotBuilder(RobotLook look, Skeleton skeleton)
    {
        this.look = look;
        m = new(mesh, look.Size, skeleton) { IsCorrupted = look.IsCorrupted };
        bulk = look.Bulk;
        var rust = Colour.Hex(0x6A4028);
        hull = new(Colour.Hex(look.Hull).Mix(rust, look.Wear * 0.35f), 0.42f + look.Wear * 0.35f, 0.25f, 0, Grain.Steel);
        second = new(Colour.Hex(look.Accent), 0.45f + look.Wear * 0.3f, 0.2f, 0, Grain.Steel);
        dark = new(Colour.Hex(0x22252B), 0.5f, 0.6f, 0, Grain.Steel);
        steel = new(Colour.Hex(0x8A9098).Mix(rust, look.Wear * 0.5f), 0.34f + look.Wear * 0.3f, 0.9f, 0, Grain.Steel);
        light = new(Colour.Hex(look.Light), 0.3f, 0, 1.1f);
        rubber = new(Colour.Hex(0x17181B), 0.8f);
    }

    /// <summary>
    /// The skeleton comes first because the height is measured on it, and the bounds and attachment
    /// nodes then need that height. The look and the skeleton are captured by the mesh callback, so
    /// they must still describe the same robot when it runs.
    /// </summary>
    public static Figure Make(RobotLook look)
    {
        var skeleton = SkeletonOf(look.Size, look.Shoulders, look.Arms, look.Legs);
        // Neck and head are measured from the chest, and subtracting 0.255 moves that measure to
        // the head's joint, as Head does with the same number. A Bunker with a Dome gives 0.22 -
        // 0.255 + 0.18 = 0.145, so the top lies 0.145 times the size above that joint. The two
        // places must change together, or the bounds no longer fit the mesh.
        var height = skeleton.Rest[Humanoid.Head].Y + (NeckOf(look) - 0.255f + HeadOf(look)) * look.Size;
        return new(
            new(_ => new RobotBuilder(look, skeleton).Build(), new(-height * 0.5f, 0, -height * 0.3f), new(height * 0.5f, height, height * 0.3f)),
            skeleton,
            AttachNodes.Of(skeleton, height)
        )
        {
            Height = height,
            Radius = 0.36f * look.Size,
        };
    }

    /// <summary>A humanoid skeleton with wide hips; all measures are relative to a man's.</summary>
    internal static Skeleton SkeletonOf(float size, float shoulders, float arms, float legs)
    {
        // Scales only the sideways offset of the upper legs, which sets the legs half as far apart
        // again as on the standard skeleton and makes room for thick plating.
        const float HipWidth = 1.5f;
        var joints = Humanoid.Standard.Joints.Select((joint, index) => joint with { Offset = joint.Offset * size * Stretch(index) }).ToArray();
        // Sums the vertical offsets from hip to foot, already scaled and stretched. The hips are
        // then placed so that the foot joint ends up 0.08 times the size above the ground,
        // whatever the leg length. With size 1 and a sum of -0.9, the hips go to 0.98 and the foot
        // to 0.08.
        var foot = joints[Humanoid.RightUpLeg].Offset.Y + joints[Humanoid.RightLeg].Offset.Y + joints[Humanoid.RightFoot].Offset.Y;
        joints[0] = joints[0] with { Offset = new(0, 0.08f * size - foot, 0) };
        return new(joints);

        // A joint's offset is the span from its parent, so the stretch belongs to the joint at the
        // far end of a bone: the forearm's entry lengthens the upper arm, and the foot's entry the
        // shin. PartBuilder measures Length on the finished skeleton, so plates sized by it follow
        // along.
        Vector3 Stretch(int joint) =>
            joint switch
            {
                Humanoid.RightArm or Humanoid.LeftArm => new(shoulders, 1, 1),
                Humanoid.RightForeArm or Humanoid.LeftForeArm or Humanoid.RightHand or Humanoid.LeftHand => new(arms),
                Humanoid.RightUpLeg or Humanoid.LeftUpLeg => new(HipWidth, 1, 1),
                Humanoid.RightLeg or Humanoid.LeftLeg or Humanoid.RightFoot or Humanoid.LeftFoot => new(1, legs, 1),
                _ => Vector3.One,
            };
    }

    // How far the neck rises from the chest's joint.
    private static float NeckOf(RobotLook look) =>
        look.Chassis switch
        {
            RobotChassis.Bunker => 0.22f,
            RobotChassis.Tower => 0.32f,
            _ => 0.2f,
        };

    /// <summary>
    /// Height from the bottom of the head to its top, used for the figure's height and for seating
    /// the crown. RobotHead.None falls to the default of 0.2 as well. The crown's 0.1 is added
    /// after the switch, and Head takes the same 0.1 off again to find where the crown sits.
    /// </summary>
    private static float HeadOf(RobotLook look) =>
        look.Head switch
        {
            RobotHead.Lamp => 0.26f,
            RobotHead.Eye => 0.21f,
            RobotHead.Twin => 0.16f,
            RobotHead.Dome => 0.18f,
            _ => 0.2f,
        } + ((look.Extras & RobotExtras.Crown) != 0 ? 0.1f : 0);

    /// <summary>
    /// The right side is built before the left, so the part builder is still on the left hand when
    /// the boss adds its parts; these have to select their own joint to go elsewhere. Welding comes
    /// last because it reads the whole mesh.
    /// </summary>
    private MeshData Build()
    {
        Body();
        foreach (var side in PartBuilder.Sides)
        {
            Arm(side);
            Leg(side);
            Hand(side, side > 0 ? look.Right : look.Left);
        }
        look.Boss?.AddParts(m);
        // A boss is alone and seen up close, so it does without the coarsest level.
        return RigidSkin(mesh, levelCount: look.Boss == null ? 3 : 2);
    }

    /// <summary>The finished mesh of a body whose parts each follow one joint.</summary>
    internal static MeshData RigidSkin(HardSurfaceBuilder mesh, int levelCount = 3)
    {
        // Level 0 becomes the main mesh and the others its Lods, so at least one level is
        // required. With a count of 1 the Lods are empty.
        var levels = new MeshData[levelCount];
        var welder = mesh.Weld(smoothLowestLod: true);
        for (var level = 0; level < levels.Length; level++)
        {
            var (vertices, indices, joints, _) = welder.Level(level);
            // Indices are stored in 16 bits and joints in one byte, so a level must stay within
            // 65,536 vertices and joint numbers within 255. The weight UnitX gives the first joint
            // full influence, which keeps parts rigid. Shade leaves upward faces at 1, sets
            // sideways ones to 0.93 and downward ones to 0.72.
            levels[level] = new()
            {
                Vertices = Shade(vertices),
                Indices = [.. indices.Select(i => (ushort)i)],
                Skin = [.. joints.Select(joint => new Skinning((byte)joint, 0, 0, 0, Vector4.UnitX))],
            };
        }
        return new()
        {
            Vertices = levels[0].Vertices,
            Indices = levels[0].Indices,
            Skin = levels[0].Skin,
            Lods = levels[1..],
        };
    }

    // Bakes simple ambient occlusion: undersides are darker.
    private static Vertex[] Shade(Vertex[] vertices) =>
        [.. vertices.Select(v => v with { Occlusion = 0.72f + 0.28f * Math.Clamp(v.Normal.Y * 0.8f + 0.75f, 0, 1) })];

    private bool Has(RobotExtras extra) => (look.Extras & extra) != 0;

    /// <summary>
    /// Chest parts take most of their widths from the shoulder value, the waist takes its radius
    /// from bulk, and the hip block is fixed. The chest joint has to be selected before the chassis
    /// is drawn, and Extras relies on it too.
    /// </summary>
    private void Body()
    {
        var wide = 0.2f * look.Shoulders;
        m.On(Humanoid.Hips);
        m.Wedge(dark, new(0, -0.02f, 0), new(0.24f, 0.16f, 0.2f), new(0.2f, 0.18f));
        m.Box(hull, new(0, -0.03f, 0.1f), new(0.13f, 0.15f, 0.05f), 0.02f);
        m.Box(second, new(0, 0.05f, 0), new(0.28f, 0.04f, 0.24f));
        m.On(Humanoid.LowerBack).Tube(rubber, new(0, -0.02f, 0), new(0, 0.16f, 0), 0.085f * bulk);
        // Three rings sit at heights 0.015, 0.06 and 0.105 on the rubber waist. Their radius of
        // 0.1 against the tube's 0.085, both times bulk, makes them stand out as ribs.
        for (var i = 0; i < 3; i++)
            m.Lathe(steel, new(0, 0.015f + i * 0.045f, 0), Vector3.UnitY, [(0, 0), (0, 0.1f * bulk), (0.016f, 0.1f * bulk), (0.016f, 0)]);

        m.On(Humanoid.Spine1);
        var neck = NeckOf(look);
        switch (look.Chassis)
        {
            case RobotChassis.Loader:
                m.Wedge(hull, new(0, 0.03f, 0.01f), new(wide * 1.25f, 0.34f, 0.3f), new(wide * 1.75f, 0.34f), 0.02f);
                m.Box(second, new(0, 0.02f, 0.175f), new(wide * 0.9f, 0.16f, 0.04f), 0.012f);
                Grill(new(0, 0.02f, 0.196f), wide * 0.7f, 4);
                m.Box(dark, new(0, 0.04f, -0.2f), new(wide, 0.26f, 0.12f), 0.02f);
                break;
            case RobotChassis.Barrel:
                // Profile pairs are the distance along the axis and the radius there. Starting and
                // ending at radius 0 closes both ends. The belly is widest at 0.2 along, which is
                // 0.03 above the chest's joint, with a radius of 0.95 times wide.
                m.Lathe(
                    hull,
                    new(0, -0.17f, 0),
                    Vector3.UnitY,
                    [(0, 0), (0, 0.15f), (0.05f, wide * 0.82f), (0.2f, wide * 0.95f), (0.34f, wide * 0.86f), (0.4f, wide * 0.5f), (0.4f, 0)],
                    18
                );
                // Both hoops use the belly's largest radius, 0.95 times wide, at heights where the
                // barrel itself has narrowed to about 0.85 and 0.89, so they stand proud of it
                // instead of sinking in.
                foreach (var y in (ReadOnlySpan<float>)[-0.09f, 0.12f])
                    m.Lathe(steel, new(0, y, 0), Vector3.UnitY, [(0, 0), (0, wide * 0.95f), (0.025f, wide * 0.95f), (0.025f, 0)], 18);
                // The fire shows behind its grate.
                m.Lathe(light, new(0, 0.015f, wide * 0.7f), Vector3.UnitZ, [(0, 0), (0, 0.102f), (wide * 0.3f, 0.102f), (wide * 0.3f, 0)], 16);
                // This profile returns to its first point without touching radius 0, so it makes a
                // hollow ring and leaves the fire visible. The inner radius of 0.1 is just under
                // the fire's 0.102, which hides the seam. The fire ends at 1.0 times wide and the
                // ring at 1.06, with the bars between them at 1.03.
                m.Lathe(
                    steel,
                    new(0, 0.015f, wide * 0.7f),
                    Vector3.UnitZ,
                    [(0, 0.1f), (0, 0.128f), (wide * 0.36f, 0.128f), (wide * 0.36f, 0.1f), (0, 0.1f)],
                    16
                );
                // Bars shorten from 0.2 in the middle to 0.175 and 0.15 at the sides to follow the
                // round opening.
                for (var i = -2; i <= 2; i++)
                    m.Box(dark, new(i * 0.04f, 0.015f, wide * 1.03f), new(0.01f, 0.2f - MathF.Abs(i) * 0.025f, 0.02f), 0.003f);
                break;
            case RobotChassis.Bunker:
                // Two wedges share their widest section, 1.9 times wide by 0.42, and overlap
                // slightly: the lower one ends at height 0.07 and the upper one starts at 0.06.
                // Changing the size or height of one means changing the other, or a step or gap
                // appears at the seam.
                m.Wedge(hull, new(0, -0.04f, 0.02f), new(wide * 1.3f, 0.22f, 0.34f), new(wide * 1.9f, 0.42f), 0.024f);
                m.Wedge(hull, new(0, 0.145f, 0), new(wide * 1.9f, 0.17f, 0.42f), new(wide * 1.15f, 0.26f), 0.024f);
                m.Wedge(second, new(0, 0.0f, 0.2f), new(wide * 0.5f, 0.2f, 0.08f), new(wide * 0.8f, 0.06f));
                foreach (var x in (ReadOnlySpan<float>)[1, -1])
                {
                    m.Box(dark, new(wide * 0.62f * x, 0.06f, 0.2f), new(0.07f, 0.05f, 0.04f));
                    Bolts(new(wide * 0.8f * x, -0.02f, 0.19f), new(0, 0.05f, 0), 3);
                }
                break;
            case RobotChassis.Core:
                m.Wedge(hull, new(0, 0.04f, 0), new(wide * 0.8f, 0.34f, 0.2f), new(wide * 1.6f, 0.25f), 0.03f);
                m.Lathe(light, new(0, 0.07f, 0.1f), Vector3.UnitZ, [(0, 0), (0, 0.055f), (0.035f, 0.05f), (0.04f, 0)], 16);
                // The ring's profile has no inner wall. The glowing disc has the same radius of
                // 0.055 and fills the hole, so the two radii must stay equal.
                m.Lathe(steel, new(0, 0.07f, 0.09f), Vector3.UnitZ, [(0, 0.055f), (0, 0.078f), (0.046f, 0.072f), (0.046f, 0.055f)], 16);
                foreach (var x in (ReadOnlySpan<float>)[1, -1])
                    m.Wedge(second, new(wide * 0.48f * x, 0.1f, 0.1f), new(wide * 0.36f, 0.16f, 0.06f), new(wide * 0.5f, 0.05f));
                break;
            default:
                m.Wedge(hull, new(0, 0.06f, 0), new(wide * 1.2f, 0.44f, 0.3f), new(wide * 1.1f, 0.26f), 0.02f);
                for (var i = 0; i < 3; i++)
                    m.Box(light, new(0, -0.06f + i * 0.1f, 0.15f), new(wide * 0.5f, 0.026f, 0.03f), 0.006f);
                m.Box(second, new(0, 0.28f, 0), new(wide * 1.35f, 0.05f, 0.34f));
                break;
        }
        // Runs before Head because the extras are measured from the chest's joint, which is still
        // selected here. Head selects its own joints, so it does not matter that the skirt leaves
        // the hips selected.
        Extras(wide, neck);
        Head(neck);
    }

    /// <summary>
    /// Centres the row of bars on the given point. Four bars get offsets of -0.048, -0.016, 0.016
    /// and 0.048; dividing by 2f keeps the half step that integer division would drop.
    /// </summary>
    private void Grill(Vector3 at, float wide, int bars)
    {
        for (var i = 0; i < bars; i++)
            m.Box(dark, at + new Vector3(0, (i - (bars - 1) / 2f) * 0.032f, 0), new(wide, 0.014f, 0.012f), 0.003f);
    }

    /// <summary>
    /// The given point is the first bolt, not the middle of the row, and the bolts face forward. A
    /// count of 0 adds nothing.
    /// </summary>
    private void Bolts(Vector3 at, Vector3 step, int count)
    {
        for (var i = 0; i < count; i++)
            m.Lathe(steel, at + step * i, Vector3.UnitZ, [(0, 0), (0, 0.012f), (0.012f, 0.01f), (0.014f, 0)], 6);
    }

    private void Head(float neck)
    {
        // The neck belongs to the chest, so it stays put when the head turns. It reaches 0.06 past
        // the neck's height to run into the head.
        m.On(Humanoid.Spine1).Tube(rubber, new(0, neck - 0.05f, 0), new(0, neck + 0.06f, 0), 0.06f);
        m.On(Humanoid.Head);
        // From here on y is counted from the head's joint.
        var low = neck - 0.255f;
        switch (look.Head)
        {
            // Skips only the head's own parts; the neck above and the crown below are still drawn.
            case RobotHead.None:
                break;
            case RobotHead.Cab:
                m.Wedge(hull, new(0, low + 0.09f, 0), new(0.22f, 0.16f, 0.22f), new(0.18f, 0.17f));
                m.Box(light, new(0, low + 0.1f, 0.098f), new(0.15f, 0.06f, 0.03f), 0.008f);
                m.Box(dark, new(0, low + 0.1f, 0.112f), new(0.012f, 0.064f, 0.012f), 0.002f);
                m.Box(second, new(0, low + 0.18f, 0.01f), new(0.2f, 0.022f, 0.2f));
                break;
            case RobotHead.Eye:
                m.Ball(hull, new(0, low + 0.09f, -0.01f), 0.115f, 16);
                // The profile runs out to the rim at 0.05, then folds back inside to 0.03 and
                // closes there. Rings from 4 on are that recessed face, so only the lens glows,
                // 0.02 behind its steel rim. The other lamps and tubes use the same trick, and
                // their ring limits must be recounted whenever profile points are added or
                // removed.
                m.Lathe(
                    steel,
                    new(0, low + 0.095f, 0.075f),
                    Vector3.UnitZ,
                    [(0, 0), (0, 0.06f), (0.05f, 0.056f), (0.05f, 0.042f), (0.03f, 0.04f), (0.03f, 0)],
                    16,
                    ring => ring >= 4 ? light : steel
                );
                m.Box(second, new(0, low + 0.2f, -0.02f), new(0.03f, 0.03f, 0.16f));
                break;
            case RobotHead.Slit:
                m.Wedge(hull, new(0, low + 0.09f, 0), new(0.17f, 0.2f, 0.2f), new(0.15f, 0.18f), 0.02f);
                m.Box(dark, new(0, low + 0.11f, 0.095f), new(0.155f, 0.05f, 0.03f), 0.006f);
                m.Box(light, new(0, low + 0.11f, 0.108f), new(0.13f, 0.016f, 0.014f), 0.003f);
                m.Wedge(second, new(0, low + 0.035f, 0.1f), new(0.07f, 0.09f, 0.05f), new(0.12f, 0.03f));
                break;
            case RobotHead.Lamp:
                m.Lathe(
                    hull,
                    new(0, low + 0.12f, -0.1f),
                    Vector3.UnitZ,
                    [(0, 0), (0, 0.07f), (0.05f, 0.12f), (0.2f, 0.15f), (0.22f, 0.15f), (0.22f, 0.135f), (0.19f, 0.13f), (0.19f, 0)],
                    20,
                    ring =>
                        ring >= 6 ? light
                        : ring >= 3 ? steel
                        : hull
                );
                break;
            case RobotHead.Twin:
                m.Box(hull, new(0, low + 0.08f, -0.01f), new(0.2f, 0.13f, 0.15f), 0.025f);
                foreach (var x in (ReadOnlySpan<float>)[1, -1])
                    m.Lathe(
                        steel,
                        new(0.062f * x, low + 0.09f, 0.05f),
                        Vector3.UnitZ,
                        [(0, 0), (0, 0.052f), (0.045f, 0.056f), (0.045f, 0.046f), (0.03f, 0.044f), (0.03f, 0)],
                        14,
                        ring => ring >= 4 ? light : steel
                    );
                m.Tube(dark, new(0.08f, low + 0.14f, -0.04f), new(0.1f, low + 0.3f, -0.08f), 0.006f, 6);
                break;
            default:
                m.Lathe(hull, new(0, low + 0.02f, 0), Vector3.UnitY, [(0, 0), (0, 0.12f), (0.05f, 0.125f), (0.11f, 0.1f), (0.15f, 0.05f), (0.16f, 0)], 18);
                // The band's radius of 0.128 is a little more than the dome's, which reaches at
                // most 0.125, so the light shows as a stripe around it.
                m.Lathe(light, new(0, low + 0.045f, 0), Vector3.UnitY, [(0, 0), (0, 0.128f), (0.02f, 0.128f), (0.02f, 0)], 18);
                break;
        }

        if (!Has(RobotExtras.Crown))
            return;
        // HeadOf includes 0.1 for the crown here, so taking it off gives the top of the bare head.
        // On a Dome that is 0.28 - 0.1 = 0.18 above low. The points end about 0.094 above this
        // height, inside the 0.1 that the figure's height allows for them.
        var y = low + HeadOf(look) - 0.1f;
        var gold = Fabric.Steel(0xD8A03A, 0.24f);
        m.Lathe(gold, new(0, y - 0.02f, -0.01f), Vector3.UnitY, [(0, 0.09f), (0, 0.118f), (0.05f, 0.122f), (0.05f, 0.108f), (0, 0.09f)], 16);
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
            m.Lathe(gold, new(sin * 0.114f, y + 0.025f, cos * 0.114f - 0.01f), new(sin * 0.2f, 1, cos * 0.2f), [(0, 0), (0, 0.018f), (0.07f, 0)], 6);
        }
    }

    /// <summary>
    /// Needs the chest joint selected on entry. The flags are tested independently, so a look can
    /// combine them. The x of 1 or -1 mirrors both the position and the outward lean of the paired
    /// extras.
    /// </summary>
    private void Extras(float wide, float neck)
    {
        if (Has(RobotExtras.Stripes))
            for (var i = 0; i < 7; i++)
                m.Box(
                    i % 2 == 0 ? rubber : new Surface(Colour.Hex(0xE0B020), 0.5f),
                    new((i - 3) * wide * 0.2f, -0.125f, 0.166f),
                    new(wide * 0.2f, 0.035f, 0.012f),
                    0.002f
                );
        foreach (var x in (ReadOnlySpan<float>)[1, -1])
        {
            if (Has(RobotExtras.Chimneys))
                m.Lathe(
                    dark,
                    new(wide * 0.5f * x, 0.1f, -0.2f),
                    new(0.08f * x, 1, -0.12f),
                    [(0, 0), (0, 0.05f), (0.34f, 0.042f), (0.34f, 0.056f), (0.39f, 0.056f), (0.39f, 0.04f), (0.33f, 0.036f), (0.33f, 0)],
                    12,
                    ring => ring >= 6 ? light : dark
                );
            if (Has(RobotExtras.Pods))
            {
                m.Box(second, new(wide * 0.78f * x, neck + 0.1f, -0.05f), new(0.2f, 0.2f, 0.3f), 0.02f);
                // Lays six tubes in two columns and three rows. The remainder picks the column,
                // 0.045 to either side, and the integer division picks the row, giving 0, 0, 1, 1,
                // 2, 2. The rows at 0.04, 0.1 and 0.16 above the neck centre on the pod.
                for (var i = 0; i < 6; i++)
                    m.Lathe(
                        dark,
                        new(wide * 0.78f * x + (i % 2 - 0.5f) * 0.09f, neck + 0.04f + i / 2 * 0.06f, 0.1f),
                        Vector3.UnitZ,
                        [(0, 0), (0, 0.028f), (0.022f, 0.028f), (0.022f, 0.02f), (0.002f, 0.018f), (0.002f, 0)],
                        10,
                        ring => ring >= 4 ? new Surface(Colour.Hex(0xB03020), 0.5f) : dark
                    );
            }
            if (Has(RobotExtras.Lamps))
                m.Lathe(
                    steel,
                    new(wide * 0.6f * x, neck + 0.03f, 0.08f),
                    Vector3.UnitZ,
                    [(0, 0), (0, 0.04f), (0.04f, 0.046f), (0.04f, 0.036f), (0.028f, 0.034f), (0.028f, 0)],
                    12,
                    ring => ring >= 4 ? light : steel
                );
            if (Has(RobotExtras.Coils))
                for (var i = 0; i < 4; i++)
                    m.Lathe(
                        i % 2 == 0 ? steel : light,
                        new(wide * 0.62f * x, neck + i * 0.045f - 0.02f, -0.06f),
                        Vector3.UnitY,
                        [(0, 0), (0, 0.06f - i * 0.008f), (0.03f, 0.06f - i * 0.008f), (0.03f, 0)],
                        12
                    );
            // Remainders of the index vary depth and length without random numbers, so rebuilding
            // gives the same crystals. Their tips lie at 0.2, 0.27 and 0.34 along, and a start at
            // -0.03 sinks the base into the shoulder.
            if (Has(RobotExtras.Ice))
                for (var i = 0; i < 5; i++)
                    m.Lathe(
                        Fabric.Glass(0x9AD4F4) with
                        {
                            Glow = 0.25f,
                        },
                        new(wide * (0.35f + i * 0.11f) * x, neck - 0.06f, -0.02f - i % 2 * 0.08f),
                        new(0.35f * x, 1, -0.3f + i * 0.12f),
                        [(-0.03f, 0), (0, 0.035f), (0.12f + i % 3 * 0.05f, 0.026f), (0.2f + i % 3 * 0.07f, 0)],
                        5
                    );
            if (Has(RobotExtras.Spikes))
                for (var i = 0; i < 4; i++)
                    m.Lathe(steel, new(wide * (0.45f + i * 0.13f) * x, neck - 0.04f, 0), new(0.3f * x, 1, 0), [(0, 0), (0, 0.03f), (0.12f, 0)], 7);
            // Feathers fan out from the back: further out they sit higher, shrink in length from
            // 0.42 to 0.27 and tilt from 0.35 to 0.95 radians. The negative angle times x leans
            // their tops away from the body on both sides.
            if (Has(RobotExtras.Wings))
                for (var i = 0; i < 4; i++)
                    m.Box(
                        i % 2 == 0 ? second : hull,
                        new((0.2f + i * 0.09f) * x, 0.16f + i * 0.09f, -0.2f - i * 0.03f),
                        new(0.07f, 0.42f - i * 0.05f, 0.022f),
                        0.008f,
                        Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -(0.35f + i * 0.2f) * x)
                    );
        }
        // Stands outside the loop over sides because it circles the body once, and comes last
        // because it selects the hips, where the extras above would be misplaced.
        if (Has(RobotExtras.Skirt))
        {
            m.On(Humanoid.Hips);
            for (var i = 0; i < 8; i++)
            {
                // The same angle places a panel on an ellipse and turns its thin side outward. The
                // pitch of -0.16 then tips the top inward, so the lower edge flares away from the
                // legs.
                var angle = i * MathF.Tau / 8;
                m.Box(
                    i % 2 == 0 ? hull : second,
                    new(MathF.Sin(angle) * 0.2f, -0.12f, MathF.Cos(angle) * 0.17f),
                    new(0.14f, 0.24f, 0.025f),
                    0.008f,
                    Quaternion.CreateFromYawPitchRoll(angle, -0.16f, 0)
                );
            }
        }
    }

    /// <summary>
    /// One set of numbers serves both arms, since On turns x outward on either side. Along the limb
    /// y starts at the joint, so 0 is the shoulder and length the elbow, and fractions of length
    /// keep plates in proportion on long arms.
    /// </summary>
    private void Arm(int side)
    {
        m.On(Humanoid.RightArm, side);
        var length = m.Length;
        m.Ball(steel, default, 0.085f * bulk);
        m.Tube(dark, new(0, 0, 0), new(0, length, 0), 0.042f * bulk);
        m.Box(hull, new(0.01f, length * 0.5f, 0), new(0.125f * bulk, length * 0.56f, 0.135f * bulk), 0.022f);
        m.Tube(steel, new(0, length * 0.1f, -0.075f * bulk), new(0, length * 0.95f, -0.06f * bulk), 0.016f, 8);
        // The shoulder's plate stands on the upper arm.
        var up = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, 0.55f);
        m.Box(second, new(0.055f * bulk, -0.03f, 0), new(0.07f * bulk, 0.21f * bulk, 0.24f * bulk), 0.025f, up);
        m.Box(hull, new(0.085f * bulk, -0.03f, 0), new(0.05f * bulk, 0.15f * bulk, 0.18f * bulk), 0.02f, up);

        m.On(Humanoid.RightForeArm, side);
        // Selecting the forearm changed Length, so it has to be read again; the old value would
        // size these plates by the upper arm.
        length = m.Length;
        m.Tube(steel, new(0.075f * bulk, 0, 0), new(-0.075f * bulk, 0, 0), 0.058f * bulk);
        // On a limb the wedge's second size is at the far end, so the forearm widens toward the
        // wrist. It covers the limb from 0.18 to 0.92 of its length and leaves both joints free.
        m.Wedge(hull, new(0, length * 0.55f, 0), new(0.115f * bulk, length * 0.74f, 0.12f * bulk), new(0.155f * bulk, 0.16f * bulk), 0.018f);
        m.Box(second, new(0.078f * bulk, length * 0.62f, 0), new(0.02f, length * 0.4f, 0.08f * bulk), 0.006f);
        m.Tube(rubber, new(0.02f, length * 0.1f, 0.07f * bulk), new(0.03f, length * 0.9f, 0.088f * bulk), 0.012f, 7);
    }

    /// <summary>
    /// Built like the arm down to the ankle: the thigh plate narrows toward the knee, while the
    /// shin plate widens toward the foot.
    /// </summary>
    private void Leg(int side)
    {
        m.On(Humanoid.RightUpLeg, side);
        var length = m.Length;
        m.Ball(steel, default, 0.082f * bulk);
        m.Tube(dark, default, new(0, length, 0), 0.046f * bulk);
        m.Wedge(hull, new(0.012f, length * 0.5f, 0.006f), new(0.15f * bulk, length * 0.6f, 0.16f * bulk), new(0.125f * bulk, 0.135f * bulk), 0.02f);
        m.Tube(steel, new(0, length * 0.12f, -0.09f * bulk), new(0, length, -0.05f * bulk), 0.018f, 8);

        m.On(Humanoid.RightLeg, side);
        length = m.Length;
        m.Tube(steel, new(0.078f * bulk, 0, 0), new(-0.078f * bulk, 0, 0), 0.062f * bulk);
        m.Box(second, new(0, 0.01f, 0.07f * bulk), new(0.11f * bulk, 0.12f, 0.05f), 0.016f);
        m.Wedge(hull, new(0, length * 0.56f, 0.004f), new(0.13f * bulk, length * 0.74f, 0.15f * bulk), new(0.17f * bulk, 0.19f * bulk), 0.022f);
        m.Tube(steel, new(0, length * 0.16f, -0.08f * bulk), new(0, length * 0.95f, -0.09f * bulk), 0.016f, 8);

        // The foot is not treated as a limb, so y points up here and Length is 0; heights are
        // fixed numbers instead. The foot's underside at -0.0675 stays just above the ground,
        // which is 0.08 below this joint.
        m.On(Humanoid.RightFoot, side);
        m.Ball(dark, new(0, 0.005f, 0), 0.06f * bulk, 10);
        m.Wedge(hull, new(0, -0.03f, 0.02f), new(0.17f * bulk, 0.075f, 0.25f * bulk), new(0.12f * bulk, 0.15f * bulk), 0.014f, new(0, -0.02f));
        // The toes hang on their own joint, so they can bend separately from the foot.
        m.On(Humanoid.RightToe, side);
        foreach (var x in (ReadOnlySpan<float>)[-0.05f, 0.05f])
            m.Wedge(second, new(x * bulk, 0.012f, 0.05f), new(0.085f * bulk, 0.055f, 0.13f), new(0.07f * bulk, 0.07f), 0.01f, new(0, -0.02f));
    }

    /// <summary>
    /// Either hand can carry a different tool. Here y points from the wrist toward the fingers, so
    /// tools extend along it, and all of them start from the same steel cuff.
    /// </summary>
    private void Hand(int side, RobotTool tool)
    {
        m.On(Humanoid.RightHand, side);
        m.Lathe(steel, default, Vector3.UnitY, [(-0.02f, 0), (-0.02f, 0.05f * bulk), (0.02f, 0.056f * bulk), (0.03f, 0.04f), (0.03f, 0)]);
        switch (tool)
        {
            case RobotTool.Claw:
                for (var i = 0; i < 3; i++)
                {
                    // Three fingers stand 120 degrees apart around the wrist. The lower segments
                    // spread from 0.03 to 0.085 times bulk, and the tips lean back in to about
                    // 0.042, which gives the grip its hooked shape.
                    var turn = i * 120 * MathF.PI / 180;
                    var outward = new Vector3(MathF.Sin(turn), 0, MathF.Cos(turn));
                    m.Tube(steel, new Vector3(0, 0.02f, 0) + outward * 0.03f * bulk, new Vector3(0, 0.09f, 0) + outward * 0.085f * bulk, 0.022f * bulk, 8);
                    m.Lathe(
                        second,
                        new Vector3(0, 0.085f, 0) + outward * 0.085f * bulk,
                        new Vector3(0, 1, 0) - outward * 0.35f,
                        [(0, 0), (0, 0.026f * bulk), (0.07f * bulk, 0.02f * bulk), (0.13f * bulk, 0)],
                        7
                    );
                }
                break;
            case RobotTool.Fist:
                m.Box(second, new(0, 0.085f * bulk, 0), new(0.15f * bulk, 0.13f * bulk, 0.16f * bulk), 0.025f);
                for (var i = 0; i < 4; i++)
                    m.Box(steel, new(-0.03f * bulk, 0.13f * bulk, (i - 1.5f) * 0.038f * bulk), new(0.1f * bulk, 0.07f * bulk, 0.033f * bulk), 0.012f);
                m.Box(steel, new(-0.06f * bulk, 0.07f * bulk, 0.09f * bulk), new(0.05f * bulk, 0.1f * bulk, 0.045f * bulk), 0.012f);
                break;
            case RobotTool.Cannon:
                // After the muzzle at 0.38 the profile turns back inside to 0.2, which leaves an
                // open bore 0.18 deep instead of a solid rod.
                m.Lathe(
                    dark,
                    default,
                    Vector3.UnitY,
                    [
                        (0, 0),
                        (0, 0.062f * bulk),
                        (0.1f, 0.062f * bulk),
                        (0.11f, 0.044f * bulk),
                        (0.32f, 0.042f * bulk),
                        (0.32f, 0.058f * bulk),
                        (0.38f, 0.058f * bulk),
                        (0.38f, 0.036f * bulk),
                        (0.2f, 0.032f * bulk),
                        (0.2f, 0),
                    ]
                );
                m.Box(second, new(0, 0.06f, 0.05f * bulk), new(0.07f, 0.14f, 0.06f));
                break;
            case RobotTool.Beam:
                m.Lathe(
                    hull,
                    default,
                    Vector3.UnitY,
                    [(0, 0), (0, 0.05f), (0.12f, 0.075f * bulk), (0.16f, 0.075f * bulk), (0.16f, 0.06f * bulk), (0.1f, 0.03f), (0.1f, 0)]
                );
                m.Ball(light, new(0, 0.13f, 0), 0.042f * bulk, 12);
                // Steps of 2.094 radians are a third of a turn. The prongs lean inward from 0.07
                // to 0.045 times bulk and so close in above the glowing ball.
                for (var i = 0; i < 3; i++)
                    m.Tube(
                        steel,
                        new(MathF.Sin(i * 2.094f) * 0.07f * bulk, 0.14f, MathF.Cos(i * 2.094f) * 0.07f * bulk),
                        new(MathF.Sin(i * 2.094f) * 0.045f * bulk, 0.27f, MathF.Cos(i * 2.094f) * 0.045f * bulk),
                        0.011f,
                        7
                    );
                break;
            case RobotTool.Bolter:
                foreach (var z in (ReadOnlySpan<float>)[-0.036f, 0.036f])
                    m.Lathe(
                        dark,
                        new(0, 0, z * bulk),
                        Vector3.UnitY,
                        [(0, 0), (0, 0.03f * bulk), (0.24f, 0.026f * bulk), (0.24f, 0.016f * bulk), (0.18f, 0.014f), (0.18f, 0)],
                        10,
                        ring => ring >= 3 ? light : dark
                    );
                m.Box(hull, new(0, 0.07f, 0), new(0.09f * bulk, 0.12f, 0.15f * bulk), 0.016f);
                break;
            case RobotTool.Launcher:
                m.Box(hull, new(0, 0.1f, 0), new(0.2f * bulk, 0.24f, 0.2f * bulk), 0.02f);
                // A two by two block of tubes: the remainder chooses the side in x, the integer
                // division the side in z.
                for (var i = 0; i < 4; i++)
                    m.Lathe(
                        dark,
                        new((i % 2 - 0.5f) * 0.09f * bulk, 0.2f, (i / 2 - 0.5f) * 0.09f * bulk),
                        Vector3.UnitY,
                        [(0, 0), (0, 0.038f * bulk), (0.04f, 0.038f * bulk), (0.04f, 0.028f * bulk), (0.005f, 0.026f * bulk), (0.005f, 0)],
                        10,
                        ring => ring >= 4 ? light : dark
                    );
                break;
            case RobotTool.Torch:
                m.Lathe(steel, default, Vector3.UnitY, [(0, 0), (0, 0.04f), (0.12f, 0.034f), (0.2f, 0.018f), (0.24f, 0.018f), (0.24f, 0)], 12);
                // The flame starts at 0.23, just inside the nozzle's end at 0.24, so no gap shows
                // between them.
                m.Lathe(light, new(0, 0.23f, 0), Vector3.UnitY, [(0, 0), (0.01f, 0.018f), (0.05f, 0.024f), (0.16f, 0)], 10);
                m.Tube(second, new(0.05f, -0.1f, -0.03f), new(0.05f, 0.08f, -0.03f), 0.032f, 10);
                break;
            case RobotTool.Hammer:
                m.Tube(steel, default, new(0, 0.16f, 0), 0.034f * bulk);
                m.Box(hull, new(0, 0.22f, 0), new(0.17f * bulk, 0.17f * bulk, 0.3f * bulk), 0.03f);
                foreach (var z in (ReadOnlySpan<float>)[1, -1])
                    m.Box(steel, new(0, 0.22f, 0.165f * bulk * z), new(0.19f * bulk, 0.19f * bulk, 0.05f * bulk), 0.014f);
                break;
            case RobotTool.Brush:
                m.Lathe(second, default, Vector3.UnitY, [(0, 0), (0, 0.04f), (0.06f, 0.1f), (0.08f, 0.1f), (0.08f, 0)]);
                // Turning 2.4 radians per bristle while the radius grows with the square root of
                // the index spreads them evenly over the disc. The first stands in the centre and
                // the last at about 0.082, within the holder's rim of 0.1.
                for (var i = 0; i < 14; i++)
                    m.Lathe(
                        new Surface(Colour.Hex(0xC8B070), 0.9f, 0, 0, Grain.Hair),
                        new(MathF.Sin(i * 2.4f) * 0.085f * MathF.Sqrt(i / 14f), 0.075f, MathF.Cos(i * 2.4f) * 0.085f * MathF.Sqrt(i / 14f)),
                        new(MathF.Sin(i * 2.4f) * 0.2f, 1, MathF.Cos(i * 2.4f) * 0.2f),
                        [(0, 0), (0, 0.018f), (0.09f, 0.02f), (0.1f, 0)],
                        5
                    );
                break;
            case RobotTool.Drill:
                // Short steep drops between nearly straight runs, such as 0.08 to 0.066 over 0.01,
                // make the steps of the bit. Seven sides keep it visibly angular.
                m.Lathe(
                    steel,
                    default,
                    Vector3.UnitY,
                    [
                        (0, 0),
                        (0, 0.07f * bulk),
                        (0.05f, 0.08f * bulk),
                        (0.06f, 0.066f * bulk),
                        (0.11f, 0.062f * bulk),
                        (0.12f, 0.05f * bulk),
                        (0.17f, 0.046f * bulk),
                        (0.18f, 0.034f * bulk),
                        (0.23f, 0.03f * bulk),
                        (0.31f, 0),
                    ],
                    7
                );
                break;
            default:
                // Two blades mirrored in z. The shift moves their tops toward each other, from
                // 0.035 off the middle to 0.015 at bulk 1, so they taper like pincers above the
                // round hub.
                foreach (var z in (ReadOnlySpan<float>)[1, -1])
                    m.Wedge(steel, new(0, 0.17f, 0.035f * z * bulk), new(0.03f, 0.3f, 0.08f * bulk), new(0.012f, 0.014f), 0.004f, new(0, -0.02f * z));
                m.Lathe(second, new(-0.03f, 0.05f, 0), Vector3.UnitX, [(0, 0), (0, 0.04f), (0.06f, 0.04f), (0.06f, 0)], 12);
                break;
        }
    }
}
