namespace GreyBastion.Fight;

/// <summary>A prop that any hit breaks, such as a crate or a barrel. Its object is tagged "BreakableItem".</summary>
public interface IBreakable
{
    /// <summary>Whether it is broken already.</summary>
    bool isBroken { get; }

    /// <summary>Breaks it; a second time does nothing.</summary>
    void BreakItem(float damage);
}
