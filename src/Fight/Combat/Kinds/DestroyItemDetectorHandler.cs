namespace GreyBastion.Fight;

/// <summary>An object that the player must destroy.</summary>
public sealed class DestroyItemDetectorHandler : ObjectDetectorHandler
{
    /// <summary>The intact and the destroyed model.</summary>
    public required SceneObject itemModel { get; init; }

    /// <inheritdoc cref="itemModel"/>
    public required SceneObject itemDestroyedModel { get; init; }

    /// <inheritdoc/>
    public override bool IsHurtFromAfar => true;

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        base.OnCreate();
        Layers.SetLayer(Owner, Layers.ProtectedObject);
        Show();
    }

    /// <inheritdoc/>
    protected override void OnDamaged()
    {
        SoundHandler.Play3DSound(Owner, "Environment/wood_crate_break" + SoundHandler.RandomVariant(2), 0.65f);
        HitShake.Play(Owner);
        if (Stats.currentHp > 0)
        {
            hpBar?.RefreshHpBar(Stats.currentHp / (warrior?.warriorMaxHp ?? 1));
            return;
        }
        _isDead = true;
        DelayDisable();
        Show();
        BattleBase.instance?.RefreshMissionProgress(QuestType.DestroyItem, 1);
        BattleBase.instance?.RefreshMissionProgress(QuestType.DestroyItemByWave, 1);
    }

    private void Show() => (itemModel.IsActive, itemDestroyedModel.IsActive) = (!_isDead, _isDead);
}
