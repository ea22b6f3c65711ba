namespace GreyBastion.Fight;

/// <summary>The events that the battle banner announces.</summary>
public enum PVP_MidPopupTextType
{
    Kill = 1,
    BuildTrap,
    BaseBeingAttack,
    BaseBeingDestroy,
    DestroyedEnemyBase,
    Death,
    BossBeingAttack,
    Capture = 10,
    HelpCapture,
    GetProgress = 20,
    StreamKill = 90,
}
