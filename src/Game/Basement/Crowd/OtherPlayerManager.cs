namespace GreyBastion.Game;

/// <summary>Keeps simulated players in the basement: for each one who takes the lift, a new one comes out of it.</summary>
public sealed class OtherPlayerManager : Behaviour
{
    /// <summary>How many simulated players the basement holds.</summary>
    public const int Count = 10;

    private const int HighestFloor = 19;

    /// <summary>Visitors stand to the side of a counter, which leaves its middle to the player.</summary>
    private const float SideStep = 1.45f;

    private static readonly Singleton<OtherPlayerManager> singleton = new();

    private static readonly Spot[] places =
    [
        .. from spot in (BasementSpot[])
            [
                BasementSpot.Weapons,
                BasementSpot.Armour,
                BasementSpot.Items,
                BasementSpot.Dealer,
                BasementSpot.Info,
                BasementSpot.Upgrade,
                BasementSpot.SecretShop,
                BasementSpot.HunterBoard,
            ]
        from side in (float[])[-1, 1]
        let heading = BasementStage.PlaceOf(spot).Heading
        select new Spot(BasementStage.StandPoint(spot) + Angles.Direction(heading + 90) * (side * SideStep), heading + 180 + side * 20),
    ];

    private readonly List<OtherPlayerController> otherPlayers = [];
    private double nextEntry = double.PositiveInfinity;

    /// <summary>The manager of the basement; null elsewhere.</summary>
    public static OtherPlayerManager? instance => singleton.Value;

    /// <summary>The units that are in the basement now.</summary>
    public IReadOnlyList<OtherPlayerController> Units => otherPlayers;

    internal static Spot AtLift => new(BasementStage.StandPoint(BasementSpot.Lift) + Vector3.UnitZ * 0.4f, 180);

    /// <summary>Fills the basement.</summary>
    public void StartOtherPlayer()
    {
        while (otherPlayers.Count < Count)
            AddStranger(FreePlace());
        nextEntry = Clock.Now + 10;
    }

    /// <summary>Sends everybody away for good.</summary>
    public void DisableAllOtherPlayer()
    {
        otherPlayers.ForEach(static unit => unit.Owner.Destroy());
        otherPlayers.Clear();
        nextEntry = double.PositiveInfinity;
    }

    /// <summary>A random place that nobody has taken; with friends visiting, any place.</summary>
    internal Spot FreePlace()
    {
        var free = places.Except(otherPlayers.Select(static unit => unit.Place)).DefaultIfEmpty(places[0]).ToList();
        return free[SeededRandom.Shared.Range(0, free.Count)];
    }

    /// <summary>Adds a warrior under a name, which may hold colour tags.</summary>
    internal OtherPlayerController Add(UserWarrior warrior, string name, Spot place, AISimulatePath plan)
    {
        otherPlayers.Add(Owner.Add(OtherPlayerController.Make(warrior, name, place, plan)).Get<OtherPlayerController>()!);
        return otherPlayers[^1];
    }

    /// <inheritdoc/>
    protected override void OnCreate() => singleton.Value = this;

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        otherPlayers.RemoveAll(static unit => unit.IsDestroyed);
        if (BattleBase.instance != null)
            DisableAllOtherPlayer();
        if (Clock.Now < nextEntry)
            return;
        nextEntry = Clock.Now + SeededRandom.Shared.Range(1f, 5f);
        if (otherPlayers.Count < Count)
            AddStranger(AtLift).Move(FreePlace());
    }

    private OtherPlayerController AddStranger(Spot place)
    {
        var random = SeededRandom.Shared;
        var warrior = StaticFloorPlanData.RandomEnemyByFloor(random.Range(1, HighestFloor + 1));
        warrior.warriorMorph[CharacterDNAType.Hair_Color] = random.Range(0, Art.LookColours.Hair.Count);
        warrior.warriorMorph[CharacterDNAType.Skin_Color] = random.Range(0, Art.LookColours.Skin.Count);
        var level = Math.Min(warrior.warriorLv, CommonUtil.MaxLevelWarrior);
        var name = $"<color=#9DB0C6>{(Text)CommonTexts.LevelPrefix}{level}</color> {FormulaManager.GeneratePlayerName()}";
        return Add(warrior, name, place, random.Range(0, 3) == 0 ? AISimulatePath.Other : AISimulatePath.Idle);
    }
}
