namespace GreyBastion.Engine;

/// <summary>How a parameter is compared.</summary>
public enum ConditionMode
{
    /// <summary>It is not 0.</summary>
    On,

    /// <summary>It is 0.</summary>
    Off,

    /// <summary>It is larger.</summary>
    Above,

    /// <summary>It is smaller.</summary>
    Below,

    /// <summary>It is the same whole number.</summary>
    Is,
}

/// <summary>What must hold for a transition to be taken.</summary>
public readonly record struct Condition(ParameterKey Parameter, ConditionMode Mode = ConditionMode.On, float Value = 0)
{
    /// <summary>A bare parameter asks for a parameter that is on.</summary>
    public static implicit operator Condition(ParameterKey parameter) => new(parameter);

    internal bool Holds(AnimatorParameters parameters)
    {
        var value = parameters[Parameter];
        return Mode switch
        {
            ConditionMode.On => value != 0,
            ConditionMode.Off => value == 0,
            ConditionMode.Above => value > Value,
            ConditionMode.Below => value < Value,
            _ => MathF.Round(value) == Value,
        };
    }
}
