using System.Numerics;
using GreyBastion.Art;
using GreyBastion.Game;

namespace GreyBastion.Desktop;

/// <summary>Fighters who never tire of hitting each other, around where it stands: to look at, and to measure.</summary>
internal sealed class Brawl : Behaviour
{
    private const int Pairs = 7;

    /// <summary>The training hall full of them.</summary>
    public static SceneObject Make()
    {
        var hall = TrainingHall.Make(new Brawl());
        hall.Add(new SceneObject("Eye") { LocalPosition = new(0.9f, 2.35f, -6.9f), LocalRotation = Angles.Turn(10, -4, 0), Components = [new Camera { FieldOfView = 60 }] });
        return hall;
    }

    /// <inheritdoc/>
    protected override void OnStart() => StartRoutine(Open());

    private IEnumerator<Wait> Open()
    {
        GameStartUpManager.StartOnce();
        if (!SaveDataManager.HasProfile)
            SaveDataManager.SetProfile(UserIntroManager.InitilizeNewPlayer(1));
        yield return Wait.For(GameStartUpManager.instance!.StartRoutine(GameResourceStartManager.StartInitPrefab()));
        for (var i = 0; i < Pairs; i++)
        {
            var middle = new Vector3((i % 4 - 1.5f) * 2.9f + i / 4 * 1.4f, 0, i / 4 * 3.1f - 2.2f);
            var across = Angles.Direction(i * 73) * 0.75f;
            Enter(new(i * 2, 1, middle + across), new(i * 2 + 1, 2, middle - across));
        }
        Enter(new(Pairs * 2, 1, new(-1.2f, 0, 3.9f)), null);
    }

    private void Enter(Place one, Place? other)
    {
        var first = Add(one);
        if (other is not { } across)
            return;
        var second = Add(across);
        (first.Foe, second.Foe) = (second.Owner, first.Owner);
    }

    private Brawler Add(Place place)
    {
        var fighter = new DetectorHandler { roleType = RoleType.Enemy_Normal, teamIndex = place.Team, canGetHit_ = true };
        var mind = new Brawler { Beat = place.Number };
        var body = Fighters.Make($"Brawler {place.Number}", Resources.Load<Figure>($"Prefabs/Enemy/{30001 + place.Number}")!, "MEnemy", fighter, mind);
        body.Position = Owner.ToWorld(place.At);
        World.Current.Add(body);
        fighter.InitEnemyAbilitiesData(new() { hp = 900, attack = 10, defense = 10 }, isRefilled: true);
        fighter.bodyNode!.ChangeWeaponVisual(place.Number % 3 == 0 ? 11205 : 11105);
        return mind;
    }

    private readonly record struct Place(int Number, int Team, Vector3 At);
}
