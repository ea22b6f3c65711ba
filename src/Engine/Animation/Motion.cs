namespace GreyBastion.Engine;

/// <summary>What a state plays: one clip, or several mixed by parameters.</summary>
public abstract class Motion
{
    /// <summary>All clips that may play, in order.</summary>
    public abstract IEnumerable<Clip> Clips { get; }

    /// <summary>The parameters it reads.</summary>
    public virtual IEnumerable<ParameterKey> Parameters => [];

    /// <summary>Adds the clips that play now, each with its share of the given weight.</summary>
    internal abstract void Mix(AnimatorParameters parameters, float weight, ref ClipMix mix);
}
