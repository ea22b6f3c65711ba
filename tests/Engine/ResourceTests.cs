namespace GreyBastion.Tests;

public sealed class ResourceTests
{
    [Fact]
    public void What_is_missing_gives_none_and_one_line_in_the_log()
    {
        using var world = new World();
        Resources.Provide("Pantry/", static name => name == "bread" ? "a loaf" : null);
        Assert.Equal("a loaf", Resources.Load<string>(@"PANTRY\Bread"));
        Assert.False(Resources.Exists<string>("Pantry/Milk"));
        Assert.Null(Resources.Load<string>("Pantry/Cake"));
        Assert.Null(Resources.Load<string>("Pantry/Cake"));
        Assert.Contains("pantry/cake", Assert.Single(Debug.Lines));
    }
}
