/*
 * Turns the state of the game into gamepad input, one frame at a time. OnFrame empties the wanted
 * inputs, lets the first branch that applies fill them, and SendInput passes on what differs from
 * the frame before. During a fight Play refreshes the enemies and the opponent, then chooses
 * between escaping, healing, objectives, chests and fighting. These all end in Steer, Look and
 * Press, which only write to the wanted inputs. GoTo also notes whether its goal was cut off,
 * which Play uses in a later frame to choose another opponent.
 */
using System.Numerics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>
/// Plays with a gamepad like an experienced player with ordinary reflexes: opens chests, closes in on an enemy, attacks while stamina
/// lasts, and dodges incoming attacks a quarter of a second late.
/// </summary>
public sealed partial class Bot : Behaviour
{
    /// <summary>
    /// The axes are numbered straight after the buttons, so that one index covers both in the input
    /// arrays and in SetPad.
    /// </summary>
    private const int StickX = Gamepad.Buttons,
        StickY = StickX + 1,
        LookX = StickX + 2;
    private const int Attack = Gamepad.Left,
        HeavyAttack = Gamepad.Upper,
        Roll = Gamepad.Lower,
        Potion = 4,
        Skill = 5,
        CombatSkill = 7;
    private const float Reach = 2.3f,
        DangerRange = 3.2f,
        BlastRange = 7,
        ReactionTime = 0.25f,
        ReadingTime = 0.7f,
        TooLate = 0.7f;
    /// <summary>
    /// The units differ: LowHealth is a share of the health bar and RestedStamina a share of MaxFP,
    /// but LowStamina is compared with currentFP itself.
    /// </summary>
    private const float LowHealth = 0.5f,
        LowStamina = 35,
        RestedStamina = 0.6f,
        SafeDistance = 4,
        FarDistance = 8,
        RetargetMargin = 2.5f;

    /// <summary>
    /// The inputs for this frame, and those last sent. Buttons are 0 or 1, and axes run from -1 to
    /// 1.
    /// </summary>
    private readonly float[] wanted = new float[LookX + 1],
        held = new float[LookX + 1];
    /// <summary>
    /// When each button was last tapped. All callers share this time, so a tap from one branch also
    /// delays the same button in another.
    /// </summary>
    private readonly Dictionary<int, double> pressedAt = [];
    /// <summary>
    /// The clip each enemy was last seen attacking with, and when the bot first noticed it;
    /// IsAboutToHit measures its reaction from there.
    /// </summary>
    private readonly Dictionary<DetectorHandler, (Clip? Blow, double SeenAt)> enemyAttacks = [];
    /// <summary>
    /// The route being walked, and a separate list for reachability tests, which must not disturb
    /// that route.
    /// </summary>
    private readonly List<Vector3> path = [],
        tried = [];
    private readonly List<DetectorHandler> enemies = [];
    private DetectorHandler? opponent;
    private TreasureBoxHandler? chest;
    private Reflexes? reflexes;
    private double searchedAt = -1;
    private Vector3 searched;
    /// <summary>
    /// Both outlive the frame: isResting makes a rest last until enough stamina is back, and
    /// isCutOff carries the result of the last path search into the next choice of opponent.
    /// </summary>
    private bool isResting,
        isCutOff;

    /// <summary>A bot, which also answers pages that pause the fight.</summary>
    public Bot() => IgnoresPause = true;

    /// <summary>A position to walk to; overrides everything else.</summary>
    public Vector3? Goal { get; set; }

    /// <summary>Plays worse, like a person; null plays as well as the bot can.</summary>
    public Habits? Habits
    {
        get;
        // Without habits there are no reflexes either, and the null checks on them then fall back
        // to the bot's own rules.
        set => reflexes = (field = value) == null ? null : new(value!);
    }

    private static BattleManager Battle => BattleManager.instance!;

    private static DetectorHandler Player => Battle.player!;

    private static Vector3 Position => Player.Owner.Position;

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        // Whatever isn't asked for again this frame gets released, which turns each press into a
        // tap. This also lets go of everything when the player is dead or missing.
        Array.Clear(wanted);
        if (BattleManager.instance?.player is { characterJoystickHandler: { } controls } player && !player.IsDead())
        {
            // The order matters: cut-scenes, camera motion and pages come before Goal, because
            // walking is no use until they are answered. The chest page has to be tested before
            // the general pause, which would answer it with another button.
            if (Cutscene.IsPlaying)
                Press(Gamepad.Start, 0.5f);
            else if (MotionCameraHandler.current?.onMotion == true)
                Press(Attack, 0.12f);
            else if (PageStack.Top is QP_PayChest && FreeChest != null)
                TakeFreeGear();
            else if (PageStack.Top is QP_PayChest)
                Press(Gamepad.Right, ReadingTime);
            else if (Battle.isPauseBattle)
                Press(Roll, ReadingTime);
            else if (Goal is { } goal)
                GoTo(goal);
            else if (controls.onInput && BattleBase.instance is BattleLessonModeHandler { onMission: true } lesson)
                PlayLesson(lesson);
            else if (controls.onInput)
                Play(controls);
        }
        SendInput();
    }

    /// <inheritdoc/>
    protected override void OnDisable()
    {
        // No further frame would release the inputs, so a disabled bot would otherwise leave the
        // stick tilted.
        Array.Clear(wanted);
        SendInput();
    }

    /// <summary>Sends the changed inputs to the gamepad.</summary>
    private void SendInput()
    {
        var input = World.Current.Input;
        if (!input.Pad.IsConnected)
            input.ConnectPad(true);
        for (var index = 0; index < wanted.Length; index++)
            if (wanted[index] != held[index])
                input.SetPad(index, held[index] = wanted[index]);
    }

    /// <summary>
    /// Updates the targets first, then takes the first action that applies, so the order of the
    /// branches is the order of priority.
    /// </summary>
    private void Play(CharacterJoystickHandler controls)
    {
        enemies.Clear();
        foreach (var enemy in Battle.enemys)
            if (!enemy.IsDestroyed && !enemy.IsDead())
                enemies.Add(enemy);
        if (enemies.Count == 0)
            enemyAttacks.Clear();
        // Nearest first; the code below relies on this when it takes enemies[0] or the first match
        // as the closest.
        enemies.Sort(static (one, other) => Distance(one).CompareTo(Distance(other)));
        // The margin stops the bot from wavering between two enemies at similar distances. With
        // the opponent at 6, another enemy at 3.4 takes over (below 4 and below 6 - 2.5), but one
        // at 3.6 doesn't.
        if (
            opponent.Alive()?.IsDead() != false
            || isCutOff
            || enemies.Count > 0 && Distance(enemies[0]) < SafeDistance && Distance(enemies[0]) < Distance(opponent) - RetargetMargin
        )
            opponent = enemies.Find(CanReach) ?? enemies.FirstOrDefault();
        if (chest == null || !IsWorthOpening(chest))
            chest = NearestChest();
        // The mission's wish replaces the opponent chosen above, and a guard of a shut area may
        // replace both, unless the bot is already engaged.
        opponent = ObjectiveTarget() ?? opponent;
        var shut = ShutArea();
        if (shut != null && !IsEngaged)
            opponent = GuardOf(shut) ?? opponent;
        if (opponent != null)
            Look(opponent);
        // Escaping comes before healing and everything else. A person who knows only one button
        // never tries it.
        if (Habits?.OnlyButton == null && TryEscape())
            return;
        if (enemies.Count > 0 && Player.Stats.HpBarValue < (Habits?.DrinksBelow ?? LowHealth) && Player.Potions.PotionsLeft > 0)
            Drink(enemies[0]);
        else if (FreeChest is { } free)
            Open(free, controls);
        else if ((StreetGoal ?? FirstPistol.Lying?.Owner) is { } place)
            Visit(place);
        else if (Loot() is { } loot)
            PickUp(loot, controls);
        else if (ObjectiveGoal() is { } goal)
            GoTo(goal);
        else if (shut?.openDoorSwitchControl is { isReadyToOpen: true } lever && !IsEngaged)
            Pull(lever, controls);
        else if (chest != null && shut == null && Distance(opponent) > FarDistance && HasTimeForChests)
            Open(chest, controls);
        else if (opponent != null)
            Fight(opponent, controls);
        else if (BattleKillBossModeHandler.NextGoal is { } bossRoom)
        {
            GoTo(bossRoom.Position);
            if (controls.currentActionMode == ActionButtonMode.BossDoor)
                Press(Attack, 0.5f);
        }
    }

    /// <summary>Gets out of the way of an attack; false when there is none that the player minds.</summary>
    private bool TryEscape()
    {
        // Running from blasts, thrown items and beams comes before rolling. The last branch needs
        // no Minds check, since FindAttacker already asks the reflexes, but it does need some
        // stamina.
        if (
            enemies.Find(static enemy => enemy.Controller is EnemyAIZombieBoomerController { isBoomTime: true }) is { } bomb
            && Distance(bomb) < BlastRange
            && Minds(bomb.Owner)
        )
            Flee(Position - bomb.Owner.Position);
        else if (ThrowItemHandler.ThreatTo(Player, margin: 1) is { } thrown && Minds(thrown.Owner))
            Flee(Position - thrown.Owner.Position);
        else if (FindBeam() is var (source, aside) && Minds(source.Owner))
            Flee(aside);
        else if (opponent != null && BossWatcher.EscapeFrom(opponent, Position) is { } escape && Minds(opponent.Owner))
            Flee(escape);
        else if (FindAttacker() is { } attacker && Player.Stats.currentFP > 1)
            Dodge(attacker);
        else
            return false;
        return true;
    }

    /// <summary>
    /// Without reflexes the comparison is null != false, so every danger counts.
    /// </summary>
    private bool Minds(SceneObject danger) => reflexes?.Minds(danger) != false;

    private void Open(TreasureBoxHandler box, CharacterJoystickHandler controls)
    {
        // Aims at a spot 0.9 in front of the chest rather than at the chest itself.
        GoTo(box.Owner.Position + box.Owner.Forward * 0.9f);
        // Loot in front of a chest has to be picked up first.
        if (controls.currentActionMode != ActionButtonMode.Attack && Vector3.Distance(box.Owner.Position, Position) < Reach)
            Press(Attack, 0.5f);
    }

    private void Fight(DetectorHandler enemy, CharacterJoystickHandler controls)
    {
        if (Habits?.OnlyButton is { } button)
        {
            Mash(enemy, button);
            return;
        }
        // A turn of 95 degrees from the enemy's direction drifts slightly outwards and one of 70
        // inwards, which keeps the circle near Reach.
        if (Habits?.Circles == true && enemy.Controller is BossControllerBase { IsOpen: false } && Distance(enemy) < SafeDistance)
        {
            Flee(Vector3.Transform(enemy.Owner.Position - Position, Angles.Rotation(Distance(enemy) < Reach ? 95 : 70)));
            return;
        }
        // Returning here leaves the stick centred, so the bot stands still but ready to roll; the
        // camera keeps following, as Look ran earlier.
        if (reflexes?.IsWaitingFor(enemy) ?? BossWatcher.IsWindingUp(enemy, Distance(enemy)))
            return;
        var direction = enemy.Owner.Position - Position;
        // Two thresholds prevent flickering: with a MaxFP of 100, a rest begins below 35 and lasts
        // until 60.
        isResting =
            Habits?.WatchesEnergy != false && Player.Stats.currentFP < (isResting ? Player.Stats.MaxFP * RestedStamina : LowStamina);
        // Within SafeDistance, 120 degrees leads away from the enemy; farther out, 80 circles it
        // while closing in a little.
        if ((isResting || enemy.Plays(States.CounterAttack_Stance)) && Distance(enemy) < FarDistance)
            Flee(Vector3.Transform(direction, Angles.Rotation(Distance(enemy) < SafeDistance ? 120 : 80)));
        else if (IsCombatSkillWorthUsing(enemy))
        {
            Steer(direction);
            Press(CombatSkill, 0.25f);
        }
        else if (Distance(enemy) > Reach || !HasLineOfSight(enemy))
        {
            GoTo(enemy.Owner.Position);
            // Scaling by the frame time makes WastedBlows a rate per second, whatever the frame
            // rate. Without habits the comparison with null is false, so no blow is wasted.
            if (Distance(enemy) < SafeDistance && SeededRandom.Shared.Range(0f, 1) < Habits?.WastedBlows * Clock.Delta)
                Press(Attack, 0.25f);
            if (controls.saveStrongAttackCount > 0 && Distance(enemy) < SafeDistance && HasLineOfSight(enemy) && Player.Plays(States.Run))
                Press(HeavyAttack, 2);
        }
        else
        {
            Steer(direction);
            Press(Player.Stats.currentSkillSlot > 0 ? Skill : Attack, 0.25f);
        }
    }

    /// <summary>Runs to an enemy and presses one button.</summary>
    private void Mash(DetectorHandler enemy, int button)
    {
        GoTo(enemy.Owner.Position);
        if (Distance(enemy) < Reach)
            Press(button, 0.2f);
    }

    /// <summary>
    /// A thrown skill is used only between 7 and 8 away, outside BlastRange; any other needs the
    /// enemy within Reach.
    /// </summary>
    private static bool IsCombatSkillWorthUsing(DetectorHandler enemy) =>
        CombatSkillSlots.instance?.Active is { IsEmpty: false, Uses: not 0, CooldownLeft: <= 0 } slot
        && (ThrowableItems.IsThrown(slot.Skill) ? Distance(enemy) is > BlastRange and < FarDistance : Distance(enemy) < Reach)
        && HasLineOfSight(enemy);

    /// <summary>Rolls past the attacker rather than away, because the attacker is open afterwards.</summary>
    private void Dodge(DetectorHandler attacker)
    {
        var direction = Vector3.Normalize(attacker.Owner.Position - Position);
        // At 75 degrees the roll goes mostly sideways but still a quarter of its length towards
        // the attacker.
        var (right, left) = (Vector3.Transform(direction, Angles.Rotation(75)), Vector3.Transform(direction, Angles.Rotation(-75)));
        // Rolling aside from every attack would never bring the bot to an object it has to destroy.
        if (opponent is { roleType: RoleType.Object })
            GoTo(opponent.Owner.Position);
        else
            Steer(World.Current.WalkMap.IsStraight(Position, Position + right * Reach) ? right : left);
        Press(Roll, 1);
    }

    /// <summary>Retreats before drinking, because a hit would interrupt it.</summary>
    private void Drink(DetectorHandler enemy)
    {
        Flee(Position - enemy.Owner.Position);
        // Rolls only with stamina to spare, so that the retreat doesn't use up what later dodges
        // need.
        if (Distance(enemy) < Reach && Player.Stats.currentFP > LowStamina)
            Press(Roll, 1.2f);
        Press(Potion, 0.4f);
    }

    /// <summary>Whether a chest is closed, and gates, props and crates leave a way to it.</summary>
    private static bool IsWorthOpening(TreasureBoxHandler box) =>
        box is { IsDestroyed: false, status: BoxStatus.closed }
        && Vector3.Distance(World.Current.WalkMap.Nearest(box.Owner.Position), box.Owner.Position) < Reach;

    private static TreasureBoxHandler? NearestChest()
    {
        var (nearest, shortest) = ((TreasureBoxHandler?)null, float.MaxValue);
        // The distance is compared first, so the walk map is asked only about chests nearer than
        // the best so far.
        foreach (var box in Battle.treasureBoxItems)
            if (Vector3.Distance(box.Owner.Position, Position) is var distance && distance < shortest && IsWorthOpening(box))
                (nearest, shortest) = (box, distance);
        return nearest;
    }

    private (DetectorHandler Source, Vector3 WayOut)? FindBeam()
    {
        foreach (var enemy in enemies)
            if (BossWatcher.WayOutOfBeam(enemy, Position) is { } way)
                return (enemy, way);
        return null;
    }

    private DetectorHandler? FindAttacker()
    {
        foreach (var enemy in enemies)
            if (reflexes?.IsTimeToRoll(enemy, Distance(enemy)) ?? IsAboutToHit(enemy))
                return enemy;
        return null;
    }

    /// <summary>Whether the enemy's attack began long enough ago to be noticed, and has not landed yet.</summary>
    private bool IsAboutToHit(DetectorHandler enemy)
    {
        // Bosses, and giants closer than FarDistance, are judged by the events of their clips, not
        // by the fixed time window below.
        if (enemy.Controller is EnemyAIGiantController && Distance(enemy) < FarDistance || enemy.roleType == RoleType.Enemy_Boss)
            return BossWatcher.IsAboutToHit(enemy, Distance(enemy));
        if (enemy.Controller is not EnemyAIController { IsAttacking: true } || Distance(enemy) > DangerRange)
            return false;
        var clip = enemy.animatorHandler!.CurrentClip;
        // A changed clip restarts the timing. An attack first seen at 10.0 calls for a roll
        // between 10.25 and 10.7; after that it counts as landed.
        if (enemyAttacks.GetValueOrDefault(enemy).Blow != clip)
            enemyAttacks[enemy] = (clip, Clock.Now);
        return Clock.Now - enemyAttacks[enemy].SeenAt is > ReactionTime and < TooLate;
    }

    /// <summary>
    /// No enemy counts as infinitely far, so callers can compare distances without a null check.
    /// </summary>
    private static float Distance(DetectorHandler? enemy) =>
        enemy == null ? float.MaxValue : Vector3.Distance(enemy.Owner.Position, Position);

    /// <summary>
    /// Cast one unit above the position and against the room layer only, so other enemies don't
    /// block the view.
    /// </summary>
    private static bool HasLineOfSight(DetectorHandler enemy) =>
        World.Current.Physics.Cast(Position + Vector3.UnitY, enemy.Owner.Position - Position, Distance(enemy), Layers.Room) == null;

    private bool CanReach(DetectorHandler enemy) => World.Current.WalkMap.Find(Position, enemy.Owner.Position, tried);

    private void GoTo(Vector3 goal)
    {
        var map = World.Current.WalkMap;
        // Searches again at most every half second, unless the goal has moved by more than 2.5
        // since the last search.
        if (Clock.Now - searchedAt > 0.5f || Vector3.Distance(goal, searched) > RetargetMargin)
        {
            (searchedAt, searched) = (Clock.Now, goal);
            isCutOff = !map.Find(Position, map.Nearest(goal), path);
        }
        map.DropPassedCorners(Position, path);
        // With no corners left, or no path found, it heads straight for the goal.
        Steer((path.Count > 0 ? path[0] : goal) - Position);
    }

    /// <summary>
    /// Runs in the nearest direction that is clear of walls and enemies; of two, prefers the one the player already faces.
    /// </summary>
    private void Flee(Vector3 direction)
    {
        var wantedHeading = Angles.Of(direction);
        var side = Angles.Between(wantedHeading, Player.Owner.Heading) < 0 ? -1 : 1;
        // Fans out in steps of 20 degrees to both sides. If 90 is wanted and the player faces 60,
        // side is -1 and the order is 90, 70, 110, 50, 130 and so on.
        for (var aside = 0; aside <= 180; aside += 20)
            foreach (var heading in (ReadOnlySpan<float>)[wantedHeading + side * aside, wantedHeading - side * aside])
                if (IsOpen(Angles.Direction(heading)))
                {
                    Steer(Angles.Direction(heading));
                    return;
                }
        // Nothing is open, so it runs the wanted way rather than standing still.
        Steer(direction);
    }

    /// <summary>
    /// Needs both no enemy within 0.9 of the next step and a straight walkable line as long as
    /// Reach.
    /// </summary>
    private bool IsOpen(Vector3 direction)
    {
        foreach (var enemy in enemies)
            if (Vector3.Distance(enemy.Owner.Position, Position + direction) < 0.9f)
                return false;
        return World.Current.WalkMap.IsStraight(Position, Position + direction * Reach);
    }

    /// <summary>Sets the stick so that the player runs in a world direction, whatever forward means now.</summary>
    private void Steer(Vector3 direction)
    {
        direction.Y = 0;
        // The world direction is turned back by the stick's heading. Very short directions centre
        // the stick, since normalizing a zero vector would give NaN. Otherwise the tilt is always
        // full.
        direction =
            direction.Length() > 0.01f && Player.characterJoystickHandler is { } controls
                ? Vector3.Transform(Vector3.Normalize(direction), Angles.Rotation(-controls.StickHeading))
                : Vector3.Zero;
        (wanted[StickX], wanted[StickY]) = (direction.X, direction.Z);
    }

    /// <summary>Turns the camera towards an enemy.</summary>
    private void Look(DetectorHandler enemy)
    {
        var aside = v3rdPersonCamera.instance is { } view
            ? Angles.Between(view.Owner.Heading, Angles.Of(enemy.Owner.Position - Position))
            : 0;
        // Within 20 degrees the camera rests, so it doesn't jitter around the enemy. Beyond that
        // it turns in proportion: 30 degrees gives 0.5, and 60 or more gives full speed.
        wanted[LookX] = MathF.Abs(aside) > 20 ? Math.Clamp(aside / 60, -1, 1) : 0;
    }

    /// <summary>Taps a button, unless it is still on cooldown.</summary>
    private void Press(int button, float cooldown)
    {
        // A refused press leaves the input at 0, so the button is up in between and the next tap
        // registers as a new one.
        if (Clock.Now < pressedAt.GetValueOrDefault(button, -1) + cooldown)
            return;
        pressedAt[button] = Clock.Now;
        wanted[button] = 1;
    }
}
