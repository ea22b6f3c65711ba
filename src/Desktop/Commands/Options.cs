using System.CommandLine;
using System.Numerics;

namespace GreyBastion.Desktop;

/// <summary>The values of a command's options, by name. The command must declare each with <see cref="Declare"/>.</summary>
internal sealed class Options(ParseResult parsed)
{
    public bool Has(string name) => parsed.GetResult("--" + name) is System.CommandLine.Parsing.OptionResult { Implicit: false };

    public string Text(string name, string fallback) => parsed.GetValue<string?>("--" + name) ?? fallback;

    public int Number(string name, int fallback) => parsed.GetValue<int?>("--" + name) ?? fallback;

    public float Float(string name, float fallback) => parsed.GetValue<float?>("--" + name) ?? fallback;

    public Vector3 Point(string name, Vector3 fallback) => parsed.GetValue<Vector3?>("--" + name) ?? fallback;
}
