namespace GreyBastion.Game;

/// <summary>Tries material values on the player's body.</summary>
internal sealed class TestingMaterialHandler(string name, float value, Action<Renderer, float> apply) : Behaviour
{
    private bool isChanged;

    /// <summary>A handler for each value that a renderer can change.</summary>
    public static TestingMaterialHandler[] All =>
        [
            new("Brightness", 1, static (body, amount) => body.Tint = Grey(amount)),
            new("Metallic", 0.5f, static (body, amount) => body.ExtraMetal = amount - 0.5f),
            new("Fresnel", 0, static (body, amount) => body.Rim = Grey(amount)),
            new("Intensity", 0, static (body, amount) => body.Emission = Grey(amount)),
        ];

    public string Name => name;

    /// <summary>Changes the value, without bounds, and tells the new one.</summary>
    public string Add(float step)
    {
        (value, isChanged) = (value + step, true);
        return $"{name}: {value:F1}";
    }

    /// <summary>Runs late, since a body's own effects set these values every frame.</summary>
    protected override void OnLate()
    {
        if (isChanged && BattleManager.instance?.player?.Get<BodyNode>() is { } body)
            apply(body.skinBody, value);
    }

    private static Colour Grey(float amount) => new(amount, amount, amount, 1);
}
