namespace GreyBastion.Tests;

/// <summary>Plays with a gamepad, like somebody who knows the game but has no better reflexes than others.</summary>
internal sealed class Bot(World world)
{
    private const int StickX = Gamepad.Buttons, StickY = Gamepad.Buttons + 1;
    private const int Strike = Gamepad.Left, Roll = Gamepad.Lower, Potion = 4;
    private const float Reach = 2.2f, Danger = 3, Reaction = 0.25f, BetweenRolls = 1.2f;

    private readonly List<Vector3> corners = [];
    private double searchedAt = -1, strikesAt, rolledAt, noticedAt = double.MaxValue;
    private Vector3 stuckAt;
    private double stuckSince;

    private static BattleManager Battle => BattleManager.instance!;

    /// <summary>One tick of play.</summary>
    public void Play()
    {
        if (!world.Input.Pad.IsConnected)
            world.Input.ConnectPad(true);
        foreach (var button in (ReadOnlySpan<int>)[Strike, Roll, Potion])
            world.Input.SetPad(button, 0);
        if (Battle.player is not { characterJoystickHandler: { onInput: true } hand } player || player.IsDead())
        {
            Steer(Vector3.Zero);
            if (Battle.isPauseBattle)
                world.Input.SetPad(Roll, world.Ticks % 20 == 0 ? 1 : 0);
            return;
        }
        var me = player.Owner.Position;
        var enemy = Battle.enemys.Where(static enemy => !enemy.IsDestroyed && !enemy.IsDead()).MinBy(enemy => Vector3.DistanceSquared(enemy.Owner.Position, me));
        var chest = Battle.treasureBoxItems.Where(static box => box.status == BoxStatus.closed).MinBy(box => Vector3.DistanceSquared(box.Owner.Position, me));
        var distance = enemy is null ? float.MaxValue : Vector3.Distance(enemy.Owner.Position, me);

        if (player.currentHp < player.MaxHp * 0.5f && player.currentHpPotionCarry > 0 && enemy != null)
            Drink(me, enemy, distance);
        else if (distance > 8 && chest != null && (enemy == null || Vector3.Distance(chest.Owner.Position, me) < distance))
        {
            GoTo(me, chest.Owner.Position + chest.Owner.Forward * 0.9f);
            if (hand.currentActionMode == ActionButtonMode.OpenTreasureBox && world.Ticks % 30 == 0)
                world.Input.SetPad(Strike, 1);
        }
        else if (enemy != null)
            Fight(me, enemy, distance);
        else
            Steer(Vector3.Zero);
    }

    /// <summary>Gets away first: a blow would spill it.</summary>
    private void Drink(Vector3 me, DetectorHandler enemy, float distance)
    {
        Steer(me - enemy.Owner.Position);
        if (distance > 4 || Clock.Now - rolledAt is > 0.8 and < 1.2)
            world.Input.SetPad(Potion, world.Ticks % 20 == 0 ? 1 : 0);
        else if (Clock.Now - rolledAt > BetweenRolls)
        {
            rolledAt = Clock.Now;
            world.Input.SetPad(Roll, 1);
        }
    }

    private void Fight(Vector3 me, DetectorHandler enemy, float distance)
    {
        var striker = Battle.enemys.Find(other => other is { IsDestroyed: false, Mind: EnemyAIController { IsStriking: true } } && !other.IsDead() && Vector3.Distance(other.Owner.Position, me) < Danger);
        if (striker == null || Battle.player!.isAttack)
            noticedAt = double.MaxValue;
        else if (noticedAt == double.MaxValue)
            noticedAt = Clock.Now;
        if (Clock.Now - noticedAt > Reaction && Clock.Now - rolledAt > BetweenRolls && Battle.player!.currentFP > 40)
        {
            (rolledAt, noticedAt) = (Clock.Now, double.MaxValue);
            Steer(Vector3.Cross(striker!.Owner.Position - me, Vector3.UnitY));
            world.Input.SetPad(Roll, 1);
            return;
        }
        if (distance > Reach || !world.WalkMap.IsStraight(me, enemy.Owner.Position))
        {
            GoTo(me, enemy.Owner.Position);
            return;
        }
        Steer(enemy.Owner.Position - me);
        if (Clock.Now < strikesAt || Battle.player!.currentFP < 10)
            return;
        strikesAt = Clock.Now + 0.3f;
        world.Input.SetPad(Strike, 1);
    }

    /// <summary>One tick on the way to a place.</summary>
    public void Walk(Vector3 goal)
    {
        if (!world.Input.Pad.IsConnected)
            world.Input.ConnectPad(true);
        GoTo(Battle.player!.Owner.Position, goal);
    }

    private void GoTo(Vector3 me, Vector3 goal)
    {
        if (Vector3.Distance(me, stuckAt) > 0.5f)
            (stuckAt, stuckSince) = (me, Clock.Now);
        if (Clock.Now - searchedAt > 0.5f)
        {
            searchedAt = Clock.Now;
            corners.Clear();
            world.WalkMap.Find(me, world.WalkMap.Nearest(goal), corners);
        }
        // A corner is turned when the next one is in sight, or the way would lead into a door's frame.
        while (corners.Count > 1 && Flat(corners[0] - me).Length() is var left && left < 0.5f && (left < 0.15f || world.WalkMap.IsStraight(me, corners[1])))
            corners.RemoveAt(0);
        var way = Flat((corners.Count > 0 ? corners[0] : goal) - me);

        // Whoever runs into a crate walks around it.
        if (Clock.Now - stuckSince > 1.5f)
            way = Vector3.Transform(way, Angles.Turn(world.Ticks / 60 % 2 == 0 ? 80 : -80));
        Steer(way);
    }

    /// <summary>Holds the stick so that the warrior runs this way, whatever the camera looks at.</summary>
    private void Steer(Vector3 way)
    {
        way = Flat(way);
        if (way.Length() > 0.01f && v3rdPersonCamera.instance is { } view)
            way = Vector3.Transform(Vector3.Normalize(way), Angles.Turn(-view.Owner.Heading));
        else
            way = Vector3.Zero;
        world.Input.SetPad(StickX, way.X);
        world.Input.SetPad(StickY, way.Z);
    }

    private static Vector3 Flat(Vector3 way) => way with { Y = 0 };
}
