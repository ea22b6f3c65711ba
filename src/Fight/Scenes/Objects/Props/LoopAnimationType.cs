namespace GreyBastion.Fight;

/// <summary>What a <see cref="LoopingAnimationHandler"/> does with its objects.</summary>
public enum LoopAnimationType
{
    /// <summary>Shows and hides them.</summary>
    OpenAndClose = 0,

    /// <summary>Moves them there and back.</summary>
    MovePosition = 1,
}
