namespace GreyBastion.Domain;

/// <summary>Energy regeneration. Nothing ticks: code that needs the value brings it up to date first.</summary>
public static class EnergyManager
{
    /// <summary>Seconds per energy point.</summary>
    public const int PLAYERENERGYRESTORESECOND = 600;

    /// <summary>The time until the next point; null at full energy.</summary>
    public static TimeSpan? TimeToNextPoint(UserProfile profile) =>
        profile.playerEnergy < profile.getPlayerEnergyMax()
            ? new DateTime(profile.lastEnergyRechargeTime).AddSeconds(PLAYERENERGYRESTORESECOND) - Clock.UtcNow
            : null;

    /// <summary>Adds energy up to the cap. Energy above the cap is kept.</summary>
    public static void Refill(UserProfile profile, int amount)
    {
        RestoreProfileEnergy(profile);
        profile.playerEnergy = Math.Max(profile.playerEnergy, Math.Min(profile.playerEnergy + amount, profile.getPlayerEnergyMax()));
    }

    /// <summary>Adds the energy regenerated since the last update. A partial period carries over; energy above the cap is kept.</summary>
    public static void RestoreProfileEnergy(UserProfile profile)
    {
        var now = Clock.UtcNow.Ticks;
        // A time in the future comes from a clock that was ahead, and would stop regeneration until that date.
        profile.lastEnergyRechargeTime = Math.Min(profile.lastEnergyRechargeTime, now);
        var cap = profile.getPlayerEnergyMax();
        if (profile.playerEnergy < cap)
        {
            var (points, remainder) = Math.DivRem(
                now - profile.lastEnergyRechargeTime,
                PLAYERENERGYRESTORESECOND * TimeSpan.TicksPerSecond
            );
            if (points < 1)
                return;
            profile.playerEnergy = (int)Math.Min(profile.playerEnergy + points, cap);
            if (profile.playerEnergy < cap)
                now -= remainder;
        }
        profile.lastEnergyRechargeTime = now;
    }
}
