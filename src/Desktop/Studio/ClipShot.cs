using System.Numerics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>A clip as a sheet of frames, from the side above and from the front below.</summary>
internal static class ClipShot
{
    private const float Wide = 1.9f, High = 2.5f;

    public static void Draw(string name, string file, Options options)
    {
        ReadOnlySpan<string> asked = name.Split(':');
        var clip = asked is [var machine, var ofMachine] ? Motions.Machine(machine)?.Clip(ofMachine) : Motions.Clip(name);
        if (clip == null)
        {
            Debug.LogError($"There is no clip {name}. There are:");
            foreach (var one in Motions.Names)
                Debug.LogError($"{one}: {string.Join(", ", Motions.Machine(one)!.Clips.Select(c => c.Name).Order())}");
            return;
        }
        Console.WriteLine($"{clip.Name}: {clip.Length:0.##} s{(clip.Loops ? ", loops" : "")}; {string.Join(", ", clip.Events.Select(e => e.ToString()))}");

        var frames = options.Number("frames", 8);
        using var host = Studio.Open(options, () => World.Current.Add(new SceneObject("Light") { Components = [new Sky { Mood = TemplateShot.Light }] }), frames * 220, 580);
        var figure = Resources.Load<Figure>(options.Text("body", "Prefabs/Enemy/10001"))!;
        var weapon = options.Has("weapon") ? Resources.Load<WeaponModel>("Prefabs/Weapon/" + options.Number("weapon", 11105)) : null;
        var still = new StateMachine([new AnimationLayer("Body", new AnimationState("Clip", clip))]);
        for (var i = 0; i < frames * 2; i++)
        {
            var body = Things.Of(figure, still);
            body.LocalPosition = new((i % frames + 0.5f - frames / 2f) * Wide, i < frames ? High : 0, 0);
            body.Heading = i < frames ? 90 : 180;
            host.World.Add(body);
            if (weapon != null)
                Things.Arm(body, figure, weapon);
            var animator = body.Get<Animator>()!;
            (animator.MovesOwner, animator.Speed) = (false, 0);
            animator.Play("Clip", 0, i % frames / (float)(clip.Loops ? frames : frames - 1) * 0.999f);
        }
        var distance = 40f;
        host.World.Add(new SceneObject("Camera")
        {
            LocalPosition = new(0, High - 0.12f, -distance),
            Components = [new Camera { FieldOfView = MathF.Atan(High / distance) * 360 / MathF.PI, Near = 30, Far = 50, Background = TemplateShot.Backdrop }],
        });
        host.Run(2);
        host.Save(file);
    }
}
