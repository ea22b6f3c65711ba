namespace GreyBastion.Art;

/// <summary>A part of a prop that is there in two versions, of which one shows.</summary>
/// <param name="Cause">What switches to the second one.</param>
/// <param name="Off">Builds the first one.</param>
/// <param name="On">Builds the second one.</param>
public sealed record SwitchedPart(SwitchCause Cause, Action<ModelBuilder> Off, Action<ModelBuilder> On)
{
    /// <summary>The lights on the first one.</summary>
    public IReadOnlyList<PropLight> OffLights { get; init; } = [];

    /// <summary>The lights on the second one.</summary>
    public IReadOnlyList<PropLight> OnLights { get; init; } = [];

    /// <summary>The model and lights of the first one.</summary>
    public RoomProp OffLook => field ??= new("off", PropPlacement.Floor, default, Off) { Lights = OffLights };

    /// <summary>The model and lights of the second one.</summary>
    public RoomProp OnLook => field ??= new("on", PropPlacement.Floor, default, On) { Lights = OnLights };
}
