namespace GreyBastion.Art;

/// <summary>How the small model of an item looks.</summary>
/// <param name="Shape">Its shape.</param>
/// <param name="Metal">What it is made of.</param>
/// <param name="Colour">Its second colour: of a stone, a lens, a label or the contents.</param>
/// <param name="Symbol">The sign on it, or the pendant of a necklace.</param>
public readonly record struct ItemLook(ItemShape Shape, Surface Metal, Colour Colour, Symbol Symbol = Symbol.None);
