using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>What each kind of step sounds like on each kind of floor.</summary>
internal static class StepSounds
{
    private const int Armed = 3, Bare = 6, Dragged = 7, Giant = 8, Steel = 9;
    private const float OwnVolume = 0.65f, Volume = 0.7f, Reach = 16, FarReach = 25;

    private static readonly SoundSet[] boots = [.. Enum.GetValues<Ground>().SelectMany(static ground => new[] { "Walk", "Run", "Sprint" }.Select(pace => new SoundSet($"Step/{ground}_{pace}_", 4)))];

    private static readonly SoundSet rattle = new("Step/Rattle_", 4), bare = new("Step/Bare_", 4), drag = new("Step/Drag_", 4), thud = new("Step/Thud_", 3), stomp = new("Step/Stomp_", 3), land = new("Step/Land_", 2);

    /// <summary>Somebody comes down from a height.</summary>
    public static void Land(SceneObject who, bool isGiant) => SoundHandler.Play3DSound(who, (isGiant ? thud : land).Next(), 1);

    /// <summary>Whether a kind of step is one in boots; then it is walked, run or sprinted.</summary>
    public static bool IsBoot(int type) => type < Bare;

    /// <summary>0 for walked, 1 for run, 2 for sprinted.</summary>
    public static int PaceOf(int type) => type % Armed;

    /// <summary>Somebody sets down a foot.</summary>
    /// <param name="walker">Who.</param>
    /// <param name="type">How: 0 to 2 walked, run or sprinted, 3 to 5 the same armed, 6 bare, 7 dragged, 8 a giant's, 9 one of steel.</param>
    /// <param name="isOwn">Whether it is the player.</param>
    public static void Play(SceneObject walker, int type, bool isOwn)
    {
        var ground = RoomSound.instance?.Ground ?? Ground.Stone;
        var (set, reach) = type switch
        {
            Bare => (bare, Reach),
            Dragged => (drag, Reach),
            Giant => (thud, FarReach),
            Steel => (stomp, FarReach),
            _ => (boots[(int)ground * 3 + PaceOf(type)], Reach),
        };
        SoundHandler.Play3DSound(walker, set.Next(), isOwn ? OwnVolume : Volume, reach);
        if (IsBoot(type) && type >= Armed)
            SoundHandler.Play3DSound(walker, rattle.Next(), isOwn ? OwnVolume : Volume, Reach);
    }
}
