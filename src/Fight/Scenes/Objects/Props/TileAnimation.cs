namespace GreyBastion.Fight;

/// <summary>A flip-book: shows the frames of a sheet one after the other on its object's billboard.</summary>
public sealed class TileAnimation : Behaviour
{
    private Picture[] frames = [];
    private Billboard rendererReference = null!;
    private int randomStart;

    /// <summary>The picture that holds all frames, row by row from the top left.</summary>
    public required Picture Sheet { get; init; }

    /// <summary>How many frames there are in a row.</summary>
    public int xFrames { get; init; } = 4;

    /// <summary>How many rows there are.</summary>
    public int yFrames { get; init; } = 4;

    /// <summary>Frames a second.</summary>
    public float speed { get; init; } = 8;

    /// <summary>Whether it turns to the camera.</summary>
    public bool billboard { get; init; } = true;

    /// <summary>The frame that is shown.</summary>
    public int frame => ((int)Math.Floor(Clock.Now * speed) + randomStart) % frames.Length;

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        rendererReference = Get<Billboard>()!;
        rendererReference.FacesCamera = billboard;
        var (width, height) = (Sheet.Width / xFrames, Sheet.Height / yFrames);
        frames =
        [
            .. Enumerable
                .Range(0, xFrames * yFrames)
                .Select(index => new Picture(Sheet, index % xFrames * width, index / xFrames * height, width, height)),
        ];
        randomStart = Random.Shared.Next(frames.Length);
        OnFrame();
    }

    /// <inheritdoc/>
    protected override void OnFrame() => rendererReference.Picture = frames[frame];
}
