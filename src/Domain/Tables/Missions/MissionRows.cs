/*
 * Holds the objectives of the tower missions as a text table, one row for each of the five
 * missions on fifteen floors. There is no logic here: kind is the main objective, and challenge
 * and another are the two extra ones. StaticMapMissionData looks up the same column names in its
 * Missions sheet, where kind becomes a QuestType and the other two become the QuestCounterType
 * values objective2 and objective3. Floor and place have no columns of their own, because both can
 * be worked out from the mission id.
 */
namespace GreyBastion.Domain;

/// <summary>The objectives of each tower mission. The dark floors use the same.</summary>
internal static class MissionRows
{
    /// <summary>
    /// An id is 100000 plus 100 times the floor plus the place on it, so 101203 is the third
    /// mission of floor 12. Places run from 1 to 5 and the fifth is always KillBoss;
    /// StaticMissionLoot counts on that when it gives session 5 the drop chances of a boss mission.
    /// NPCHP challenges stand only in DefendNpc and ProtectNpc rows. Cells are spelled like enum
    /// members, such as KillBoss or HP_Greater_30, so a renamed member must be renamed here too.
    /// Rows must keep at least the indentation of the closing quotes, or the literal does not
    /// compile.
    /// </summary>
    public const string Tower = """
        mission  kind               challenge                another
        100101   Kill               HP_Greater_30            TimeAttack_5Min
        100102   TreasureBox        KillEnemy_5              HP_Greater_30
        100103   Wave               GetHit_Less_20           No_Dead
        100104   DefendNpc          NPCHP_Greater_30         No_UseSkill
        100105   KillBoss           No_Dead                  HP_Greater_30

        100201   Kill               GetHit_Less_20           OpenTreasureBox_2
        100202   Kill               HP_Greater_30            TimeAttack_3Min
        100203   ProtectNpc         NPCHP_Greater_50         No_UseSkill
        100204   Wave               HP_Greater_30            No_UseHpPotion
        100205   KillBoss           No_Dead                  HP_Greater_50

        100301   Kill               HP_Greater_50            TimeAttack_5Min
        100302   Wave               GetHit_Less_20           Use_Kick_Kill
        100303   DefendNpc          NPCHP_Greater_50         No_UseSkill
        100304   TargetEnemy        KillEnemy_7              No_UseHpPotion
        100305   KillBoss           No_Dead                  No_UseHpPotion

        100401   Kill               No_TriggerAnyTrap        GetHit_Less_20
        100402   Wave               No_Dead                  No_UseHpPotion
        100403   ProtectNpc         NPCHP_Greater_50         No_UseSkill
        100404   TargetEnemy        KillEnemy_7              Use_Counter_Attack_Kill
        100405   KillBoss           No_Dead                  HP_Greater_50

        100501   Kill               HP_Greater_50            OpenTreasureBox_2
        100502   Wave               HP_Greater_30            No_UseSkill
        100503   DefendNpc          NPCHP_Greater_50         No_UseHpPotion
        100504   TargetEnemy        KillEnemy_7              GetHit_Less_20
        100505   KillBoss           No_Dead                  No_UseHpPotion

        100601   Kill               HP_Greater_50            No_UseHpPotion
        100602   Wave               HP_Greater_30            No_UseSkill
        100603   DeathRun           No_TriggerAnyTrap        TimeAttack_2Min
        100604   TargetEnemy        KillEnemy_7              GetHit_Less_20
        100605   KillBoss           HP_Greater_50            No_Dead

        100701   Kill               HP_Greater_50            No_UseHpPotion
        100702   Wave               HP_Greater_50            No_UseSkill
        100703   DestroyItem        KillEnemy_7              TimeAttack_2Min
        100704   TargetEnemy        KillEnemy_7              Use_Grende_Kill
        100705   KillBoss           No_Dead                  No_UseHpPotion

        100801   Kill               HP_Greater_50            No_UseHpPotion
        100802   Kill               HP_Greater_50            Use_IceBall_Kill
        100803   ProtectNpc         NPCHP_Greater_50         No_UseHpPotion
        100804   TargetEnemy        KillEnemy_7              No_UseSkill
        100805   KillBoss           HP_Greater_50            No_Dead

        100901   Kill               HP_Greater_50            No_UseHpPotion
        100902   Kill               HP_Greater_50            OpenTreasureBox_2
        100903   TargetEnemy        KillEnemy_7              GetHit_Less_15
        100904   TargetEnemy        KillEnemy_7              GetHit_Less_15
        100905   KillBoss           No_Dead                  No_UseHpPotion

        101001   Kill               Use_ShotGun_Kill         No_UseHpPotion
        101002   Kill               HP_Greater_50            No_UseHpPotion
        101003   DeathRun           KillEnemy_7              TimeAttack_2Min
        101004   TargetEnemy        KillEnemy_7              GetHit_Less_15
        101005   KillBoss           No_Dead                  No_UseHpPotion

        101101   Kill               OpenTreasureBox_2        No_UseHpPotion
        101102   Wave               HP_Greater_50            No_UseHpPotion
        101103   DefendNpc          HP_Greater_50            No_UseSkill
        101104   TargetEnemy        KillEnemy_7              GetHit_Less_15
        101105   KillBoss           No_Dead                  No_UseHpPotion

        101201   Kill               HP_Greater_50            No_UseHpPotion
        101202   TargetEnemy        KillEnemy_7              No_UseSkill
        101203   ProtectNpc         NPCHP_Greater_50         Use_Punch_Kill
        101204   Wave               HP_Greater_50            No_UseHpPotion
        101205   KillBoss           No_Dead                  No_UseHpPotion

        101301   Kill               HP_Greater_50            No_UseSkill
        101302   Kill               HP_Greater_50            No_UseHpPotion
        101303   Wave               HP_Greater_50            Use_Thunder_Kill
        101304   TargetEnemy        KillEnemy_7              TimeAttack_3Min
        101305   KillBoss           HP_Greater_50            No_Dead

        101401   Kill               GetHit_Less_15           No_UseHpPotion
        101402   Wave               HP_Greater_50            No_UseHpPotion
        101403   DestroyItemByWave  HP_Greater_50            Use_Laser_Kill
        101404   TargetEnemy        KillEnemy_7              No_UseHpPotion
        101405   KillBoss           No_Dead                  No_UseHpPotion

        101501   Kill               HP_Greater_50            GetHit_Less_15
        101502   TargetEnemy        KillEnemy_7              No_UseHpPotion
        101503   Wave               HP_Greater_50            No_UseSkill
        101504   DeathRun           KillEnemy_7              TimeAttack_2Min
        101505   KillBoss           HP_Greater_50            No_UseHpPotion
        """;
}
