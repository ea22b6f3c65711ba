namespace GreyBastion.Domain;

/// <summary>The progress of one story.</summary>
public sealed class GameStoryProgress : AbstractContent
{
    public int gameStoryStep;
    public int gameStoryStatus;
}
