using System.Runtime.CompilerServices;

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

    [Fact]
    public void What_no_scene_needs_any_more_is_let_go_and_made_again_later()
    {
        var made = 0;
        var prop = new Kept<object>(() => ++made);
        StayInUse(prop);
        Assert.Equal(1, made);
        PlayScenes();
        Assert.Equal(2, prop.Value);

        [MethodImpl(MethodImplOptions.NoInlining)]
        static void StayInUse(Kept<object> prop)
        {
            var used = prop.Value;
            PlayScenes();
            Assert.Same(used, prop.Value);
        }

        static void PlayScenes()
        {
            for (var scene = 0; scene < 50; scene++)
                Kept.BeginScene();
            GC.Collect();
        }
    }
}
