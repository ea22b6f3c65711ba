namespace GreyBastion.Engine;

/// <summary>How a place answers to what sounds in it.</summary>
/// <param name="Seconds">How long it rings.</param>
/// <param name="Amount">How much of that is heard, from 0 to 1.</param>
/// <param name="Softness">How much of the brightness its walls swallow, from 0 to 1.</param>
public readonly record struct Hall(float Seconds, float Amount, float Softness);
