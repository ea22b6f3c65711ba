namespace GreyBastion.Ui;

/// <summary>A material with how many of it the player owns and needs. A click tells what it is.</summary>
public sealed class MaterialCell : Column
{
    /// <summary>The cell of an item price.</summary>
    public MaterialCell(Cost cost, float size = 64)
        : base(4, across: Align.Centre)
    {
        var owned = cost.Currency.BalanceOf(SaveDataManager.GetProfile());
        Add(new QP_LiteIcon(DisplayItems.Of(cost.Currency.ItemId)!, size) { Caption = "", IsNew = false });
        Add(
            new Heading($"{owned:n0} / {cost.Amount:n0}", Style.Small)
            {
                Wraps = false,
                Colour = owned < cost.Amount ? Style.Error : Style.Gain,
            }
        );
    }
}
