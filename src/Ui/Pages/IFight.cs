namespace GreyBastion.Ui;

/// <summary>All that pages may know of a fight, and do to it.</summary>
public interface IFight
{
    /// <summary>Whether a mission or arena is running.</summary>
    bool IsRunning { get; }

    /// <summary>Whether the input controls the warrior, with no page or dialogue open.</summary>
    bool IsInControl { get; }

    /// <summary>Whether a cut-scene is playing, which takes the back key.</summary>
    bool IsInCutscene { get; }

    /// <summary>Pauses a running fight; false when there is none or it is paused already.</summary>
    bool TryPause();

    /// <summary>Ends the pause.</summary>
    void Resume();

    /// <summary>Opens the pause menu.</summary>
    void OpenPauseMenu();

    /// <summary>Takes the HUD's input and the captured mouse away while pages are open, and gives them back afterwards.</summary>
    void YieldToPages(bool areOpen);
}
