using System.Numerics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>A crate that holds together: what would break another sends this one flying, away from the player.</summary>
internal sealed class LooseCrate : Behaviour, IBreakable
{
    private const float Away = 8, Up = 12, Tumble = 420;

    /// <inheritdoc/>
    public bool isBroken => false;

    /// <summary>Its middle, on whichever side it lies.</summary>
    public Vector3 Middle => Owner.ToWorld(new(0, Crates.Size / 2, 0));

    /// <summary>One that stands at a place.</summary>
    public static SceneObject Make(Vector3 at, float heading) => new("Crate")
    {
        Tag = "BreakableItem",
        Layer = Layers.IgnoreRaycast,
        LocalPosition = at,
        LocalRotation = Angles.Turn(heading),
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
        var heading = Angles.Of(Middle - player.Position);
        body.Velocity = Angles.Direction(heading) * Away + Vector3.UnitY * Up;
        body.Spin = Angles.Direction(heading + Chance.Shared.Range(60, 120)) * Tumble;
        PSEffectManager.PSEffect("Hit_Punch", Middle - Angles.Direction(heading) * (Crates.Size / 2));
        SoundHandler.Play3DSound(Owner, $"Environment/wood_crate_break{SoundHandler.OneOf(2)}", 0.5f);
    }

    /// <inheritdoc/>
    protected override void OnDestroy() => BattleManager.instance?.breakableItems.Remove(this);
}
