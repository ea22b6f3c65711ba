namespace GreyBastion.Game;

/// <summary>The bar over a unit's head. It shows for a few seconds after each hit, unless a wall stands between.</summary>
public class HpBarHandler : Behaviour
{
    private const float Shown = 5, Above = 1, LateTime = 0.5f;
    private const int MuchStronger = 4;

    private static readonly Colour friend = Colour.Hex(0x49D68A), foe = Colour.Hex(0xE8392F);

    private FloatingBar? bar;
    private double _timeToDisable, changedAt;
    private float lateFrom = 1;

    /// <summary>The unit that it belongs to.</summary>
    public DetectorHandler? owner { get => field.Alive(); set; }

    /// <summary>Whether it is shown.</summary>
    public bool IsShown => Owner.IsActive;

    private FloatingBar Bar => bar ??= Get<FloatingBar>()!;

    /// <summary>Shows how much health is left, from 0 to 1.</summary>
    public virtual void RefreshHpBar(float value)
    {
        if (owner is not { roleType: not RoleType.None } unit || unit.IsPlayer && BattleManager.IsPlayedAlone)
            return;
        if (!Owner.IsActive)
        {
            SetName(unit);
            Owner.IsActive = true;
            Follow(unit);
        }
        Bar.Colour = unit.teamIndex == BattleManager.instance?.player?.teamIndex ? friend : foe;
        _timeToDisable = Clock.Now + Shown;
        (Bar.Fill, lateFrom, changedAt) = (value, Bar.LateFill, Clock.Now);
    }

    /// <summary>Writes the unit's level and name over it: invaders in red, and in magenta whoever is far stronger than the player.</summary>
    public void SetName(DetectorHandler unit)
    {
        if (unit.warrior is not { } warrior)
            return;
        Bar.Label = $"Lv {warrior.warriorLv} {warrior.warriorName}";
        Bar.LabelColour = unit.roleType == RoleType.Enemy_Invader ? Style.Refusal
            : warrior.warriorLv - BattleManager.instance?.player?.warrior?.warriorLv > MuchStronger ? Colour.Hex(0xFF4DFF) : Style.Ink;
    }

    /// <summary>Writes something else over it, with a colour of its own.</summary>
    public void SetText(string text, Colour? colour = null)
    {
        Bar.Label = text;
        Bar.Colour = colour ?? Style.Price;
    }

    /// <summary>Hides it and lets its unit go.</summary>
    public virtual void DisableHpBar()
    {
        if (owner is { bossHpBar: not null } unit)
            unit.bossHpBar = null;
        owner = null;
        Bar.Label = "";
        Bar.Fill = Bar.LateFill = 1;
        Owner.IsActive = false;
    }

    /// <inheritdoc/>
    protected override void OnFollow()
    {
        if (owner is not { } unit)
        {
            Owner.Destroy();
            return;
        }
        if (Clock.Now >= _timeToDisable && unit.roleType is not (RoleType.NPC or RoleType.Object))
        {
            Owner.IsActive = false;
            return;
        }
        Bar.LateFill = float.Lerp(lateFrom, Bar.Fill, MathF.Min(1, (float)(Clock.Now - changedAt) / LateTime));
        Follow(unit);
    }

    private void Follow(DetectorHandler unit)
    {
        Owner.Position = (unit.bodyNode?.lockPoint ?? unit.bodyNode?.hpBarPoint ?? unit.Owner).Position + Vector3.UnitY * Above;
        if (Camera.Main is { } camera)
            Bar.Opacity = World.Current.Physics.Cast(camera.Owner.Position, Owner.Position - camera.Owner.Position, Vector3.Distance(Owner.Position, camera.Owner.Position), Layers.Room) == null ? 1 : 0;
    }
}
