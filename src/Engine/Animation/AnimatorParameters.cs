namespace GreyBastion.Engine;

/// <summary>The parameter values of a state machine, by name. An unknown name reads 0 and is ignored on writing.</summary>
internal sealed class AnimatorParameters(StateMachine machine)
{
    private readonly float[] values = [.. machine.ParameterNames.Select(name => machine.Defaults.GetValueOrDefault(name))];

    public float this[string name]
    {
        get => machine.IndexOf(name) is >= 0 and var place ? values[place] : 0;
        set
        {
            if (machine.IndexOf(name) is >= 0 and var place)
                values[place] = value;
        }
    }

    public void CopyFrom(AnimatorParameters other, StateMachine from)
    {
        foreach (var name in from.ParameterNames)
            this[name] = other[name];
    }
}
