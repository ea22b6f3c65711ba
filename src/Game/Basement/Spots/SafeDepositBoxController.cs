using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The safe: shut while it holds lost loot, and open once that has flown back to the player.</summary>
public sealed class SafeDepositBoxController()
    : SpotObject(BasementSpot.SafeBox, ActionButtonMode.SafeBox, BasementTexts.LostAndFound, BasementTexts.AboutSafe)
{
    private const int Balls = 6;
    private const float OpenAngle = -110,
        OpenTime = 1,
        FlightTime = 1,
        BallDelay = 0.1f;

    private readonly SceneObject door = new("Door")
    {
        LocalPosition = new(-0.475f, 0, 0.46f),
        Components = [new MeshRenderer { Mesh = BasementFixtures.SafeDoor.Plain }],
    };

    /// <summary>Swings the door open and sends what was inside to the player.</summary>
    public void OpenAnimation()
    {
        Tween.Value(door, 0, OpenAngle, OpenTime, angle => door.LocalRotation = Angles.Rotation(angle)).WithEase(Ease.OutQuad);
        for (var ball = 0; ball < Balls; ball++)
            Tween.Delay(Owner, OpenTime + ball * BallDelay, FlyBall);
        Tween.Delay(Owner, OpenTime + FlightTime, Celebrate);
    }

    /// <inheritdoc/>
    protected override void OnStart() =>
        Owner.Add(door).LocalRotation = Angles.Rotation(SaveDataManager.GetProfile().userLostLoot.missionId > 0 ? 0 : OpenAngle);

    private static void Celebrate()
    {
        BattleManager.instance!.player?.bodyNode?.PlaySuccessEffect();
        UISpeechManager.instance?.ShowSharpNotice((Text)MapTexts.Recovered, 1);
    }

    private void FlyBall()
    {
        var (start, random) = (Owner.ToWorld(new(0, 0.9f, 0.5f)), SeededRandom.Shared);
        if (BattleManager.instance!.player?.Owner is not { } player || PSEffectManager.CreatePSEffect("Coin_Souls", start) is not { } ball)
            return;
        var bend = new Vector3(random.Range(-1.5f, 1.5f), random.Range(1f, 2f), random.Range(0f, 1.5f));
        ball.IsActive = true;
        Tween.Value(
            ball,
            0,
            1,
            FlightTime,
            t =>
            {
                ball.Position = Vector3.Lerp(start, player.Position + Vector3.UnitY, t) + bend * MathF.Sin(t * MathF.PI);
                ball.IsActive = t < 1;
            }
        );
    }
}
