namespace GreyBastion.Ui;

/// <summary>How urgent a headline is.</summary>
public enum HeadlineRank
{
    /// <summary>Where the player is. It comes after all news.</summary>
    Place,

    /// <summary>It waits for its turn.</summary>
    News,

    /// <summary>It takes the place at once.</summary>
    Now,
}
