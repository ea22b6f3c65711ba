namespace GreyBastion.Domain;

/// <summary>The texts of the info centre.</summary>
public static class ContractTexts
{
    public const int Accepted = 1111;
    public const int RecommendedLevel = 7038;
    public const int Contracts = 5018501;
    public const int Accept = 5018502;
    public const int Reward = 5018503;
    public const int AllDone = 5018504;
    public const int Urgent = 5018505;
    public const int Report = 5018506;
    public const int TooManyQuests = 5018507;
    public const int Question = 5018508;
    public const int Declined = 900000;
    public const int Difficulty = 5018509;
    public const int RematchQuestion = 5018510;
    public const int HearMore = 5018511;
    public const int BeforeTape = 91000304;
    public const int AfterTape = 91000306;
}
