/*
 * A hit that counts shows blood and juice before the base class takes it over. The reaction then
 * depends on the health left: above zero the attacker may become the mind's target, otherwise the
 * fruit falls apart and the mission counts a kill. Without a running mission neither of these last
 * two happens.
 */
namespace GreyBastion.Game;

/// <summary>A fruit with a mind of its own: it bleeds juice, and falls apart into smaller ones.</summary>
public sealed class FruitDetectorHandler : DetectorHandler
{
    private const float HitVolume = 0.6f, Apart = 2.5f, Small = 0.5f, Growing = 0.5f, Leap = 3, Hop = 4;

    private static readonly float[] juice = [1, 0.8f, 0.6f, 0.4f, 0.2f];

    public FruitType fruitType;

    /// <summary>How often it has fallen apart already.</summary>
    public int stageIndex;

    /// <inheritdoc/>
    public override void GetHit(DetectorHandler? attacker, Vector3 hitPosition, DamageInfo? given = null, bool mustGetHit = false)
    {
        // mustGetHit overrules invincibility only; a dead fruit or a hit without an attacker is
        // still turned away.
        if (!mustGetHit && IsInvincibleAnimation() || _isDead || attacker == null)
            return;
        PSEffectManager.BloodEffect(WeaponType.HeavyToolWeapon, hitPosition, isDead: true);
        SoundHandler.instance?.PlayWeaponHit(Owner, attacker.currentWeaponType, HitVolume);
        // Stage 0 bleeds at size 1 and stage 4 at 0.2; from stage 5 on there is no juice.
        if (fruitType != FruitType.None && stageIndex >= 0 && stageIndex < juice.Length)
            PSEffectManager.PSEffect($"Blood_{fruitType}", hitPosition, size: juice[stageIndex]);
        base.GetHit(attacker, hitPosition, given, mustGetHit);
    }

    /// <inheritdoc/>
    protected override void GetHitReaction(DetectorHandler? attacker)
    {
        if (currentHp > 0)
        {
            if (attacker != null && IsAttachDamage(attacker, BattleManager.CurrentGameMode))
                (Mind as EnemyAIController)?.FoundedTarget(attacker);
            return;
        }
        if (BattleBase.instance is not { } mission)
            return;
        // With three stages, a fruit at stage 1 breaks into stages[2]; at stage 2 nothing follows,
        // yet the kill below still counts.
        if (mission is IFruitStages { fruitDatas: var stages } && stageIndex + 1 < stages.Count)
            FallApart(stages[stageIndex + 1]);
        mission.RefreshMissionProgress(QuestType.KillFruit, 1);
    }

    private void FallApart(KillFruitData pieces)
    {
        for (var i = 0; i < pieces.numberOfEnemies; i++)
        {
            var place = new SceneObject("Piece") { Position = FormulaManager.getCircleSpawnPosition(Owner.Position, i, pieces.numberOfEnemies, Apart) };
            if (BattleEnemySpawningHandler.instance?.CreateEnemy(pieces.enemyId, place, in_foundTarget: BattleManager.instance?.player) is not { } piece)
                continue;
            // Pushed away from the parent's position, so the pieces fly apart.
            piece.walker?.Push(place.Position - Owner.Position, Leap, Hop);
            Tween.Value(piece.Owner, Small, 1, Growing, size => piece.Owner.LocalScale = new(size));
        }
    }
}
