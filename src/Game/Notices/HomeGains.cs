namespace GreyBastion.Game;

/// <summary>Counts up at home what missions have paid that showed no result page, such as contracts.</summary>
public sealed class HomeGains
{
    private static readonly WorldLocal<HomeGains> current = new(static () => new HomeGains());

    private double coins,
        experience;

    /// <summary>Adds the pay of a mission, which the profile has already received.</summary>
    public static void Add(double coins, double experience)
    {
        current.Value.coins += coins;
        current.Value.experience += experience;
    }

    /// <summary>Shows the sums, once.</summary>
    public static void Show()
    {
        var gains = current.Value;
        if (gains.coins > 0)
            UINoticeManager.instance.AddNotice(GameValueType.Coin, gains.coins);
        if (gains.experience > 0)
            UINoticeManager.instance.AddNotice(GameValueType.CurryExperience, gains.experience);
        (gains.coins, gains.experience) = (0, 0);
    }
}
