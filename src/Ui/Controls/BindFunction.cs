namespace GreyBastion.Ui;

/// <summary>What a gamepad input can be bound to. The numbers are stored.</summary>
public enum BindFunction
{
    Bind_Attack = 0,
    Bind_Communicate = 1,
    Bind_RageAttack = 2,
    Bind_Dodge = 3,
    Bind_CombatSkill = 4,
    Bind_Health = 5,
    Bind_Sprint = 6,
    Bind_PVPSkill = 7,
    Bind_Lock = 8,
    Bind_Reload = 9,
    Bind_NextItem = 10,
    Bind_Item1 = 11,
    Bind_Item2 = 12,
    Bind_Item3 = 13,
    Bind_NextWeapon = 14,
    Bind_Weapon1 = 15,
    Bind_Weapon2 = 16,
    Bind_Weapon3 = 17,
    Bind_Left_Analogy_X = 18,
    Bind_Left_Analogy_Y = 19,
    Bind_Right_Analogy_X = 20,
    Bind_Right_Analogy_Y = 21,
    Bind_HeavyAttack = 22,
    Bind_ChangeTarget = 23,
    Bind_Counter = 25,
}
