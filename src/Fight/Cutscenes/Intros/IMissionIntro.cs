namespace GreyBastion.Fight;

/// <summary>A talk or a lesson that a mission opens with.</summary>
internal interface IMissionIntro
{
    /// <summary>Plays the intro; the callback runs once when it is over or skipped.</summary>
    void StartIntro(Action onEnd);
}
