namespace GreyBastion.Art;

/// <summary>The kinds of weapon models, numbered as the animator's weapon parameter is.</summary>
public enum WeaponModelKind
{
    Punch,
    Gun,
    Dagger,
    Sword,
    GreatSword,
    Axe,
    Katar,
    HeavyTool,
    Samurai,
    Spear,
    GreatHammer,
    GreatAxe,
    Rifle,
}
