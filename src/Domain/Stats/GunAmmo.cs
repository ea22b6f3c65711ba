namespace GreyBastion.Domain;

/// <summary>The bullets of one gun kind: those loaded, and those in reserve.</summary>
public sealed class GunAmmo
{
    public int maxMagazineAmmoCap;
    public int currentMagazineAmmo;
    public int maxAmmoCap;
    public int currentAmmo;

    /// <summary>A full load and a full reserve.</summary>
    public void Refill(int load, int reserve) =>
        (currentAmmo, maxAmmoCap, currentMagazineAmmo, maxMagazineAmmoCap) = (load, load, reserve, reserve);

    /// <summary>Moves what is missing from the reserve into the gun, as far as it goes.</summary>
    public void Reload()
    {
        var moved = Math.Clamp(maxAmmoCap - currentAmmo, 0, currentMagazineAmmo);
        currentAmmo += moved;
        currentMagazineAmmo -= moved;
    }
}
