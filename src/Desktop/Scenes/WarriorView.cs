using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>Shows a warrior in a page. The model stands on its own layer far below the rooms and is destroyed with the page.</summary>
internal sealed class WarriorView : CameraView
{
    private const int PreviewLayer = 30,
        Sword = 11105;

    /// <param name="depth">How far below; two views that are open at once need different depths.</param>
    public WarriorView(float depth)
    {
        Camera = new Camera
        {
            FieldOfView = 26,
            Layers = 1u << PreviewLayer,
            Background = Colour.Black with { A = 0 },
            Mood = Portrait.Light,
        };
        var figure = Figures.Of(new() { Chest = 14005, Legs = 19005 });
        Add(
            new SceneObject("Warrior")
            {
                LocalPosition = new(0, -depth, 0),
                Children =
                [
                    new SceneObject("Body")
                    {
                        LocalRotation = Angles.Rotation(158),
                        Components =
                        [
                            new Animator(Motions.Machine("Character")!, figure.Skeleton) { AppliesRootMotion = false },
                            new BodyNode(figure),
                        ],
                    },
                    new SceneObject("Eye") { LocalPosition = new(0, 0.96f, -4.5f), Components = [Camera] },
                ],
            }
        );
        Components = [new Staging()];
    }

    private sealed class Staging : Behaviour
    {
        protected override void OnStart()
        {
            Owner.GetBelow<BodyNode>()!.ChangeWeaponVisual(Sword);
            Owner.Children[0].SetLayerBelow(PreviewLayer);
        }
    }
}
