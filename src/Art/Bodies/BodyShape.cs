/*
 * Names the sliders that shape a body and face, which the recipes pair with values.
 */
namespace GreyBastion.Art;

/// <summary>The body and face sliders, numbered by their keys in a saved look.</summary>
public enum BodyShape
{
    /// <summary>
    /// Only ArmLength has a written number and the rest count up from it, so inserting or
    /// reordering names shifts saved keys.
    /// </summary>
    ArmLength = 1, ArmWidth, BreastSize, CheekPosition, CheekSize, ChinPosition, ChinPronounced, ChinSize,
    EarsPosition, EarsRotation, EarsSize, EyeRotation, EyeSize, FeetSize, ForearmLength, ForearmWidth,
    ForeheadPosition, ForeheadSize, GluteusSize, HandsSize, HeadSize, HeadWidth, JawsPosition, JawsSize,
    LegSeparation, LegsSize, LipsSize, LowCheekPosition, LowCheekPronounced, LowerMuscle, LowerWeight,
    MandibleSize, MouthSize, NeckThickness, NoseCurve, NoseFlatten, NoseInclination, NosePosition,
    NosePronounced, NoseSize, NoseWidth, Belly, Height, Waist, UpperMuscle, UpperWeight,
}
