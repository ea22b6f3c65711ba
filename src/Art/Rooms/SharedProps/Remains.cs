/*
 * Puts together what the dead leave on the floor and groups it into lists by what happened in a
 * place. The body, the bones, the scrap and the helmet are private and reach callers through these
 * lists, whereas the pool and the trail are also public by themselves. Bodies and bones are made
 * by methods, so that other surfaces turn the same shapes frozen or burnt. The lists are filled
 * while the type is initialised, from top to bottom, so the surfaces and props that they use must
 * be declared above them. As floor props, none of these is solid.
 */
namespace GreyBastion.Art;

/// <summary>Blood, bones and bodies.</summary>
internal static class Remains
{
    /// <summary>
    /// CoveredBody and Bones have parameters named linen and bone, which hide the fields of the
    /// same name here. Inside those methods the caller's surface counts.
    /// </summary>
    private static readonly Surface blood = new(Colour.Hex(0x5A0B09), 0.2f, 0, 0.015f),
        dried = new(Colour.Hex(0x52120E), 0.6f, 0, 0.015f),
        bone = new(Colour.Hex(0xB9B095), 0.7f),
        linen = new(Colour.Hex(0x9C9A90), 0.95f),
        soaked = new(Colour.Hex(0x621210), 0.6f, 0, 0.015f),
        rime = new(Colour.Hex(0xA4BCCC), 0.5f),
        snow = new(Colour.Hex(0x95A7B6), 0.9f),
        charred = new(Colour.Hex(0x2A2420), 0.95f),
        ash = new(Colour.Hex(0x14110F), 0.95f),
        oil = new(Colour.Hex(0x08090A), 0.08f),
        steel = new(Colour.Hex(0x7C848C), 0.4f, 0.7f),
        copper = new(Colour.Hex(0xA8683C), 0.4f, 0.7f),
        eye = new(Colour.Hex(0xFF3A24), 0.3f, 0, 1),
        olive = new(Colour.Hex(0x565C3C), 0.7f),
        brass = new(Colour.Hex(0xC09A48), 0.3f, 0.9f);

    /// <summary>A pool of blood, with drops around it.</summary>
    public static RoomProp Pool { get; } =
        new(
            "blood",
            PropPlacement.Floor,
            new(1.6f, 0.1f, 1.6f),
            static builder =>
            {
                builder.Surface = blood;
                builder.Stain(Vector3.Zero, 0.62f, 3);
                // The drops start from a distance of 0.75, beyond the pool's radius of 0.62. Steps
                // of 79 degrees don't divide the circle evenly, so the ring looks less regular.
                for (var i = 0; i < 5; i++)
                    builder.Stain(Angles.Direction(i * 79) * (0.75f + 0.25f * Noise.Hash(i)), 0.05f + 0.06f * Noise.Hash(i + 7), i + 11);
            }
        )
        {
            Weight = 0.7f,
            IsBloody = true,
        };

    /// <summary>A trail of dried blood.</summary>
    public static RoomProp Trail { get; } =
        new(
            "trail",
            PropPlacement.Floor,
            new(1, 0.1f, 3.4f),
            static builder =>
            {
                builder.Surface = dried;
                builder.Stain(new(0, 0, -1.5f), 0.34f, 5);
                // Raked lines, side by side, that break off and begin again.
                for (var i = 0; i < 14; i++)
                {
                    var (aside, from, width) = ((i % 7 - 3) * 0.075f, (i < 7 ? -1.5f : 0.1f) + 0.5f * Noise.Hash(i), 0.05f + 0.06f * Noise.Hash(i + 20));
                    var length = (i < 7 ? 1.6f : 1) * (0.5f + 0.6f * Noise.Hash(i + 40));
                    // A round stain of radius 1 is stretched into a line, then moved by half its
                    // length so that it begins at from. Scaling must come first, or it would
                    // shrink the move as well.
                    builder.At(
                        Matrix4x4.CreateScale(width, 1, length / 2) * Matrix4x4.CreateTranslation(aside, 0, from + length / 2),
                        () => builder.Stain(Vector3.Zero, 1, i)
                    );
                }
                for (var i = 0; i < 4; i++)
                    builder.Stain(new(0.2f * Noise.Hash(i + 3), 0, 1.2f + 0.2f * i), 0.03f + 0.03f * Noise.Hash(i), i);
            }
        )
        {
            Weight = 0.5f,
            IsBloody = true,
        };

    /// <summary>A body under a sheet, in what ran out of it or settled around it.</summary>
    private static RoomProp CoveredBody(Surface linen, Surface stain) =>
        new(
            "covered",
            PropPlacement.Floor,
            new(0.9f, 0.4f, 2.1f),
            builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = linen;
                // The sheet is a height map over 0.95 by 2.1 m, with no body under it. Bumps stand
                // for the trunk at 0.25 along, the head at 0.84, two legs around -0.45 and two
                // feet at -0.88. Where they overlap their heights add up: over the head 0.23 and
                // 0.05 from the trunk make about 0.28.
                builder.Patch(
                    14,
                    26,
                    static (x, z) =>
                    {
                        var (across, along) = ((x - 0.5f) * 0.95f, (z - 0.5f) * 2.1f);
                        var body =
                            0.2f * Gaussian(across, 0.22f) * Gaussian(along - 0.25f, 0.5f)
                            + 0.23f * Gaussian(across, 0.1f) * Gaussian(along - 0.84f, 0.13f)
                            + 0.12f * (Gaussian(across - 0.11f, 0.08f) + Gaussian(across + 0.11f, 0.08f)) * Gaussian(along + 0.45f, 0.42f)
                            + 0.16f * (Gaussian(across - 0.12f, 0.07f) + Gaussian(across + 0.12f, 0.07f)) * Gaussian(along + 0.88f, 0.08f);
                        // The folds fade as the cloth rises and is drawn tight: at a body height
                        // of 0.28 only 16% of them is left. Their 0.012 stays below the base of
                        // 0.015, so flat cloth doesn't dip under the floor. Bumps higher than a
                        // third of a metre would turn the folds over.
                        return new(across, 0.015f + body + 0.012f * MathF.Sin(across * 40 + along * 9) * (1 - body * 3), along);
                    }
                );
                builder.Surface = stain;
                builder.Stain(new(0.45f, 0, 0.4f), 0.4f, 9);
            }
        )
        {
            // The body counts as bloody only with the soaked stain, so the frozen and burnt ones
            // stay when players turn blood off. A new bloody stain has to be added to this test.
            Weight = 0.35f,
            IsBloody = stain == soaked,
        };

    /// <summary>Bones, gnawed clean, frozen or burnt.</summary>
    private static RoomProp Bones(Surface bone, Surface? stain = null) =>
        new(
            "bones",
            PropPlacement.Floor,
            new(1, 0.3f, 1),
            builder =>
            {
                // Without a stain the bones lie on the bare floor, as in the lists for ordinary
                // places and for soldiers.
                if (stain is { } around)
                {
                    builder.Surface = around;
                    builder.Stain(Vector3.Zero, 0.75f, 8);
                }
                // This must follow the stain, since Skull reads the builder's surface as its bone
                // colour. Skull also puts it back at its end, so the ribs and long bones get the
                // same one.
                builder.Surface = bone;
                // The skull's matrices work from left to right: it is enlarged by a quarter,
                // tipped back by 0.8 radians, about 46 degrees, and moved last, so that its place
                // is neither scaled nor turned.
                builder.Detail(
                    1,
                    () =>
                    {
                        // On the back of its head, so that who walks by sees its face.
                        builder.At(
                            Matrix4x4.CreateScale(1.25f) * Matrix4x4.CreateRotationX(-0.8f) * Matrix4x4.CreateTranslation(0.16f, 0.01f, 0.12f),
                            () => Bone.Skull(builder)
                        );
                        builder.At(new(-0.2f, 0, -0.12f), 65, () => Bone.Ribs(builder));
                        // The long bones lie in a loose ring, 72 degrees apart, each turned by its
                        // own hash. A height of 0.024 keeps their shafts, 0.017 in radius, just
                        // clear of the floor, while the thicker knuckles about touch it.
                        for (var i = 0; i < 5; i++)
                            builder.At(
                                Angles.Direction(i * 72 + 20) * (0.3f + 0.15f * Noise.Hash(i)) + Vector3.UnitY * 0.024f,
                                Noise.Hash(i + 19) * 360,
                                () => Bone.Long(builder, 0.24f + 0.16f * Noise.Hash(i + 29), 0.017f)
                            );
                    }
                );
            }
        )
        {
            Weight = 0.5f,
        };

    /// <summary>A robot's arm and head in a pool of oil.</summary>
    private static RoomProp Scrap { get; } =
        new(
            "scrap",
            PropPlacement.Floor,
            new(1.4f, 0.4f, 1.4f),
            static builder =>
            {
                builder.Surface = oil;
                builder.Stain(new(0.1f, 0, 0.1f), 0.7f, 4);
                builder.Surface = steel;
                builder.Pipe([new(-0.5f, 0.08f, -0.1f), new(-0.1f, 0.1f, 0.1f)], 0.065f, 8, isClosed: true);
                builder.Pipe([new(-0.1f, 0.1f, 0.1f), new(0.2f, 0.06f, -0.12f)], 0.05f, 8, isClosed: true);
                // The three fingers share their root at the end of the forearm and spread by 0.09
                // at the tips. The lambda reads the loop variable, so it must run within the same
                // round.
                for (var finger = -1; finger <= 1; finger++)
                    builder.Detail(1, () => builder.Beam(new(0.2f, 0.05f, -0.12f), new(0.4f, 0.02f, -0.2f + finger * 0.09f), 0.03f, 0.025f, 0.004f));
                builder.At(new(0.3f, 0.13f, 0.4f), 35, () => builder.Box(Vector3.Zero, new(0.26f, 0.24f, 0.28f), 0.05f));
                builder.Surface = copper;
                // The lump sits on the point where upper arm and forearm meet and covers the joint
                // between the two pipes.
                builder.Rock(new(-0.1f, 0.1f, 0.1f), new(0.17f), 2, 8);
                builder.Detail(1, () => builder.Pipe([new(-0.5f, 0.08f, -0.1f), new(-0.62f, 0.03f, 0), new(-0.7f, 0.02f, 0.14f)], 0.012f, 5));
                builder.Detail(1, () => builder.Pipe([new(0.2f, 0.1f, 0.42f), new(0.06f, 0.03f, 0.5f), new(0, 0.02f, 0.62f)], 0.012f, 5));
                builder.Surface = eye;
                // The same place and angle as for the head keep the eyes on its face; change both
                // together. The strip's middle is at 0.14, half the head's depth, so it stands out
                // by 1 cm.
                builder.At(new(0.3f, 0.13f, 0.4f), 35, () => builder.Box(new(0, 0.03f, 0.14f), new(0.18f, 0.04f, 0.02f), 0.005f));
            }
        );

    /// <summary>A soldier's helmet among spent cases.</summary>
    private static RoomProp Helmet { get; } =
        new(
            "helmet",
            PropPlacement.Floor,
            new(1.2f, 0.3f, 1.2f),
            static builder =>
            {
                builder.Surface = blood;
                builder.Stain(new(0.1f, 0, 0), 0.45f, 7);
                builder.Surface = olive;
                // The helmet is tipped by 0.5 radians, about 29 degrees, around its own foot and
                // then raised by 0.04. One side of the rim sinks into the floor and the other
                // lifts off it.
                builder.At(
                    Matrix4x4.CreateRotationZ(0.5f) * Matrix4x4.CreateTranslation(0, 0.04f, 0),
                    () => builder.Lathe(Vector3.Zero, [(0, 0.19f), (0.02f, 0.165f), (0.1f, 0.15f), (0.17f, 0.1f), (0.2f, 0.02f)], 14)
                );
                builder.Surface = brass;
                for (var i = 0; i < 12; i++)
                {
                    var at = new Vector3((Noise.Hash(i) - 0.5f) * 1.1f, 0.02f, (Noise.Hash(i + 40) - 0.5f) * 1.1f);
                    // Cases 0, 3, 6 and 9 are built at detail 0 and the other eight at 1.
                    builder.Detail(i % 3 == 0 ? 0 : 1, () => builder.Pipe([at, at + Angles.Direction(i * 83) * 0.09f], 0.016f, 5, isClosed: true));
                }
            }
        )
        {
            IsBloody = true,
        };

    /// <summary>What is left of people nearly everywhere.</summary>
    public static IEnumerable<RoomProp> All { get; } = [Pool, Trail, CoveredBody(linen, soaked), Bones(bone)];

    /// <summary>Where soldiers fell.</summary>
    public static IEnumerable<RoomProp> Soldiers { get; } = [Pool, Trail, Helmet, Bones(bone)];

    /// <summary>Where robots fought people.</summary>
    public static IEnumerable<RoomProp> Robots { get; } = [Pool, Scrap, CoveredBody(linen, soaked)];

    /// <summary>Where people froze.</summary>
    public static IEnumerable<RoomProp> Frozen { get; } = [Trail, CoveredBody(rime, snow), Bones(rime, snow)];

    /// <summary>Where people burnt.</summary>
    public static IEnumerable<RoomProp> Burnt { get; } = [Trail, CoveredBody(charred, ash), Bones(charred, ash)];

    /// <summary>
    /// A bump that is 1 at distance 0 and about 0.37 at one width, on either side. There is no
    /// factor of 2 as in a standard deviation. The width must not be 0, which would give NaN in the
    /// middle.
    /// </summary>
    private static float Gaussian(float distance, float width) => MathF.Exp(-distance * distance / (width * width));
}
