namespace GreyBastion.Domain;

/// <summary>The reply to an exchange in the event shop.</summary>
public sealed class SendPVPShopClass
{
    public GameItem? gameItem;
    public GameWeapon? gameWeapon;
    public GameEquip? gameEquip;
    public int num1;
    public int num2;
    public int num3;
    public int num4;
    public int num5;
}
