namespace GreyBastion.Fight;

/// <summary>What a mission opens with: cut-scenes that follow each other, each of which can be skipped.</summary>
public sealed record MissionIntro(params CutsceneScript[] Scenes)
{
    /// <summary>Whether it plays this time; the mission starts at once otherwise.</summary>
    public Func<bool>? IsDue { get; init; }

    /// <summary>Sets the room up for it.</summary>
    public Action? Prepare { get; init; }

    /// <summary>Follows the scenes until the mission has been won.</summary>
    public CutsceneScript? Explanation { get; init; }

    /// <summary>Starts the mission after the last scene.</summary>
    public Action Start { get; init; } = MissionIntroManager.StartWithTitle;
}
