namespace GreyBastion.Game;

/// <summary>A short lesson on one control.</summary>
/// <param name="Action">The button; null for the keys or the stick that move the warrior.</param>
/// <param name="Words">What it does, shown beside the key.</param>
/// <param name="TouchWords">What to do on a touch screen, which has no keys to show.</param>
/// <param name="Uses">How many uses end the lesson.</param>
public sealed record IntroLesson(PlayerAction? Action, int Words, int TouchWords, int Uses = 2)
{
    public static readonly IntroLesson Walk = new(null, StreetTexts.Walk, StreetTexts.TouchWalk),
        Attack = new(PlayerAction.Attack, StreetTexts.Attack, StreetTexts.TouchAttack),
        Use = new(PlayerAction.Use, StreetTexts.Use, StreetTexts.TouchUse),
        Roll = new(PlayerAction.Roll, StreetTexts.Roll, StreetTexts.TouchRoll),
        Throw = new(PlayerAction.CombatSkill, StreetTexts.Throw, StreetTexts.TouchThrow, Uses: 1),
        Strong = new(PlayerAction.Strong, StreetTexts.Strong, StreetTexts.TouchStrong),
        Drink = new(PlayerAction.Potion, StreetTexts.Drink, StreetTexts.TouchDrink);
}
