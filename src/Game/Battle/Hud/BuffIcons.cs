namespace GreyBastion.Game;

/// <summary>What works on the warrior: an icon for each buff, which blinks before the buff ends.</summary>
public sealed class BuffIcons : Row
{
    private const int Most = 8;
    private const float Side = 22, Ending = 6;

    private readonly Image[] icons = [.. Enumerable.Range(0, Most).Select(static _ => new Image { Width = Side, Height = Side, IsActive = false })];

    public BuffIcons() : base(3)
    {
        foreach (var icon in icons)
            Add(icon);
    }

    /// <summary>Shows them as they are now.</summary>
    public void Show(List<GameBuff> buffs)
    {
        for (var i = 0; i < Most; i++)
        {
            icons[i].IsActive = i < buffs.Count;
            if (i >= buffs.Count)
                continue;
            icons[i].Picture = buffs[i].Sprite;
            icons[i].Opacity = buffs[i].SecondsLeft > Ending ? 1 : 0.5f + 0.5f * MathF.Cos((float)Clock.Now * MathF.Tau);
        }
    }
}
