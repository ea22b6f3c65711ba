namespace GreyBastion.Fight;

/// <summary>What stands in view where a mission begins.</summary>
internal enum OpeningSight
{
    /// <summary>Seats round a light.</summary>
    Camp,

    /// <summary>What is left of people, in a row.</summary>
    Bodies,

    /// <summary>Things pushed together across half the room.</summary>
    Barricade,

    /// <summary>One of the floor's largest props.</summary>
    Centrepiece,

    /// <summary>Goods that stand close together.</summary>
    Store,
}
