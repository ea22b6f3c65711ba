namespace GreyBastion.Fight;

/// <summary>Makes loot jump out, after a cut-scene that leaves it out, then hover and spin. Only the nearest one shows its name, and not during a fight.</summary>
internal sealed class LootHover : Behaviour
{
    private const float JumpTime = 0.55f,
        GrowTime = 0.2f,
        Height = 1.3f,
        HoverHeight = 0.42f,
        Sway = 0.05f,
        SpinSpeed = 70,
        NameRange = 3.4f;

    private static readonly Singleton<LootHover> nearest = new();

    private readonly float heading = SeededRandom.Shared.Range(0f, 360f);
    private SceneObject model = null!;
    private FloatingText name = null!;
    private Colour colour;
    private double age;
    private float playerDistance,
        nameOpacity;

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        model = Owner.Child("Turning")!;
        name = Owner.Child("Name")!.Get<FloatingText>()!;
        colour = name.Colour;
        OnFrame();
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        var isLeftOut = Camera.Main is { } eye && (eye.Layers & 1u << Owner.Layer) == 0;
        age = isLeftOut ? 0 : age + Clock.Delta;
        if (age < GrowTime + Clock.Delta)
            Owner.LocalScale = new((float)Math.Min(1, age / GrowTime));
        var progress = (float)Math.Min(1, age / JumpTime);
        var landed = (float)Math.Max(0, age - JumpTime);
        var bounce = MathF.Abs(MathF.Sin(landed * 9)) * 0.16f * MathF.Exp(-landed * 5);
        model.LocalPosition = new(
            0,
            HoverHeight * progress + Height * 4 * progress * (1 - progress) + bounce + Sway * (float)Math.Sin(age * 2.2),
            0
        );
        model.Heading = heading + (float)(age * SpinSpeed % 360) + (1 - progress) * 500;
        var distance = BattleManager.instance?.player is { } player ? Vector3.Distance(player.Owner.Position, Owner.Position) : NameRange;
        if (distance < NameRange && (nearest.Value is not { IsRunning: true } other || distance < other.playerDistance))
            nearest.Value = this;
        playerDistance = distance;
        var isNamed = nearest.Value == this && distance < NameRange && BattleManager.instance is not { onBattle: true, hasNearEnemy: true };
        nameOpacity += ((isNamed && !Cutscene.IsPlaying ? progress : 0) - nameOpacity) * 0.2f;
        name.Colour = colour.Fade(nameOpacity);
    }
}
