namespace GreyBastion.Domain;

public sealed partial class UserProfile
{
    /// <summary>The energy regeneration cap; 50% higher while the VIP card is active.</summary>
    public int getPlayerEnergyMax() => CorvinUtils.CheckVipCar(this) ? (int)(playerEnergyMax * 1.5f) : playerEnergyMax;

    /// <summary>Sets the stored energy cap.</summary>
    public void setPlayerEnergyMax(int value) => playerEnergyMax = value;

    /// <summary>Raises the energy cap, unless it is higher already.</summary>
    public void RaisePlayerEnergyMax(int value) => playerEnergyMax = Math.Max(playerEnergyMax, value);

    /// <summary>PvP points held.</summary>
    public int getUserPvpPoint() => userPvpPoint;

    /// <summary>Sets the PvP points held.</summary>
    public void setPvpCash(int amount) => userPvpPoint = amount;

    /// <summary>Adds PvP points; the total may go below 0 and above the limit.</summary>
    public void AddPvpCash(int amount) => userPvpPoint += amount;

    /// <summary>When the ad skip ends.</summary>
    public DateTime getSkippedAdDateTime() => new(SkippedAdTime);
}
