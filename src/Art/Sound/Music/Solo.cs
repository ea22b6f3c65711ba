namespace GreyBastion.Art;

/// <summary>Who plays a melody.</summary>
internal enum Solo
{
    Piano,
    Pluck,
    Choir,
}
