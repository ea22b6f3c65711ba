using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Chooses the footstep sound for each step type and floor material.</summary>
internal static class StepSounds
{
    private const int Armed = 3,
        Bare = 6,
        Dragged = 7,
        Giant = 8,
        Steel = 9;
    private const float PlayerVolume = 0.45f,
        Volume = 0.55f,
        Range = 16,
        HeavyRange = 25;

    private static readonly SoundSet[] boots =
    [
        .. Enum.GetValues<FloorMaterial>()
            .SelectMany(static ground => new[] { "Walk", "Run", "Sprint" }.Select(pace => new SoundSet($"Step/{ground}_{pace}_", 4))),
    ];

    private static readonly SoundSet rattle = new("Step/Rattle_", 4),
        bare = new("Step/Bare_", 4),
        drag = new("Step/Drag_", 4),
        thud = new("Step/Thud_", 3),
        stomp = new("Step/Stomp_", 3),
        land = new("Step/Land_", 2);

    /// <summary>Plays a landing.</summary>
    public static void Land(SceneObject fighter, bool isGiant) => SoundHandler.Play3DSound(fighter, (isGiant ? thud : land).Next(), 1);

    /// <summary>Whether a step type is a boot step, which has walk, run and sprint variants.</summary>
    public static bool IsBoot(int type) => type < Bare;

    /// <summary>0 for walking, 1 for running, 2 for sprinting.</summary>
    public static int PaceOf(int type) => type % Armed;

    /// <summary>Plays a footstep.</summary>
    /// <param name="walker">The object that steps.</param>
    /// <param name="type">0 to 2 walk, run and sprint; 3 to 5 the same in armour; 6 bare; 7 dragged; 8 a giant; 9 a robot.</param>
    /// <param name="isPlayer">Whether it is the player.</param>
    public static void Play(SceneObject walker, int type, bool isPlayer)
    {
        var ground = RoomSound.instance?.FloorMaterial ?? FloorMaterial.Stone;
        var (set, range) = type switch
        {
            Bare => (bare, Range),
            Dragged => (drag, Range),
            Giant => (thud, HeavyRange),
            Steel => (stomp, HeavyRange),
            _ => (boots[(int)ground * 3 + PaceOf(type)], Range),
        };
        SoundHandler.Play3DSound(walker, set.Next(), isPlayer ? PlayerVolume : Volume, range);
        if (IsBoot(type) && type >= Armed)
            SoundHandler.Play3DSound(walker, rattle.Next(), isPlayer ? PlayerVolume : Volume, Range);
    }
}
