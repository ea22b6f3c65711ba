using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Creates the NPCs and objects that missions are about.</summary>
public static class MissionObjects
{
    /// <summary>An unarmed NPC with an AI controller.</summary>
    public static SceneObject Npc(int npcId, EnemyAIController controller)
    {
        var fighter = new NPCDetectorHandler { warrior = new() { gender = Figures.IsFemale(npcId) ? 1 : 0 } };
        var npc = FighterFactory.Make($"Npc_{npcId}", Figures.Enemy(npcId), "Townsfolk", fighter, controller);
        npc.Layer = Layers.Npc;
        return npc;
    }

    /// <summary>An object to defend; by default the generator of a defend mission.</summary>
    public static SceneObject DefendItem(BreakableProp? prop = null, float damageShare = 0)
    {
        prop ??= MissionProps.Generator;
        var (intact, wreck) = Looks(prop);
        return Solid(
            prop,
            new DefendItemDetectorHandler
            {
                model = intact,
                brokeModel = wreck,
                DamageShare = damageShare,
                warrior = new(),
            },
            intact,
            wreck
        );
    }

    /// <summary>An incubator of a destroy mission.</summary>
    public static SceneObject DestroyItem()
    {
        var (intact, wreck) = Looks(MissionProps.Incubator);
        var unit = new DestroyItemDetectorHandler
        {
            itemModel = intact,
            itemDestroyedModel = wreck,
            warrior = new(),
        };
        return Solid(MissionProps.Incubator, unit, intact, wreck);
    }

    /// <summary>A glowing ring on the floor that shows where to go.</summary>
    public static SceneObject FloorMark(float radius) =>
        new("FloorMark")
        {
            LocalScale = new(radius, 1, radius),
            Components =
            [
                new MeshRenderer
                {
                    Mesh = MarkerMeshes.Ring,
                    Tint = Style.Gain,
                    CastsShadow = false,
                },
                new Lamp
                {
                    Colour = Style.Gain,
                    Range = radius * 3,
                    Strength = 0.8f,
                    Offset = new(0, 0.5f, 0),
                },
            ],
        };

    private static (SceneObject Intact, SceneObject Wreck) Looks(BreakableProp prop) =>
        (
            new("Intact")
            {
                Components =
                [
                    new MeshRenderer { Mesh = prop.Intact },
                    new Lamp
                    {
                        Colour = prop.Glow,
                        Range = 6,
                        Offset = new(0, prop.Size.Y + 0.3f, 0),
                    },
                ],
            },
            new("Wreck")
            {
                IsActive = false,
                Components = [new MeshRenderer { Mesh = prop.Wreck.Plain }, new WreckEffect()],
                Children = prop.Wreck.Stains is { } stains ? [RoomFactory.Stain(stains)] : [],
            }
        );

    private static SceneObject Solid(BreakableProp prop, DetectorHandler unit, params SceneObject[] looks) =>
        new(prop.Name)
        {
            Layer = Layers.ProtectedObject,
            Components = [new BoxCollider { Centre = new(0, prop.Size.Y / 2, 0), Size = prop.Size }, unit],
            Children = looks,
        };
}
