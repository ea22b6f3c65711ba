namespace GreyBastion.Fight;

/// <summary>A shot from one or more muzzles.</summary>
public abstract record MuzzleShot : Shot
{
    /// <summary>The muzzles that fire, in order; the slot's own by default.</summary>
    public int[]? Muzzles { get; init; }

    /// <inheritdoc/>
    protected sealed override void Execute(ShotContext context)
    {
        if (Muzzles == null)
            FireFrom(context, context.Muzzle);
        foreach (var number in Muzzles ?? [])
            if (context.MuzzleAt(number) is { } muzzle)
                FireFrom(context, muzzle);
    }

    /// <summary>Spawns the projectiles of one muzzle.</summary>
    protected abstract void FireFrom(ShotContext context, in Muzzle muzzle);
}
