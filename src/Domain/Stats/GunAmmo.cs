namespace GreyBastion.Domain;

/// <summary>The bullets of one gun kind: those loaded, and those in reserve.</summary>
public sealed class GunAmmo
{
    public int maxMagazineAmmoCap;
    public int currentMagazineAmmo;
    public int maxAmmoCap;
    public int currentAmmo;

    /// <summary>How many of the reserve are bought rounds, which are still in the bag.</summary>
    public int boughtReserve;

    /// <summary>A full load and a full reserve.</summary>
    public void Refill(int load, int reserve)
    {
        currentAmmo = load;
        maxAmmoCap = load;
        currentMagazineAmmo = reserve;
        maxMagazineAmmoCap = reserve;
        boughtReserve = 0;
    }

    /// <summary>Moves what is missing from the reserve into the gun, as far as it goes.</summary>
    public void Reload()
    {
        var moved = Math.Clamp(maxAmmoCap - currentAmmo, 0, currentMagazineAmmo);
        currentAmmo += moved;
        currentMagazineAmmo -= moved;
    }
}
