using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>The health bar of the NPC or object that the player must protect.</summary>
public sealed class TargetHpBarHandler : Behaviour
{
    private const float ShakeTime = 0.3f,
        FlashTime = 0.2f;

    private static readonly Colour hurtTint = new(1, 0.5f, 0.5f);

    private readonly Label targetName = new("", Style.Body)
    {
        Left = 106,
        Top = 2,
        IsBold = true,
        Outline = 1,
    };
    private readonly Bar targetHpBar = new()
    {
        Left = 106,
        Right = 40,
        Top = 30,
        Height = 10,
        Colour = Style.Gain,
        ShowsLoss = true,
    };
    private readonly Image targetIcon = new(Icons.Warning, Colour.White, 54) { Left = 40, Top = 0 };
    private float _hpValue = 1;

    private DetectorHandler? _target
    {
        get => field.Alive();
        set;
    }

    /// <summary>Creates the bar's widget, hidden until there is a target.</summary>
    public static Group Make()
    {
        var handler = new TargetHpBarHandler();
        return new Group
        {
            Name = "TargetHpBar",
            Height = 56,
            IsActive = false,
            BlocksTouches = false,
            Components = [handler],
            Children = [handler.targetIcon, handler.targetName, handler.targetHpBar],
        };
    }

    /// <summary>Shows a target's health.</summary>
    /// <param name="npcId">The NPC whose portrait is shown; 0 for an object.</param>
    public void Init(DetectorHandler target, int npcId, string name)
    {
        _target = target;
        targetName.Text = name;
        targetHpBar.Fill = _hpValue = target.Stats.HpBarValue;
        targetIcon.Picture = npcId == 0 ? null : Resources.Load<Picture>($"Sprites/Npc_Icon/{npcId}");
        Owner.IsActive = true;
    }

    /// <summary>Hides it.</summary>
    public void DisableHpBar()
    {
        _target = null;
        _hpValue = 1;
        Owner.IsActive = false;
        targetHpBar.Fill = 1;
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (_target is { } target)
            RefreshHpBar(target.Stats.HpBarValue);
        else
            DisableHpBar();
    }

    private void RefreshHpBar(float value)
    {
        if (value == _hpValue)
            return;
        var isHurt = value < _hpValue;
        targetHpBar.Fill = _hpValue = value;
        if (isHurt)
            HitEffect();
        var percent = (int)(value * 100);
        BattleQuestCounterManager.instance.SetCounter(QuestCounterType.NPCHP_Greater_30, percent);
        BattleQuestCounterManager.instance.SetCounter(QuestCounterType.NPCHP_Greater_50, percent);
    }

    /// <summary>Shakes the portrait and flashes it red.</summary>
    private void HitEffect()
    {
        Tween.Cancel(targetIcon);
        Tween.Value(targetIcon, 0, 1, ShakeTime, t => targetIcon.Offset = new(0, -12 * Ease.Punch(t)));
        Tween.Value(targetIcon, 0, 1, FlashTime, t => targetIcon.Tint = Colour.White.Mix(hurtTint, t)).PingPong(2);
    }
}
