/*
 * Shows how a clip moves by placing one frozen body per frame in two rows before a single distant
 * camera. Draw resolves the body and the clip first and logs an error if either is unknown, so no
 * stage is opened in vain. It then poses each body through its own animator, runs the stage
 * briefly and saves the picture.
 */
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>Draws an animation clip as a sheet of frames: side view in the top row, front view in the bottom row.</summary>
internal static class ClipShot
{
    private const float CellWidth = 1.5f,
        CellHeight = 2.3f;
    private const int Cell = 240,
        Widest = 1920;

    public static void Draw(string[] names, string file, Options options)
    {
        // The last name is the clip; a body comes first only if there are at least two names.
        var name = names[^1];
        if (Resources.Load<Figure>(names.Length > 1 ? names[0] : "Prefabs/Enemy/10001") is not { } figure)
        {
            Debug.LogError($"Unknown body {names[0]}");
            return;
        }
        // One of these switches is enough to replace the loaded figure, and the parts not given
        // take the defaults below.
        if (options.Has("chest") || options.Has("legs") || options.Has("cloak"))
            figure = Figures.Of(
                new BodyRecipe
                {
                    Chest = options.Number("chest", 2),
                    Legs = options.Number("legs", 3),
                    Cloak = options.Number("cloak", 0),
                }
            );
        // The list of clips helps to correct a mistyped name.
        if (Find(name) is not { } clip)
        {
            Debug.LogError($"Unknown clip {name}. Available:");
            foreach (var one in Motions.Names)
                Debug.LogError($"{one}: {string.Join(", ", Motions.Machine(one)!.Clips.Select(static c => c.Name).Order())}");
            return;
        }
        Console.WriteLine(
            $"{clip.Name}: {clip.Length:0.##} s{(clip.Loops ? ", loops" : "")}; {string.Join(", ", clip.Events.Select(static e => $"{e.Key} at {e.At:0.##}"))}"
        );

        var frames = options.Number("frames", 8);
        // A window wider than the screen stays black, so many frames are drawn smaller.
        var cell = Math.Min(Cell, Widest / frames);
        // Eight frames give cells of 240 and a window of 1920 by 736, or 160 pixels per unit,
        // which fits two rows of 2.3. Sixteen frames halve the cells, giving 1920 by 368.
        using var host = Studio.Open(
            options,
            static () => World.Current.Add(new SceneObject("Light") { Components = [new Sky { Mood = TemplateShot.Light }] }),
            frames * cell,
            cell * 736 / Cell
        );
        var weapon = options.Has("weapon") ? Resources.Load<WeaponModel>("Prefabs/Weapon/" + options.Number("weapon", 11105)) : null;
        var state = new StateKey();
        var still = new StateMachine([new AnimationLayer("Body", new AnimationState(state, clip))]);
        // The first half of the bodies forms the upper row at heading 90, the second half the
        // lower row at 180.
        for (var i = 0; i < frames * 2; i++)
        {
            var body = PreviewObjects.Of(figure, still);
            // Centres the row on x 0: eight frames run from -5.25 to 5.25.
            body.LocalPosition = new((i % frames + 0.5f - frames / 2f) * CellWidth, i < frames ? CellHeight : 0, 0);
            body.Heading = i < frames ? 90 : 180;
            host.World.Add(body);
            if (weapon != null)
                PreviewObjects.Arm(body, figure, weapon);
            var animator = body.Get<Animator>()!;
            (animator.AppliesRootMotion, animator.Speed) = (false, 0);
            // A loop ends where it starts, so it is divided by the frame count: eight frames stop
            // at 7/8. Other clips are divided by 7, so the last frame shows the end, held just
            // inside by 0.999.
            animator.Play(state, 0, i % frames / (float)(clip.Loops ? frames : frames - 1) * 0.999f);
        }
        // The distance flattens the perspective, so bodies at the edge are seen from nearly the
        // same side as those in the middle.
        const float distance = 40;
        host.World.Add(
            new SceneObject("Camera")
            {
                LocalPosition = new(0, CellHeight - 0.06f, -distance),
                Components =
                [
                    new Camera
                    {
                        // Twice the angle whose tangent is 2.3 / 40, about 6.6 degrees, which
                        // takes in exactly both rows, 4.6 high.
                        FieldOfView = MathF.Atan(CellHeight / distance) * 360 / MathF.PI,
                        Near = 30,
                        Far = 50,
                        Background = TemplateShot.Backdrop,
                    },
                ],
            }
        );
        host.Run(2);
        host.Save(file);
    }

    /// <summary>
    /// "machine:clip" looks in that machine only; a name with no colon, or more than one, goes
    /// whole to Motions.Clip.
    /// </summary>
    private static Clip? Find(string name) =>
        name.Split(':') is [var machine, var clip] ? Motions.Machine(machine)?.Clip(clip) : Motions.Clip(name);
}
