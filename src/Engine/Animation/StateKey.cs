using System.Runtime.CompilerServices;

namespace GreyBastion.Engine;

/// <summary>
/// Names an animation state, so that the compiler finds a misspelt one. Declared as a static field, it takes the field's name. Each
/// instance is a key of its own.
/// </summary>
public sealed class StateKey([CallerMemberName] string name = "")
{
    /// <inheritdoc/>
    public override string ToString() => name;
}
