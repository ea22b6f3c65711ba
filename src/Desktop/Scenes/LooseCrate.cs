using System.Numerics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>An unbreakable physics crate: a hit knocks it away from the player.</summary>
internal sealed class LooseCrate : Behaviour, IBreakable
{
    private const float Away = 8,
        Up = 12,
        Tumble = 420;

    /// <inheritdoc/>
    public bool isBroken => false;

    /// <summary>The crate's centre, whichever side it lies on.</summary>
    public Vector3 Centre => Owner.ToWorld(new(0, Crates.Size / 2, 0));

    /// <summary>Creates a crate at a position.</summary>
    public static SceneObject Make(Vector3 at, float heading) =>
        new("Crate")
        {
            Tag = "BreakableItem",
            Layer = Layers.IgnoreRaycast,
            LocalPosition = at,
            LocalRotation = Angles.Rotation(heading),
            Components =
            [
                new MeshRenderer { Mesh = Crates.Closed.Plain },
                new BoxCollider { Centre = new(0, Crates.Size / 2, 0), Size = new(Crates.Size) },
                new Body { Mass = 30 },
                new LooseCrate(),
            ],
        };

    /// <inheritdoc/>
    public void BreakItem(float damage)
    {
        if (BattleManager.instance?.player?.Owner is not { } player)
            return;
        var body = Get<Body>()!;
        var heading = Angles.Of(Centre - player.Position);
        body.Velocity = Angles.Direction(heading) * Away + Vector3.UnitY * Up;
        body.Spin = Angles.Direction(heading + SeededRandom.Shared.Range(60, 120)) * Tumble;
        PSEffectManager.PSEffect("Hit_Punch", Centre - Angles.Direction(heading) * (Crates.Size / 2));
        SoundHandler.Play3DSound(Owner, $"Environment/wood_crate_break{SoundHandler.RandomVariant(2)}", 0.5f);
    }

    /// <inheritdoc/>
    protected override void OnDestroy() => BattleManager.instance?.breakableItems.Remove(this);
}
