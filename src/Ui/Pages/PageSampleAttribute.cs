namespace GreyBastion.Ui;

/// <summary>
/// Marks a static method of a page that opens it with sample arguments, for the studio and the page walk. A page may have
/// several, one for each of its forms. A page with a constructor without arguments needs none.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class PageSampleAttribute : Attribute
{
    /// <summary>The mission that has to be running; 0 for the home base.</summary>
    public int Mission { get; set; }
}
