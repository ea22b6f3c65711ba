namespace GreyBastion.Engine;

/// <summary>Groups elements so that they move, fade and take input together.</summary>
public class Group : Element;
