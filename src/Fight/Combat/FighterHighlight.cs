using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Makes a fighter readable: a rim light in the colour of its side, and a flash when it is hit.</summary>
public sealed class FighterHighlight : Behaviour
{
    private const float FlashTime = 0.16f;

    private static readonly Colour player = Colour.Hex(0x9FE4FF, 0.16f),
        ally = Colour.Hex(0x5BE37A, 0.3f),
        enemy = Colour.Hex(0xFF3822, 0.4f),
        boss = Colour.Hex(0xFF3A6A, 0.35f),
        target = Colour.Hex(0xFFB02E, 0.36f),
        rage = Colour.Hex(0xB56BFF);

    private DetectorHandler fighter = null!;
    private float flash;

    /// <summary>Flashes the body: red on the player's side, white on the other.</summary>
    public void Flash() => flash = 1;

    /// <inheritdoc/>
    protected override void OnCreate() => fighter = Get<DetectorHandler>()!;

    /// <inheritdoc/>
    protected override void OnView()
    {
        if (fighter.bodyNode?.skinBody is not { } skin)
            return;
        var isEnemy = fighter.teamIndex != BattleManager.instance?.player?.teamIndex;
        skin.Rim = RimColour(isEnemy);
        skin.RimWidth = RimWidth();
        skin.Emission = (isEnemy ? new Colour(0.24f, 0.21f, 0.18f) : new Colour(0.3f, 0.05f, 0.03f)) with { A = flash };
        flash = MathF.Max(0, flash - Clock.Delta / FlashTime);
    }

    /// <summary>A line that leaves clothes, faces and wounds to be seen, and is a little broader where the figure is small.</summary>
    private float RimWidth() =>
        Camera.Main is { } camera
            ? Math.Clamp(0.2f + 0.014f * Vector3.Distance(camera.Owner.Position, fighter.Owner.Position), 0.26f, 0.42f)
            : 0.3f;

    /// <summary>Black leaves the rim to the room's lighting.</summary>
    private Colour RimColour(bool isEnemy) =>
        fighter.IsDead() || BattleBase.instance == null || Camera.Main != v3rdPersonCamera.instance?.myCamera ? Colour.Black
        : fighter.IsPlayer
            ? fighter.Plays(States.Skill) ? rage
                : player
        : !isEnemy ? ally
        : fighter == EnemyTargetHandler.instance?.target && !fighter.IsBossRole() ? target
        : fighter.IsBossRole() ? boss
        : enemy;
}
