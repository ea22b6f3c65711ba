using System.Text;
using System.Text.RegularExpressions;

namespace GreyBastion.Engine;

/// <summary>
/// Rewrites shaders for software renderers. Those load each uniform anew for every single pixel, but a flat input only once for eight of
/// them, so the vertex shader hands the fragment shader's uniforms on.
/// </summary>
internal static partial class FlatUniforms
{
    private const string Main = "void main()\n{\n";

    /// <summary>Rewrites a pair of shaders.</summary>
    /// <param name="vertex">The vertex shader.</param>
    /// <param name="fragment">The fragment shader.</param>
    /// <param name="withLamps">Whether the lamps fit, too; then their loops have a fixed length and are unrolled.</param>
    public static (string Vertex, string Fragment) HandOn(string vertex, string fragment, bool withLamps)
    {
        var (declared, assigned) = (new StringBuilder(), new StringBuilder(Main));
        fragment = Uniform.Replace(
            fragment,
            found =>
            {
                var (type, name, size) = (found.Groups[1].Value, found.Groups[2].Value, found.Groups[3].Value);
                if (withLamps && name == "lampCount")
                    return "#define lampCount LAMPS";
                if (!withLamps && name == "lamps")
                    return found.Value;
                if (!vertex.Contains(found.Value, StringComparison.Ordinal))
                    declared.Append(found.Value).Append('\n');
                declared.Append($"flat out {type} flat_{name}{size};\n");
                assigned.Append($"    flat_{name} = {name};\n");
                return $"flat in {type} flat_{name}{size};\n#define {name} flat_{name}";
            }
        );
        return (vertex.Replace(Main, declared.ToString() + assigned, StringComparison.Ordinal), fragment);
    }

    [GeneratedRegex(@"uniform (int|float|vec[234]) (\w+)(\[[^\]]+\])?;")]
    private static partial Regex Uniform { get; }
}
