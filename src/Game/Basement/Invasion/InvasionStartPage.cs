using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Holds the first wave back until the player is ready.</summary>
public sealed class InvasionStartPage : DialogPage
{
    /// <summary>The page; closing it starts the invasion.</summary>
    public InvasionStartPage()
        : base(BasementTexts.Invasion)
    {
        (HasCloseButton, Window.Line) = (false, Style.Error);
        Content =
        [
            new Row(0, Align.Centre) { Children = [new Image(Icons.Warning, Style.Error, 64)] },
            new InvasionBriefing(HomeBaseTexts.UnderAttack),
        ];
        Buttons = [new TextButton(HomeBaseTexts.Start, Icons.Sword) { IsMain = true, Clicked = Close }];
    }
}
