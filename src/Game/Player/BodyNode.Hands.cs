using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>What the fighter holds and carries.</summary>
public sealed partial class BodyNode
{
    private const float FistSize = 0.22f;

    private readonly List<WeaponHandler> weapons = [];
    private SceneObject? shield, sphere, prop;

    /// <summary>The weapons in his hands.</summary>
    public WeaponHandler? weaponRight { get => field.Alive(); private set; }

    /// <inheritdoc cref="weaponRight"/>
    public WeaponHandler? weaponLeft { get => field.Alive(); private set; }

    /// <summary>Further parts that strike, of bodies that have more than two hands.</summary>
    public List<WeaponHandler> otherWeapons { get; } = [];

    /// <summary>Everything that he strikes with.</summary>
    public List<WeaponHandler> Weapons
    {
        get
        {
            weapons.Clear();
            if (weaponRight is { } right)
                weapons.Add(right);
            if (weaponLeft is { } left)
                weapons.Add(left);
            weapons.AddRange(otherWeapons);
            weapons.DropDestroyed();
            return weapons;
        }
    }

    /// <summary>The id of the last weapon that he took.</summary>
    public int lastWeaponId { get; private set; }

    /// <summary>The bottle, hidden until he drinks.</summary>
    public SceneObject? hpPotion => field ??= weaponNodeLeft?.Add(new SceneObject("HpPoint") { IsActive = false, Components = [new MeshRenderer { Mesh = Props.Potion }] });

    /// <summary>What breaks crates while he rolls through them.</summary>
    public SceneObject breakableCollider => sphere ??= Owner.Add(new SceneObject("BreakableCollider")
    {
        IsActive = false,
        Tag = "ProtectedObject",
        Layer = Layers.Weapon,
        Components = [new SphereCollider { IsTrigger = true, Centre = new(0, 0.7f, 0), Radius = 0.5f }],
    });

    /// <summary>Takes another weapon in hand: the model of an item, a plain one when it has none, or nothing but his fists.</summary>
    public void ChangeWeaponVisual(int weaponId)
    {
        lastWeaponId = weaponId;
        foreach (var old in (ReadOnlySpan<WeaponHandler?>)[weaponRight, weaponLeft])
        {
            old?.otherParts?.Destroy();
            old?.Owner.Destroy();
        }
        (weaponRight, weaponLeft) = (null, null);
        if (Fighter is { } fighter)
            fighter.currentWeaponId = weaponId;
        if (weaponId < 1)
        {
            GrowClaws(FistSize);
            Grip(null);
            Tell(weaponRight!);
            return;
        }
        var model = Resources.Load<WeaponModel>($"Prefabs/Weapon/{weaponId}") ?? Resources.Load<WeaponModel>("Prefabs/Weapon/0")!;
        var weapon = WeaponHandler.Make(model);
        weaponRight = Hold(weapon, weaponNodeRight);
        if (weapon.otherWeapon is { } other)
            weaponLeft = Hold(other, weaponNodeLeft);
        if (weapon.otherParts is { } scabbard)
            Joint("Hips")?.Add(scabbard);
        Grip(model);
        Tell(weapon);
    }

    /// <summary>Strikes with his hands as they are.</summary>
    /// <param name="size">How much room they take, from the middle to all sides.</param>
    public void GrowClaws(float size)
    {
        weaponRight = Hold(WeaponHandler.MakeClaw(size), weaponNodeRight);
        weaponLeft = Hold(WeaponHandler.MakeClaw(size), weaponNodeLeft);
    }

    /// <summary>Takes a second one of what the right hand holds into the left.</summary>
    public void CopyToLeftHand()
    {
        EmptyLeftHand();
        if (weaponRight != null && Resources.Load<WeaponModel>($"Prefabs/Weapon/{lastWeaponId}") is { } model)
            weaponLeft = Hold(WeaponHandler.Make(model), weaponNodeLeft);
    }

    /// <summary>Lets go of what the left hand holds.</summary>
    public void EmptyLeftHand()
    {
        weaponLeft?.Owner.Destroy();
        weaponLeft = null;
    }

    /// <summary>Colours his weapons by the element that he does most damage with.</summary>
    public void RefreshWeaponElement()
    {
        if (Fighter?.getWeaponElement() is { } element)
            foreach (var weapon in Weapons)
                weapon.RefreshVisualEffect(element);
    }

    /// <summary>Shows what he holds.</summary>
    public void EnableWeapon() => Show(true);

    /// <summary>Hides what he holds, while he needs his hands for something else.</summary>
    public void DisableWeapon() => Show(false);

    /// <summary>Takes a prop in hand for a moment, instead of what he holds.</summary>
    public void TakeUp(SceneObject prop, SceneObject? hand)
    {
        PutAway();
        this.prop = prop;
        hand?.Add(prop);
    }

    /// <summary>Sets the prop down in front of him, where it stays.</summary>
    public void SetDown()
    {
        if (prop is not { } left)
            return;
        prop = null;
        left.SetParent(MapGroupRef.instance?.Owner);
        (left.Position, left.Rotation) = (Owner.Position + Owner.Forward, Quaternion.Identity);
    }

    /// <summary>Lets the prop of a moment go.</summary>
    public void PutAway()
    {
        prop?.Destroy();
        prop = null;
    }

    /// <summary>Shows the shield of light in a colour, or lets it go.</summary>
    public void ShowShield(Colour? colour)
    {
        if (colour is not { } light)
        {
            shield?.Destroy();
            shield = null;
            return;
        }
        shield ??= Owner.Add(new SceneObject("Shield") { LocalPosition = new(0, 1.1f, 0.55f), Components = [new MeshRenderer { Mesh = Props.Shield }, new Lamp { Reach = 3 }] });
        shield.Get<MeshRenderer>()!.Tint = light;
        shield.Get<Lamp>()!.Colour = light;
        if (Fighter is { } fighter)
            fighter.shieldPoint = shield;
    }

    private WeaponHandler Hold(WeaponHandler weapon, SceneObject? hand)
    {
        if (weapon.detectorNode is { } node)
            node.detectorHandler = Fighter;
        hand?.Add(weapon.Owner);
        weapon.Owner.SetLayerBelow(Layers.Weapon);
        weapon.RefreshVisualEffect(Fighter?.getWeaponElement() ?? ElementType.None);
        return weapon;
    }

    private void Tell(WeaponHandler weapon)
    {
        Animator?.Set("WeaponType", (int)weapon.weaponType);
        Animator?.Set("RunType", FormulaManager.getRunType(weapon.weaponType));
    }

    private void Show(bool isShown)
    {
        foreach (var weapon in (ReadOnlySpan<WeaponHandler?>)[weaponRight, weaponLeft])
            if (weapon != null)
                weapon.Owner.IsActive = isShown;
    }
}
