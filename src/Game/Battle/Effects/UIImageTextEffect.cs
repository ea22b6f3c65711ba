/*
 * Flashes a word with two thin lines and a tinted band, then hides itself. StartEffect makes the
 * one instance on first use and reuses it afterwards; it sets word, colour, length and start time,
 * and schedules the end. Step and Draw both work out the current look from the time since
 * startedAt, so resetting that restarts the whole animation.
 */
namespace GreyBastion.Game;

/// <summary>A great word for a great deed, across the whole screen. A new one takes the place of the old.</summary>
public sealed class UIImageTextEffect : Group
{
    private const float Time = 0.55f / 0.6f, LevelUpTime = 1.3f / 0.6f, Arriving = 0.16f, Leaving = 0.22f, LetterSize = 76;

    private static readonly Sole<UIImageTextEffect> sole = new();

    /// <summary>
    /// Indexed by the number of the ImageTextEffectType, so the order here must match the enum's.
    /// </summary>
    private static readonly (int Text, Colour Colour)[] words =
        [(HudWords.CounterAttack, Style.Accent), (HudWords.Backstab, Colour.Hex(0xFF5A4D)), (HudWords.Skill, Colour.Hex(0xC07BFF)), (HudWords.LevelUp, Style.Price)];

    private readonly Label word = new() { TextSize = LetterSize, IsBold = true, Outline = 3, Wraps = false, Align = Align.Centre };
    private double startedAt;
    private float length;
    private Colour colour;

    private UIImageTextEffect()
    {
        (Tier, Name, BlocksTouches, SurvivesScenes, IsActive) = (Tier.Hud, "singleton : UI_ImageTextEffect", false, true, false);
        Add(word);
    }

    /// <summary>Shows the word of a deed; the camera comes closer meanwhile.</summary>
    public static void StartEffect(ImageTextEffectType type)
    {
        var effect = sole.Value ??= World.Current.Add(new UIImageTextEffect());
        (effect.length, effect.startedAt) = (type == ImageTextEffectType.LevelUp ? LevelUpTime : Time, Clock.Now);
        (effect.word.Text, effect.colour) = words[(int)type];
        effect.IsActive = true;
        effect.Animate();
        // Drops the pending end of an earlier word. If Skill starts at 0 and Backstab at 0.5
        // seconds, the old delay would otherwise hide Backstab at about 0.92.
        Tween.Cancel(effect);
        SetCamera(true);
        Tween.Delay(effect, effect.length, () =>
        {
            SetCamera(false);
            effect.IsActive = false;
        });
    }

    /// <inheritdoc/>
    protected override bool Step()
    {
        var time = (float)(Clock.Now - startedAt);
        // Arrival takes the first 0.16 seconds and departure the last 0.22; with a length of about
        // 0.92, go starts to rise at about 0.70.
        var (come, go) = (Ease.OutExpo(Math.Clamp(time / Arriving, 0, 1)), Math.Clamp((time - length + Leaving) / Leaving, 0, 1));
        Opacity = come * (1 - go);
        word.Scale = 1.7f - 0.7f * come + 0.03f * time;
        word.Offset = new(0, 110);
        word.Colour = colour.Mix(Colour.White, 1 - come * 0.75f);
        return true;
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        var time = (float)(Clock.Now - startedAt);
        var (middle, wide) = (Size.Y / 2 - 110, Size.X * 0.5f * Ease.OutExpo(Math.Clamp(time / 0.35f, 0, 1)));
        foreach (var (up, strength, high) in (ReadOnlySpan<(float, float, float)>)[(-46, 0.9f, 2), (46, 0.9f, 2), (-44, 0.14f, 88)])
        {
            // The two halves meet at the centre, where the colour is strongest, and fade towards
            // their outer ends.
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
