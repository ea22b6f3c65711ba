using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace GreyBastion.Tests;

/// <summary>Game code refers to animation states and parameters only by name, so these tests check the names.</summary>
public partial class AnimationNameTests
{
    private static readonly StateMachine[] machines = [.. Motions.Names.Select(static name => Motions.Machine(name)!)];

    // Doors and chests have state machines of their own.
    private static readonly string source = string.Concat(
        Directory
            .EnumerateFiles(Path.Combine(Here(), "../../src/Game"), "*.cs", SearchOption.AllDirectories)
            .Where(static file => !file.Contains("Objects"))
            .Select(File.ReadAllText)
    );

    [Fact]
    public void Every_state_that_the_game_asks_for_exists()
    {
        var known = machines
            .SelectMany(static machine => machine.Layers)
            .SelectMany(static layer => layer.States)
            .Select(static state => state.Name)
            .ToHashSet(StringComparer.OrdinalIgnoreCase);

        Assert.Equal([], Named(States()).Except(known, StringComparer.OrdinalIgnoreCase));
    }

    [Fact]
    public void Every_parameter_that_the_game_writes_or_reads_exists()
    {
        var known = machines.SelectMany(static machine => machine.ParameterNames).ToHashSet();

        Assert.Equal([], Named(Parameters()).Except(known));
    }

    private static IEnumerable<string> Named(Regex asked) =>
        asked
            .Matches(source)
            .SelectMany(static match => Quoted().Matches(match.Value))
            .Select(static match => match.Groups[1].Value)
            .Distinct();

    private static string Here([CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;

    [GeneratedRegex(@"(\b[aA]nimator(Handler)?\??\.(Play|CrossFade)|\b(IsPlaying|Plays))\((" + "\"" + @"[^""]*""(, )?)+")]
    private static partial Regex States();

    [GeneratedRegex(
        @"\b[aA]nimator(Handler)?\??\.(Set|Fire|Reset|GetBool|GetFloat|SetAnimatorParameter|GetBoolAnimationParameter|GetFloatAnimationParameter)\(""[^""]*"""
    )]
    private static partial Regex Parameters();

    [GeneratedRegex(@"""([^""]*)""")]
    private static partial Regex Quoted();
}
