namespace GreyBastion.LocalServer;

/// <summary>The requests of the developer tools, which are refused while those are off.</summary>
internal static class DeveloperRules
{
    [Rule(ActionType.AddItem)]
    private static Reply AddItem(Request request) =>
        DeveloperTools.IsOn && request.Read<RewardsItemClass>() is { Value: > 0 } wanted && Exists(wanted.ID)
            ? Reply.With(wanted)
            : Refusal.Failed;

    [Rule(ActionType.RequestAddRealItemForTest)]
    private static Reply AddRealItem(Request request) =>
        DeveloperTools.IsOn && int.TryParse(request.Text(), out var id) && Exists(id)
            ? Reply.With(new ReturnString { s = $"{id}" })
            : Refusal.Failed;

    /// <summary>The request's check number is a checksum for a remote server, and permits nothing here.</summary>
    [Rule(ActionType.Admin_RequestAdminChangeSoul)]
    private static Reply ChangeSoul(Request request) => DeveloperTools.IsOn ? Reply.With(new ReturnString()) : Refusal.Failed;

    /// <summary>Answers with the ids that can't be given as loot.</summary>
    [Rule(ActionType.Admin_CheckAllLoot)]
    private static Reply CheckLoot(Request request) =>
        DeveloperTools.IsOn
            ? Reply.With(
                new ReturnString
                {
                    s = string.Join(
                        ',',
                        request
                            .Text()
                            .Split(',')
                            .Select(int.Parse)
                            .Where(static id => id > 0 && Tool_Balancing_Item.CheckIsWeaponOrEquipError(id))
                    ),
                }
            )
            : Refusal.Failed;

    private static bool Exists(int itemId) => StaticWeaponData.instance.GetItemById(itemId) != null;
}
