/*
 * Holds two text tables that `MorphDataLibrary.ReadPresets` parses once into dictionaries, laying
 * each row over a neutral look. The numbered headings are the preset indices, and the first column
 * must hold names of `CharacterDNAType`. Column 2 also serves as the fallback for an unknown index
 * or gender.
 */
namespace GreyBastion.Domain;

/// <summary>Six body presets for each gender, from slim to heavy. Shapes without a row use the neutral value.</summary>
internal static class BodyPresets
{
    /// <summary>
    /// Used for gender 0. Reading down a column gives one body: preset 3 has `Arm_Width` 0.7 and
    /// `Upper_Weight` 1.
    /// </summary>
    public const string Male = """
        shape           0      1     2      3     4      5
        Arm_Width       0.2    0.3   0.5    0.7   0.75   1
        Breast_Size     0.25   0.5   0.5    0.5   0.5    0.5
        Feet_Size       0.4    0.4   0.4    0.45  0.5    0.5
        Forearm_Width   0.3    0.4   0.5    0.6   0.75   1
        Lower_Muscle    0.2    0.3   0.4    0.5   0.55   0.6
        Lower_Weight    0.25   0.35  0.5    0.6   0.75   1
        Neck_Thickness  0.25   0.35  0.5    0.5   0.75   1
        Other_Belly     0.2    0.3   0.4    0.5   0.4    0.5
        Other_Height    0.625  0.63  0.635  0.64  0.645  0.65
        Other_Waist     0.25   0.35  0.5    0.5   0.75   1
        Upper_Weight    0.25   0.35  0.5    1     1      1
        """;

    /// <summary>
    /// Used for every gender but 0; values other than 0 and 1 get only column 2.
    /// </summary>
    public const string Female = """
        shape           0      1     2      3     4      5
        Arm_Width       0.25   0.4   0.5    0.7   0.75   1
        Breast_Size     0.25   0.5   0.5    0.5   0.5    1
        Feet_Size       0.4    0.4   0.4    0.4   0.5    0.5
        Forearm_Width   0.25   0.4   0.5    0.6   0.75   1
        Lower_Muscle    0.2    0.25  0.3    0.4   0.5    0.6
        Lower_Weight    0.2    0.25  0.3    0.4   0.5    0.6
        Neck_Thickness  0.25   0.35  0.5    0.5   0.75   1
        Other_Belly     0.25   0     0.5    0.5   0.4    0.5
        Other_Height    0.625  0.63  0.635  0.64  0.645  0.65
        Other_Waist     0.25   0.35  0.5    0.5   0.75   1
        Upper_Weight    0.25   0.35  0.5    1     1      1
        """;
}
