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

    /// <summary>Whether a cut-scene, a talk or the way to another room has the screen.</summary>
    bool IsTelling { get; }

    /// <summary>Whether an enemy is within reach of the player.</summary>
    bool HasNearEnemy { get; }

    /// <summary>The coins found in the running mission, which aren't the player's yet.</summary>
    int CoinsFound { get; }

    /// <summary>The lower edge of the large health bars at the top; 0 while a page covers them.</summary>
    float BarsBottom { get; }

    /// <summary>Pauses a running fight; false when there is none or it is paused already.</summary>
    bool TryPause();

    /// <summary>Ends the pause.</summary>
    void Resume();

    /// <summary>Opens the pause menu.</summary>
    void OpenPauseMenu();

    /// <summary>Takes the HUD's input and the captured mouse away while pages are open, and gives them back afterwards.</summary>
    void YieldToPages(bool areOpen);
}
