namespace GreyBastion.Domain;

/// <summary>A request of one number, such as the mission whose battle count is reset.</summary>
public sealed class SendEquipEmojiData
{
    public int num;
}
