using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A fighter's rig: the body that is seen, the places where things hang on it, and what is in its hands.</summary>
public sealed partial class BodyNode(Figure figure) : Behaviour
{
    /// <summary>Skins with a body of their own; all others turn their wearer into the Butcher.</summary>
    private static readonly HashSet<int> wholeSkins = [168001, 168002, 168004];

    private const int Butcher = 2400601;

    private readonly Dictionary<string, SceneObject> nodes = [];
    private readonly SkinnedRenderer skin = new();

    /// <summary>What is seen of the body itself.</summary>
    public SkinnedRenderer skinBody => skin;

    /// <summary>The body's shape. Another one may take over at any time.</summary>
    public Figure Figure
    {
        get;
        set
        {
            field = value;
            if (skin.Owner != null)
                Take(value);
        }
    } = figure;

    // Where things hang.
    public SceneObject? lockPoint => Joint("Spine");
    public SceneObject? HeadPoint => Joint("Head");
    public SceneObject? hpBarPoint => Node("HpBarPoint");
    public SceneObject? weaponNodeRight => Node("WeaponNode_Right");
    public SceneObject? weaponNodeLeft => Node("WeaponNode_Left");
    public SceneObject? LegNodeRight => Node("RightLegAdjust");
    public SceneObject? LegNodeLeft => Node("LeftLegAdjust");

    /// <summary>What hurts at the boots, and at the fist of one great punch.</summary>
    public DetectorNode? LegDetector => field ??= Blow("Leg", 0.26f);

    /// <inheritdoc cref="LegDetector"/>
    public DetectorNode? OnePunchDetector => field ??= Blow("OnePunch", 0.4f);

    /// <summary>Where a gun aims now.</summary>
    public Vector3 shootPt { get; set; }

    /// <summary>How large effects are on this body.</summary>
    public Vector3 particleSize { get; set; } = Vector3.One;

    /// <summary>What disappears when the fighter dies.</summary>
    public List<SceneObject> deadToDisableObjects { get; } = [];

    private DetectorHandler? Fighter => field ??= Get<DetectorHandler>();

    private Animator? Animator => field ??= Get<Animator>();

    /// <summary>A joint by its name.</summary>
    public SceneObject? Joint(string name) => Animator?.Joint(name);

    /// <summary>Puts the fighter and everything on him on a layer.</summary>
    public void SetLayer(int layer) => Owner.SetLayerBelow(layer);

    /// <summary>Shows what the warrior wears, with his own build and face.</summary>
    public void RefreshAllEquipemntVisual()
    {
        if (Fighter is not { warrior: { } warrior } fighter)
            return;
        if (fighter.Worn(EquipmentType.Skin) is { } skin)
        {
            Figure = Resources.Load<Figure>($"Prefabs/Enemy/{(wholeSkins.Contains(skin.itemId) ? skin.itemId : Butcher)}")!;
            return;
        }
        int Worn(EquipmentType slot, int otherwise) => fighter.Worn(slot)?.itemId ?? otherwise;
        int Chosen(EquipmentType slot, int otherwise) => warrior.warriorEquipSlot.GetValueOrDefault(slot) is > 0 and var look ? look : otherwise;
        Figure = Figures.Of(BodyRecipe.FromLook(warrior.gender != 0, warrior.warriorMorph.ToDictionary(static entry => (int)entry.Key, static entry => entry.Value)) with
        {
            Hair = Chosen(EquipmentType.Hair, 101),
            Head = Chosen(EquipmentType.AlternateHead, 201),
            Helmet = BattleManager.isHideHelmetForPlayer && fighter.roleType == RoleType.Player ? 0 : Worn(EquipmentType.Helmet, 0),
            Chest = Worn(EquipmentType.Chest, 2),
            Legs = Worn(EquipmentType.Legs, 3),
            Cloak = Worn(EquipmentType.Cloak, 0),
        });
    }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        Owner.Attach(skin);
        Take(Figure);
    }

    private void Take(Figure shape)
    {
        skin.Order = shape.Shape;
        if (Animator is not { } animator)
            return;
        animator.Skeleton = shape.Skeleton;
        foreach (var (name, node) in nodes)
            Place(node, shape.Node(name));
    }

    private SceneObject? Node(string name)
    {
        if (nodes.TryGetValue(name, out var known))
            return known;
        if (Animator is not { } animator)
            return null;
        var place = Figure.Node(name);
        var made = new SceneObject(name) { Layer = Owner.Layer };
        Place(made, place);
        animator.Joint(place.Joint).Add(made);
        return nodes[name] = made;
    }

    private static void Place(SceneObject node, in AttachNode place) => (node.LocalPosition, node.LocalRotation) = (place.Position, place.Turn);

    private DetectorNode? Blow(string name, float radius)
    {
        if (Fighter is not { } fighter)
            return null;
        var node = new DetectorNode { detectorHandler = fighter };
        Owner.Add(new SceneObject(name) { IsActive = false, Components = [new SphereCollider { Radius = radius, IsTrigger = true, IsSwept = true }, node] });
        return node;
    }
}
