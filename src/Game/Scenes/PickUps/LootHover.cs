/*
 * Computes the pose of the "Turning" child and the fade of the "Name" child from one running age,
 * so both children must exist when OnCreate runs.
 */
namespace GreyBastion.Game;

/// <summary>Makes loot jump out, then hover and spin. Its name shows when the player is near.</summary>
internal sealed class LootHover : Behaviour
{
    private const float JumpTime = 0.55f,
        Height = 1.3f,
        HoverHeight = 0.42f,
        Sway = 0.05f,
        SpinSpeed = 70,
        NameRange = 3.4f;

    private readonly float heading = SeededRandom.Shared.Range(0f, 360f);
    private SceneObject model = null!;
    private FloatingText name = null!;
    private Colour colour;
    private float age;

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        model = Owner.Child("Turning")!;
        name = Owner.Child("Name")!.Get<FloatingText>()!;
        colour = name.Colour;
        // Sets the starting pose and fade at once, so the name doesn't show at full colour before
        // the first regular frame.
        OnFrame();
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        age += Clock.Delta;
        var progress = MathF.Min(1, age / JumpTime);
        var bounce = age > JumpTime ? MathF.Abs(MathF.Sin((age - JumpTime) * 9)) * 0.16f * MathF.Exp(-(age - JumpTime) * 5) : 0;
        // The arc term is zero at both ends: halfway, 0.21 + 1.3 gives 1.51 before sway; at the
        // end only 0.42 remains.
        model.LocalPosition = new(
            0,
            HoverHeight * progress + Height * 4 * progress * (1 - progress) + bounce + Sway * MathF.Sin(age * 2.2f),
            0
        );
        model.Heading = heading + age * SpinSpeed + (1 - progress) * 500;
        var distance = BattleManager.instance?.player is { } player ? Vector3.Distance(player.Owner.Position, Owner.Position) : NameRange;
        // Full colour needs a distance of 1.9 or less; without a player the distance equals
        // NameRange, which hides the name.
        name.Colour = colour.Fade(progress * Math.Clamp((NameRange - distance) / 1.5f, 0, 1));
    }
}
