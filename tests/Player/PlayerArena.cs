namespace GreyBastion.Tests;

/// <summary>An empty floor with the player on it, controlled by keys.</summary>
internal sealed class PlayerArena : IDisposable
{
    private const int BagId = 7000;

    private readonly HeadlessHost host;
    private readonly long start;

    public PlayerArena(WeaponType weapon = WeaponType.SingleHandWeapon, params SkillTreeType[] learned)
    {
        host = new HeadlessHost(static () =>
        {
            World.Current.Preferences.Set("noAP", 1);
            World.Current.Add(
                new SceneObject("Floor") { LocalPosition = new(0, -0.5f, 0), Components = [new BoxCollider { Size = new(200, 1, 200) }] }
            );
        });
        var profile = UserIntroManager.InitializeNewPlayer(1);
        foreach (var skill in learned)
            profile.userSkillTree[skill] = new SkillTreeData { level = 1 };
        var warrior = profile.userWarriorMap[1];
        // Fists fight from an empty slot, and a new warrior has a weapon in it.
        warrior.warriorWeaponSlot[0] = 0;
        WeaponType[] held = weapon == WeaponType.Punch ? [] : [weapon, WeaponType.SingleHandWeapon];
        for (var slot = 0; slot < held.Length; slot++)
        {
            var item = StaticWeaponData.instance.CloneItem(
                StaticWeaponData.weaponMap.Values.First(item => item.weaponType == held[slot]).itemId
            )!;
            item.bagId = warrior.warriorWeaponSlot[slot] = BagId + slot;
            warrior.warriorGearSlot[item.bagId] = item;
        }
        SaveDataManager.SetProfile(profile);
        foreach (var kept in new[] { "MessageManager", "BattleManager", "InterfaceManager" })
            SceneObject.Create("DontDestroy/" + kept, GameResourceStartManager.PersistentRoot);
        Player = PlayerRoot.Enter(Vector3.Zero, 0);
        Run(0.1f);
        start = host.World.Ticks;
    }

    public DetectorHandler Player { get; }

    public CharacterJoystickHandler Controls => Player.characterJoystickHandler!;

    public World World => host.World;

    public Input Input => host.World.Input;

    public v3rdPersonCamera View => v3rdPersonCamera.instance!;

    public string State => $"{Player.animatorHandler!.State}";

    /// <summary>Spawns a passive enemy.</summary>
    public DetectorHandler Dummy(Vector3 position, float heading = 180, int figure = 30001)
    {
        var fighter = new DetectorHandler
        {
            roleType = RoleType.Enemy_Normal,
            teamIndex = 1,
            canGetHit_ = true,
            canBackstab = true,
        };
        var dummy = FighterFactory.Make("Dummy", Resources.Load<Figure>($"Prefabs/Enemy/{figure}")!, "MEnemy", fighter);
        (dummy.Position, dummy.Heading) = (position, heading);
        host.World.Add(dummy);
        fighter.Stats.InitEnemyAbilitiesData(
            new()
            {
                hp = 100000,
                attack = 1,
                defense = 1,
            },
            isRefilled: true
        );
        BattleManager.instance!.enemys.Add(fighter);
        return fighter;
    }

    /// <summary>Adds a wall.</summary>
    public void Wall(Vector3 middle, Vector3 size) =>
        host.World.Add(new SceneObject("Wall") { LocalPosition = middle, Components = [new BoxCollider { Size = size }] });

    public void Run(float seconds) => host.Run(seconds);

    public void Tick() => host.World.Tick();

    public long Ticks => host.World.Ticks - start;

    public bool RunUntil(Func<bool> isDone, float seconds) => host.RunUntil(isDone, seconds);

    public void Tap(Key key)
    {
        Input.Tap(key);
        Tick();
    }

    /// <summary>Taps a key while another goes down and up some ticks before or after, and lets a second pass.</summary>
    public void TapBeside(Key key, Key other, int down, int up)
    {
        for (var tick = Math.Min(down, 0); tick < Clock.Rate; tick++)
        {
            if (tick == down)
                Input.Press(other);
            if (tick == up)
                Input.Release(other);
            if (tick == 0)
                Input.Tap(key);
            Tick();
        }
    }

    public void Hold(Key key, float seconds)
    {
        Input.Press(key);
        Run(seconds);
        Input.Release(key);
    }

    public void Dispose() => host.Dispose();
}
