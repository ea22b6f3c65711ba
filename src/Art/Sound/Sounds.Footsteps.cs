/*
 * Yields the footstep recipes that Sounds joins into its table: three gaits for each FloorMaterial
 * value, then the steps that sound alike on every floor.
 */
namespace GreyBastion.Art;

/// <content>Footsteps, cloth and armour.</content>
public static partial class Sounds
{
    private static IEnumerable<SoundRecipe> FootstepSounds()
    {
        foreach (var ground in Enum.GetValues<FloorMaterial>())
        {
            // Find lets n run from 1 to 4, so Walk passes 1 to 4, Run 5 to 8 and Sprint 9 to 12,
            // and no gait reuses another's number. Renaming an enum member renames its sounds.
            yield return new($"Step/{ground}_Walk_", 4, n => FootstepSynth.Boot(ground, 0, n).Level(0.32f));
            yield return new($"Step/{ground}_Run_", 4, n => FootstepSynth.Boot(ground, 0.5f, n + 4).Level(0.45f));
            yield return new($"Step/{ground}_Sprint_", 4, n => FootstepSynth.Boot(ground, 1, n + 8).Level(0.55f));
        }
        yield return new("Step/Rattle_", 4, static n => FootstepSynth.Rattle(n).Level(0.16f));
        yield return new("Step/Bare_", 4, static n => FootstepSynth.Bare(n).Level(0.35f));
        yield return new("Step/Drag_", 4, static n => FootstepSynth.Drag(n).Level(0.28f));
        yield return new("Step/Thud_", 3, static n => FootstepSynth.Thud(n).Level(0.9f));
        yield return new("Step/Stomp_", 3, static n => FootstepSynth.Stomp(n).Level(0.8f));
        yield return new("Step/Land_", 2, static n => FootstepSynth.Land(n).Level(0.6f));
        yield return new("Roll_", 2, static n => FootstepSynth.Roll(n).Level(0.6f));
    }
}
