namespace GreyBastion.Domain;

/// <summary>An accessory chip.</summary>
public sealed class GameChip : AbstractContent
{
    public int bagId;
    public int chipId;
    public int chipBaseImageId;
    public int chipDecoId;
    public int warriorId;
    public int warriorSlotId;
    public int profileInventoryId;
    public int chipRare;
    public int chipQuality;
    public WeaponType chipType;
    public Dictionary<EffectType, int> chipEffect = [];
    public int chipPurchaseCost;
}
