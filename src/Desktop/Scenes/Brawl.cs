/*
 * Stages a permanent fight in front of a camera, either on its own through WithCamera or inside a
 * tower room through Make. When the Brawl behaviour starts, its routine waits for the game's
 * start-up and only then spawns seven facing pairs and one lone fighter. SpawnPair makes each
 * fighter with Add and then links the two Brawler controllers, which do the attacking and healing
 * from there on. Positions in a SpawnSpot are relative to the brawl's own object.
 */
using System.Numerics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>Spawns pairs of characters that fight each other endlessly, for screenshots and benchmarks.</summary>
internal sealed class Brawl : Behaviour
{
    private const int Pairs = 7;

    /// <summary>Creates a camera and a brawl in front of it.</summary>
    public static SceneObject[] WithCamera(Vector3 eye, float heading, float pitch = 6) =>
        [
            new("Eye")
            {
                LocalPosition = eye,
                LocalRotation = Angles.Rotation(pitch, heading, 0),
                Components = [new Camera { FieldOfView = 60, Depth = 100 }],
            },
            new("Brawl")
            {
                LocalPosition = eye with { Y = 0 } + Angles.Direction(heading) * 6,
                LocalRotation = Angles.Rotation(heading),
                Components = [new Brawl()],
            },
        ];

    /// <summary>Creates a tower room with a brawl in it.</summary>
    public static SceneObject Make()
    {
        var room = RoomFactory.Make(new(400301, QuestType.Kill, 1) { Floor = 3 });
        // The camera and the brawl are placed from the third spawning point, so the room must
        // offer at least three.
        var stand = room.Get<MissionRoom>()!.spawningPoints[2].Owner;
        foreach (var thing in WithCamera(stand.ToWorld(new(0, 1.75f, -2)), stand.Heading))
            room.Add(thing);
        return room;
    }

    /// <inheritdoc/>
    protected override void OnStart() => StartRoutine(Open());

    private IEnumerator<Wait> Open()
    {
        GameStartUpManager.StartOnce();
        if (!SaveDataManager.HasProfile)
            SaveDataManager.SetProfile(UserIntroManager.InitializeNewPlayer(1));
        // Spawning waits until the prefabs are initialised, because Add loads a figure for each
        // fighter.
        yield return Wait.For(GameStartUpManager.instance!.StartRoutine(GameResourceStartManager.StartInitPrefab()));
        for (var i = 0; i < Pairs; i++)
        {
            // Four pairs fill the first row and three the second, which is shifted by 1.4. The
            // integer division i / 4 gives the row: i = 5 is column 1 of row 1, so x = -0.5 * 2.9
            // + 1.4 = -0.05 and z = 0.9.
            var middle = new Vector3((i % 4 - 1.5f) * 2.9f + i / 4 * 1.4f, 0, i / 4 * 3.1f - 2.2f);
            var across = Angles.Direction(i * 73) * 0.75f;
            SpawnPair(new(i * 2, 1, middle + across), new(i * 2 + 1, 2, middle - across));
        }
        SpawnPair(new(Pairs * 2, 1, new(-1.2f, 0, 3.9f)), null);
    }

    private void SpawnPair(SpawnSpot one, SpawnSpot? other)
    {
        var first = Add(one);
        // A fighter without a partner keeps a null Opponent, and its Brawler then only heals.
        if (other is not { } across)
            return;
        var second = Add(across);
        (first.Opponent, second.Opponent) = (second.Owner, first.Owner);
    }

    private Brawler Add(SpawnSpot place)
    {
        var fighter = new DetectorHandler
        {
            roleType = RoleType.Enemy_Normal,
            teamIndex = place.Team,
            canGetHit_ = true,
        };
        var controller = new Brawler { Phase = place.Number };
        var body = FighterFactory.Make(
            $"Brawler {place.Number}",
            Resources.Load<Figure>($"Prefabs/Enemy/{30001 + place.Number}")!,
            "MEnemy",
            fighter,
            controller
        );
        // Brawler.OnCreate records the owner's position as its home, so the position is set before
        // the body enters the world.
        body.Position = Owner.ToWorld(place.At);
        World.Current.Add(body);
        fighter.Stats.InitEnemyAbilitiesData(
            new()
            {
                hp = 900,
                attack = 10,
                defense = 10,
            },
            isRefilled: true
        );
        fighter.bodyNode!.ChangeWeaponVisual(place.Number % 3 == 0 ? 11205 : 11105);
        return controller;
    }

    private readonly record struct SpawnSpot(int Number, int Team, Vector3 At);
}
