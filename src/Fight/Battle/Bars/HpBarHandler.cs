namespace GreyBastion.Fight;

/// <summary>The bar over a unit's head. It shows for a few seconds after each hit, unless a wall stands between.</summary>
public class HpBarHandler : Behaviour
{
    private const float ShowTime = 5,
        HeightOffset = 1,
        HeightAboveObject = 0.35f,
        TrailTime = 0.5f;
    private const int DangerLevelGap = 4;

    private static readonly Colour friend = Colour.Hex(0x49D68A),
        foe = Colour.Hex(0xE8392F);

    private FloatingBar? bar;
    private double _timeToDisable,
        changedAt;
    private float trailFrom = 1;

    /// <summary>The unit that it belongs to.</summary>
    public DetectorHandler? owner
    {
        get => field.Alive();
        set;
    }

    private FloatingBar Bar => bar ??= Get<FloatingBar>()!;

    /// <summary>Shows how much health is left, from 0 to 1.</summary>
    public virtual void RefreshHpBar(float value)
    {
        if (owner is not { roleType: not RoleType.None } unit || unit.IsPlayer && BattleManager.IsPlayedAlone)
            return;
        if (!Owner.IsActive)
        {
            SetName(unit);
            Bar.IsFriend = unit.teamIndex == BattleManager.instance?.player?.teamIndex;
            Bar.Colour = Bar.IsFriend ? friend : foe;
            Owner.IsActive = true;
            Follow(unit);
        }
        _timeToDisable = Clock.Unpaused + ShowTime;
        (Bar.Fill, trailFrom, changedAt) = (value, Bar.LateFill, Clock.Unpaused);
    }

    /// <summary>Shows the unit's level and name: red for invaders, magenta for units far stronger than the player.</summary>
    public void SetName(DetectorHandler unit)
    {
        if (unit.warrior is not { } warrior || unit.roleType == RoleType.Object)
            return;
        Bar.Label =
            $"Lv {warrior.warriorLv} {(warrior.warriorName.Length > 0 ? warrior.warriorName : GameLanguageManager.GetStringById(KindOf(unit)))}";
        Bar.LabelColour =
            unit.roleType == RoleType.Enemy_Invader ? Style.Error
            : warrior.warriorLv - BattleManager.instance?.player?.warrior?.warriorLv > DangerLevelGap ? Colour.Hex(0xFFA3FF)
            : Style.TextColour;
    }

    /// <summary>Shows a custom label and bar colour.</summary>
    public void SetText(string text, Colour? colour = null)
    {
        Bar.Label = text;
        Bar.Colour = colour ?? Style.Price;
    }

    /// <summary>Hides the bar and clears its owner.</summary>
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
    protected override void OnView()
    {
        if (owner is not { } unit)
        {
            Owner.Destroy();
            return;
        }
        if (Clock.Unpaused >= _timeToDisable && unit.roleType is not (RoleType.NPC or RoleType.Object))
        {
            Owner.IsActive = false;
            return;
        }
        Bar.LateFill = float.Lerp(trailFrom, Bar.Fill, MathF.Min(1, (float)(Clock.Unpaused - changedAt) / TrailTime));
        Follow(unit);
        RefreshBuffIcon(unit);
    }

    private static int KindOf(DetectorHandler unit) =>
        unit switch
        {
            FruitDetectorHandler => ModeTexts.Fruit,
            EnemyShieldDetectorHandler => ModeTexts.ShieldBearer,
            { isMachineModel: true } => EnemyNameTexts.Robot,
            { zombieType: ZombieType.Boomer } => EnemyNameTexts.Boomer,
            { zombieType: ZombieType.Tank } => EnemyNameTexts.Tank,
            { zombieType: ZombieType.Dog } => EnemyNameTexts.Crawler,
            ZombieDetectorHandler => EnemyNameTexts.Zombie,
            { roleType: RoleType.Enemy_MiniBoss } => EnemyNameTexts.Brute,
            _ when BattleManager.IsLesson => EnemyNameTexts.Trainer,
            _ => unit.IsMeleeWeapon() ? EnemyNameTexts.Raider : EnemyNameTexts.Gunman,
        };

    /// <summary>Shows the unit's buffs in turn, one a second.</summary>
    private void RefreshBuffIcon(DetectorHandler unit) =>
        Bar.Icon = unit.Get<BuffDetectorHandler>()?.buffs is { Count: > 0 } buffs ? buffs[(int)Clock.Unpaused % buffs.Count].Sprite : null;

    private void Follow(DetectorHandler unit)
    {
        Owner.Position = unit is { bodyNode: null, collider: { } solid }
            ? unit.Owner.Position with
            {
                Y = solid.Bounds.High.Y + HeightAboveObject,
            }
            : (unit.bodyNode?.lockPoint ?? unit.bodyNode?.hpBarPoint ?? unit.Owner).Position + Vector3.UnitY * HeightOffset;
        Bar.IsFocused = unit == EnemyTargetHandler.instance?.target;
        if (InterfaceManager.instance is { AreUnitBarsShown: false })
            Bar.Opacity = 0;
        else if (Cutscene.IsPlaying)
            Bar.Opacity = 0;
        else if (Camera.Main is { } camera)
            Bar.Opacity =
                World.Current.Physics.Cast(
                    camera.Owner.Position,
                    Owner.Position - camera.Owner.Position,
                    Vector3.Distance(Owner.Position, camera.Owner.Position),
                    Layers.Walls | 1u << Layers.Door
                ) == null
                    ? 1
                    : 0;
    }
}
