namespace GreyBastion.Engine;

/// <summary>Holds others together, so that they lie, fade and answer as one.</summary>
public class Group : Element;
