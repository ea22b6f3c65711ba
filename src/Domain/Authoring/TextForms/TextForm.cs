using System.Text.Json;

namespace GreyBastion.Domain;

/// <summary>
/// A table as one line of text: "#", then its rows with "#" between them; one with keys also ends with "#". What stands before the first "#"
/// is never read.
/// </summary>
public abstract class TextForm(string name)
{
    private static readonly JsonSerializerOptions withFields = new() { IncludeFields = true };

    /// <summary>How the tables with a wording of their own name a differing row; its key follows.</summary>
    private static readonly Dictionary<string, string> mismatchLines = new()
    {
        ["Enemy"] = "WRONG Gen enemy:",
        ["EnemyCurve"] = "WRONG Gen enemy curve:",
        ["MiniBossRatio"] = "WRONG Gen miniboss:",
        ["Boss"] = "WRONG Gen BossData:",
        ["FloorEnemyGroup"] = "WRONG Gen FloorEnemy:",
        ["Weapon"] = "WRONG GEN Weapon:",
        ["Gear"] = "WRONG GEN Equip:",
        ["Item"] = "WRONG GEN Item:",
        ["Stone"] = "WRONG Gen stone:",
        ["CardSkill"] = "WRONG CardSkill:",
        ["MapMission"] = "WRONG MapMission Item:",
        ["ContractMission"] = "WRONG ContractMission Item:",
        ["RareLoot"] = "WRONG RareLoot Item:",
        ["Normal3on1"] = "WRONG Normal3on1 Item:",
        ["MissionLoot"] = "WRONG mission loot:",
        ["ThreeStarReward"] = "WRONG ThreeStarReward Item:",
    };

    /// <summary>The text forms of all tables.</summary>
    public static IReadOnlyList<TextForm> All =>
        [
            .. StaticEnemyDataSerializer.Forms,
            .. StaticWeaponSerializer.Forms,
            .. StaticMapMissionSerializer.Forms,
            .. ShopTextForms.Forms,
            .. OnlineTextForms.Forms,
            .. HomeTextForms.Forms,
            .. GrowthTextForms.Forms,
        ];

    /// <summary>The table's name.</summary>
    public string Name => name;

    /// <summary>The game's table as text.</summary>
    public abstract string GenerateStaticData();

    /// <summary>Reads a text into a new table and names the rows of the game's table that it lacks or holds differently.</summary>
    public abstract IEnumerable<string> Compare(string wholeString);

    /// <summary>The rows that don't survive being written and read.</summary>
    public IEnumerable<string> Check() => Compare(GenerateStaticData());

    /// <summary>A table whose rows hold their own key, or a list if <paramref name="key"/> is null.</summary>
    internal static TextForm Of<TRow>(
        string name,
        IEnumerable<TRow> rows,
        Func<TRow, object>? key,
        Func<TRow, string> pack,
        Func<Fields, TRow> unpack
    ) => new Form<TRow>(name, rows, key, pack, unpack);

    /// <summary>A table whose rows are written as key, ";" and the packed row.</summary>
    internal static TextForm Keyed<TKey, TRow>(
        string name,
        IEnumerable<KeyValuePair<TKey, TRow>> table,
        Func<TRow, string> pack,
        Func<Fields, TRow> unpack
    )
        where TKey : IConvertible =>
        Of(
            name,
            table.Select(static row => (Key: (object)row.Key, row.Value)),
            static row => row.Key,
            row => Join(';', row.Key, pack(row.Value)),
            fields => (Key: typeof(TKey).IsEnum ? Enum.ToObject(typeof(TKey), fields[0]) : fields[0], Value: unpack(fields.Split(1, '_')))
        );

    internal static string Json<T>(T value) => JsonSerializer.Serialize(value, withFields);

    /// <summary>Values between separators, with enums as their numbers.</summary>
    internal static string Join(char separator, params IEnumerable<object> values) =>
        string.Join(separator, values.Select(static value => value is Enum named ? named.ToString("D") : value));

    /// <summary>Values that are each followed by "_".</summary>
    internal static string Closed(params IEnumerable<object> values) => Join('_', values) + "_";

    internal static IEnumerable<object> Flat(IEnumerable<RewardsItemClass> rewards) =>
        rewards.Select(static reward => reward.Pack2StaticData());

    /// <summary>Tells of a row that differs.</summary>
    private protected string Mismatch(object key) =>
        mismatchLines.GetValueOrDefault(Name, $"{Name} static data output-input mechanism verified  NOT correct : ") + key;

    private sealed class Form<TRow>(
        string name,
        IEnumerable<TRow> rows,
        Func<TRow, object>? key,
        Func<TRow, string> pack,
        Func<Fields, TRow> unpack
    ) : TextForm(name)
    {
        public override string GenerateStaticData() => "#" + string.Join('#', rows.Select(pack)) + (key == null ? "" : "#");

        public override IEnumerable<string> Compare(string wholeString)
        {
            var (read, problems) = (new Dictionary<object, string>(), new List<string>());
            var pieces = wholeString.Trim().Split('#').Skip(1).Where(static piece => !string.IsNullOrWhiteSpace(piece));
            foreach (var (index, piece) in pieces.Index())
            {
                try
                {
                    var row = unpack(new(piece.Split(';')));
                    read[key?.Invoke(row) ?? index] = Json(row);
                }
                catch (Exception error) when (error is IndexOutOfRangeException or ArgumentException or FormatException or JsonException)
                {
                    problems.Add($"{Name}: skipped the bad row '{piece}'");
                }
            }
            return problems.Concat(ByKey(rows).Where(row => read.GetValueOrDefault(row.Key) != row.Value).Select(row => Mismatch(row.Key)));
        }

        private OrderedDictionary<object, string> ByKey(IEnumerable<TRow> table) =>
            table.Index().ToOrdered(row => key?.Invoke(row.Item) ?? row.Index, static row => Json(row.Item));
    }
}
