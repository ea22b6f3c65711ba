namespace GreyBastion.Domain;

/// <summary>Base of the records that are saved and sent.</summary>
public abstract class AbstractContent
{
    /// <summary>
    /// Copies a record of the same class and ignores anything else. Collections gain the source's entries, with the records in them cloned;
    /// other values are shared.
    /// </summary>
    public virtual void copyFrom(AbstractContent? source)
    {
        if (GetType().IsInstanceOfType(source))
            RecordFields.Of(GetType()).Copy(source!, this);
    }
}
