using System.Reflection;

namespace GreyBastion.Desktop;

/// <summary>One way to open a page without playing to it.</summary>
/// <param name="Name">The page's class, followed by the sample's name when it has several.</param>
/// <param name="Mission">The mission that has to be running; 0 for the home base.</param>
/// <param name="Open">Opens the page.</param>
public sealed record PageSample(string Name, int Mission, Action Open)
{
    private const BindingFlags AnyAccess = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>The samples of every page that exists.</summary>
    public static IReadOnlyList<PageSample> All { get; } =
    [
        .. new[] { typeof(Page), typeof(BattleBase), typeof(PageServices), typeof(PageSample) }
            .SelectMany(static layer => layer.Assembly.GetTypes())
            .Where(static type => type.IsSubclassOf(typeof(Page)) && !type.IsAbstract && !type.IsSubclassOf(typeof(ScenePage)))
            .SelectMany(SamplesOf)
            .OrderBy(static sample => sample.Name, StringComparer.Ordinal),
    ];

    /// <summary>The samples of a page by its class name, or one sample by its full name.</summary>
    public static IEnumerable<PageSample> Named(string name) =>
        All.Where(sample => sample.Name == name || sample.Name.Split('.')[0] == name);

    private static IEnumerable<PageSample> SamplesOf(Type page)
    {
        var methods = page.GetMethods(AnyAccess | BindingFlags.Static)
            .Where(static method => method.IsDefined(typeof(PageSampleAttribute)))
            .ToArray();
        if (methods.Length == 0)
            return [new(page.Name, 0, () => Construct(page).Open())];
        return methods.Select(method => new PageSample(
            methods.Length > 1 ? $"{page.Name}.{method.Name}" : page.Name,
            method.GetCustomAttribute<PageSampleAttribute>()!.Mission,
            method.CreateDelegate<Action>()
        ));
    }

    private static Page Construct(Type page)
    {
        var constructor =
            page.GetConstructors(AnyAccess | BindingFlags.Instance)
                .FirstOrDefault(static one => one.GetParameters().All(static parameter => parameter.IsOptional))
            ?? throw new InvalidOperationException($"{page.Name} takes arguments, so it needs a [PageSample] method.");
        return (Page)constructor.Invoke([.. constructor.GetParameters().Select(static _ => Type.Missing)]);
    }
}
