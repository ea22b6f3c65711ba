using System.Numerics;
using GreyBastion.Art;
using GreyBastion.Game;

namespace GreyBastion.Desktop;

/// <summary>Brings the player into the training hall, and ten who can take a beating.</summary>
internal sealed class TrainingGround : Behaviour
{
    private const int Dummies = 10;

    /// <inheritdoc/>
    protected override void OnStart() => StartRoutine(Open());

    private static IEnumerator<Wait> Open()
    {
        GameStartUpManager.StartOnce();
        if (!SaveDataManager.HasProfile)
            SaveDataManager.SetProfile(UserIntroManager.InitilizeNewPlayer(1));
        Armoury.Fill(StaticHelper.GetCurrentWarrior());
        yield return Wait.For(GameStartUpManager.instance!.StartRoutine(GameResourceStartManager.StartInitPrefab()));
        PlayerRoot.Enter(new(0, 0, -5), 0);
        InterfaceManager.instance!.SetupUI(InterfaceMode.Battle);
        var battle = BattleManager.instance!;
        battle.enemys.Clear();
        for (var i = 0; i < Dummies; i++)
        {
            var place = new Vector3((i % 5 - 2) * 2.4f + i / 5 * 0.8f, 0, 1 + i / 5 * 3f);
            battle.enemys.Add(Dummy(i, place));
        }
    }

    private static DetectorHandler Dummy(int number, Vector3 place)
    {
        var fighter = new DetectorHandler { roleType = RoleType.Enemy_Normal, teamIndex = 1, canGetHit_ = true, canKnockDown_ = true, canBackstab = true };
        var dummy = Fighters.Make($"Dummy {number}", Resources.Load<Figure>($"Prefabs/Enemy/{30001 + number}")!, "MEnemy", fighter, new Punchbag());
        (dummy.Position, dummy.Heading) = (place, 180);
        World.Current.Add(dummy);
        fighter.InitEnemyAbilitiesData(new() { hp = 900, attack = 10, defense = 10 }, isRefilled: true);
        return fighter;
    }
}
