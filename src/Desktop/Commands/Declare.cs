using System.CommandLine;
using System.CommandLine.Parsing;
using System.Globalization;
using System.Numerics;

namespace GreyBastion.Desktop;

/// <summary>Declares command-line options and arguments that reject invalid values with a plain message.</summary>
internal static class Declare
{
    /// <summary>The graphics level.</summary>
    public static Option Level => Number("level", $"Graphics level, 0 to {Stage.HighestLevel}.", 0, Stage.HighestLevel);

    public static Option Flag(string name, string help) => new Option<bool>("--" + name) { Description = help, Arity = ArgumentArity.Zero };

    public static Option Text(string name, string help) => new Option<string?>("--" + name) { Description = help };

    /// <summary>A text that must pass a check.</summary>
    public static Option Text(string name, string help, string expected, Func<string, bool> isValid) =>
        Parsed(name, help, expected, text => isValid(text) ? text : null);

    public static Option Number(string name, string help, int min = int.MinValue, int max = int.MaxValue)
    {
        var range =
            max < int.MaxValue ? $" from {min} to {max}"
            : min > int.MinValue ? $" of at least {min}"
            : "";
        return Number(name, help, "a whole number" + range, number => number >= min && number <= max);
    }

    /// <summary>A whole number that must pass a check.</summary>
    public static Option Number(string name, string help, string expected, Func<int, bool> isValid) =>
        Parsed<int?>(name, help, expected, text => ParseInt(text) is { } number && isValid(number) ? number : null);

    public static Option Float(string name, string help) => Parsed(name, help, "a number", ParseFloat);

    public static Option Point(string name, string help) =>
        Parsed<Vector3?>(
            name,
            help,
            "three numbers such as 0,1.6,0",
            static text => text.Split(',').Select(ParseFloat).ToArray() is [{ } x, { } y, { } z] ? new Vector3(x, y, z) : null
        );

    /// <summary>Positional arguments.</summary>
    /// <param name="name">Their name in the help.</param>
    /// <param name="help">Their description.</param>
    /// <param name="arity">How many there may be.</param>
    /// <param name="findError">Returns the message for invalid arguments, or null.</param>
    public static Argument<string[]> Arguments(string name, string help, ArgumentArity arity, Func<string[], string?> findError)
    {
        var arguments = new Argument<string[]>(name) { Description = help, Arity = arity };
        arguments.Validators.Add(result =>
        {
            // The parser passes unknown options on as arguments.
            var values = result.Tokens.Select(static token => token.Value).ToArray();
            var unknown = Array.Find(values, static value => value.StartsWith("--", StringComparison.Ordinal));
            if ((unknown != null ? $"Unknown option {unknown}." : findError(values)) is { } error)
                result.AddError(error);
        });
        return arguments;
    }

    public static int? ParseInt(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;

    private static float? ParseFloat(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number) ? number : null;

    private static Option<T?> Parsed<T>(string name, string help, string expected, Func<string, T?> parse)
    {
        return new("--" + name)
        {
            Description = help,
            Arity = ArgumentArity.ExactlyOne,
            CustomParser = Parse,
        };

        T? Parse(ArgumentResult result)
        {
            var text = result.Tokens[0].Value;
            var value = parse(text);
            if (value == null)
                result.AddError($"--{name} needs {expected}, not '{text}'.");
            return value;
        }
    }
}
