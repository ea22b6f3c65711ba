namespace GreyBastion.Ui;

/// <summary>Tells a player who ends the game that the last minutes can't be saved, and why. He can mend that and try again.</summary>
public sealed class UnsavedDialog : PromptDialog
{
    /// <summary>The error numbers of a full disk, a used-up quota and a read-only disk: on Linux and macOS, then on Windows.</summary>
    private static readonly int[] fullDisk = [28, 69, 122, unchecked((int)0x80070070), unchecked((int)0x80070027)],
        readOnlyDisk = [30, unchecked((int)0x80070013)];

    /// <summary>The question after a write has failed.</summary>
    /// <param name="problem">Why it failed.</param>
    /// <param name="canPlayOn">Whether there is a game to return to.</param>
    public UnsavedDialog(Exception? problem, bool canPlayOn = true)
        : base(SaveTexts.NotSaved, Explain(problem))
    {
        (SurvivesScenes, PausesBattle, IsDismissible, IsForLeaving) = (true, true, canPlayOn, true);
        Buttons =
        [
            .. canPlayOn ? [CancelButton(SaveTexts.KeepPlaying)] : Array.Empty<Button>(),
            new TextButton(SaveTexts.QuitUnsaved)
            {
                IsCostly = true,
                Colour = Style.Error * 0.5f,
                Clicked = () => Answer(World.Current.Quit),
            },
            ConfirmButton(SaveTexts.TryAgain, canPlayOn ? GameEnd.Quit : GameEnd.QuitForced, PressCost.Nothing),
        ];
    }

    [PageSample]
    private static void Sample() => new UnsavedDialog(new IOException("", fullDisk[0])).Open();

    /// <summary>Says why something couldn't be saved, and what to do.</summary>
    public static Text Explain(Exception? problem) =>
        problem switch
        {
            _ when UserFiles.IsInUse(problem) => SaveTexts.FileInUse,
            IOException when fullDisk.Contains(problem.HResult) => SaveTexts.DiskFull,
            UnauthorizedAccessException => SaveTexts.FolderLocked,
            IOException when readOnlyDisk.Contains(problem.HResult) => SaveTexts.FolderLocked,
            _ => GameLanguageManager.Format(SaveTexts.OtherProblem, ("<REASON>", problem?.Message ?? "")),
        };
}
