namespace GreyBastion.Engine;

/// <summary>What time did to a piece of a room, each from 0 to 1: dirt, worn edges, wet patches; and the grid of joints of its floor in metres, 0 for none.</summary>
public readonly record struct Weathering(float Dirt, float Wear, float Wet, float Joints = 0)
{
    /// <summary>The usual amounts.</summary>
    public static readonly Weathering None = default, Indoors = new(0.6f, 0.5f, 0.15f);
}
