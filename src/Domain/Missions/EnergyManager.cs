namespace GreyBastion.Domain;

/// <summary>The player's energy comes back by itself. Nothing ticks for that: whoever needs the number brings it up to date.</summary>
public static class EnergyManager
{
    /// <summary>Seconds to a point of energy.</summary>
    public const int PLAYERENERGYRESTORESECOND = 600;

    /// <summary>Adds what has come back since the last time. The begun period is not lost; energy above the maximum is kept.</summary>
    public static void RestoreProfileEnergy(UserProfile profile)
    {
        var now = DateTime.UtcNow.Ticks;
        var most = profile.getPlayerEnergyMax();
        if (profile.playerEnergy < most)
        {
            var (points, begun) = Math.DivRem(now - profile.lastEnergyRechargeTime, PLAYERENERGYRESTORESECOND * TimeSpan.TicksPerSecond);
            if (points < 1)
                return;
            profile.playerEnergy = (int)Math.Min(profile.playerEnergy + points, most);
            if (profile.playerEnergy < most)
                now -= begun;
        }
        profile.lastEnergyRechargeTime = now;
    }
}
