using System.Reflection;

namespace GreyBastion.Tests;

/// <summary>The compiler knows the names of animations; these tests find names that lead nowhere.</summary>
public class AnimationKeyTests
{
    private static readonly StateMachine[] machines =
    [
        .. Motions.Names.Select(static name => Motions.Machine(name)!),
        .. typeof(AnimatedProp)
            .Assembly.GetTypes()
            .SelectMany(static type => type.GetProperties(BindingFlags.Static | BindingFlags.Public))
            .Where(static property => property.PropertyType == typeof(AnimatedProp))
            .Select(static property => ((AnimatedProp)property.GetValue(null)!).Machine),
    ];

    [Fact]
    public void Every_state_and_parameter_is_in_a_machine()
    {
        Assert.Equal([], All<StateKey>(typeof(States)).Except(machines.SelectMany(Keys)));
        Assert.Equal([], All<ParameterKey>(typeof(Parameters)).Except(machines.SelectMany(static machine => machine.Parameters)));
    }

    [Fact]
    public void Every_hook_has_code()
    {
        var answered = GameTypes.All.Select(static type => type.BaseType?.GenericTypeArguments.FirstOrDefault());
        Assert.Equal([], typeof(Hooks).GetNestedTypes().Except(answered));
    }

    [Fact]
    public void Every_event_is_raised_and_answered()
    {
        var raised = machines
            .SelectMany(static machine => machine.Clips)
            .SelectMany(static clip => clip.Events)
            .Select(static told => told.Key);
        var answered = GameTypes
            .All.Where(static type => type.IsSubclassOf(typeof(Behaviour)))
            .SelectMany(static type => type.GetMethods())
            .SelectMany(static method => method.GetCustomAttributes<OnAttribute>())
            .Select(static mark => mark.Key);
        Assert.Equal([], Enum.GetValues<AnimationEvent>().Cast<Enum>().Except(raised.Intersect(answered)));
    }

    private static IEnumerable<StateKey> Keys(StateMachine machine) =>
        machine.Layers.SelectMany(static layer => layer.States).Select(static state => state.Key);

    private static IEnumerable<T> All<T>(Type declared) =>
        declared.GetFields(BindingFlags.Static | BindingFlags.Public).Select(static field => field.GetValue(null)).OfType<T>();
}
