namespace GreyBastion.Art;

/// <summary>The instrument that plays the melody.</summary>
internal enum SoloInstrument
{
    Piano,
    Pluck,
    Choir,
    Fiddle,
    Horn,
    Bells,
    Flute,
    Reed,
}
