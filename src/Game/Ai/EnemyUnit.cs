using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>
/// What makes an enemy, read from the file of his template: a few words about him, the state machine that he plays, and for each
/// of his components the values in which he differs. "like 30001" takes over whatever another file says, and goes on from there.
/// </summary>
public sealed class EnemyUnit
{
    private const string Folder = "Units/";

    private static readonly Assembly library = typeof(EnemyUnit).Assembly;
    private static readonly ConcurrentDictionary<int, Lazy<EnemyUnit?>> known = new();

    private readonly OrderedDictionary<Type, Dictionary<MemberInfo, object>> components = [];
    private readonly int id;

    private EnemyUnit(int id, string text)
    {
        this.id = id;
        var values = new Dictionary<MemberInfo, object>();
        Type? component = null;
        foreach (var line in text.Split('\n').SkipWhile(static line => line.Trim().Length > 0))
        {
            var words = line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            if (words is ["like", var other])
                TakeOver(Of(int.Parse(other, CultureInfo.InvariantCulture)) ?? throw new FormatException($"{id}: there is no unit {other}"));
            else if (words is ["machine", var name])
                Machine = name;
            else if (words is [var type] && !char.IsWhiteSpace(line[0]))
            {
                component = library.GetType($"{typeof(EnemyUnit).Namespace}.{type}") ?? throw new FormatException($"{id}: there is no component {type}");
                components.TryAdd(component, []);
                values = components[component];
            }
            else if (words.Length > 0)
                Set(component ?? throw new FormatException($"{id}: {line.Trim()} belongs to no component"), values, words[0], words[1..]);
        }
    }

    /// <summary>The ids of all templates that have a file.</summary>
    public static IEnumerable<int> All => library.GetManifestResourceNames()
        .Where(static name => name.StartsWith(Folder, StringComparison.Ordinal)).Select(static name => int.Parse(name.AsSpan(Folder.Length), CultureInfo.InvariantCulture)).Order();

    /// <summary>The state machine that he plays.</summary>
    public string Machine { get; private set; } = "";

    /// <summary>The unit of a template; null when it has no file.</summary>
    public static EnemyUnit? Of(int template) => known.GetOrAdd(template, static template => new(() =>
    {
        using var file = library.GetManifestResourceStream(Folder + template);
        return file == null ? null : new EnemyUnit(template, new StreamReader(file).ReadToEnd());
    })).Value;

    /// <summary>Makes all units known as templates, by their ids. One that has no file is like the first of its family.</summary>
    public static void Provide() => Resources.Provide("Prefabs/Enemy/", static name => int.TryParse(name, out var id) ? () => (Of(id) ?? Of(FamilyOf(id))!).Make() : (Template?)null);

    /// <summary>What is his own, with all values set but without a body.</summary>
    public List<Behaviour> Parts() => [.. components.Select(static part =>
    {
        var made = (Behaviour)Activator.CreateInstance(part.Key)!;
        foreach (var (member, value) in part.Value)
            if (member is FieldInfo field)
                field.SetValue(made, value);
            else
                ((PropertyInfo)member).SetValue(made, value);
        return made;
    })];

    /// <summary>Puts one together, ready to enter the world.</summary>
    public SceneObject Make()
    {
        var parts = Parts();
        var fighter = parts.OfType<DetectorHandler>().Single();
        parts.Remove(fighter);
        fighter.id = id;
        fighter.roleType = StaticEnemyData.DetermineRoleTypeByEnemyData(new EnemyData { prefabId = id }, BattleManager.CurrentGameMode);
        return Fighters.Make($"{id}", Resources.Load<Figure>($"Prefabs/Enemy/{id}")!, Machine, fighter, [.. parts]);
    }

    private static int FamilyOf(int id) => StaticEnemyData.DetermineRoleTypeByEnemyData(new EnemyData { prefabId = id }) switch
    {
        RoleType.Enemy_MiniBoss => 20001,
        RoleType.Enemy_Zombie => 30001,
        RoleType.NPC => 40001,
        RoleType.Enemy_Boss => 2400101,
        _ => 10001,
    };

    private static void Set(Type component, Dictionary<MemberInfo, object> values, string name, string[] words)
    {
        const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.FlattenHierarchy;
        if (component.GetField(name, Any) is { } field)
            values[field] = Read(field.FieldType, words);
        else if (component.GetProperty(name, Any) is { CanWrite: true } property)
            values[property] = Read(property.PropertyType, words);
        else
            throw new FormatException($"{component.Name} has no {name}");
    }

    private static object Read(Type type, string[] words)
    {
        if (type.IsGenericType && type.GetGenericArguments() is [var item])
        {
            var list = (IList)Activator.CreateInstance(type)!;
            foreach (var word in words)
                list.Add(Read(item, [word]));
            return list;
        }
        return type.IsEnum ? Enum.Parse(type, words[0]) : Convert.ChangeType(words[0], type, CultureInfo.InvariantCulture);
    }

    private void TakeOver(EnemyUnit other)
    {
        Machine = other.Machine;
        foreach (var (component, values) in other.components)
            components[component] = new(values);
    }
}
