using System.Runtime.InteropServices;

namespace GreyBastion.Desktop;

/// <summary>Ends the game properly when the system shuts down, the terminal closes or somebody presses Ctrl+C.</summary>
internal sealed class EndSignals(World world) : IDisposable
{
    private readonly PosixSignalRegistration[] registrations =
    [
        .. new[] { PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP }.Select(signal =>
            PosixSignalRegistration.Create(
                signal,
                context =>
                {
                    context.Cancel = true;
                    world.Post(world.Quit);
                }
            )
        ),
    ];

    public void Dispose() => Array.ForEach(registrations, static registration => registration.Dispose());
}
