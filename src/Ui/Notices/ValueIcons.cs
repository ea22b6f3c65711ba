using GreyBastion.Art;

namespace GreyBastion.Ui;

/// <summary>The icons of the kinds of value in notices.</summary>
public static class ValueIcons
{
    /// <summary>Shows a kind's icon in an image; items and emotes use the icon of their id.</summary>
    public static void Show(Image image, GameValueType type, int id)
    {
        image.Picture = type switch
        {
            GameValueType.GameItem => Sprites.GetSpriteDirectly(id),
            GameValueType.Emoji when id > 0 => Sprites.GetEmojiSpriteDirectly(id),
            GameValueType.PVPPoint => Sprites.GetSpriteDirectly(StaticWeaponData.PVPPOINT_ITEMID),
            GameValueType.Experience or GameValueType.CurryExperience => Sprites.GetSpriteDirectly(StaticWeaponData.EXP_ITEMID),
            _ => Sprites.getGameValueIcon(type),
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
