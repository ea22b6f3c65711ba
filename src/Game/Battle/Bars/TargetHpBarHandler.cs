/*
 * Shows the health of one protected target as a portrait, a name and a bar. Make builds the hidden
 * group and hangs the handler on it; Init binds a target and reveals the group. From then on
 * OnFrame polls the target's health and hands it to RefreshHpBar, which acts only on a change, or
 * hides the group once the target reads as null.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The health of whom, or what, the mission asks the player to protect.</summary>
public sealed class TargetHpBarHandler : Behaviour
{
    private const float Sinking = 0.3f, Blushing = 0.2f;

    private static readonly Colour pain = new(1, 0.5f, 0.5f);

    private readonly Label targetName = new("", Style.Body) { Left = 66, Top = 2, IsBold = true, Outline = 1 };
    private readonly Bar targetHpBar = new() { Left = 66, Right = 0, Top = 30, Height = 10, Colour = Style.Gain };
    private readonly Image targetIcon = new(Icons.Warning, Colour.White, 54) { Left = 0, Top = 0 };
    private float _hpValue = 1;

    private DetectorHandler? _target { get => field.Alive(); set; }

    /// <summary>The bar as a part of the screen, hidden until somebody needs protection.</summary>
    public static Group Make()
    {
        var handler = new TargetHpBarHandler();
        return new Group { Name = "TargetHpBar", Height = 56, IsActive = false, BlocksTouches = false, Components = [handler], Children = [handler.targetIcon, handler.targetName, handler.targetHpBar] };
    }

    /// <summary>Shows somebody from now on.</summary>
    /// <param name="npcId">Whose portrait it is; 0 for a thing.</param>
    public void Init(DetectorHandler target, int npcId, string name)
    {
        _target = target;
        targetName.Text = name;
        // Bar and remembered value start out equal, so the first frame sees no change and the
        // portrait doesn't flinch.
        targetHpBar.Fill = _hpValue = target.HpBarValue;
        targetIcon.Picture = Resources.Load<Picture>($"Sprites/Npc_Icon/{npcId}");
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
            RefreshHpBar(target.HpBarValue);
        else
            DisableHpBar();
    }

    private void RefreshHpBar(float value)
    {
        if (value == _hpValue)
            return;
        // Compared before the next line overwrites the old value; healing moves the bar without a
        // flinch.
        var isHurt = value < _hpValue;
        targetHpBar.Fill = _hpValue = value;
        if (isHurt)
            HitEffect();
        // The cast drops the fraction, so 0.756 gives 75.
        var percent = (int)(value * 100);
        BattleQuestCounterManager.instance.SetCounter(QuestCounterType.NPCHP_Greater_30, percent);
        BattleQuestCounterManager.instance.SetCounter(QuestCounterType.NPCHP_Greater_50, percent);
    }

    /// <summary>The portrait flinches and blushes.</summary>
    private void HitEffect()
    {
        // Both tweens below belong to the icon, so this stops them together; without it, a second
        // hit within 0.3 seconds would leave two tweens writing the same offset.
        Tween.Cancel(targetIcon);
        Tween.Value(targetIcon, 0, 1, Sinking, t => targetIcon.Offset = new(0, -12 * Ease.Punch(t)));
        Tween.Value(targetIcon, 0, 1, Blushing, t => targetIcon.Tint = Colour.White.Mix(pain, t)).PingPong(2);
    }
}
