namespace GreyBastion.Game;

/// <summary>A combat item that can be thrown: grenades, bottles, a folded turret. It is a component of an object below "Prefabs/Item/".</summary>
public interface IThrowable
{
    /// <summary>Throws it.</summary>
    /// <param name="damage">What it does.</param>
    /// <param name="sender">Who threw it.</param>
    /// <param name="force">How hard and whereto.</param>
    /// <param name="kind">What it is.</param>
    /// <param name="delay">Seconds until it works.</param>
    /// <param name="disableTime">Seconds until it is gone.</param>
    void ThrowItem(int damage, DetectorHandler sender, Vector3 force, SkillTreeType kind, float delay, float disableTime);
}
