using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The icons of the kinds of value in notices.</summary>
internal static class ValueIcons
{
    /// <summary>Shows a kind's icon in an image; items and emotes use the icon of their id.</summary>
    public static void Show(Image image, GameValueType type, int id)
    {
        image.Picture = type switch
        {
            GameValueType.GameItem => InterfaceManager.GetSpriteDirectly(id),
            GameValueType.Emoji when id > 0 => InterfaceManager.GetEmojiSpriteDirectly(id),
            GameValueType.PVPPoint => InterfaceManager.GetSpriteDirectly(StaticWeaponData.PVPPOINT_ITEMID),
            GameValueType.Experience or GameValueType.CurryExperience => InterfaceManager.GetSpriteDirectly(StaticWeaponData.EXP_ITEMID),
            _ => InterfaceManager.getGameValueIcon(type),
        };
        image.Icon = type switch
        {
            GameValueType.CurrySoul => Icons.Soul,
            GameValueType.Emoji => Icons.Person,
            GameValueType.Card or GameValueType.CardPiece => Icons.Ticket,
            _ => Icons.Sword,
        };
        image.Tint = image.Picture == null ? Style.Accent : Colour.White;
    }
}
