namespace GreyBastion.Domain;

/// <summary>The first lines of the story's talks in the basement.</summary>
public static class StoryTexts
{
    public const int Welcome = 5022101;
    public const int SeeSmith = 83181;
    public const int TakeGatehouse = 83186;
    public const int BeatGatekeeper = 5022111;
    public const int OtherClimbers = 60132;
    public const int FirstContract = 83260;
    public const int FirstCard = 5022121;
    public const int MeetTrainer = 83151;
    public const int AfterFirstLesson = 83153;
}
