using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A part of the scenery that turns see-through while it hides the player.</summary>
internal sealed class CutawayPart(CutawayKind kind)
{
    private const float FadeTime = 0.2f,
        ReturnTime = 0.4f;

    /// <summary>How near to the player's camera the shader begins to fade it.</summary>
    private const float NearCamera = 1.5f;

    private const float LowHeight = 1.7f;

    private CutawayBox[] boxes = [];
    private float height,
        top,
        faded;
    private double lastInTheWay = double.NegativeInfinity;

    /// <summary>A part by the centre of its foot.</summary>
    /// <param name="kind">What it is.</param>
    /// <param name="foot">The middle of its foot.</param>
    /// <param name="heading">Which way it faces.</param>
    /// <param name="size">Its width, height and depth.</param>
    /// <param name="boxes">What of it hides the player; none for all.</param>
    public CutawayPart(CutawayKind kind, Vector3 foot, float heading, Vector3 size, params CutawayBox[] boxes)
        : this(kind)
    {
        this.boxes = boxes.Length > 0 ? boxes : [CutawayBox.Standing(foot, heading, size)];
        (Centre, Radius) = (foot + Vector3.UnitY * (size.Y / 2), size.Length() / 2);
        (height, top) = (size.Y, foot.Y + size.Y);
    }

    /// <summary>What it is.</summary>
    public CutawayKind Kind => kind;

    /// <summary>What its renderers share.</summary>
    public Cutaway Cutaway { get; } = new();

    /// <summary>The middle of its boxes.</summary>
    public Vector3 Centre { get; private set; }

    /// <summary>The distance from there to its farthest corner.</summary>
    public float Radius { get; private set; }

    /// <summary>The wall that it is; null for anything else.</summary>
    public WallRun? Wall { get; init; }

    /// <summary>The walls or other parts that it stands at or hangs on. It goes with any of them.</summary>
    public CutawayPart[] Holders { get; init; } = [];

    /// <summary>Whether it is as low as a car, so that it may stay before the player's legs.</summary>
    public bool IsLow => height < LowHeight;

    /// <summary>Whether it no longer hides anything.</summary>
    public bool IsGone => kind.IsPartOfWall ? Cutaway.IsGone : faded > 0.5f;

    private bool IsAway => Clock.Now < lastInTheWay + kind.Patience;

    /// <summary>Says where something that moves stands now.</summary>
    public void Follow(CutawayBox box, Vector3 centre, float radius, float foot, float height)
    {
        if (boxes.Length == 0)
            boxes = new CutawayBox[1];
        boxes[0] = box;
        (Centre, Radius) = (centre, radius);
        (this.height, top) = (height, foot + height);
    }

    /// <summary>Whether the camera looks over it.</summary>
    public bool IsUnder(Vector3 eye) => eye.Y > top;

    /// <summary>Whether it hides a point.</summary>
    public bool Hides(Vector3 eye, Vector3 point)
    {
        foreach (var box in boxes)
            if (box.Hides(eye, point, kind.Inside))
                return true;
        return false;
    }

    /// <summary>A quick test for what may hide a point, which leaves few parts for the exact one.</summary>
    public bool MayHide(Vector3 eye, Vector3 point)
    {
        const float Around = 3;
        var sight = point - eye;
        var along = Math.Clamp(Vector3.Dot(Centre - eye, sight) / MathF.Max(0.01f, sight.LengthSquared()), 0, 1);
        return Vector3.Distance(Centre, eye + sight * along) < Radius + Around;
    }

    /// <summary>Whether a point lies in or close to it.</summary>
    public bool Holds(Vector3 point, float reach = 0.15f)
    {
        foreach (var box in boxes)
            if (box.Holds(point, reach))
                return true;
        return false;
    }

    /// <summary>How far a point is from it; 0 inside.</summary>
    public float DistanceTo(Vector3 point)
    {
        var distance = float.MaxValue;
        foreach (var box in boxes)
            distance = MathF.Min(distance, box.DistanceTo(point));
        return distance;
    }

    /// <summary>Fades or returns by one tick; holders come first.</summary>
    public void Step(CutawayView view)
    {
        Cutaway.IsNear = view.IsPlayers && DistanceTo(view.Eye) < NearCamera;
        // The player mustn't see through a wall when he turns the camera.
        var isAtOnce = view.HasCut || view.IsPlayers && Wall != null;
        if (CutawayRules.IsInTheWay(this, view))
            lastInTheWay = Clock.Now;
        else if (isAtOnce)
            lastInTheWay = double.NegativeInfinity;
        var isAway = IsAway;
        if (kind.GoesWithHolders || !view.IsPlayers)
            foreach (var holder in Holders)
                isAway |= holder.IsAway;
        if (isAway || faded > 0 || kind.IsPartOfWall)
            Fade(isAway, isAtOnce, view);
    }

    private void Fade(bool isAway, bool isAtOnce, CutawayView view)
    {
        faded =
            isAtOnce ? (isAway ? 1 : 0)
            : isAway ? MathF.Min(1, faded + Clock.Delta / FadeTime)
            : MathF.Max(0, faded - Clock.Delta / ReturnTime);
        var (gone, whole) = kind.FadesWithin;
        var remains = view.IsPlayers ? kind.Remains * Math.Clamp((DistanceTo(view.Eye) - gone) / (whole - gone), 0, 1) : 0;
        Cutaway.Opacity = float.Lerp(1, remains, Ease.InOutQuad(faded)) * (kind.IsPartOfWall ? Holders[0].Cutaway.Opacity : 1);
    }
}
