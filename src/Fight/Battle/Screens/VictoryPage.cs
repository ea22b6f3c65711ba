using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A result screen with the warrior posing on a stage at the left and a panel at the right.</summary>
/// <param name="pose">The warrior's animation state.</param>
public abstract class VictoryPage(StateKey pose) : Page
{
    private readonly SceneObject stage = VictoryStage.Make();

    protected void AddPanel(params Element[] content) =>
        Add(
            new SafeArea
            {
                Children =
                [
                    new Panel
                    {
                        Area = new(0.5f, 0, 0.5f, 1),
                        Left = -30,
                        Right = 56,
                        Top = 44,
                        Bottom = 44,
                        Shadow = 30,
                        Padding = new(34, 28),
                        Layout = Layout.Column(20),
                        Children = content,
                    },
                ],
            }
        );

    /// <inheritdoc/>
    protected override void OnOpen()
    {
        World.Current.Add(stage);
        InterfaceManager.instance?.HideAllMainUI();
        UISpeechManager.instance?.HideTalkGroup();
        foreach (var enemy in BattleManager.instance?.enemys ?? [])
            if (!enemy.IsDestroyed)
                enemy.Owner.IsActive = false;
        AssignVictoryPlayer();
    }

    /// <summary>Closes the page, with the warrior idle and healed. The stage stays in view until the next room has loaded.</summary>
    protected void LeaveStage()
    {
        if (BattleManager.instance?.player is { } player)
        {
            player.animatorHandler?.Play(States.Idle);
            player.RegenAllHp(false);
        }
        Close();
    }

    private void AssignVictoryPlayer()
    {
        v3rdPersonCamera.instance?.SetMainCameraEnabled(false);
        if (BattleManager.instance?.player is not { } player)
            return;
        PlayerRoot.Suspend(player);
        (player.Owner.Position, player.Owner.Heading) = (stage.Position, 172);
        player.Action.isShooting = false;
        player.EnergyShield.CloseShield();
        // After a cut nobody sees where the pose came from.
        player.animatorHandler?.CrossFade(pose, fraction: 0);
        player.Owner.SetLayerBelow(player.Owner.Layer);
    }
}
