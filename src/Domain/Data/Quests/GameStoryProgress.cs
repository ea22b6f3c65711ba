namespace GreyBastion.Domain;

/// <summary>How far one story was told.</summary>
public sealed class GameStoryProgress : AbstractContent
{
    public int gameStoryStep;
    public int gameStoryStatus;
}
