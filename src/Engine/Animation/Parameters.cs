namespace GreyBastion.Engine;

/// <summary>The numbers that steer a state machine, by name. An unknown name reads 0 and is ignored on writing.</summary>
internal sealed class Parameters(StateMachine machine)
{
    private readonly float[] values = [.. machine.ParameterNames.Select(name => machine.Defaults.GetValueOrDefault(name))];

    public float this[string name]
    {
        get => machine.PlaceOf(name) is >= 0 and var place ? values[place] : 0;
        set
        {
            if (machine.PlaceOf(name) is >= 0 and var place)
                values[place] = value;
        }
    }

    public void TakeOver(Parameters other, StateMachine from)
    {
        foreach (var name in from.ParameterNames)
            this[name] = other[name];
    }
}
