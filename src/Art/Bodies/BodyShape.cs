namespace GreyBastion.Art;

/// <summary>The shapes of a human body that a look can change, by the numbers under which looks are saved.</summary>
public enum BodyShape
{
    ArmLength = 1, ArmWidth, BreastSize, CheekPosition, CheekSize, ChinPosition, ChinPronounced, ChinSize,
    EarsPosition, EarsRotation, EarsSize, EyeRotation, EyeSize, FeetSize, ForearmLength, ForearmWidth,
    ForeheadPosition, ForeheadSize, GluteusSize, HandsSize, HeadSize, HeadWidth, JawsPosition, JawsSize,
    LegSeparation, LegsSize, LipsSize, LowCheekPosition, LowCheekPronounced, LowerMuscle, LowerWeight,
    MandibleSize, MouthSize, NeckThickness, NoseCurve, NoseFlatten, NoseInclination, NosePosition,
    NosePronounced, NoseSize, NoseWidth, Belly, Height, Waist, UpperMuscle, UpperWeight,
}
