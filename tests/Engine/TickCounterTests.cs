using System.Numerics;

namespace GreyBastion.Tests;

public sealed class TickCounterTests
{
    /// <summary>A screen whose frames are read up to 4 ms late must look as if they were read on time, even after the game hung.</summary>
    [Theory]
    [InlineData(60, 1)]
    [InlineData(59.94, 1)]
    [InlineData(30, 2)]
    public void Everything_moves_evenly_with_the_screen(double refreshRate, int ticksEach)
    {
        var (counter, random, last) = (new TickCounter(), new Random(1), 0.0);
        for (var frame = 1; frame < 2000; frame++)
        {
            var before = counter.Fraction;
            var now = (frame + (frame > 500 ? 20 : 0)) / refreshRate + 0.004 * Math.Pow(random.NextDouble(), 3);
            var ticks = counter.Advance(now - last);
            last = now;

            if (frame is > 100 and not (>= 500 and < 600))
                Assert.Equal((ticksEach, before), (ticks, counter.Fraction));
        }
    }

    [Theory]
    [InlineData(75)]
    [InlineData(144)]
    [InlineData(45)]
    public void Other_screens_follow_the_clock(double refreshRate)
    {
        var (counter, ticks) = (new TickCounter(), 0);
        for (var frame = 0; frame < 10 * refreshRate; frame++)
            ticks += counter.Advance(1 / refreshRate);

        Assert.InRange(ticks, 599, 601);
    }

    [Fact]
    public void Ticks_of_one_frame_share_the_way_of_the_mouse()
    {
        using var world = new World();
        world.Input.SlidePointer(new(9, 0));
        world.Input.TicksToShare = 3;

        for (var tick = 0; tick < 3; tick++)
        {
            world.Tick();
            Assert.Equal(new Vector2(3, 0), world.Input.PointerMove);
        }
        world.Tick();
        Assert.Equal(Vector2.Zero, world.Input.PointerMove);
    }
}
