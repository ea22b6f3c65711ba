/*
 * Flies one pooled shot from launch to impact. Both launch methods clear the last flight with
 * ResetDetector, set the fields of the new one, and let Launch aim and activate the object.
 * Contacts are only collected in met as they happen; OnFrame then passes them to Meet, nearest
 * first, and moves the shot with Fly. Direct hits and blasts both reach the sender's DamageAttach
 * through Hurt. Deactivating the owner ends a flight, and the loop in OnFrame stops on it.
 */
namespace GreyBastion.Game;

/// <summary>A shot: a bullet, a missile or a thrown stone. It comes out of a pool, flies, hurts the first enemy it meets, and goes back.</summary>
public sealed class FarDetectorHandler : Behaviour
{
    /// <summary>
    /// Life is in seconds and limits straight flights only; a throw ends when its arc does.
    /// BlastPause is the least time between two blast sounds.
    /// </summary>
    private const float Life = 5, BlastReach = 4, BlastPause = 0.5f, Tracer = 0.9f;

    /// <summary>
    /// Static, so the pause between blast sounds holds across shots and not just within one.
    /// </summary>
    private static readonly WorldLocal<Echo> echo = new(static () => new Echo());

    /// <summary>
    /// Whom this flight has hurt. HasTarget searches it when isMultipleSameTarget is off.
    /// </summary>
    private readonly List<DetectData> _targets = [];
    /// <summary>
    /// Contacts that wait for the next OnFrame.
    /// </summary>
    private readonly List<Collider> met = [];
    private Beam? tracer;
    private DamageInfo? _damageInfo;
    private Arc? arc;
    private bool isGunSkill, _isGunFire, _isPenetrate;
    private float _speed, age;

    /// <summary>Whether it may hurt somebody twice on one flight.</summary>
    public bool isMultipleSameTarget { get; init; } = true;

    /// <summary>
    /// Can turn null in mid-flight, so readers check it: without a sender Meet ignores every
    /// contact and End skips the blast.
    /// </summary>
    private DetectorHandler? _sender { get => field.Alive(); set; }

    /// <summary>Flies straight to a point and beyond.</summary>
    /// <param name="penetrate">Whether it goes through whomever it hurts.</param>
    /// <param name="damage">What its sender already decided about the damage.</param>
    public void LaunchMissile(DetectorHandler sender, bool penetrate, float speed, Vector3 endPosition, bool isGunFire, DamageInfo? damage = null)
    {
        ResetDetector();
        // Settled once at launch, so a later change of the sender's animation does not alter the
        // shot. An exploding shot never penetrates, because its damage comes from the blast where
        // it ends.
        isGunSkill = CanExplode(sender) && !sender.IsMeleeWeapon() && sender.Plays("Skill");
        (_damageInfo, _isGunFire, _isPenetrate, _speed, arc) = (damage, isGunFire, penetrate && !isGunSkill, speed, null);
        Launch(sender, endPosition);
    }

    /// <summary>Flies in a high bend, as a stone does.</summary>
    public void LanchThrowItem(DetectorHandler sender, float travelTime, Vector3 endPosition)
    {
        ResetDetector();
        (_damageInfo, _isGunFire, _isPenetrate, isGunSkill) = (null, false, false, false);
        // The bend starts where the object stands now, so the caller must place it before
        // launching.
        arc = new(Owner.Position, endPosition, Vector3.UnitY, travelTime);
        Launch(sender, endPosition);
    }

    /// <summary>Ends the flight: it goes back into the pool.</summary>
    public void ResetDetector()
    {
        _targets.Clear();
        met.Clear();
        Owner.IsActive = false;
    }

    /// <summary>A bullet, with the light that it draws through the air.</summary>
    [Template("Prefabs/Effects/GunBullet")]
    private static SceneObject Bullet() => new()
    {
        Tag = "Weapon",
        Layer = Layers.Weapon,
        Components = [new SphereCollider { Radius = 0.07f, IsTrigger = true, IsSwept = true }, new Beam { Colour = Colour.Hex(0xFFC46B), Width = 0.03f }, new FarDetectorHandler()],
    };

    /// <inheritdoc/>
    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        // Solid colliders count, but triggers only if their owner is named "Shield".
        if (!other.IsTrigger || other.Owner.Name == "Shield")
            met.Add(other);
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        // Between two ticks it may have met several things: the nearest to its start comes first.
        while (met.Count > 0 && Owner.IsActive)
        {
            // Measures how far along the flight each contact lies. The shot may already have
            // passed it, so the value can be negative: a contact at -0.5 comes before one at 0.3.
            var (nearest, least) = (0, float.MaxValue);
            for (var i = 0; i < met.Count; i++)
                if (Vector3.Dot(met[i].ClosestPoint(Owner.Position - Owner.Forward * 2) - Owner.Position, Owner.Forward) is var way && way < least)
                    (nearest, least) = (i, way);
            var other = met[nearest];
            met.RemoveAt(nearest);
            // Asked only now, since the collider may have stopped running after the contact was
            // noted.
            if (other.IsRunning)
                Meet(other);
        }
        // A pause stops the movement, while contacts already noted are still handled above.
        // Without a battle the shot flies on.
        if (Owner.IsActive && BattleManager.instance?.isPauseBattle != true)
            Fly();
    }

    /// <inheritdoc/>
    protected override void OnLate()
    {
        // The light is as long as the way flown, up to Tracer: at speed 30 it measures 0.6 after
        // 0.02 seconds and stays at 0.9 from 0.03 seconds on.
        if ((tracer ??= Get<Beam>()) is not { } beam)
            return;
        (beam.To, beam.From) = (Owner.Position, Owner.Position - Owner.Forward * MathF.Min(Tracer, age * _speed));
    }

    private static bool CanExplode(DetectorHandler sender) => !sender.IsGameEnemy() || sender.roleType == RoleType.Pvp_AI;

    private void Launch(DetectorHandler sender, Vector3 endPosition)
    {
        _sender = sender;
        age = 0;
        Owner.Rotation = FormulaManager.getLookAtTargetRotationNonFixedY(endPosition, Owner.Position);
        Owner.IsActive = true;
        // With age at 0 both ends of the beam fall on the shot, so the light of its previous
        // flight does not linger until the next OnLate.
        OnLate();
    }

    private void Fly()
    {
        age += Clock.Delta;
        if (arc is { } bent)
        {
            // The place follows from the whole age, not from the last step, so uneven frames do
            // not bend the arc differently.
            Owner.Position = bent.At(age);
            if (age < bent.Seconds)
                return;
            PSEffectManager.PSEffect("Hit", Owner.Position);
            ResetDetector();
            return;
        }
        Owner.Position += Owner.Forward * (_speed * Clock.Delta);
        if (age >= Life)
            End();
    }

    /// <summary>
    /// Decides what one contact does. Each early return leaves the shot active, so it flies on;
    /// only the last line ends the flight.
    /// </summary>
    private void Meet(Collider other)
    {
        if (_sender is not { } sender || DetectorNode.TargetBehind(other) is not { } thing || thing == sender.Owner || thing.Tag == "Weapon"
            || sender.Owner.Tag == "Player" && thing.Tag is "Follower" or "Player" or "PvpPlayer" || !isMultipleSameTarget && HasTarget(thing))
            return;
        // The dead and the sender's own team neither take damage nor stop the shot.
        var fighter = thing.Get<DetectorHandler>();
        if (fighter != null && (fighter.IsDead() || fighter.teamIndex == sender.teamIndex))
            return;
        // Seen from one unit behind, so that the point lies on the side from which the shot came.
        var place = other.ClosestPoint(Owner.Position - Owner.Forward);
        // An Object only gives the player a refusal, and Traps take no damage. A skill shot hurts
        // nobody here, or its target would suffer both the hit and the blast.
        if (fighter is { roleType: RoleType.Object } && sender.roleType == RoleType.Player)
            InterfaceManager.instance?.PlayerMessage(GameLanguageManager.GetStringById(27086), Style.Refusal);
        else if (fighter is { roleType: not RoleType.Traps } && !isGunSkill)
            Hurt(sender, thing, place, _isGunFire);
        if (thing.Get<IBreakable>() is { } item)
        {
            item.BreakItem(0);
            return;
        }
        if (_isPenetrate || thing.Tag == "Respawn")
            return;
        // Moved before End, because a blast is centred on the owner's position.
        Owner.Position = place;
        if (thing.Name == "Shield")
        {
            PSEffectManager.DamageText(GameLanguageManager.GetStringById(7915), DamageType.Block, place, isTakenByPlayer: true);
            SoundHandler.Play3DSound(place, "Block", 1);
        }
        if (fighter == null)
            PSEffectManager.PSEffect("Hit", place);
        End();
    }

    /// <summary>The bullets of a great skill explode where they end.</summary>
    private void End()
    {
        if (isGunSkill && _sender is { } sender)
            Explosion(sender);
        ResetDetector();
    }

    private void Explosion(DetectorHandler sender)
    {
        isGunSkill = false;
        PSEffectManager.PSEffect("Explosion", Owner.Position);
        // A silent blast does not renew the pause: after a sound at 10.0 seconds, a blast at 10.3
        // is silent and one at 10.6 sounds again.
        if (Clock.Now - echo.Value.LastExplosion > BlastPause)
        {
            echo.Value.LastExplosion = Clock.Now;
            SoundHandler.Play3DSound(Owner.Position, "ThrowableItem_FireExplosion", 1);
        }
        if (BattleManager.instance is not { } battle)
            return;
        // Runs backwards, so the remaining indices stay valid if a hurt enemy leaves the list.
        for (var i = battle.enemys.Count - 1; i >= 0; i--)
            if (battle.enemys[i] is { IsDestroyed: false } enemy && !enemy.IsDead() && enemy.teamIndex != sender.teamIndex && Vector3.Distance(enemy.Owner.Position, Owner.Position) < BlastReach)
                Hurt(sender, enemy.Owner, Owner.Position, false);
    }

    private void Hurt(DetectorHandler sender, SceneObject target, Vector3 place, bool isGunFire)
    {
        var hit = new DetectData(target, place, _damageInfo, isGunFire);
        _targets.Add(hit);
        sender.DamageAttach(hit);
    }

    private bool HasTarget(SceneObject thing)
    {
        foreach (var hit in _targets)
            if (hit.target == thing)
                return true;
        return false;
    }

    /// <summary>A salvo sounds as one.</summary>
    private sealed class Echo
    {
        /// <summary>
        /// Negative infinity lets the first blast sound, however early it comes.
        /// </summary>
        public double LastExplosion = double.NegativeInfinity;
    }
}
