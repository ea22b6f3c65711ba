using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>A warrior within a page. He stands on a stage of his own, far below every room, that comes and goes with the page.</summary>
internal sealed class WarriorView : CameraView
{
    private const int Stage = 30, Sword = 11105;

    /// <param name="depth">How far below; two that show at once need different places.</param>
    public WarriorView(float depth)
    {
        Camera = new Camera { FieldOfView = 26, Layers = 1u << Stage, Background = Colour.Black with { A = 0 }, Mood = Portrait.Light };
        var figure = Figures.Of(new() { Chest = 14005, Legs = 19005 });
        Add(new SceneObject("Warrior")
        {
            LocalPosition = new(0, -depth, 0),
            Children =
            [
                new SceneObject("Body") { LocalRotation = Angles.Turn(158), Components = [new Animator(Motions.Machine("Character")!, figure.Skeleton) { MovesOwner = false }, new BodyNode(figure)] },
                new SceneObject("Eye") { LocalPosition = new(0, 0.96f, -4.5f), Components = [Camera] },
            ],
        });
        Components = [new Staging()];
    }

    private sealed class Staging : Behaviour
    {
        protected override void OnStart()
        {
            Owner.GetBelow<BodyNode>()!.ChangeWeaponVisual(Sword);
            Owner.Children[0].SetLayerBelow(Stage);
        }
    }
}
