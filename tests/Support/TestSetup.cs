using System.Runtime.CompilerServices;
using GreyBastion.Desktop;
using GreyBastion.Tests;

[assembly: FailOnFault]
[assembly: TestFramework($"GreyBastion.Tests.{nameof(FaultFramework)}", "GreyBastion.Tests")]

namespace GreyBastion.Tests;

/// <summary>Installs the game before any test runs, and gives every world a repeatable clock and seed.</summary>
internal static class TestSetup
{
    [ModuleInitializer]
    internal static void Install()
    {
        GameSetup.Install();
        Debug.Faulted += Faults.Record;
        World.Created += static world =>
        {
            world.Time = new TestClock(world);
            SeededRandom.Shared.Seed(TestSeed.Of(1));
        };
    }
}
