namespace GreyBastion.Tests;

public sealed class ResourceTests
{
    [Fact]
    public void A_missing_asset_is_null_and_logged_once()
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
