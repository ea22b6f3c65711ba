namespace GreyBastion.Art;

/// <summary>Short words for the transitions that state machines are made of.</summary>
internal static class Ways
{
    /// <summary>What a fighter's sheet calls ordinary speed, in blows and in reloading: at these numbers clips play as they were made.</summary>
    public const float AttackSpeed = 11, ReloadSpeed = 10;

    /// <summary>Seconds that a body needs to leave its pose when a blow, or a death, comes out of nowhere.</summary>
    public const float Startle = 0.12f;

    /// <summary>To another state as soon as the conditions hold.</summary>
    public static Transition To(string state, params Condition[] when) => new(state, when);

    /// <summary>To another state when this one is over.</summary>
    public static Transition Then(string state, params Condition[] when) => new(state, when) { After = 0.97f, Fade = 0.18f };

    /// <summary>To another state from a part of this one on.</summary>
    public static Transition From(float part, string state, params Condition[] when) => new(state, when) { After = part };

    /// <summary>A parameter that has a whole value.</summary>
    public static Condition Is(string parameter, float value) => new(parameter, Test.Is, value);

    /// <summary>A parameter above a value.</summary>
    public static Condition Above(string parameter, float value) => new(parameter, Test.Above, value);

    /// <summary>A parameter below a value.</summary>
    public static Condition Below(string parameter, float value) => new(parameter, Test.Below, value);
}
