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

    /// <summary>The pool of a floor's three reward boxes; floors from 101 on are the dark floors.</summary>
    public const string Boxes = """
        floor     first  second  third  fourth  fifth
        1..2      9091   9095    9911   9921    9092
        3         9092   9096    9911   9921    9093
        4..7      9092   9096    9912   9922    9921
        8..10     9092   9097    9913   9923    9922
        11        9093   9097    9913   9923    9922
        12..15    9093   9097    9914   9924    9923
        101..102  9091   9095    9911   9921    9093
        103..104  9092   9096    9912   9922    9093
        105..107  9092   9096    9913   9923    9093
        108..115  9092   9096    9914   9924    9093
        """;
}
