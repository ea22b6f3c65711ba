namespace GreyBastion.Ui;

/// <summary>A button that is one of several choices, and draws itself as chosen or not.</summary>
public interface ISelectable
{
    /// <summary>Whether it is the chosen one.</summary>
    bool IsSelected { get; }
}
