namespace GreyBastion.Tests;

/// <summary>Scripted random numbers. One roll too many, or one outside its bounds, fails the test.</summary>
internal sealed class ScriptedRandom(params int[] rolls) : IRandom
{
    private int next;

    public int Left => rolls.Length - next;

    public int Range(int low, int high)
    {
        Assert.True(Left > 0, $"Nobody expected a roll from {low} to {high}.");
        var roll = rolls[next++];
        Assert.InRange(roll, low, high - 1);
        return roll;
    }

    public float Range(float low, float high) => Range((int)low, (int)high + 1);
}
