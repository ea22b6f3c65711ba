using System.Reflection;
using Xunit.Sdk;

namespace GreyBastion.Tests;

/// <summary>Fails a test during which the game logged a fault that the test did not expect.</summary>
[AttributeUsage(AttributeTargets.Assembly)]
internal sealed class FailOnFaultAttribute : BeforeAfterTestAttribute
{
    public override void Before(MethodInfo methodUnderTest) => Faults.BeginTest(methodUnderTest);

    public override void After(MethodInfo methodUnderTest) => Faults.EndTest();
}
