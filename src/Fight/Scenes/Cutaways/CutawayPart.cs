using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A part of the scenery that turns see-through while it hides the player.</summary>
internal sealed class CutawayPart
{
    private const float FadeTime = 0.2f,
        ReturnTime = 0.4f;

    /// <summary>Seconds that it stays away after it last hid somebody, so that a moving camera doesn't make it flicker.</summary>
    private const float Patience = 2;

    /// <summary>
    /// The same of a thing in the room, of one that can be hit or pushed, as the player has to see what he fights, and of a door, which would
    /// seem to be open.
    /// </summary>
    private const float PatienceSmall = 1.2f,
        PatienceLoose = 0.3f,
        PatienceDoor = 0.3f;

    /// <summary>What starts higher than this above the floor hangs, and vanishes entirely.</summary>
    private const float HangingHeight = 0.6f;

    private const float LowHeight = 1.7f;

    /// <summary>How much is still seen of what turns see-through, so that nobody walks into something invisible.</summary>
    private const float SeeThrough = 0.25f;

    /// <summary>The same of what moves: a boulder has to be dodged.</summary>
    private const float SeeThroughLoose = 0.35f;

    /// <summary>Nothing is left of it close to the camera, where it would tint half the picture.</summary>
    private const float CloseToCamera = 1,
        FarFromCamera = 3;

    /// <summary>How far the box of something that moves may reach round the player before he counts as hidden: a boulder doesn't fill its box.</summary>
    private const float RoundPlayer = 0.8f;

    private double hidAt = -Patience;
    private CutawayBox[] boxes = [];
    private float foot,
        top,
        faded;

    /// <summary>What its renderers share.</summary>
    public Cutaway Cutaway { get; } = new();

    /// <summary>The middle of its boxes.</summary>
    public Vector3 Centre { get; private set; }

    /// <summary>The distance from there to its farthest corner.</summary>
    public float Radius { get; private set; }

    /// <summary>The wall that it is; null for anything else.</summary>
    public WallRun? Wall { get; init; }

    /// <summary>Whether it is a doorway. Nothing of it stays, or its lintel would seem to bar the way.</summary>
    public bool IsDoorway { get; init; }

    /// <summary>Which way something with its back to a wall faces; null for anything else.</summary>
    public Vector3? Facing { get; init; }

    /// <summary>The wall that it is a part of, as a window or a lamp is: it is cut where that is, and only then. Null for anything else.</summary>
    public CutawayPart? Host { get; init; }

    /// <summary>The walls that it stands at or hangs on. It goes with any of them.</summary>
    public CutawayPart[] Holders { get; init; } = [];

    /// <summary>
    /// Whether it is a thing in the room, which turns see-through, and only when it hides the player himself, and not what is around him.
    /// </summary>
    public bool IsSmall { get; init; }

    /// <summary>The height of the floor that it stands on or hangs over.</summary>
    public float Floor { get; init; }

    /// <summary>Whether it can move by itself or be pushed.</summary>
    public bool IsLoose { get; init; }

    /// <summary>Whether it is a door or gate, or something else as high that moves.</summary>
    public bool IsDoor { get; init; }

    /// <summary>Whether it is as low as a car, so that it may stay before the player's legs.</summary>
    public bool IsLow => top - foot < LowHeight;

    private bool Hangs => !IsLoose && foot - Floor > HangingHeight;

    /// <summary>Whether the camera looks over it.</summary>
    public bool IsUnder(Vector3 eye) => eye.Y > top;

    /// <summary>Whether it no longer hides anything.</summary>
    public bool IsGone => Host != null ? Cutaway.IsGone : faded > 0.5f;

    /// <summary>Whether it is fading, or stays away.</summary>
    private bool IsWanted =>
        Clock.Now
        < hidAt
            + (
                IsDoor ? PatienceDoor
                : !IsSmall ? Patience
                : IsLoose ? PatienceLoose
                : PatienceSmall
            );

    /// <summary>Says where it stands.</summary>
    /// <param name="boxes">What hides the player.</param>
    /// <param name="centre">Their middle.</param>
    /// <param name="radius">The distance from there to the farthest corner.</param>
    /// <param name="foot">The height of its foot in the world.</param>
    /// <param name="height">How high it is.</param>
    public void Place(CutawayBox[] boxes, Vector3 centre, float radius, float foot, float height)
    {
        this.boxes = boxes;
        Centre = centre;
        Radius = radius;
        this.foot = foot;
        top = foot + height;
    }

    /// <summary>Says where something that moves stands now.</summary>
    public void Follow(CutawayBox box, Vector3 centre, float radius, float foot, float height)
    {
        if (boxes.Length != 1)
            boxes = new CutawayBox[1];
        boxes[0] = box;
        Place(boxes, centre, radius, foot, height);
    }

    /// <summary>Whether it hides a point.</summary>
    public bool Hides(Vector3 eye, Vector3 point)
    {
        foreach (var box in boxes)
            if (box.Hides(eye, point, IsLoose && IsSmall ? RoundPlayer : float.MaxValue))
                return true;
        return false;
    }

    /// <summary>Whether a point lies in or close to it.</summary>
    public bool Holds(Vector3 point, float reach = 0.15f)
    {
        foreach (var box in boxes)
            if (box.Holds(point, reach))
                return true;
        return false;
    }

    /// <summary>Fades or returns by one tick; holders come first.</summary>
    /// <param name="isHiding">Whether it hides the player.</param>
    /// <param name="isAtOnce">Whether the view has jumped, so that nothing needs to move.</param>
    /// <param name="eye">Where the camera is.</param>
    /// <param name="isPlayers">Whether it is the player's camera that looks.</param>
    public void Step(bool isHiding, bool isAtOnce, Vector3 eye, bool isPlayers = false)
    {
        if (isHiding)
            hidAt = Clock.Now;
        else if (isAtOnce || isPlayers && Wall != null)
            hidAt = -Patience;
        var isWanted = IsWanted;
        // What stands on the floor by itself stays for the player, though he sees through the back of the wall behind it, and so do doors.
        if (!isPlayers || !IsSmall && !IsDoor || Hangs)
            foreach (var holder in Holders)
                isWanted |= holder.IsWanted;
        if (!isWanted && faded == 0 && Host == null)
            return;
        // The player's camera sees walls only from behind when they go, and mustn't see through them when it turns.
        faded =
            isAtOnce || isPlayers && Wall != null
                ? (isWanted ? 1 : 0)
                : Math.Clamp(faded + (isWanted ? Clock.Delta / FadeTime : -Clock.Delta / ReturnTime), 0, 1);
        var rest = Host != null || Wall != null || IsDoorway || Hangs ? 0 : RestFrom(eye);
        Cutaway.Opacity = float.Lerp(1, rest, Ease.InOutQuad(faded)) * (Host?.Cutaway.Opacity ?? 1);
    }

    private float RestFrom(Vector3 eye) =>
        IsLoose && !IsDoor
            ? SeeThroughLoose * Math.Clamp(DistanceTo(eye) / CloseToCamera, 0, 1)
            : SeeThrough * Math.Clamp((DistanceTo(eye) - CloseToCamera) / (FarFromCamera - CloseToCamera), 0, 1);

    /// <summary>How far a point is from it; 0 inside.</summary>
    public float DistanceTo(Vector3 point)
    {
        var distance = float.MaxValue;
        foreach (var box in boxes)
            distance = MathF.Min(distance, box.DistanceTo(point));
        return distance;
    }
}
