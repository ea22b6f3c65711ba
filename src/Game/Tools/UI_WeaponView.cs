namespace GreyBastion.Game;

/// <summary>Poses the warrior with the weapon in his hand before a plain backdrop. Only the developer console opens it.</summary>
public sealed class UI_WeaponView : FullPage
{
    private readonly WarriorView view = new() { Grow = 1 };

    /// <summary>The page.</summary>
    public UI_WeaponView()
        : base("Weapon view") => Content = [view];

    /// <inheritdoc/>
    public override void Refresh() => view.Show(StaticHelper.GetCurrentWarrior());
}
