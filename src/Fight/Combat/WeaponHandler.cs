using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A weapon held by a unit.</summary>
public sealed class WeaponHandler : Behaviour
{
    private ElementType shownElement;
    private Colour? plainTrail;

    public WeaponType weaponType { get; init; }

    /// <summary>The muzzle.</summary>
    public SceneObject? launchPoint { get; init; }

    /// <summary>The other one of a pair.</summary>
    public WeaponHandler? otherWeapon
    {
        get => field.Alive();
        set;
    }

    /// <summary>A part attached elsewhere, such as a scabbard.</summary>
    public SceneObject? otherParts
    {
        get => field.Alive();
        set;
    }

    /// <summary>The weapon's trail.</summary>
    public Trail? weaponTrail => field ??= Get<Trail>();

    /// <summary>The weapon's hit box.</summary>
    public DetectorNode? detectorNode => field ??= Get<DetectorNode>();

    /// <summary>The two ends of the blade, in the weapon's space.</summary>
    public (Vector3 Low, Vector3 High) Blade { get; init; }

    /// <summary>The blade's tip in world space.</summary>
    public Vector3 Tip => Owner.ToWorld(Blade.High);

    /// <summary>The particles of the weapon's element; null without one.</summary>
    public SceneObject? visualEffect { get; private set; }

    /// <summary>Shows an element on the weapon and in its trail; without one it is plain steel.</summary>
    public void RefreshVisualEffect(ElementType element)
    {
        if (element != shownElement && weaponType != WeaponType.Punch)
        {
            visualEffect?.Destroy();
            Get<MeshRenderer>()?.Rim = Colour.Black;
            (visualEffect, shownElement) = (WeaponEffectManager.AddEffect(this, element), element);
        }
        if (weaponTrail is not { } trail)
            return;
        var plain = plainTrail ??= trail.Colour;
        trail.Colour = element switch
        {
            ElementType.Light => Colour.Hex(0x9A5CFF),
            ElementType.Fire => Colour.Hex(0xFF7900),
            ElementType.Ice => Colour.Hex(0x358DE3),
            _ => plain,
        };
    }

    /// <summary>The hit box of a bare hand.</summary>
    public static WeaponHandler MakeClaw(float size)
    {
        var claw = new WeaponHandler { weaponType = WeaponType.Punch, Blade = (Vector3.Zero, new(0, 0, size)) };
        _ = new SceneObject("Claw")
        {
            Tag = "Weapon",
            Components =
            [
                new SphereCollider
                {
                    IsTrigger = true,
                    IsSwept = true,
                    Radius = size,
                },
                new DetectorNode(),
                claw,
            ],
        };
        return claw;
    }

    /// <summary>A weapon made from its model, ready to be put into a hand; null when the model shows nothing.</summary>
    public static WeaponHandler Make(WeaponModel model)
    {
        var other = model.OffHand == null ? null : Make(model.OffHand);
        // The hit box is generous: it includes the haft down to the hand, or a spear would swing past those who stand close, and a near
        // miss hits.
        var tip = model.Blade.High;
        var thickness = MathF.Max(0.22f, tip.Length() * 0.2f);
        var hand = new SceneObject("Weapon") { Tag = "Weapon" };
        var handler = new WeaponHandler
        {
            weaponType = (WeaponType)model.Kind,
            launchPoint = model.LaunchPoint is { } muzzle ? hand.Add(new SceneObject("LaunchPoint") { LocalPosition = muzzle }) : null,
            otherWeapon = other,
            otherParts =
                model.Kind == WeaponModelKind.Samurai
                    ? new SceneObject("Scabbard") { Components = [new MeshRenderer { Mesh = HandProps.Scabbard }] }
                    : null,
            Blade = model.Blade,
        };
        hand.Attach(new MeshRenderer { Mesh = model.Mesh, IsThin = true });
        hand.Attach(
            new Trail
            {
                Hilt = Vector3.Lerp(model.Blade.Low, model.Blade.High, 0.35f),
                Tip = model.Blade.High,
                Colour = model.Trail,
            }
        );
        hand.Attach(
            new BoxCollider
            {
                IsTrigger = true,
                IsSwept = true,
                Centre = tip / 2,
                Size = Vector3.Max(Vector3.Abs(tip), new Vector3(thickness)),
            }
        );
        hand.Attach(new DetectorNode());
        return hand.Attach(handler);
    }
}
