/*
 * Sets up a practice fight in one routine, whose steps depend on their order. The profile must
 * exist before its warrior can be given weapons, and the prefabs are awaited before any fighter is
 * made. The walk map is built next, because Nearest uses it to place the dummies. The enemy list
 * is emptied before Dummy fills it with fighters that a TrainingDummy controls.
 */
using System.Numerics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>Spawns the player and ten training dummies in the training hall.</summary>
internal sealed class TrainingGround : Behaviour
{
    private const int Dummies = 10,
        Variants = 4;

    /// <inheritdoc/>
    protected override void OnStart() => StartRoutine(Open());

    private IEnumerator<Wait> Open()
    {
        GameStartUpManager.StartOnce();
        // An existing profile is kept; a new one is made only when there is none.
        if (!SaveDataManager.HasProfile)
            SaveDataManager.SetProfile(UserIntroManager.InitializeNewPlayer(1));
        WeaponCycler.Fill(StaticHelper.GetCurrentWarrior());
        yield return Wait.For(GameStartUpManager.instance!.StartRoutine(GameResourceStartManager.StartInitPrefab()));
        World.Current.WalkMap.Build(TrainingHall.Centre, Layers.Obstacles);
        PlayerRoot.Enter(TrainingHall.Centre + new Vector3(0, 0, -1.5f), 0);
        InterfaceManager.instance!.SetupUI(InterfaceMode.Battle);
        var battle = BattleManager.instance!;
        // Registers the hall's crates, which the dummies then steer around.
        battle.breakableItems.AddRange(Owner.AllBelow<LooseCrate>());
        battle.enemys.Clear();
        for (var i = 0; i < Dummies; i++)
        {
            // Two rows of five, the second shifted by 0.4. Dummy 7 has column 7 % 5 - 2 = 0 and
            // row 1, so its offset is x 0.4, z 6.8, then moved to the nearest walkable place.
            var position = World.Current.WalkMap.Nearest(
                TrainingHall.Centre + new Vector3((i % 5 - 2) * 2.6f + i / 5 * 0.4f, 0, 1.8f + i / 5 * 5f)
            );
            battle.enemys.Add(Dummy(i, position));
        }
    }

    private static ZombieDetectorHandler Dummy(int number, Vector3 position)
    {
        var fighter = new ZombieDetectorHandler
        {
            roleType = RoleType.Enemy_Zombie,
            teamIndex = 1,
            canGetHit_ = true,
            canKnockDown_ = true,
            canBackstab = true,
        };
        // Numbers 0 to 9 load figures 30001 to 30010, while Variant repeats 0 to 3.
        var dummy = FighterFactory.Make(
            $"Dummy {number}",
            Resources.Load<Figure>($"Prefabs/Enemy/{30001 + number}")!,
            "Zombie",
            fighter,
            new TrainingDummy { Variant = number % Variants }
        );
        (dummy.Position, dummy.Heading) = (position, SeededRandom.Shared.Range(110, 250));
        World.Current.Add(dummy);
        fighter.Stats.InitEnemyAbilitiesData(
            new()
            {
                hp = 900,
                attack = 10,
                defense = 10,
            },
            isRefilled: true
        );
        return fighter;
    }
}
