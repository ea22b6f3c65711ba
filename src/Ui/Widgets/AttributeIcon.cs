/*
 * Draws an attribute's symbol by using the attribute's number to look up icon and colour in one
 * table.
 */
using GreyBastion.Art;

namespace GreyBastion.Ui;

/// <summary>The coloured symbol of an attribute.</summary>
public sealed class AttributeIcon(WarriorAttribute attribute, float size)
    : Image(looks[(int)attribute].Icon, Colour.Hex(looks[(int)attribute].Colour), size)
{
    /// <summary>
    /// The rows must stay in the order of WarriorAttribute's numbers, starting at 0.
    /// </summary>
    private static readonly (Icon Icon, int Colour)[] looks =
    [
        (Icons.Heart, 0xFF6B6B),
        (Icons.Sprint, 0x8FE36B),
        (Icons.Sword, 0xFFA34D),
        (Icons.Shield, 0x6BB8FF),
        (Icons.Aim, 0xFFD152),
        (Icons.Book, 0xC792FF),
    ];
}
