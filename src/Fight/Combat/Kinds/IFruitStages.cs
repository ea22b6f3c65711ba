namespace GreyBastion.Fight;

/// <summary>A mission in which fruits fall apart into smaller ones.</summary>
public interface IFruitStages
{
    /// <summary>The stages, from the whole fruit to the smallest piece.</summary>
    IReadOnlyList<KillFruitData> fruitDatas { get; }
}
