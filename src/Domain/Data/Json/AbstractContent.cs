namespace GreyBastion.Domain;

/// <summary>Base of the records that are saved and sent.</summary>
public abstract class AbstractContent
{
    /// <summary>
    /// Takes over another record of the same class; anything else changes nothing. Collections gain the other's entries,
    /// records inside them being duplicated; single records and plain ones are shared.
    /// </summary>
    public virtual void copyFrom(AbstractContent? source)
    {
        if (GetType().IsInstanceOfType(source))
            RecordFields.Of(GetType()).Copy(source!, this);
    }
}
