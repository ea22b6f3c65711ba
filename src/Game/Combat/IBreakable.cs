namespace GreyBastion.Game;

/// <summary>A thing of a room that any blow breaks: a crate, a barrel. It is a component of an object tagged "BreakableItem".</summary>
public interface IBreakable
{
    /// <summary>Whether it is broken already.</summary>
    bool isBroken { get; }

    /// <summary>Breaks it; a second time does nothing.</summary>
    void BreakItem(float damage);
}
