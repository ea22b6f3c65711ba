namespace GreyBastion.Game;

/// <summary>The first half of the street before the tower: walking, a weapon, and the first fight. It exists only there.</summary>
public sealed class IntroManager : Behaviour
{
    private const int StepsToLearn = 4;
    private const float LowHealth = 0.4f;

    private static readonly Singleton<IntroManager> singleton = new();

    private int steps;
    private bool isCounting;

    /// <summary>The running street; null anywhere else.</summary>
    public static IntroManager? instance => singleton.Value;

    /// <summary>Whether the street is being played.</summary>
    public static bool IsRunningIntro => instance != null;

    /// <summary>The keys that the player is being taught.</summary>
    public IntroPrompt Prompt { get; } = new();

    private static IntroStepPortal Portal => IntroStepPortal.instance!;

    /// <summary>Starts the lessons.</summary>
    public void StartIntro()
    {
        Owner.Add(Prompt).Start();
        StartRoutine(Teach());
    }

    /// <summary>The player has taken a step. The fourth one ends the lesson on walking.</summary>
    public void IncreaseStepByOne()
    {
        if (isCounting && ++steps >= StepsToLearn)
            isCounting = false;
    }

    /// <inheritdoc/>
    protected override void OnCreate() => singleton.Value = this;

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        // The player can't die here, but should learn to drink potions before the first mission.
        if (
            BattleManager.instance?.player is { Stats.currentHpPotionCarry: > 0 } player
            && player.Stats.HpBarValue < LowHealth
            && EnemyTargetHandler.instance?.target != null
        )
            Prompt.Interrupt(IntroLesson.Drink, until: () => player.Stats.HpBarValue >= LowHealth || player.Stats.currentHpPotionCarry < 1);
    }

    private IEnumerator<Wait> Teach()
    {
        var crate = Portal.Next(StreetTexts.BreakCrate);
        isCounting = true;
        Prompt.Show(IntroLesson.Walk);
        yield return Wait.Until(() => !isCounting || crate.IsReached);

        isCounting = false;
        Prompt.Show(IntroLesson.Attack);
        yield return Wait.Until(() => crate.IsReached);

        if (Portal.Weapon is { isPicked: false } weapon)
        {
            Prompt.Show(IntroLesson.Use);
            UISpeechManager.instance?.EnterTopInstruction((Text)StreetTexts.TakeWeapon, weapon.Owner);
            yield return Wait.Until(() => weapon.isPicked);
        }

        Portal.Next(BattleTexts.ClearStreet);
        Prompt.Show(IntroLesson.Attack);
        yield return Wait.For(StartRoutine(Portal.Fight(0, IntroLesson.Roll)));

        Prompt.Hide();
        Portal.StartIntroWalk();
    }
}
