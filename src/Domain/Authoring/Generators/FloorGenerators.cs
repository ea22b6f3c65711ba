/*
 * Writes C# source lines that fill the game's maps of floors, exits and loot; no game table is
 * rewritten here. Plan and Loot go through a design sheet row by row, while Exits has no sheet and
 * counts out its rooms from the number of floors. Plan gets its exits from Door, which numbers
 * both ends with DoorId so that they match.
 */
namespace GreyBastion.Domain;

/// <summary>The generators of room exits, the floor plan and the floors' loot.</summary>
internal static class FloorGenerators
{
    private const int RoomsPerFloor = 10,
        LootPairs = 8;

    public static TableGenerator Plan { get; } =
        new(
            "Tool_FloorPlanGenerator",
            new SourceText(
                "FloorPlanOutput.txt",
                new("FloorPlan"),
                static row =>
                    [
                        "floor = new GameFloor();",
                        .. row.Assign("floor", 1, "floorId", "floorPos"),
                        .. Door(row, 1),
                        .. Door(row, 2),
                        $"floorMap.Add({row.Whole(0)}, floor);",
                    ]
            )
        );

    /// <summary>
    /// Columns 1 to 8 each hold a pair split by @: "7@2" becomes "map.Add(7,2);".
    /// </summary>
    public static TableGenerator Loot { get; } =
        new(
            "Tool_FloorLootGenerator",
            new SourceText(
                "FloorLootOutput.txt",
                new("FloorLootPlan"),
                static row =>
                    [
                        "map = new Dictionary<int, int> ();",
                        .. Enumerable
                            .Range(1, LootPairs)
                            .Select(column => row.Split(column, '@', 2).Take(2).Select(part => row.Whole(column, part)))
                            .Select(static pair => $"map.Add({string.Join(',', pair)});"),
                        $"lootMap.Add({row.Whole(0)}, map);",
                    ]
            )
        );

    /// <summary>
    /// A negative total counts as 0, since Range would throw. Room 7 of floor 3 gets the id 400307.
    /// </summary>
    public static TableGenerator Exits(int totalFloor) =>
        new(
            "Tool_GameExitGenerator",
            new SourceText("GameExitOutput.txt")
            {
                Head = Enumerable
                    .Range(1, Math.Max(0, totalFloor))
                    .SelectMany(static floor =>
                        Enumerable.Range(1, RoomsPerFloor).SelectMany(room => Exit(floor, $"40{floor:00}{room:00}"))
                    ),
                Tail = ["#endregion", ""],
            }
        );

    private static string[] Exit(int floor, string room) =>
        ["", "exit = new GameExit();", $"exit.floorNumber = {floor};", $"exit.roomId = {room};", $"exitMap.Add({room}, exit);"];

    private static string[] Door(DesignRow row, int number)
    {
        // Door 1 stands in column 3 and door 2 in column 4, after the floor and position.
        var column = number + 2;
        if (row[column].Length == 0)
            return [];
        // "2#3#1" leads to floor 2, position 3, door 1.
        var to = Array.ConvertAll(row.Split(column, '#', 3), part => row.Int(column, part));
        return
        [
            "exit = new GameExit();",
            $"exit.exitDesFloor = {to[0]};",
            $"exit.exitDesPosition = {to[1]};",
            $"exit.exitDesDoor = {to[2]};",
            $"exit.exitDesId = {DoorId(to[0], to[1], to[2])};",
            $"exit.exitDoorId = {DoorId(row.Int(1), row.Int(2), number)};",
            $"floor.gameExit.Add({number}, exit);",
            "exitMap.Add(exit.exitDoorId, exit);",
        ];
    }

    /// <summary>
    /// Floor 2, position 3, door 1 gives 50020301. Position and door must stay below 100, or they
    /// run into the digits before them and ids can clash.
    /// </summary>
    private static int DoorId(int floor, int position, int door) => 50000000 + floor * 10000 + position * 100 + door;
}
