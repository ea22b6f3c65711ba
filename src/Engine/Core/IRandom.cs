namespace GreyBastion.Engine;

/// <summary>A source of random numbers. Tests pass scripted rolls; many rules depend on the number and order of rolls.</summary>
public interface IRandom
{
    /// <summary>
    /// A whole number from <paramref name="low"/> up to, but not including, <paramref name="high"/>; <paramref name="low"/> when the bounds
    /// are equal or reversed.
    /// </summary>
    int Range(int low, int high);

    /// <summary>A number between the bounds, both included.</summary>
    float Range(float low, float high);
}
