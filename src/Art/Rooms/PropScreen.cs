namespace GreyBastion.Art;

/// <summary>A running screen on a prop.</summary>
/// <param name="Middle">The middle of its glass.</param>
/// <param name="Heading">The way it faces; 0 is the front of the prop.</param>
/// <param name="Size">Its width and height in metres.</param>
/// <param name="Light">Its colour.</param>
/// <param name="Show">What it shows: the frames of a flip-book, four in a row.</param>
public sealed record PropScreen(Vector3 Middle, float Heading, Vector2 Size, Colour Light, Lazy<Picture> Show);
