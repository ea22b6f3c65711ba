namespace GreyBastion.Game;

/// <summary>Turns the moments of an enemy's clips into shots, beams and blasts. What each slot fires stands in his template's file.</summary>
public sealed partial class LaunchSkillController : Behaviour
{
    private const float HighestMuzzle = 1.35f, ArmsLength = 0.5f, BeamLength = 14, BeamWidth = 0.16f;

    private readonly Dictionary<int, LaserDetectorHandler> lasers = [];
    private readonly Dictionary<int, DetectorNode> hitBoxes = [];

    /// <summary>What each slot fires.</summary>
    public List<int> shootingIds = [];

    /// <summary>The joint out of which each slot fires.</summary>
    public List<string> shootingPoints = [];

    /// <summary>The joints that carry a laser.</summary>
    public List<string> lasersOn = [];

    /// <summary>The template whose skin he takes on in his next stage; 0 keeps his own.</summary>
    public int stageSkin;

    /// <summary>How far his great blows reach around him.</summary>
    public float hitBoxReach = 1.6f;

    public DetectorHandler detectorHandler => field ??= Get<DetectorHandler>()!;

    /// <summary>Called by clips: fires a slot, in the modes that are played alone.</summary>
    public void EnemyLaunchShooting(int slot)
    {
        if (BattleManager.IsPlayedAlone)
            EnemyShootingRPC(slot);
    }

    /// <summary>Fires a slot.</summary>
    public void EnemyShootingRPC(int slot)
    {
        if (slot < shootingIds.Count && MuzzleOf(slot) != null)
            ShotTable.Of(shootingIds[slot])?.Fire(new Launch(this, slot));
    }

    /// <summary>Called by clips: turns him to whom he goes for.</summary>
    public void RotateToPlayer()
    {
        if (detectorHandler.Mind is EnemyAIController { targetDetector: { } target })
            Owner.LookAt(target.Owner.Position);
    }

    /// <summary>
    /// Where a slot fires from now; null when there is no such slot. Shots fly level, so however tall he is, they leave him no higher
    /// than a man's chest, and barrels point at their target as far as it is up or down.
    /// </summary>
    public Muzzle? MuzzleOf(int slot)
    {
        if (slot < 0 || slot >= shootingPoints.Count || detectorHandler.bodyNode?.Joint(shootingPoints[slot]) is not { } joint)
            return null;
        var place = joint.Position + Owner.Forward * ArmsLength;
        place.Y = MathF.Min(place.Y, Owner.Position.Y + HighestMuzzle);
        var forward = Owner.Forward;
        if (detectorHandler.Mind is EnemyAIController { targetDetector: { } target } && target.Owner.Position + Vector3.UnitY - place is var way && way.Length() > 1)
            forward = Vector3.Normalize(forward with { Y = way.Y / MathF.Max(1, (way with { Y = 0 }).Length()) });
        return new(place, forward);
    }

    /// <summary>One of his lasers; null when he carries no such.</summary>
    public LaserDetectorHandler? LaserOf(int number)
    {
        if (lasers.TryGetValue(number, out var known))
            return known;
        if (number >= lasersOn.Count || detectorHandler.bodyNode?.Joint(lasersOn[number]) is not { } joint)
            return null;
        var beam = Owner.Add(LaserDetectorHandler.Make(BeamLength, BeamWidth, Colour.Hex(0xFF3B30)));
        beam.LocalPosition = Owner.ToLocal(joint.Position) with { Y = HighestMuzzle, Z = ArmsLength };
        return lasers[number] = beam.Get<LaserDetectorHandler>()!;
    }

    /// <summary>Opens or closes the room in which his great blows hurt.</summary>
    public void SwitchHitBox(int number, bool isOn)
    {
        if (!hitBoxes.TryGetValue(number, out var node))
        {
            node = new DetectorNode { detectorHandler = detectorHandler };
            Owner.Add(new SceneObject("HitBox")
            {
                Tag = "Weapon",
                Layer = Layers.Weapon,
                LocalPosition = new(0, 1, hitBoxReach / 2),
                Components = [new SphereCollider { Radius = hitBoxReach, IsTrigger = true }, node],
            });
            hitBoxes.Add(number, node);
        }
        if (!isOn)
            node.DisableDetector();
        else if (!node.IsOpen)
            node.EnableDetector();
    }

    /// <summary>Called by clips: opens a room of his great blows.</summary>
    public void EnableDetectorNode(int number) => SwitchHitBox(number, true);

    /// <summary>Called by clips: closes it.</summary>
    public void DisableDetectorNode(int number) => SwitchHitBox(number, false);

    /// <summary>Called by clips: he changes his skin for the one of his next stage.</summary>
    public void ChangeSkinTextureByStage()
    {
        if (stageSkin > 0 && detectorHandler.bodyNode is { } body && Resources.Load<Art.Figure>($"Prefabs/Enemy/{stageSkin}") is { } figure)
            body.Figure = figure;
    }

    /// <summary>Called by clips: the ground breaks under a joint.</summary>
    public void BreakStoneEffect(int joint)
    {
        if (detectorHandler.animatorHandler is { } animator && joint >= 0 && joint < animator.Skeleton.Joints.Count)
            PSEffectManager.PSEffect("StoneGroundExplosion", animator.Joint(joint).Position with { Y = Owner.Position.Y });
    }

    /// <summary>Called by clips: shows something where he stands.</summary>
    public void CreatePSEffect(string name) => PSEffectManager.PSEffect(name, Owner.Position);
}
