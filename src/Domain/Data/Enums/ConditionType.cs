namespace GreyBastion.Domain;

/// <summary>When a card's skill fires.</summary>
public enum ConditionType
{
    None = 0,
    Rage = 1,
    Roll = 3,
    BackStab = 5,
    LowHpSelf = 6,
    LowHpEnemy = 7,
    NoItem = 8,
    UseUp = 9,
    Normal = 10,
    OnGetHit = 11,
    UseItem = 12,
    Growth = 14,
    Dash = 15,
    SkillAttack = 16,
    GunUp = 17,
}
