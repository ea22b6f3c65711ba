using System.Runtime.CompilerServices;

namespace GreyBastion.Engine;

/// <summary>
/// Names a parameter of state machines, so that the compiler finds a misspelt one. Declared as a static field, it takes the field's name.
/// Each instance is a key of its own.
/// </summary>
public sealed class ParameterKey([CallerMemberName] string name = "")
{
    /// <summary>The condition that it is off.</summary>
    public static Condition operator !(ParameterKey parameter) => new(parameter, ConditionMode.Off);

    /// <inheritdoc/>
    public override string ToString() => name;
}
