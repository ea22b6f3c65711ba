namespace GreyBastion.Game;

/// <summary>Tells what the story wants before a mission. The player can go there, play anyway, or go back to the map.</summary>
public sealed class StoryLockDialog : PromptDialog
{
    /// <summary>A reason with both ways on.</summary>
    public StoryLockDialog(Text reason, Action goThere, Action play)
        : base(default, reason) =>
        Buttons = [
            new TextButton(MapTexts.PlayAnyway) { Clicked = () => Answer(play) },
            ConfirmButton(BasementTexts.GoThere, goThere, PressCost.Nothing),
        ];

    [PageSample]
    private static void Sample() => new StoryLockDialog(MapTexts.OuterGateClosed, static () => { }, static () => { }).Open();
}
