namespace GreyBastion.Game;

/// <summary>What an enemy does at the moment at which his clip fires.</summary>
public abstract record Shot
{
    /// <summary>How hard the player's view shakes.</summary>
    public float Shake { get; init; }

    /// <summary>Whether it is only fired at somebody.</summary>
    public bool NeedsTarget { get; init; }

    /// <summary>Fires it.</summary>
    public void Fire(Launch launch)
    {
        if (launch.IsOver || NeedsTarget && launch.Target == null)
            return;
        if (Shake > 0)
            v3rdPersonCamera.instance?.ShakeCamera(Shake);
        Go(launch);
    }

    /// <summary>Does what it does.</summary>
    protected abstract void Go(Launch launch);
}
