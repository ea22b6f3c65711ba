/*
 * Times two things one after the other: making the frames of the clips, then ticking a world that
 * holds nothing but animated fighters. The clips come first, so that making them doesn't count
 * towards the ticks.
 */
using System.Diagnostics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>Measures the animation cost of a crowd per tick, and the time to bake all clips.</summary>
public static class MotionBench
{
    private const int Fighters = 30,
        Ticks = 3000;

    /// <summary>Prints both measurements.</summary>
    public static void Run()
    {
        var watch = Stopwatch.StartNew();
        var clips = Motions.Names.SelectMany(static name => Motions.Machine(name)!.Clips).DistinctBy(static clip => clip.Name).ToArray();
        // Reading Frames is what makes a clip, so the value itself is dropped.
        foreach (var clip in clips)
            _ = clip.Frames;
        Console.WriteLine($"{clips.Length} clips made          {watch.Elapsed.TotalSeconds:0.0} s, beside the game");

        using var world = new World();
        var animators = Enumerable
            .Range(0, Fighters)
            .Select(static i => new Animator(Motions.Machine(i % 3 == 0 ? "MEnemy" : "Zombie")!))
            .ToArray();
        foreach (var (i, animator) in animators.Index())
            world.Add(new SceneObject("Fighter") { LocalPosition = new(i % 6 * 2, 0, i / 6 * 2), Components = [animator] });
        // These 400 ticks are two full rounds of the 200 in Tick, so every fighter has run, stood
        // and struck before the measurement, which then goes on at the same point of the round.
        for (var i = 0; i < 400; i++)
            Tick(i);
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        watch.Restart();
        for (var i = 0; i < Ticks; i++)
            Tick(i);
        var time = watch.Elapsed.TotalMicroseconds / Ticks;
        Console.WriteLine(
            $"{Fighters} animated fighters    {time:0} µs and {(GC.GetAllocatedBytesForCurrentThread() - bytes) / Ticks} bytes a tick"
        );

        void Tick(int number)
        {
            // Fighters are 7 ticks apart: number 10 strikes at tick 80, since 80 + 70 is 150, when
            // it no longer runs.
            for (var i = 0; i < animators.Length; i++)
            {
                animators[i].Set(Parameters.Run, (number + i * 7) % 200 < 120);
                animators[i].Set(Parameters.RunSpeed, 1);
                if ((number + i * 7) % 200 == 150)
                    animators[i].Fire(Parameters.Attack);
            }
            world.Tick();
        }
    }
}
