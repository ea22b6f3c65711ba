using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Tells where upgrade materials come from.</summary>
public sealed class UIObtainingItemDetailHandler : DialogPage
{
    private UIObtainingItemDetailHandler(ItemType kind)
        : base(BagTexts.WhereToObtain, 420)
    {
        Content =
        [
            Source(Icons.Tower, BagTexts.FromMissions),
            Source(Icons.Hammer, kind == ItemType.WeaponMaterial ? BagTexts.FromWeapons : BagTexts.FromArmour),
            Source(Icons.Cart, BagTexts.FromStores),
        ];
        Buttons =
        [
            new TextButton(CommonTexts.Ok)
            {
                IsMain = true,
                Clicked = Close,
                Sound = null,
            },
        ];
    }

    /// <summary>Shows the sources of weapon or armour materials.</summary>
    public static void OpenMenu(ItemType kind) => new UIObtainingItemDetailHandler(kind).Open();

    private static Row Source(Icon icon, Text text) =>
        new(14, across: Align.Centre) { Children = [new Image(icon, Style.Accent), new Label(text)] };

    [PageSample]
    private static void Sample() => OpenMenu(ItemType.WeaponMaterial);
}
