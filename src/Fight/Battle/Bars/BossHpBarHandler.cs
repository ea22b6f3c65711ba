using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A boss's health bar at the top of the screen, with the damage of the last hits. It is free while it has no owner.</summary>
public sealed class BossHpBarHandler : HpBarHandler
{
    private const float DamageShowTime = 2,
        DamageWidth = 70;

    private static readonly Colour openColour = Colour.Hex(0xE8392F),
        guardColour = Colour.Hex(0x8E4A5C);

    // Keeps the words readable before a lit wall.
    private readonly Panel plate = new()
    {
        Left = -10,
        Right = -10,
        Top = -4,
        Height = 46,
        IsSolid = false,
        Colour = Colour.Black.Fade(0.4f),
        Line = default,
    };
    private readonly Bar bar = new()
    {
        Left = 0,
        Right = 0,
        Top = 26,
        Height = 10,
        Colour = openColour,
        ShowsLoss = true,
    };
    private readonly Label name = new("", Style.Body)
    {
        Left = 0,
        Top = 0,
        IsBold = true,
        Outline = 1,
    };
    private readonly Label damageText = new("", Style.Body)
    {
        Right = 0,
        Top = 0,
        IsBold = true,
        Outline = 1,
        Colour = Style.Price,
    };
    private readonly Label guard = new("", Style.Small)
    {
        Right = DamageWidth,
        Top = 3,
        IsBold = true,
        Outline = 2,
    };
    private float _currentHp;
    private int _damage;
    private double damageHidesAt;

    /// <summary>Creates the bar's widget, hidden until a boss takes it.</summary>
    public static Group Make()
    {
        var handler = new BossHpBarHandler();
        return new Group
        {
            Name = "BossHpBar",
            Height = 40,
            IsActive = false,
            BlocksTouches = false,
            Components = [handler],
            Children = [handler.plate, handler.bar, handler.name, handler.damageText, handler.guard],
        };
    }

    /// <summary>Assigns the bar to a boss.</summary>
    public void InitBar(DetectorHandler unit)
    {
        DisableHpBar();
        owner = unit;
        _currentHp = unit.Stats.currentHp;
        name.Text = TitleOf(unit.warrior);
        // Common fighters have a bar in an arena, but never a guard.
        guard.IsActive = unit.Controller is BossControllerBase;
        bar.Fill = unit.Stats.HpBarValue;
        Owner.IsActive = true;
        UISpeechManager.instance?.HidTopInstruction(false);
    }

    /// <inheritdoc/>
    public override void RefreshHpBar(float value)
    {
        if (owner is not { } unit)
            return;
        bar.Fill = unit.Stats.HpBarValue;
        _damage += Rounding.Nearest(_currentHp - unit.Stats.currentHp);
        _currentHp = unit.Stats.currentHp;
        damageText.Text = _damage > 0 ? new UnitValue(_damage).value : "";
        damageHidesAt = Clock.Unpaused + DamageShowTime;
    }

    /// <summary>Clears the name and the damage text.</summary>
    public void ResetText() => name.Text = damageText.Text = "";

    /// <inheritdoc/>
    public override void DisableHpBar()
    {
        owner = null;
        _damage = 0;
        ResetText();
        Owner.IsActive = false;
    }

    /// <summary>The name; in an arena the level stands before it.</summary>
    private static string TitleOf(UserWarrior? warrior) =>
        warrior == null ? ""
        : BattleManager.questType == QuestType.Arena ? $"{(Text)CommonTexts.LevelPrefix}{warrior.warriorLv} {warrior.warriorName}"
        : warrior.warriorName;

    /// <summary>Says how much blows count now.</summary>
    private void ShowGuard(DetectorHandler unit) =>
        (guard.Text, guard.Colour, bar.Colour) =
            unit.Plays(States.Transformer) ? (BattleTexts.BossTransforming, DamageColours.Defended, guardColour)
            : unit.IsOnGuard ? (BattleTexts.BossOnGuard, DamageColours.Defended, guardColour)
            : (BattleTexts.BossOpen, Style.Price, openColour);

    /// <inheritdoc/>
    protected override void OnView()
    {
        if (owner == null)
            DisableHpBar();
        else
            ShowGuard(owner);
        name.IsActive = UIMessageManager.AnnouncedBoss is not { } announced || announced != owner?.warrior?.warriorName;
        if (_damage == 0 || Clock.Unpaused < damageHidesAt)
            return;
        _damage = 0;
        damageText.Text = "";
    }
}
