namespace GreyBastion.Art;

/// <summary>Shorthands for the transitions and conditions of state machines.</summary>
internal static class TransitionHelpers
{
    /// <summary>The attack and reload speed stats at which clips play at their authored speed.</summary>
    public const float AttackSpeed = 11,
        ReloadSpeed = 10;

    /// <summary>Seconds to blend into a hit reaction or a death.</summary>
    public const float ReactionBlendTime = 0.12f;

    /// <summary>A transition taken as soon as the conditions hold.</summary>
    public static Transition To(StateKey state, params Condition[] when) => new(state, when);

    /// <summary>A transition taken when the state ends.</summary>
    public static Transition Then(StateKey state, params Condition[] when) => new(state, when) { After = 0.97f, Fade = 0.18f };

    /// <summary>A transition allowed from a normalised time of the state on.</summary>
    public static Transition From(float progress, StateKey state, params Condition[] when) => new(state, when) { After = progress };

    /// <summary>The condition that a parameter equals a value.</summary>
    public static Condition Is(ParameterKey parameter, float value) => new(parameter, ConditionMode.Is, value);

    public static Condition Above(ParameterKey parameter, float value) => new(parameter, ConditionMode.Above, value);

    public static Condition Below(ParameterKey parameter, float value) => new(parameter, ConditionMode.Below, value);
}
