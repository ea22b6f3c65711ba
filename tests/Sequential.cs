namespace GreyBastion.Tests;

/// <summary>For tests that measure the whole process, such as its memory: no other test runs beside them.</summary>
[CollectionDefinition(nameof(Sequential), DisableParallelization = true)]
public sealed class Sequential;
