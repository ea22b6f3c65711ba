/*
 * Yields the recipes for footfalls lazily, as the caller enumerates them: first three gaits for
 * each Ground value, then the steps that depend on no ground.
 */
namespace GreyBastion.Art;

/// <content>Steps, and what clothes and armour say to them.</content>
public static partial class Sounds
{
    private static IEnumerable<Family> Feet()
    {
        foreach (var ground in Enum.GetValues<Ground>())
        {
            // The lambda captures ground, a fresh variable in each pass, so a recipe run later
            // keeps its own. The enum member's name becomes part of the sound's name.
            yield return new($"Step/{ground}_Walk_", 4, n => Steps.Boot(ground, 0, n).Level(0.32f));
            yield return new($"Step/{ground}_Run_", 4, n => Steps.Boot(ground, 0.5f, n + 4).Level(0.45f));
            yield return new($"Step/{ground}_Sprint_", 4, n => Steps.Boot(ground, 1, n + 8).Level(0.55f));
        }
        yield return new("Step/Rattle_", 4, static n => Steps.Rattle(n).Level(0.16f));
        yield return new("Step/Bare_", 4, static n => Steps.Bare(n).Level(0.35f));
        yield return new("Step/Drag_", 4, static n => Steps.Drag(n).Level(0.28f));
        yield return new("Step/Thud_", 3, static n => Steps.Thud(n).Level(0.9f));
        yield return new("Step/Stomp_", 3, static n => Steps.Stomp(n).Level(0.8f));
        yield return new("Step/Land_", 2, static n => Steps.Land(n).Level(0.6f));
        yield return new("Roll_", 2, static n => Steps.Roll(n).Level(0.6f));
    }
}
