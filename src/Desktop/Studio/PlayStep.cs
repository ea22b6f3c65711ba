namespace GreyBastion.Desktop;

/// <summary>A step that a play script can name.</summary>
/// <param name="Example">How it is written: its name and, after a colon, what it takes.</param>
/// <param name="Help">What it does.</param>
/// <param name="Run">Does it; called with what follows the colon.</param>
internal sealed record PlayStep(string Example, string Help, Action<World, string> Run)
{
    public string Name { get; } = Example.Split(':')[0];
}
