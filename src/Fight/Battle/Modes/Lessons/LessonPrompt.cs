using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>The button that a lesson teaches, shown large with its key. It lights up when it should be pressed.</summary>
public sealed class LessonPrompt : SafeArea
{
    private const float Diameter = 84,
        PopTime = 0.6f;
    private readonly ActionButton button;

    public LessonPrompt(PlayerAction action)
    {
        (Tier, BlocksTouches) = (Tier.Hud, true);
        var icon = action switch
        {
            PlayerAction.Roll => Icons.Roll,
            PlayerAction.Counter => Icons.Shield,
            _ => Icons.Sword,
        };
        button = Add(
            new ActionButton(icon, action)
            {
                Diameter = Diameter,
                Bottom = 40,
                IsUsable = false,
            }
        );
    }

    /// <summary>Whether the button should be pressed now.</summary>
    public bool IsHighlighted => button.IsHighlighted;

    /// <summary>Starts following the HUD's visibility and the input device.</summary>
    public void Show() => Animate();

    /// <summary>Lights the button up for some seconds.</summary>
    public void Pulse(float seconds)
    {
        Highlight(true);
        Tween.Delay(button, seconds, () => Highlight(false));
    }

    /// <summary>Lights the button up, or dims it.</summary>
    public void Highlight(bool isOn)
    {
        button.IsHighlighted = button.IsUsable = isOn;
        if (isOn)
            Tween.Value(button, 0, 1, PopTime, progress => button.Scale = 1 + 0.35f * Ease.Punch(progress));
    }

    /// <inheritdoc/>
    protected override bool Step()
    {
        IsShown = InterfaceManager.instance?.IsInControl == true && BattleBase.instance?.onMission == true;
        button.ShowKey();
        return true;
    }
}
