namespace GreyBastion.Fight;

/// <summary>Makes loot jump out, then hover and spin. Only the nearest one shows its name, and not during a fight.</summary>
internal sealed class LootHover : Behaviour
{
    private const float JumpTime = 0.55f,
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
    private float age,
        playerDistance,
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
        age += Clock.Delta;
        var progress = MathF.Min(1, age / JumpTime);
        var bounce = age > JumpTime ? MathF.Abs(MathF.Sin((age - JumpTime) * 9)) * 0.16f * MathF.Exp(-(age - JumpTime) * 5) : 0;
        model.LocalPosition = new(
            0,
            HoverHeight * progress + Height * 4 * progress * (1 - progress) + bounce + Sway * MathF.Sin(age * 2.2f),
            0
        );
        model.Heading = heading + age * SpinSpeed + (1 - progress) * 500;
        var distance = BattleManager.instance?.player is { } player ? Vector3.Distance(player.Owner.Position, Owner.Position) : NameRange;
        if (distance < NameRange && (nearest.Value is not { IsRunning: true } other || distance < other.playerDistance))
            nearest.Value = this;
        playerDistance = distance;
        var isNamed = nearest.Value == this && distance < NameRange && BattleManager.instance is not { onBattle: true, hasNearEnemy: true };
        nameOpacity += ((isNamed && !Cutscene.IsPlaying ? progress : 0) - nameOpacity) * 0.2f;
        name.Colour = colour.Fade(nameOpacity);
    }
}
