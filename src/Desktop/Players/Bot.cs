using System.Numerics;

namespace GreyBastion.Desktop;

/// <summary>
/// Plays with a gamepad, like somebody who knows the game but has no better reflexes than others: he opens chests, closes in on an
/// enemy, strikes as long as his breath lasts, and rolls aside when he sees a blow coming, a quarter of a second late.
/// </summary>
public sealed class Bot : Behaviour
{
    private const int StickX = Gamepad.Buttons, StickY = StickX + 1, LookX = StickX + 2;
    private const int Strike = Gamepad.Left, Strong = Gamepad.Upper, Roll = Gamepad.Lower, Potion = 4, Skill = 5;
    private const float Reach = 2.3f, Danger = 3.2f, Blast = 7, Reaction = 0.25f, TooLate = 0.7f;
    private const float Weak = 0.5f, Breathless = 35, Rested = 0.6f, Safe = 4, Far = 8, Nearer = 2.5f;

    private readonly float[] wanted = new float[LookX + 1], held = new float[LookX + 1];
    private readonly Dictionary<int, double> pressedAt = [];
    private readonly Dictionary<DetectorHandler, (Clip? Blow, double SeenAt)> blows = [];
    private readonly List<Vector3> corners = [];
    private readonly List<DetectorHandler> enemies = [];
    private DetectorHandler? opponent;
    private TreasureBoxHandler? chest;
    private double searchedAt = -1;
    private bool isResting, isCutOff;

    /// <summary>Where he walks, whatever else there is to do.</summary>
    public Vector3? Goal { get; set; }

    private static BattleManager Battle => BattleManager.instance!;

    private static DetectorHandler Player => Battle.player!;

    private static Vector3 Here => Player.Owner.Position;

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        Array.Clear(wanted);
        if (BattleManager.instance?.player is { characterJoystickHandler: { } hand } player && !player.IsDead())
        {
            if (MotionCameraHandler.current?.onMotion == true)
                Press(Strike, 0.12f);
            else if (Battle.isPauseBattle)
                Press(Roll, 0.3f);
            else if (Goal is { } goal)
                GoTo(goal);
            else if (hand.onInput)
                Play(hand);
        }
        Hold();
    }

    /// <inheritdoc/>
    protected override void OnDisable()
    {
        Array.Clear(wanted);
        Hold();
    }

    /// <summary>Tells the gamepad what changed in his hands.</summary>
    private void Hold()
    {
        var input = World.Current.Input;
        if (!input.Pad.IsConnected)
            input.ConnectPad(true);
        for (var place = 0; place < wanted.Length; place++)
            if (wanted[place] != held[place])
                input.SetPad(place, held[place] = wanted[place]);
    }

    private void Play(CharacterJoystickHandler hand)
    {
        enemies.Clear();
        foreach (var enemy in Battle.enemys)
            if (!enemy.IsDestroyed && !enemy.IsDead())
                enemies.Add(enemy);
        enemies.Sort(static (one, other) => Distance(one).CompareTo(Distance(other)));
        if (opponent.Alive()?.IsDead() != false || isCutOff || enemies.Count > 0 && Distance(enemies[0]) < Safe && Distance(enemies[0]) < Distance(opponent) - Nearer)
            opponent = enemies.Find(CanReach) ?? enemies.FirstOrDefault();
        if (chest.Alive() is not { status: BoxStatus.closed })
            chest = NearestChest();
        if (opponent != null)
            Look(opponent);
        if (enemies.Find(static enemy => enemy.Mind is EnemyAIZombieBoomerController { isBoomTime: true }) is { } bomb && Distance(bomb) < Blast)
            Flee(Here - bomb.Owner.Position);
        else if (Striker() is { } striker && Player.currentFP > 1)
            Dodge(striker);
        else if (enemies.Count > 0 && Player.HpBarValue < Weak && Player.currentHpPotionCarry > 0)
            Drink(enemies[0]);
        else if (chest != null && Distance(opponent) > Far)
        {
            GoTo(chest.Owner.Position + chest.Owner.Forward * 0.9f);
            // What lies before a chest has to be picked up first.
            if (hand.currentActionMode is ActionButtonMode.OpenTreasureBox or ActionButtonMode.Pickup)
                Press(Strike, 0.5f);
        }
        else if (opponent != null)
            Fight(opponent, hand);
    }

    private void Fight(DetectorHandler enemy, CharacterJoystickHandler hand)
    {
        var way = enemy.Owner.Position - Here;
        isResting = Player.currentFP < (isResting ? Player.MaxFP * Rested : Breathless);
        if ((isResting || enemy.Plays("CounterAttack_Stance")) && Distance(enemy) < Far)
            Flee(Vector3.Transform(way, Angles.Turn(Distance(enemy) < Safe ? 120 : 80)));
        else if (Distance(enemy) > Reach || !IsFree(enemy))
        {
            GoTo(enemy.Owner.Position);
            if (hand.saveStrongAttackCount > 0 && Distance(enemy) < Safe && IsFree(enemy) && Player.Plays("Run"))
                Press(Strong, 2);
        }
        else
        {
            Steer(way);
            Press(Player.currentSkillSlot > 0 ? Skill : Strike, 0.25f);
        }
    }

    /// <summary>Rolls past whoever strikes, not away from him: after his blow he stands open.</summary>
    private void Dodge(DetectorHandler striker)
    {
        var way = Vector3.Normalize(striker.Owner.Position - Here);
        var (right, left) = (Vector3.Transform(way, Angles.Turn(75)), Vector3.Transform(way, Angles.Turn(-75)));
        Steer(World.Current.WalkMap.IsStraight(Here, Here + right * Reach) ? right : left);
        Press(Roll, 1);
    }

    /// <summary>Gets away first: a blow would spill it.</summary>
    private void Drink(DetectorHandler enemy)
    {
        Flee(Here - enemy.Owner.Position);
        if (Distance(enemy) < Reach && Player.currentFP > Breathless)
            Press(Roll, 1.2f);
        Press(Potion, 0.4f);
    }

    private static TreasureBoxHandler? NearestChest()
    {
        var (nearest, shortest) = ((TreasureBoxHandler?)null, float.MaxValue);
        foreach (var box in Battle.treasureBoxItems)
            if (box is { IsDestroyed: false, status: BoxStatus.closed } && Vector3.Distance(box.Owner.Position, Here) is var distance && distance < shortest)
                (nearest, shortest) = (box, distance);
        return nearest;
    }

    private DetectorHandler? Striker()
    {
        foreach (var enemy in enemies)
            if (IsAboutToHit(enemy))
                return enemy;
        return null;
    }

    /// <summary>Whether a blow began long enough ago to be noticed, and doesn't hurt yet.</summary>
    private bool IsAboutToHit(DetectorHandler enemy)
    {
        if (enemy.Mind is not EnemyAIController { IsStriking: true } || Distance(enemy) > Danger)
            return false;
        var blow = enemy.animatorHandler!.CurrentClip;
        if (blows.GetValueOrDefault(enemy).Blow != blow)
            blows[enemy] = (blow, Clock.Now);
        return Clock.Now - blows[enemy].SeenAt is > Reaction and < TooLate;
    }

    private static float Distance(DetectorHandler? enemy) => enemy == null ? float.MaxValue : Vector3.Distance(enemy.Owner.Position, Here);

    private static bool IsFree(DetectorHandler enemy) =>
        World.Current.Physics.Cast(Here + Vector3.UnitY, enemy.Owner.Position - Here, Distance(enemy), Layers.Room) == null;

    private bool CanReach(DetectorHandler enemy) => World.Current.WalkMap.Find(Here, enemy.Owner.Position, corners);

    private void GoTo(Vector3 goal)
    {
        var map = World.Current.WalkMap;
        if (Clock.Now - searchedAt > 0.5f)
        {
            searchedAt = Clock.Now;
            isCutOff = !map.Find(Here, map.Nearest(goal), corners);
        }
        map.Pass(Here, corners);
        Steer((corners.Count > 0 ? corners[0] : goal) - Here);
    }

    /// <summary>Runs this way, or as nearly so as walls and enemies let him; of two such ways he takes the one that he already faces.</summary>
    private void Flee(Vector3 way)
    {
        var wish = Angles.Of(way);
        var side = Angles.Between(wish, Player.Owner.Heading) < 0 ? -1 : 1;
        for (var aside = 0; aside <= 180; aside += 20)
            foreach (var heading in (ReadOnlySpan<float>)[wish + side * aside, wish - side * aside])
                if (IsOpen(Angles.Direction(heading)))
                {
                    Steer(Angles.Direction(heading));
                    return;
                }
        Steer(way);
    }

    private bool IsOpen(Vector3 direction)
    {
        foreach (var enemy in enemies)
            if (Vector3.Distance(enemy.Owner.Position, Here + direction) < 0.9f)
                return false;
        return World.Current.WalkMap.IsStraight(Here, Here + direction * Reach);
    }

    /// <summary>Holds the stick so that the warrior runs this way, whatever the camera looks at.</summary>
    private void Steer(Vector3 way)
    {
        way.Y = 0;
        way = way.Length() > 0.01f && v3rdPersonCamera.instance is { } view ? Vector3.Transform(Vector3.Normalize(way), Angles.Turn(-view.Owner.Heading)) : Vector3.Zero;
        (wanted[StickX], wanted[StickY]) = (way.X, way.Z);
    }

    /// <summary>Turns the camera after an enemy.</summary>
    private void Look(DetectorHandler enemy)
    {
        var aside = v3rdPersonCamera.instance is { } view ? Angles.Between(view.Owner.Heading, Angles.Of(enemy.Owner.Position - Here)) : 0;
        wanted[LookX] = MathF.Abs(aside) > 20 ? Math.Clamp(aside / 60, -1, 1) : 0;
    }

    /// <summary>Taps a button, unless it was tapped just now.</summary>
    private void Press(int button, float pause)
    {
        if (Clock.Now < pressedAt.GetValueOrDefault(button, -1) + pause)
            return;
        pressedAt[button] = Clock.Now;
        wanted[button] = 1;
    }
}
