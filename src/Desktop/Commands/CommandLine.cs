using System.CommandLine;

namespace GreyBastion.Desktop;

/// <summary>Parses the command line and runs the game, the studio or the benchmarks.</summary>
public static class CommandLine
{
    /// <summary>The exit code for a command line that can't be understood.</summary>
    public const int UsageError = 2;

    /// <summary>Runs a command line and returns its exit code.</summary>
    public static int Run(string[] args)
    {
        var parsed = Parse(args);
        if (parsed.Errors.Count == 0)
            return parsed.Invoke(new() { EnableDefaultExceptionHandler = false });
        foreach (var error in parsed.Errors)
            Console.Error.WriteLine(error.Message);
        Console.Error.WriteLine("Add --help to see the commands and options.");
        return UsageError;
    }

    /// <summary>Parses and validates a command line without running it.</summary>
    public static ParseResult Parse(string[] args)
    {
        var root = PlayCommand.Create();
        root.Add(StudioCommands.Create());
        root.Add(TablesCommand.Create());
        root.Add(Bench.CreateCommand());
        return root.Parse(args);
    }
}
