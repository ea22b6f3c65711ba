/*
 * Lists four enemy templates for each of floors 1 to 15 as a text table, one line a floor, which
 * has to be parsed before use.
 */
namespace GreyBastion.Domain;

/// <summary>The enemy templates of each tower floor besides its raiders. The dark floors use the same.</summary>
internal static class FloorRosterRows
{
    /// <summary>
    /// The range of an id matters: used as a model id, 30001 gives the zombie role in
    /// StaticEnemyData and 20016 the mini-boss role. Floor 3's newcomer, 20006, falls in the
    /// mini-boss range too.
    /// </summary>
    public const string Sheet = """
        floor  newcomer  regular  another  miniBoss
        1      30001     30002    30001    20016
        2      31001     30001    30002    20024
        3      20006     30003    30001    20032
        4      20004     20014    30002    20001
        5      10002     30010    30010    20031
        6      31002     30003    30002    20108
        7      30007     30011    31001    20111
        8      30008     30003    30004    20020
        9      30005     30012    10002    20112
        10     20012     20013    30006    20011
        11     20032     30011    31001    20033
        12     30013     30014    20014    20008
        13     20005     30010    10002    20003
        14     30009     20014    30004    20007
        15     20123     30012    30006    20114
        """;
}
