using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A floor that is drawn otherwise than it is walked on, such as stairs over a ramp. Feet are placed on what is drawn.</summary>
public interface IDrawnFloor
{
    /// <summary>The height of the drawn floor at a point of the world.</summary>
    float HeightAt(Vector3 point);
}
