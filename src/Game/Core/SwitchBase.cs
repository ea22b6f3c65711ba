namespace GreyBastion.Game;

/// <summary>Goes to the hub as soon as it starts.</summary>
public sealed class SwitchBase : Behaviour
{
    /// <inheritdoc/>
    protected override void OnStart() => World.Current.Scenes.Load("BaseUIPage");
}
