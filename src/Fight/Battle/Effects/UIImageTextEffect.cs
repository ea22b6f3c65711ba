namespace GreyBastion.Fight;

/// <summary>A word for a counterattack, a backstab, a skill or a level-up, in a streak of light above the fight.</summary>
public sealed class UIImageTextEffect : Group
{
    private const float Time = 0.55f / 0.6f,
        LevelUpTime = 1.3f / 0.6f,
        FadeInTime = 0.16f,
        FadeOutTime = 0.22f,
        LetterSize = 42,
        StreakHeight = 54,
        StreakWidth = 0.3f;

    private static readonly Singleton<UIImageTextEffect> singleton = new();

    private static readonly (int Text, Colour Colour)[] words =
    [
        (HudTexts.CounterBanner, Style.Accent),
        (HudTexts.BackstabBanner, Colour.Hex(0xFF5A4D)),
        (HudTexts.RageBanner, Colour.Hex(0xC07BFF)),
        (HudTexts.LevelUpBanner, Style.Price),
    ];

    private readonly Label word = new()
    {
        Height = StreakHeight,
        TextSize = LetterSize,
        IsBold = true,
        Outline = 2.5f,
        Wraps = false,
        Align = Align.Centre,
    };
    private readonly Label detail = new()
    {
        TextSize = Style.Heading,
        IsBold = true,
        Outline = 2,
        Wraps = false,
        Align = Align.Centre,
    };
    private readonly Column lines;
    private Headline? levelUp;
    private double startedAt;
    private float length;
    private Colour colour;

    private UIImageTextEffect()
    {
        Tier = Tier.Hud;
        Name = "singleton : UI_ImageTextEffect";
        BlocksTouches = false;
        SurvivesScenes = true;
        IsActive = false;
        lines = Add(new Column(4, across: Align.Centre) { Children = [word, detail] });
        World.Current.Stage.KeepClear(lines);
    }

    /// <summary>Shows a word and zooms the camera in meanwhile. That of a level-up waits until no enemy is near.</summary>
    /// <param name="more">A line below it.</param>
    /// <param name="shown">Runs when it appears.</param>
    public static void StartEffect(ImageTextEffectType type, string more = "", Action? shown = null)
    {
        var isLevelUp = type == ImageTextEffectType.LevelUp;
        var effect = singleton.Value ??= World.Current.Add(new UIImageTextEffect());
        var fight = BattleBase.instance;
        var headline = new Headline(Begin, effect.End, isLevelUp ? LevelUpTime : Time)
        {
            Rank = isLevelUp ? HeadlineRank.News : HeadlineRank.Now,
            Patience = isLevelUp ? float.PositiveInfinity : Time,
            Subject = $"{type}",
            IsLatest = true,
            When = isLevelUp ? () => Headlines.IsQuiet && (BattleBase.instance == null || BattleBase.instance == fight) : null,
        };
        if (isLevelUp)
            effect.levelUp = headline;
        Headlines.Say(headline);

        void Begin()
        {
            (effect.length, effect.startedAt) = (isLevelUp ? LevelUpTime : Time, Clock.Now);
            (effect.word.Text, effect.colour) = words[(int)type];
            effect.detail.Text = more;
            effect.lines.Top = ScreenPlaces.Headline;
            effect.IsActive = true;
            effect.Animate();
            effect.Step();
            SetCamera(true);
            shown?.Invoke();
        }
    }

    /// <summary>Drops the word for a level-up, which a page tells now.</summary>
    public static void DropLevelUp() => Headlines.Drop(singleton.Value?.levelUp);

    /// <inheritdoc/>
    protected override bool Step()
    {
        var time = (float)(Clock.Now - startedAt);
        var (fadeIn, fadeOut) = (
            Ease.OutExpo(Math.Clamp(time / FadeInTime, 0, 1)),
            Math.Clamp((time - length + FadeOutTime) / FadeOutTime, 0, 1)
        );
        Opacity = fadeIn * (1 - fadeOut);
        word.Scale = 1.5f - 0.5f * fadeIn + 0.03f * time;
        word.Colour = colour.Mix(Colour.White, 1 - fadeIn * 0.75f);
        return true;
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        var time = (float)(Clock.Now - startedAt);
        var (top, wide) = (ScreenPlaces.Headline, Size.X * StreakWidth * Ease.OutExpo(Math.Clamp(time / 0.35f, 0, 1)));
        foreach (
            var (down, strength, high) in (ReadOnlySpan<(float, float, float)>)
                [(0, 0.9f, 2), (StreakHeight, 0.9f, 2), (0, 0.14f, StreakHeight)]
        )
        {
            painter.FillAcross(new(Size.X / 2 - wide, top + down, wide, high), colour.Fade(0), colour.Fade(strength));
            painter.FillAcross(new(Size.X / 2, top + down, wide, high), colour.Fade(strength), colour.Fade(0));
        }
    }

    private void End()
    {
        IsActive = false;
        SetCamera(false);
    }

    private static void SetCamera(bool isClose)
    {
        if (v3rdPersonCamera.instance is { } view)
            view.onImageTextEffect = isClose;
    }
}
