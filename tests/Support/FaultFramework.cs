using System.Reflection;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace GreyBastion.Tests;

/// <summary>Fails the run, instead of some test, for faults that came after their own test had ended.</summary>
public sealed class FaultFramework(IMessageSink sink) : XunitTestFramework(sink)
{
    protected override ITestFrameworkExecutor CreateExecutor(AssemblyName assemblyName) =>
        new Executor(assemblyName, SourceInformationProvider, DiagnosticMessageSink);

    private sealed class Executor(AssemblyName assembly, ISourceInformationProvider source, IMessageSink sink)
        : XunitTestFrameworkExecutor(assembly, source, sink)
    {
        protected override async void RunTestCases(
            IEnumerable<IXunitTestCase> cases,
            IMessageSink results,
            ITestFrameworkExecutionOptions options
        )
        {
            using var run = new Run(TestAssembly, cases, DiagnosticMessageSink, results, options);
            await run.RunAsync();
        }
    }

    private sealed class Run(
        ITestAssembly assembly,
        IEnumerable<IXunitTestCase> cases,
        IMessageSink sink,
        IMessageSink results,
        ITestFrameworkExecutionOptions options
    ) : XunitTestAssemblyRunner(assembly, cases, sink, results, options)
    {
        protected override Task BeforeTestAssemblyFinishedAsync()
        {
            // Of a clean-up failure, the console shows only the exception's type.
            if (Faults.Late is { Length: > 0 } late)
                ExecutionMessageSink.OnMessage(new TestAssemblyCleanupFailure(TestCases, TestAssembly, [late], [""], [""], [-1]));
            return base.BeforeTestAssemblyFinishedAsync();
        }
    }
}
