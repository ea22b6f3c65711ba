namespace GreyBastion.Game;

/// <summary>A find leaps out of where it came from, then hovers over the floor and turns. Its name shows when the player is near.</summary>
internal sealed class Hover : Behaviour
{
    private const float Leap = 0.55f, Height = 1.3f, Rest = 0.42f, Sway = 0.05f, Turning = 70, NameReach = 3.4f;

    private readonly float heading = Chance.Shared.Range(0f, 360f);
    private SceneObject thing = null!;
    private FloatingText name = null!;
    private Colour colour;
    private float age;

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        thing = Owner.Child("Turning")!;
        name = Owner.Child("Name")!.Get<FloatingText>()!;
        colour = name.Colour;
        OnFrame();
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        age += Clock.Delta;
        var part = MathF.Min(1, age / Leap);
        var bounce = age > Leap ? MathF.Abs(MathF.Sin((age - Leap) * 9)) * 0.16f * MathF.Exp(-(age - Leap) * 5) : 0;
        thing.LocalPosition = new(0, Rest * part + Height * 4 * part * (1 - part) + bounce + Sway * MathF.Sin(age * 2.2f), 0);
        thing.Heading = heading + age * Turning + (1 - part) * 500;
        var far = BattleManager.instance?.player is { } player ? Vector3.Distance(player.Owner.Position, Owner.Position) : NameReach;
        name.Colour = colour.Fade(part * Math.Clamp((NameReach - far) / 1.5f, 0, 1));
    }
}
