using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The shutter in front of the basement's lift. It goes up once the player has seen the trainer, or has been upstairs anyway.</summary>
public sealed class IntroBlocker : Behaviour
{
    private const float Height = 2.9f,
        OpenTime = 1.8f;

    private bool isOpening;

    /// <summary>Whether the lift is still shut.</summary>
    public static bool IsClosed => StoryLadder.TaskOf(SaveDataManager.GetProfile()) is { Step: 0 };

    /// <summary>Creates the shutter, for a place at the lift.</summary>
    public static SceneObject Make() =>
        new("IntroBlocker") { Components = [new IntroBlocker(), new MeshRenderer { Mesh = BasementFixtures.Shutter.Plain }] };

    /// <inheritdoc/>
    protected override void OnStart()
    {
        if (!IsClosed)
            Owner.Destroy();
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (isOpening || IsClosed || InterfaceManager.instance is not { IsInControl: true })
            return;
        isOpening = true;
        SoundHandler.Play("SoundEffect/upstep_next");
        Tween.Value(Owner, 0, 1, OpenTime, part => Owner.LocalPosition = Vector3.UnitY * Height * part).Then(Owner.Destroy);
    }
}
