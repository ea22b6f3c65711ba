namespace GreyBastion.Engine;

/// <summary>The parameter values of a state machine, by key. An unknown one reads 0 and is ignored on writing.</summary>
internal sealed class AnimatorParameters(StateMachine machine)
{
    private readonly float[] values = [.. machine.Parameters.Select(key => machine.Defaults.GetValueOrDefault(key))];

    public float this[ParameterKey key]
    {
        get => machine.IndexOf(key) is >= 0 and var place ? values[place] : 0;
        set
        {
            if (machine.IndexOf(key) is >= 0 and var place)
                values[place] = value;
        }
    }

    public void CopyFrom(AnimatorParameters other, StateMachine from)
    {
        foreach (var key in from.Parameters)
            this[key] = other[key];
    }
}
