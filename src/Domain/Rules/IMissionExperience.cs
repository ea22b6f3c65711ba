namespace GreyBastion.Domain;

/// <summary>The experience that a running mission has earned and not yet paid.</summary>
public interface IMissionExperience
{
    /// <summary>The amount; a level-up during the mission takes it.</summary>
    int CurrentGainedExp { get; set; }
}
