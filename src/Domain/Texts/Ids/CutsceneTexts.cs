namespace GreyBastion.Domain;

/// <summary>Text ids of Cutscenes.txt.</summary>
public static class CutsceneTexts
{
    public const int Skip = 5025001;
    public const int Unknown = 5022471;
    public const int Roof = 5022481;
}
