namespace GreyBastion.Fight;

/// <summary>An icon for each active buff; it blinks before the buff expires.</summary>
public sealed class BuffIcons : Row
{
    private const int MaxIcons = 8;
    private const float IconSize = 22,
        BlinkSeconds = 6;

    private readonly Image[] icons =
    [
        .. Enumerable
            .Range(0, MaxIcons)
            .Select(static _ => new Image
            {
                Width = IconSize,
                Height = IconSize,
                IsActive = false,
            }),
    ];

    public BuffIcons()
        : base(3)
    {
        foreach (var icon in icons)
            Add(icon);
    }

    /// <summary>Updates the icons.</summary>
    public void Show(List<GameBuff> buffs)
    {
        for (var i = 0; i < MaxIcons; i++)
        {
            icons[i].IsActive = i < buffs.Count;
            if (i >= buffs.Count)
                continue;
            icons[i].Picture = buffs[i].Sprite;
            icons[i].Opacity = buffs[i].SecondsLeft > BlinkSeconds ? 1 : 0.5f + 0.5f * Clock.Wave(MathF.Tau);
        }
    }
}
