using System.Reflection;
using System.Runtime.Loader;
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Checks the tables of a game that has other sheets, without a build: its code is loaded once more, beside the running game.</summary>
public static class TableTrial
{
    private const string OwnCode = "GreyBastion.";

    /// <summary>The problems of a game with these sheets, given as text by name.</summary>
    public static IReadOnlyList<string> Run(IReadOnlyDictionary<string, string> sheets)
    {
        if (!File.Exists(NextGame.PathOf(typeof(TableTrial).Assembly.GetName())))
            return [];
        var game = new NextGame();
        try
        {
            return game.LoadFromAssemblyName(typeof(TableTrial).Assembly.GetName())
                .GetType(typeof(TableTrial).FullName!)!
                .GetMethod(nameof(Check), BindingFlags.NonPublic | BindingFlags.Static)!
                .CreateDelegate<Func<IReadOnlyDictionary<string, string>, List<string>>>()(sheets);
        }
        finally
        {
            game.Unload();
        }
    }

    private static List<string> Check(IReadOnlyDictionary<string, string> sheets)
    {
        Sheet.Replaced = sheets;
        ArtProviders.Install(ItemSprites.TraitsOf);
        RoomFactory.Install();
        PageServices.Install();
        using var world = new World();
        return RunTimeAutoTest.FindProblems();
    }

    private sealed class NextGame() : AssemblyLoadContext("tables", isCollectible: true)
    {
        public static string PathOf(AssemblyName name) => Path.Combine(AppContext.BaseDirectory, name.Name + ".dll");

        /// <summary>Libraries are shared with the running game.</summary>
        protected override Assembly? Load(AssemblyName assemblyName) =>
            assemblyName.Name!.StartsWith(OwnCode, StringComparison.Ordinal) ? LoadFromAssemblyPath(PathOf(assemblyName)) : null;
    }
}
