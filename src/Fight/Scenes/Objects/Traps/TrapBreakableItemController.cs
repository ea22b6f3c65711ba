using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A barrel that explodes when anything hits it.</summary>
public sealed class TrapBreakableItemController : TrapBase, IBreakable
{
    private const float BlastTime = 0.5f,
        BlastRadius = 3,
        DestroyDelay = 20;

    private float fuse;

    /// <summary>The explosion.</summary>
    public required SceneObject psEffect { get; init; }

    /// <summary>The intact barrel.</summary>
    public required SceneObject item { get; init; }

    /// <inheritdoc/>
    public bool isBroken => !_onTrap;

    /// <summary>A barrel that stands on the floor.</summary>
    [Template("Prefabs/Item/Trap_BreakableItem_Barrel")]
    public static SceneObject Make()
    {
        var intact = new SceneObject("Barrel")
        {
            Layer = Layers.IgnoreRaycast,
            Components = [new MeshRenderer { Mesh = Hazards.Barrel.Plain }],
        };
        var blast = new SceneObject("Explosion")
        {
            LocalPosition = Vector3.UnitY,
            IsActive = false,
            Components = [new ParticleEffect { Data = BattleEffects.Of("Explosion")! }],
        };
        var trap = new TrapBreakableItemController
        {
            trapType = GameTrapType.BombBox,
            psEffect = blast,
            item = intact,
        };
        var node = new TrapDetectorNode { trap = trap };
        trap.trapNode = node;
        return new("Barrel")
        {
            Tag = "BreakableItem",
            Layer = Layers.IgnoreRaycast,
            Components = [new BoxCollider { Centre = new(0, 1.09f, 0), Size = new(1.2f, 1.83f, 1.2f) }, trap],
            Children =
            [
                intact,
                blast,
                new("Blast")
                {
                    LocalPosition = Vector3.UnitY,
                    Components =
                    [
                        new SphereCollider
                        {
                            Radius = BlastRadius,
                            IsTrigger = true,
                            IsEnabled = false,
                        },
                        node,
                    ],
                },
            ],
        };
    }

    /// <inheritdoc/>
    public void BreakItem(float damage)
    {
        if (!_onTrap || !BattleManager.IsPlayedAlone)
            return;
        _onTrap = false;
        psEffect.IsActive = true;
        item.IsActive = false;
        trapAnimation?.Play(States.Open);
        if (Get<BoxCollider>() is { } body)
            body.IsEnabled = false;
        SoundHandler.Play3DSound(Owner, "ThrowableItem_FireExplosion", 1);
        if (trapNode is { } node)
        {
            node.IsOn = true;
            Tween.Delay(this, BlastTime, () => node.IsOn = false);
        }
        Tween.Delay(this, DestroyDelay, Owner.Destroy);
    }

    /// <summary>Makes it a fighter's barrel, which deals that fighter's skill damage and explodes by itself after some seconds.</summary>
    public void LightFuse(DetectorHandler owner, float seconds)
    {
        (ownerDetector, fuse) = (owner, seconds);
        item.Add(
            new SceneObject("Fuse")
            {
                LocalPosition = new(0, 1.5f, 0),
                Components = [new ParticleEffect { Data = BattleEffects.Of("Trail_Fire")! }],
            }
        );
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (fuse > 0 && !BattleManager.AreTimersHeld && (fuse -= Clock.Delta) <= 0)
            BreakItem(0);
    }
}
