namespace GreyBastion.Domain;

/// <summary>A request to upgrade a bomb or to unlock an add-on.</summary>
public sealed class BombClass
{
    public int bombID;
    public bool isGem;
}
