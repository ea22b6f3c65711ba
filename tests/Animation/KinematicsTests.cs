/*
 * Plays short scenes with scripted keys and measures the joints that come out, so that what is
 * checked is the pose after everything laid over the clips: feet on steps, aiming, turning, hits,
 * hanging cloth and hair, eyes. Most scenes live in a PlayerArena and first run for a while to let
 * the body settle; one poses a single figure in a plain World. An animator's joints are relative
 * to its owner: JointPosition brings them into the world, while tests within one body read them as
 * they are. RunUntil tells whether a condition came true in time, so asserting False on it means
 * that something must not happen at any tick.
 */
namespace GreyBastion.Tests;

/// <summary>Procedural animation that is applied on top of the clips.</summary>
public class KinematicsTests
{
    [Fact]
    public void A_foot_on_a_step_stands_higher()
    {
        using var arena = new PlayerArena();
        // Taken as centre and size, the step has its top at 0.12 and spans z from -0.1 to 0.9. The
        // expected difference thus needs the left foot on it and the right foot behind its rear
        // edge.
        arena.Wall(new(0, 0.06f, 0.4f), new(1, 0.12f, 1));
        arena.Player.Owner.Position = new(0, 0.12f, 0);
        arena.Run(1);

        Assert.Equal(0.12f, JointPosition(arena.Player, Humanoid.LeftFoot).Y - JointPosition(arena.Player, Humanoid.RightFoot).Y, 0.02f);
    }

    [Theory]
    [InlineData(Key.W)]
    [InlineData(Key.W, Key.D)]
    public void Head_and_chest_stay_out_of_the_walls_that_the_player_runs_and_strikes_at(params Key[] way)
    {
        // Distance from the start to the face of each wall: a centre at 1.5 and a thickness of 1
        // put the face at 1. There is none behind the player, which is why Z is measured below
        // without its absolute value.
        const float Wall = 1;
        using var arena = new PlayerArena();
        arena.Wall(new(0, 2, Wall + 0.5f), new(9, 4, 1));
        arena.Wall(new(Wall + 0.5f, 2, 0), new(1, 4, 9));
        arena.Wall(new(-Wall - 0.5f, 2, 0), new(1, 4, 9));
        foreach (var key in way)
            arena.Input.Press(key);
        arena.Input.Press(Key.LeftShift);
        arena.Run(0.5f);
        var farthest = float.MinValue;
        for (var tick = 0; tick < 200; tick++)
        {
            // Strikes every 25 ticks, on ticks 24, 49 and so on, eight times in all, to catch the
            // lunge of an attack as well as the run.
            if (tick % 25 == 24)
                arena.Input.Tap(Key.J);
            arena.Tick();
            foreach (var joint in (ReadOnlySpan<int>)[Humanoid.Head, Humanoid.Spine1])
            {
                var at = JointPosition(arena.Player, joint);
                farthest = MathF.Max(farthest, MathF.Max(MathF.Abs(at.X), at.Z));
            }
        }

        // The upper limit keeps the joints 0.12 clear of the wall. The lower one proves that the
        // player got to it at all.
        Assert.InRange(farthest, Wall - 0.35f, Wall - 0.12f);
    }

    [Theory]
    [InlineData(Key.W)]
    [InlineData(Key.A)]
    [InlineData(Key.S)]
    [InlineData(Key.D)]
    public void A_rifle_points_at_its_target_in_every_run_direction(Key direction)
    {
        using var arena = new PlayerArena(WeaponType.TwoHandRifle);
        var rig = arena.Player.bodyNode!;
        arena.Input.Press(direction);
        arena.Input.Press(Key.J);
        // Gives the player time to turn and raise the rifle; the aim is judged only after that.
        arena.Run(0.7f);

        // Compares the barrel with the line from the weapon itself to the aim point, not from the
        // player, as the rifle sits off the middle of the body. Both are read anew on each tick.
        Assert.False(
            arena.RunUntil(() => Angles.Between(rig.weaponRight!.Owner.Forward, rig.shootPt - rig.weaponRight.Owner.Position) > 10, 0.6f)
        );
    }

    [Fact]
    public void Who_turns_round_at_once_is_never_drawn_flat_or_flipped_over()
    {
        using var arena = new PlayerArena();
        arena.Run(1);
        var (player, animator) = (arena.Player.Owner, arena.Player.animatorHandler!);
        var joints = new Matrix4x4[animator.Joints.Length];
        // A determinant of 1 is that of a matrix that only turns, so flattest starts there and can
        // only fall.
        var (seen, sharpest, flattest) = (player.Heading, 0f, 1f);
        player.Heading += 170;
        for (var tick = 0; tick < 8; tick++)
        {
            arena.Tick();
            // Looks at five moments of each tick, both ends included, since a bad blend between
            // two poses shows only in drawn frames and not at the ticks.
            for (var between = 0f; between <= 1; between += 0.25f)
            {
                animator.Skin(joints, between);
                // Skin gives matrices relative to the owner, so the owner's rotation is applied
                // afterwards to get the heading in the world.
                var chest = joints[Humanoid.Spine1] * Matrix4x4.CreateFromQuaternion(player.Rotation);
                var heading = Angles.Of(Vector3.TransformNormal(Vector3.UnitZ, chest));
                (sharpest, seen) = (MathF.Max(sharpest, MathF.Abs(Angles.Between(seen, heading))), heading);
                flattest = MathF.Min(flattest, chest.GetDeterminant());
            }
        }

        // At least 5 degrees proves that the chest turned; at most 30 in a quarter of a tick rules
        // out a snap through the 170 degrees.
        Assert.InRange(sharpest, 5, 30);
        // The determinant nears 0 for a flattened body and is negative for a mirrored one.
        Assert.InRange(flattest, 0.9f, 1.1f);
        Assert.InRange(Angles.Between(player.Heading, seen), -30, 30);
    }

    [Fact]
    public void Who_is_moved_and_turned_a_little_gathers_speed_first()
    {
        using var arena = new PlayerArena();
        arena.Run(1);
        var player = arena.Player;
        var hand = JointPosition(player, Humanoid.LeftHand);
        player.Owner.Heading += 35;
        player.Owner.Position += new Vector3(0.8f, 0, 0);
        for (var tick = 0; tick < 8; tick++)
        {
            arena.Tick();
            var now = JointPosition(player, Humanoid.LeftHand);
            // The owner moves 0.8 at once, but the hand may cover only 0.3 in the first tick, so
            // the body must lag behind and then catch up.
            Assert.InRange(Vector3.Distance(hand, now), 0, tick == 0 ? 0.3f : 0.6f);
            hand = now;
        }

        // After eight ticks the lag has to be gone and the hips back above the owner.
        Assert.InRange(JointPosition(player, Humanoid.Hips).X - player.Owner.Position.X, -0.1f, 0.1f);
    }

    [Fact]
    public void A_weapon_neither_appears_nor_vanishes_within_a_tick()
    {
        using var arena = new PlayerArena();
        arena.Run(1);
        var body = arena.Player.bodyNode!;
        // Held from the start, so that after the change of visual the old weapon is still the one
        // watched.
        var weapon = body.weaponRight!.Owner;
        var seen = new List<float>();
        foreach (var change in (ReadOnlySpan<Action>)[body.DisableWeapon, body.EnableWeapon, () => body.ChangeWeaponVisual(11551)])
        {
            change();
            for (var tick = 0; tick < 10; tick++)
            {
                arena.Tick();
                // A destroyed or inactive weapon counts as scale 0, which makes a sudden removal
                // show up as a jump in the list.
                seen.Add(weapon is { IsDestroyed: false, IsActive: true } ? weapon.LocalScale.X : 0);
            }
        }

        // Each change fills ten entries, so these are the last ones after hiding, showing and
        // replacing.
        Assert.Equal((0, 1, 0), (seen[9], seen[19], seen[29]));
        // Pairs each tick with the next. The limit lets the scale run between 0 and 1 in no fewer
        // than four ticks.
        Assert.All(seen.Zip(seen.Skip(1)), static step => Assert.InRange(step.Second - step.First, -0.26f, 0.26f));
    }

    [Fact]
    public void A_hit_too_light_to_stagger_still_pushes_the_torso()
    {
        using var arena = new PlayerArena();
        var enemy = arena.Dummy(new(0, 0, 1.4f));
        arena.Run(1);
        var head = enemy.animatorHandler!.Joints[Humanoid.Head].Translation.Z;
        arena.Tap(Key.J);

        // Both must hold in the same tick: the enemy is still idle and its head is 0.06 further
        // back than before the blow.
        Assert.True(
            arena.RunUntil(() => enemy.Plays(States.Idle) && enemy.animatorHandler.Joints[Humanoid.Head].Translation.Z < head - 0.06f, 0.5f)
        );
    }

    [Theory]
    [InlineData(false, 0, 2)]
    [InlineData(true, 0, 2)]
    [InlineData(false, 1, 2)]
    [InlineData(true, 1, 14011)]
    [InlineData(true, 0, 14008)]
    public void A_resting_hand_lies_on_the_hip_of_every_build(bool female, float weight, int clothes)
    {
        using var world = new World();
        var figure = Figures.Of(
            new()
            {
                Female = female,
                Chest = clothes,
                Shape = ShapeValues.Neutral.With(
                    (BodyShape.LowerWeight, weight),
                    (BodyShape.UpperWeight, weight),
                    (BodyShape.Belly, weight)
                ),
            }
        );
        var animator = new Animator(Motions.Machine("Townsfolk")!, figure.Skeleton);
        var skin = new SkinnedRenderer { Mesh = figure.Shape.Rough };
        world.Add(new SceneObject("Person") { Components = [animator, skin] });
        animator.Set(Parameters.IsFemale, female);
        // Men at ease let theirs hang.
        animator.Play(female ? States.IDLE_1 : States.WAIT_Gem);
        // The parameter and the state have to be set before this single tick, which poses the
        // body.
        world.Tick();

        // Halfway between wrist and fingers stands for the palm.
        var palm = (animator.Joints[Humanoid.LeftHand].Translation + animator.Joints[Humanoid.LeftFingers].Translation) / 2;
        var joints = new Matrix4x4[SkinnedRenderer.MaxJoints];
        animator.Skin(joints);
        var mesh = skin.Mesh!;
        // Finds the skin vertex nearest the palm, placing each by its first two joints only, with
        // the second taking the rest of the weight. The filter on the first joint keeps to the
        // trunk and the left thigh, so that the hand is not measured against its own skin.
        var (point, away) = mesh
            .Vertices.Index()
            .Select(one => (one.Item, Skin: mesh.Skin![one.Index]))
            .Where(static one => one.Skin.A is <= Humanoid.Spine1 or Humanoid.LeftUpLeg)
            .Select(one => (one.Item, Joint: joints[one.Skin.A] * one.Skin.Weights.X + joints[one.Skin.B] * (1 - one.Skin.Weights.X)))
            .Select(static one => (Vector3.Transform(one.Item.Position, one.Joint), Vector3.TransformNormal(one.Item.Normal, one.Joint)))
            .MinBy(one => Vector3.Distance(one.Item1, palm));
        // Distance along the vertex normal: positive outside the body, negative once the palm
        // sinks in. A hand that hovers more than 0.05 away fails too.
        var gap = Vector3.Dot(palm - point, away);
        Assert.InRange(gap, 0.003f, 0.05f);
    }

    [Fact]
    public void Running_legs_stay_between_the_front_and_the_back_of_a_coat()
    {
        // A coat stands off its wearer by that much.
        const float Room = 0.04f;
        using var arena = new PlayerArena();
        arena.Input.Press(Key.W);
        arena.Run(0.5f);

        Assert.False(
            arena.RunUntil(
                () =>
                    Depth(Humanoid.RightLeg) > Depth(HangingJoints.FrontRight + 1) + Room
                    || Depth(Humanoid.RightLeg) < Depth(HangingJoints.BackRight + 1) - Room,
                1
            )
        );

        float Depth(int joint) => arena.Player.animatorHandler!.Joints[joint].Translation.Z;
    }

    [Fact]
    public void Eyes_follow_a_person_and_blink()
    {
        using var arena = new PlayerArena();
        var face = arena.Player.animatorHandler!;
        face.EyesFollow = arena.Dummy(new(1, 0, 2)).Owner;
        arena.Run(0.5f);

        // The person stands 1 to the side and 2 ahead, which is an angle of about 27 degrees.
        Assert.InRange(Angles.Of(Forward(FaceJoints.RightEye)), 20, 35);
        // Closed lids are told by their forward axis tipping well below that of the head.
        Assert.True(arena.RunUntil(() => Forward(FaceJoints.Lids).Y < Forward(Humanoid.Head).Y - 0.5f, 6));

        Vector3 Forward(int joint) => Vector3.TransformNormal(Vector3.UnitZ, face.Joints[joint]);
    }

    [Fact]
    public void Long_hair_trails_a_start_and_comes_to_rest_on_the_back()
    {
        using var arena = new PlayerArena();
        // The hair needs this long to settle; a resting value taken earlier would spoil both
        // comparisons.
        arena.Run(3);
        var resting = Trail();
        arena.Input.Press(Key.W);

        Assert.True(arena.RunUntil(() => Trail() < resting - 0.2f, 0.6f));

        arena.Input.Release(Key.W);
        arena.Run(3);
        Assert.Equal(resting, Trail(), 0.05f);

        // How far it points forward, seen from the chest.
        float Trail()
        {
            var joints = arena.Player.animatorHandler!.Joints;
            // 1 is straight ahead of the chest, 0 hangs down along an upright one and -1 points
            // straight back, so trailing hair lowers the value.
            return Vector3.Dot(
                Vector3.TransformNormal(-Vector3.UnitY, joints[HangingJoints.Hair]),
                Vector3.TransformNormal(Vector3.UnitZ, joints[Humanoid.Spine1])
            );
        }
    }

    [Theory]
    [InlineData("NoEnergy")]
    [InlineData("Roll")]
    [InlineData("Knock_StandUp")]
    public void A_spear_never_sinks_into_the_floor(string state)
    {
        using var arena = new PlayerArena(WeaponType.SpearWeapon);
        var spear = arena.Player.bodyNode!.weaponRight!;
        var animator = arena.Player.animatorHandler!;
        // Looks the key up by its text; Single throws if the layer has no such state, or more than
        // one.
        animator.Play(animator.Machine.Layers[0].States.Single(one => $"{one.Key}" == state).Key);

        Assert.False(arena.RunUntil(() => spear.Owner.ToWorld(spear.Blade.High).Y < -0.03f, 1));
    }

    [Theory]
    [InlineData("stops")]
    [InlineData("turns back")]
    [InlineData("is hit")]
    public void No_hand_or_foot_jumps_when_a_running_gunman(string what)
    {
        using var arena = new PlayerArena(WeaponType.Gun);
        var animator = arena.Player.animatorHandler!;
        arena.Hold(Key.A, 0.8f);
        // "stops" takes neither branch: it is the case where nothing follows the run.
        if (what == "turns back")
            arena.Input.Press(Key.D);
        if (what == "is hit")
            animator.Play(States.GetHit);

        Assert.False(arena.RunUntil(() => Jumps(Humanoid.RightHand) || Jumps(Humanoid.RightFoot) || Jumps(Humanoid.LeftFoot), 0.6f));

        // Compares this tick with the one before in the space of the body, so the distance run
        // does not count as a jump.
        bool Jumps(int joint) => Vector3.Distance(animator.Joints[joint].Translation, animator.JointsBefore[joint].Translation) > 0.25f;
    }

    [Fact]
    public void An_enemy_killed_while_knocked_down_stays_down()
    {
        using var arena = new PlayerArena();
        var enemy = arena.Dummy(new(0, 0, 5));
        enemy.animatorHandler!.Play(States.Knock_Down);
        arena.Run(0.7f);
        // Comes while the fall is still under way or just over, where a death played from standing
        // would lift the head again.
        enemy.GoToDie();

        Assert.False(arena.RunUntil(() => JointPosition(enemy, Humanoid.Head).Y > 0.5f, 3));
    }

    private static Vector3 JointPosition(DetectorHandler fighter, int joint) =>
        fighter.Owner.ToWorld(fighter.animatorHandler!.Joints[joint].Translation);
}
