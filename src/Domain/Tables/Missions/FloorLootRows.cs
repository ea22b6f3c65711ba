namespace GreyBastion.Domain;

/// <summary>The featured loot of each mission.</summary>
internal static class FloorLootRows
{
    /// <summary>What the first three-star victory pays: gems where the number is negative, else an item.</summary>
    public const string ThreeStars = """
        floor  1      2      3      4      5      6      7      8
        1      -5     -5     -5     -5     -10
        2      9002   -5     9004   -5     -10
        3      9003   -5     9002   -5     -10
        4      9005   -5     9003   9002   -10
        5      9003   -5     9002   9004   -10
        6      9005   9003   -10    9002   -10
        7      9002   -5     9003   -5     -10
        8      9004   -5     9005   -5     -10
        9      9003   -5     9002   -5     9002   -5     -10
        10     9003   -5     9005   -5     9003   -5     9002   -10
        11     9002   -5     9003   9004   -5     9005   -10
        12     9002   -5     -5     9002   -5     9003   -10    9003
        13     9004   -5     9005   -5     9003   -10
        14     9002   -5     9002   -5     9003   -5     9004   -10
        15     9005   -5     9003   -5     9002   -5     9002   -10
        16     9003   -5     9003   -5     9004   -5     9005   -10
        17     9003   9002   -5     9002   9003   -5     9004   -10
        18     9005   -5     9003   -5     9002   -5     9002   -10
        19     9003   -5     9004   -5     9005   -5     9003   -10
        20     9002   -5     9002   -5     9003   -5     9004   -10
        """;
}
