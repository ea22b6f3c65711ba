namespace GreyBastion.Domain;

/// <summary>What the floors of the tower are known for, mission by mission.</summary>
internal static class FloorLootRows
{
    /// <summary>The rare find of each mission. The floors above the fifteenth, not yet open, repeat those ten below.</summary>
    public const string Rare = """
        floor  1      2      3      4      5
        1      11351  12003  14002  12002  14005
        2      12001  14003  14006  11251  11052
        3      19005  14006  19020  11051  11151
        4      11551  19005  11201  11001  11202
        5      11052  19005  11102  14004  14020
        6      14022  11301  19006  11202  11054
        7      11152  12013  14010  19010  11104
        8      11007  12015  14011  19013  14014
        9      11453  12012  14013  19014  11153
        10..15 11204  12009  14008  19009  11254
        """;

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

    /// <summary>What the three boxes of a floor are stocked from; the floors from 101 on are those in the dark.</summary>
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
