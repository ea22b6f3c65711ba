namespace GreyBastion.Game;

/// <summary>
/// A combat item that can be thrown: grenades, bottles, a folded turret. It is a component of an object below "Prefabs/Item/".
/// </summary>
public interface IThrowable
{
    /// <summary>Throws it.</summary>
    /// <param name="damage">The damage.</param>
    /// <param name="sender">Who threw it.</param>
    /// <param name="force">The throw force.</param>
    /// <param name="kind">The item's combat skill.</param>
    /// <param name="delay">The fuse in seconds.</param>
    /// <param name="disableTime">The lifetime in seconds.</param>
    void ThrowItem(int damage, DetectorHandler sender, Vector3 force, SkillTreeType kind, float delay, float disableTime);
}
