namespace GreyBastion.Game;

/// <summary>Coming back to life.</summary>
public partial class DetectorHandler
{
    /// <summary>Brings somebody of the player's side back, at least with a spark of life. Whoever calls it heals him.</summary>
    /// <param name="changeSP">Whether his rage begins anew too.</param>
    public virtual void RespawnCharacter(bool changeSP)
    {
        Wake();
        currentHp = MathF.Max(1, currentHp);
        if (roleType is RoleType.Player or RoleType.Pvp_Player or RoleType.Pvp_AI)
            Tween.Delay(Owner, 0.1f, () =>
            {
                RefillAllAmmo();
                currentFP = MaxFP;
                animatorHandler?.Set("Energy", MaxFP);
                animatorHandler?.Set("EnergyCount", MaxFP);
                if (changeSP)
                    currentSp = StartSp;
            });
    }

    /// <summary>Brings an enemy back, whole, and maybe already after somebody.</summary>
    public virtual void RespawnEnemy(DetectorHandler? foundTarget)
    {
        Tween.Cancel(Owner);
        DeadToResetAnimator();
        currentHp = MaxHp;
        SetSolid(true);
        if (rigidBody is { } body)
            body.UsesGravity = true;
        Wake();
        animatorHandler?.Play("Idle");
        if (hpBar is { } bar)
        {
            bar.owner = this;
            bar.SetName(this);
            bar.RefreshHpBar(HpBarValue);
        }
        if (Mind is Behaviour mind)
            mind.IsEnabled = true;
        if (foundTarget != null)
            Mind?.FoundedTarget(foundTarget);
    }

    private void Wake()
    {
        _isDead = false;
        foreach (var parameter in (ReadOnlySpan<string>)["OnStab", "Dead", "GetHit"])
            animatorHandler?.Set(parameter, false);
    }
}
