namespace GreyBastion.Fight;

/// <summary>A full-screen banner for a counterattack, backstab, skill or level-up. A new one replaces the old.</summary>
public sealed class UIImageTextEffect : Group
{
    private const float Time = 0.55f / 0.6f,
        LevelUpTime = 1.3f / 0.6f,
        FadeInTime = 0.16f,
        FadeOutTime = 0.22f,
        LetterSize = 76;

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
        TextSize = LetterSize,
        IsBold = true,
        Outline = 3,
        Wraps = false,
        Align = Align.Centre,
    };
    private double startedAt;
    private float length;
    private Colour colour;

    private UIImageTextEffect()
    {
        (Tier, Name, BlocksTouches, SurvivesScenes, IsActive) = (Tier.Hud, "singleton : UI_ImageTextEffect", false, true, false);
        Add(word);
    }

    /// <summary>Whether a banner is on the screen.</summary>
    public static bool IsPlaying => singleton.Value is { IsActive: true };

    /// <summary>Shows a banner and zooms the camera in meanwhile.</summary>
    public static void StartEffect(ImageTextEffectType type)
    {
        var effect = singleton.Value ??= World.Current.Add(new UIImageTextEffect());
        (effect.length, effect.startedAt) = (type == ImageTextEffectType.LevelUp ? LevelUpTime : Time, Clock.Now);
        (effect.word.Text, effect.colour) = words[(int)type];
        effect.IsActive = true;
        effect.Animate();
        Tween.Cancel(effect);
        SetCamera(true);
        Tween.Delay(
            effect,
            effect.length,
            () =>
            {
                SetCamera(false);
                effect.IsActive = false;
            }
        );
    }

    /// <inheritdoc/>
    protected override bool Step()
    {
        var time = (float)(Clock.Now - startedAt);
        var (fadeIn, fadeOut) = (
            Ease.OutExpo(Math.Clamp(time / FadeInTime, 0, 1)),
            Math.Clamp((time - length + FadeOutTime) / FadeOutTime, 0, 1)
        );
        Opacity = fadeIn * (1 - fadeOut);
        word.Scale = 1.7f - 0.7f * fadeIn + 0.03f * time;
        word.Offset = new(0, 110);
        word.Colour = colour.Mix(Colour.White, 1 - fadeIn * 0.75f);
        return true;
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        var time = (float)(Clock.Now - startedAt);
        var (middle, wide) = (Size.Y / 2 - 110, Size.X * 0.5f * Ease.OutExpo(Math.Clamp(time / 0.35f, 0, 1)));
        foreach (var (up, strength, high) in (ReadOnlySpan<(float, float, float)>)[(-46, 0.9f, 2), (46, 0.9f, 2), (-44, 0.14f, 88)])
        {
            painter.FillAcross(new(Size.X / 2 - wide, middle + up, wide, high), colour.Fade(0), colour.Fade(strength));
            painter.FillAcross(new(Size.X / 2, middle + up, wide, high), colour.Fade(strength), colour.Fade(0));
        }
    }

    private static void SetCamera(bool isClose)
    {
        if (v3rdPersonCamera.instance is { } view)
            view.onImageTextEffect = isClose;
    }
}
