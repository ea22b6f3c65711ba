namespace GreyBastion.Domain;

/// <summary>Text ids of Cutscenes.txt.</summary>
public static class CutsceneTexts
{
    public const int Skip = 5025001;
}
