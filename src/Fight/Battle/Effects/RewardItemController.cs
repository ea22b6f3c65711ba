using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A coin or experience spark that flies to the player. It is only visual: the caller has already granted the reward.</summary>
public sealed class RewardItemController : Behaviour
{
    private static readonly WorldLocal<List<RewardItemController>> pool = new(static () => []);

    private static readonly Lazy<MeshData> coin = new(static () =>
    {
        var forge = new HardSurfaceBuilder
        {
            Surface = new(Colour.Hex(0xFFC83A), 0.3f, 1, 0.35f),
            Transform = Matrix4x4.CreateRotationX(MathF.PI / 2),
        };
        forge.Lathe([(-0.014f, 0.001f), (-0.014f, 0.09f), (-0.004f, 0.1f), (0.004f, 0.1f), (0.014f, 0.09f), (0.014f, 0.001f)], 18);
        return forge.Build();
    });

    private static readonly Lazy<MeshData> spark = new(static () =>
    {
        var forge = new HardSurfaceBuilder { Surface = new(Style.Accent, 0.3f, 0, 4) };
        forge.Lathe([(-0.11f, 0.001f), (0, 0.05f), (0.11f, 0.001f)], 6);
        return forge.Build();
    });

    private readonly MeshRenderer renderer = new() { CastsShadow = false };
    private GameValueType _valueType;

    /// <summary>Launches a coin or spark.</summary>
    /// <param name="from">Where it comes from.</param>
    /// <param name="type">Coins or experience.</param>
    /// <param name="value">The amount shown on arrival; 0 shows nothing.</param>
    /// <param name="travelTime">The seconds that it takes.</param>
    public static void Send(Vector3 from, GameValueType type, int value, float travelTime)
    {
        pool.Value.DropDestroyed();
        var item = pool.Value.Find(static waiting => !waiting.Owner.IsActive);
        if (item == null)
        {
            item = new RewardItemController();
            pool.Value.Add(item);
            World.Current.Add(new SceneObject("Reward") { Layer = Layers.Gameplay, Components = [item, item.renderer] });
        }
        item.Owner.Position = from;
        item.Init(type, value, travelTime);
    }

    /// <summary>Flies in an arc to the player, following any movement.</summary>
    public void Init(GameValueType type, int value, float travelTime)
    {
        _valueType = type;
        renderer.Mesh = type == GameValueType.Experience ? spark.Value : coin.Value;
        Owner.IsActive = true;
        var random = SeededRandom.Shared;
        var (start, bend) = (Owner.Position, new Vector3(random.Range(-2.5f, 2.5f), random.Range(1, 2.2f), random.Range(-2.5f, 2.5f)));
        Tween.Cancel(Owner);
        Tween
            .Value(
                Owner,
                0,
                1,
                travelTime,
                t =>
                {
                    var goal = (BattleManager.instance?.player?.Owner.Position ?? start) + Vector3.UnitY;
                    Owner.Position = Vector3.Lerp(start, goal, t) + bend * MathF.Sin(t * MathF.PI);
                    Owner.LocalRotation = Angles.Rotation(0, Clock.Turn(720), 0);
                }
            )
            .Then(() => Arrive(value));
    }

    private void Arrive(int value)
    {
        Owner.IsActive = false;
        if (value <= 0 || InterfaceManager.instance is not { } hud)
            return;
        if (_valueType == GameValueType.Experience)
        {
            // The victory screen counts it already.
            if (PageStack.Top is VictoryPage)
                return;
            PSEffectManager.TextNotice(
                $"+{value:n0} {GameLanguageManager.GetStringById(BattleTexts.Xp)}",
                Style.Accent,
                Owner.Position + Vector3.UnitY
            );
            hud.GetExpEffect(value);
        }
        else
            hud.GetCoinEffect(value);
    }
}
