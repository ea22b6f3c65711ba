namespace GreyBastion.Domain;

public static partial class FormulaManager
{
    /// <summary>How many enemies may attack at the same time.</summary>
    public static int getLimitedNumberOfEnemyAttackByFloor(int floor) => 1;
}
