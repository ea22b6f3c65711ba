/*
 * Builds the console tab that fits characters with components, spawns opponents and tries aiming
 * angles. The rows for the angles are made by reflection, one for each public property of
 * TestAnimatorIK, and each row leaves an action in a shared list that writes its fields back.
 * Applying the angles runs that list, and switching the pose runs it first. Commands on a fighter
 * go through WithPlayer, which reports when there is none.
 */
using System.Reflection;
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Sets characters up and tries aiming poses.</summary>
internal sealed class FigureTab : ToolTab
{
    private const float Distance = 3;

    private readonly TestAnimatorIK aim = new();
    private readonly List<Action> readers = [];

    public FigureTab(DeveloperConsole console)
        : base(console) =>
        Children = [
            Line(
                Caption("Set up"),
                Command("The player", () => WithPlayer(player => SetUp(player.Owner, RoleType.Player))),
                InGame("A new enemy", () => WithPlayer(player => Spawn(player, RoleType.Enemy_Normal))),
                InGame("A new boss", () => WithPlayer(player => Spawn(player, RoleType.Enemy_Boss)))
            ),
            .. typeof(TestAnimatorIK).GetProperties().Select(SettingLine),
            Line(Command("Apply the angles", ReadAll), Command("Aiming pose on or off", () => WithPlayer(ToggleAim))),
        ];

    /// <summary>
    /// A float property gets one field with its present value; any other is taken for a Vector3 and
    /// gets three that start at 0. A property of a third type would fail when written.
    /// </summary>
    private Row SettingLine(PropertyInfo setting)
    {
        var fields = setting.GetValue(aim) is float single ? [Angle(single)] : new[] { Angle(0), Angle(0), Angle(0) };
        // Fields of 10, 20 and 30 become Vector3(10, 20, 30). The cast to object gives the two
        // branches a common type, as SetValue expects.
        readers.Add(() =>
            setting.SetValue(aim, fields is [var x, var y, var z] ? new Vector3(Read(x), Read(y), Read(z)) : (object)(float)Read(fields[0]))
        );
        return Line([
            Caption(setting.GetCustomAttribute<SeparatorAttribute>()?.title ?? ""),
            new Label(setting.Name) { Width = 200 },
            .. fields,
        ]);

        static TextField Angle(float degrees) => new() { Width = 120, Text = $"{degrees}" };
    }

    /// <summary>
    /// Goes in the order of the rows and stops at a mistyped number, so the rows above it are
    /// already applied and those below are not.
    /// </summary>
    private void ReadAll() => readers.ForEach(static read => read());

    private void ToggleAim(DetectorHandler player)
    {
        ReadAll();
        Console.Report($"The aiming pose is {(aim.Toggle(player.Get<Animator>()!) ? "on" : "off")}.");
    }

    private void WithPlayer(Action<DetectorHandler> command)
    {
        if (BattleManager.instance?.player is { } player)
            command(player);
        else
            Console.Report("No fighters here");
    }

    private void SetUp(SceneObject character, RoleType role) =>
        Console.Report($"{character.Name}: {InspectorSetupCharacter.Setup(character, role, Figures.Of(new()))} components added");

    /// <summary>
    /// The character is set up before it joins the world, and the handler fetched afterwards must
    /// come from that setup. Normal enemies and bosses get the same abilities here.
    /// </summary>
    private void Spawn(DetectorHandler player, RoleType role)
    {
        var character = new SceneObject($"{role}") { LocalPosition = player.Owner.Position + player.Owner.Forward * Distance };
        SetUp(character, role);
        World
            .Current.Add(character)
            .Get<DetectorHandler>()!
            .Stats.InitEnemyAbilitiesData(
                new()
                {
                    hp = 900,
                    attack = 10,
                    defense = 10,
                },
                isRefilled: true
            );
    }
}
