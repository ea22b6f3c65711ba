/*
 * Lays a word out as one heading per character, so that Step can shift each by its own offset,
 * which follows from the clock and its place in the word.
 */
namespace GreyBastion.Game;

/// <summary>A title whose characters hop one after another every two seconds.</summary>
public sealed class JumpableText : Row
{
    /// <summary>
    /// A hop ends at i * 0.05 + 0.3 seconds, so 35 characters just fit into the period.
    /// </summary>
    private const float Period = 2,
        DelayPerCharacter = 0.05f,
        HopTime = 0.3f,
        HopHeight = 5;

    private readonly float size;
    private readonly Colour colour;

    /// <summary>A title of a size and a colour.</summary>
    public JumpableText(string word, float size, Colour colour)
        : base(0, Align.Centre)
    {
        (this.size, this.colour) = (size, colour);
        JumpText(word);
    }

    /// <summary>Shows another word.</summary>
    public void JumpText(string word) =>
        SetChildren(
            word.EnumerateRunes()
                .Select(character => new Heading($"{character}", size)
                {
                    Colour = colour,
                    Wraps = false,
                    Width = character.Value == ' ' ? size * 0.28f : null,
                })
        );

    /// <inheritdoc/>
    protected override void ActiveChanged()
    {
        base.ActiveChanged();
        Animate();
    }

    /// <inheritdoc/>
    protected override bool Step()
    {
        var time = (float)(Clock.Now % Period);
        // The clamp holds a character at rest before and after its hop: the third starts at 0.1
        // seconds, peaks at 0.25 and rests from 0.4.
        for (var i = 0; i < Children.Count; i++)
            ((Element)Children[i]).Offset = new(
                0,
                HopHeight * MathF.Sin(MathF.PI * Math.Clamp((time - i * DelayPerCharacter) / HopTime, 0, 1))
            );
        return true;
    }
}
