using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Gives chambers their sizes and outlines.</summary>
internal static class ChamberForms
{
    /// <summary>The width of passages and their doorways, in tiles.</summary>
    public const int PassageWidth = 3;

    /// <summary>The narrowest part of a chamber: a doorway with some wall beside it.</summary>
    private const int Arm = PassageWidth + 2;

    /// <summary>The forms that halls take in turn.</summary>
    public static readonly ChamberForm[] OfHalls =
    [
        ChamberForm.Long,
        ChamberForm.Wide,
        ChamberForm.Angled,
        ChamberForm.Tee,
        ChamberForm.Cross,
        ChamberForm.Round,
        ChamberForm.Cored,
        ChamberForm.Octagon,
    ];

    /// <summary>The forms of the wide chambers that hold a landmark.</summary>
    public static readonly ChamberForm[] OfGreatHalls =
    [
        ChamberForm.Octagon,
        ChamberForm.Round,
        ChamberForm.Cross,
        ChamberForm.Tee,
        ChamberForm.Plain,
    ];

    /// <summary>Chooses a chamber's size in tiles, across and along the way.</summary>
    public static (int Across, int Along) Size(ChamberForm form, ChamberSpec spec, IRandom random)
    {
        var (across, along) = (random.Range(spec.Across.Least, spec.Across.Most + 1), random.Range(spec.Along.Least, spec.Along.Most + 1));
        return form switch
        {
            ChamberForm.Long => (5, along + 4),
            ChamberForm.Wide => (across + 4, 5),
            ChamberForm.Tee or ChamberForm.Cross => (Math.Max(9, across), Math.Max(9, along)),
            ChamberForm.Cored => (Math.Max(9, across), Math.Max(9, along)),
            ChamberForm.Round or ChamberForm.Octagon => (across, across),
            _ => (across, along),
        };
    }

    /// <summary>
    /// The size and outline of an entrance, made from those of a plain one. It draws no random numbers, so the rest of the plan stays the same.
    /// </summary>
    public static (int Width, int Depth, ChamberShape Shape) Entrance(ChamberForm? form, int width, int depth) =>
        form switch
        {
            ChamberForm.Long => (Arm, depth + 4, ChamberShape.Rectangle),
            ChamberForm.Wide => (width + 4, Arm, ChamberShape.Rectangle),
            ChamberForm.Round => (width + 2, width + 2, new() { CornerCut = 2, CornerWalls = 3 }),
            _ => (width, depth, ChamberShape.Rectangle),
        };

    /// <summary>The outline of a form in a rectangle of tiles.</summary>
    public static ChamberShape Shape(ChamberForm form, int width, int depth, IRandom random)
    {
        var stem = Math.Max(Arm, Math.Min(width, depth) / 2);
        var (isRight, isBack) = (random.Range(0, 2) == 1, random.Range(0, 2) == 1);
        return form switch
        {
            ChamberForm.Angled => new() { Rock = [Corner(isRight, isBack, Part(width), Part(depth))] },
            ChamberForm.Tee when isRight => new()
            {
                Rock = [Corner(false, isBack, (width - stem) / 2, depth / 3), Corner(true, isBack, (width - stem) / 2, depth / 3)],
            },
            ChamberForm.Tee => new()
            {
                Rock = [Corner(isBack, false, width / 3, (depth - stem) / 2), Corner(isBack, true, width / 3, (depth - stem) / 2)],
            },
            ChamberForm.Cross => new()
            {
                Rock =
                [
                    Corner(false, false, width / 4, depth / 4),
                    Corner(true, false, width / 4, depth / 4),
                    Corner(false, true, width / 4, depth / 4),
                    Corner(true, true, width / 4, depth / 4),
                ],
            },
            ChamberForm.Round => new() { CornerCut = (Math.Min(width, depth) - PassageWidth) / 2, CornerWalls = 3 },
            ChamberForm.Octagon => new() { CornerCut = (Math.Min(width, depth) - 2) / 3 },
            ChamberForm.Cored => new() { Rock = [new(3, 3, width - 6, depth - 6)] },
            _ => ChamberShape.Rectangle,
        };

        TileBlock Corner(bool isHighX, bool isHighZ, int across, int along) =>
            new(isHighX ? width - across : 0, isHighZ ? depth - along : 0, across, along);

        // The middle of the chamber stays open.
        static int Part(int side) => Math.Max(2, Math.Min(side - Arm, (side - 1) / 2));
    }
}
