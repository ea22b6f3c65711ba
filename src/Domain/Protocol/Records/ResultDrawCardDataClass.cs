/*
 * Carries a card draw's outcome; both collections start empty, so a fresh instance can be
 * enumerated without null checks.
 */
namespace GreyBastion.Domain;

/// <summary>The reply to a card draw.</summary>
public sealed class ResultDrawCardDataClass
{
    public int result;
    public double profileGem;
    public double profileCoin;
    public List<QP_CardData> drawResults = [];
    public Dictionary<int, QP_CardData> changedCards = [];
    public long freeGetCardTime;
    public int ticketCarry;
}
