using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;
using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>
/// An enemy template, read from its unit file: a description, the name of its state machine, and the values of its components. "like 30001"
/// inherits everything from another file.
/// "role" and "model" override the role and the look that follow from the id.
/// </summary>
public sealed class EnemyUnit
{
    private const string Folder = "Units/";

    private static readonly Assembly assembly = typeof(EnemyUnit).Assembly;
    private static readonly ConcurrentDictionary<int, Lazy<EnemyUnit?>> cache = new();

    private readonly OrderedDictionary<Type, Dictionary<MemberInfo, object>> components = [];
    private readonly int id;
    private RoleType? role;
    private int? model;

    private EnemyUnit(int id, string text)
    {
        this.id = id;
        Type? component = null;
        foreach (var (index, line) in text.Split('\n').Index().SkipWhile(static line => line.Item.Trim().Length > 0))
            try
            {
                Read(line, ref component);
            }
            catch (Exception cause)
            {
                throw new FormatException($"{Folder}{id}.txt, line {index + 1}, \"{line.Trim()}\": {cause.Message}", cause);
            }
    }

    /// <summary>The ids of all templates that have a file.</summary>
    public static IEnumerable<int> All =>
        assembly
            .GetManifestResourceNames()
            .Where(static name => name.StartsWith(Folder, StringComparison.Ordinal))
            .Select(static name => int.Parse(name.AsSpan(Folder.Length), CultureInfo.InvariantCulture))
            .Order();

    /// <summary>The name of the animation state machine.</summary>
    public string Machine { get; private set; } = "";

    /// <summary>The unit of a template; null when it has no file.</summary>
    public static EnemyUnit? Of(int template) =>
        cache
            .GetOrAdd(
                template,
                static template =>
                    new(() =>
                    {
                        using var file = assembly.GetManifestResourceStream(Folder + template);
                        return file == null ? null : new EnemyUnit(template, new StreamReader(file).ReadToEnd());
                    })
            )
            .Value;

    /// <summary>Registers all units as templates by id. An id without a file uses the first unit of its role.</summary>
    public static void Provide() =>
        Resources.Provide(
            "Prefabs/Enemy/",
            static name => int.TryParse(name, out var id) ? () => (Of(id) ?? Of(FamilyOf(id))!).Make() : (Template?)null
        );

    /// <summary>Creates the unit's own components with their values set.</summary>
    public List<Behaviour> CreateComponents() =>
        [
            .. components.Select(static part =>
            {
                var made = (Behaviour)Activator.CreateInstance(part.Key)!;
                foreach (var (member, value) in part.Value)
                    if (member is FieldInfo field)
                        field.SetValue(made, value);
                    else
                        ((PropertyInfo)member).SetValue(made, value);
                return made;
            }),
        ];

    /// <summary>Builds the scene object of the enemy.</summary>
    /// <param name="asRole">Its role in this fight; null for its usual one.</param>
    public SceneObject Make(RoleType? asRole = null)
    {
        var parts = CreateComponents();
        var fighter = parts.OfType<DetectorHandler>().Single();
        parts.Remove(fighter);
        fighter.id = id;
        fighter.roleType =
            asRole ?? role ?? StaticEnemyData.DetermineRoleTypeByEnemyData(new EnemyData { prefabId = id }, BattleManager.CurrentGameMode);
        var look = model ?? (StaticBossData.GetBossById(id) is { alternateModel: > 0 and var alternate } ? alternate : id);
        return FighterFactory.Make($"{id}", Resources.Load<Figure>($"Prefabs/Enemy/{look}")!, Machine, fighter, [.. parts]);
    }

    private static int FamilyOf(int id) =>
        StaticEnemyData.DetermineRoleTypeByEnemyData(new EnemyData { prefabId = id }) switch
        {
            RoleType.Enemy_MiniBoss => 20001,
            RoleType.Enemy_Zombie => 30001,
            RoleType.NPC => 40001,
            RoleType.Enemy_Boss => 2400101,
            _ => 10001,
        };

    private void Read(string line, ref Type? component)
    {
        var words = line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        if (words is ["like", var other])
            Inherit(Of(int.Parse(other, CultureInfo.InvariantCulture)) ?? throw new FormatException($"There is no unit {other}."));
        else if (words is ["machine", var name])
            Machine = name;
        else if (words is ["role", var roleName])
            role = Enum.Parse<RoleType>(roleName);
        else if (words is ["model", var modelId])
            model = int.Parse(modelId, CultureInfo.InvariantCulture);
        else if (words is [var type] && !char.IsWhiteSpace(line[0]))
        {
            component = GameTypes.Find<Behaviour>(type) ?? throw new FormatException($"There is no component {type}.");
            components.TryAdd(component, []);
        }
        else if (words.Length > 0)
            Set(component ?? throw new FormatException("It belongs to no component."), words[0], words[1..]);
    }

    private void Set(Type component, string name, string[] words)
    {
        const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.FlattenHierarchy;
        var values = components[component];
        if (component.GetField(name, Any) is { } field)
            values[field] = Read(field.FieldType, words);
        else if (component.GetProperty(name, Any) is { CanWrite: true } property)
            values[property] = Read(property.PropertyType, words);
        else
            throw new FormatException($"{component.Name} has no {name}.");
    }

    private static object Read(Type type, string[] words)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type.IsGenericType && type.GetGenericArguments() is [var item])
        {
            var list = (IList)Activator.CreateInstance(type)!;
            foreach (var word in words)
                list.Add(Read(item, [word]));
            return list;
        }
        if (words is not [var value])
            throw new FormatException("It takes one value.");
        return type.IsEnum ? Enum.Parse(type, value) : Convert.ChangeType(value, type, CultureInfo.InvariantCulture);
    }

    private void Inherit(EnemyUnit other)
    {
        (Machine, role) = (other.Machine, other.role);
        foreach (var (component, values) in other.components)
            components[component] = new(values);
    }
}
