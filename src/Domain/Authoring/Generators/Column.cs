namespace GreyBastion.Domain;

/// <summary>A column of a design sheet: by its name, or by its number from 0 in a sheet that names none.</summary>
internal readonly record struct Column(int Number, string? Name = null)
{
    public static implicit operator Column(int number) => new(number);

    public static implicit operator Column(string name) => new(0, name);
}
