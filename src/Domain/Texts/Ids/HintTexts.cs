namespace GreyBastion.Domain;

/// <summary>Text ids of Hints.txt: tutorial hints and directions.</summary>
public static class HintTexts
{
    public const int TakeTheLift = 60140;
    public const int TalkToGuide = 83092;
    public const int FloorIsOurs = 83273;
    public const int AttacksCostAp = 220038;
}
