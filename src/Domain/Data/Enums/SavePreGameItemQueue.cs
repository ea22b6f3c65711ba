namespace GreyBastion.Domain;

/// <summary>The timed fuse queues, one for each kind of gear.</summary>
public enum SavePreGameItemQueue
{
    Weapon = 0,
    Equip = 1,
    Accessory = 2,
}
