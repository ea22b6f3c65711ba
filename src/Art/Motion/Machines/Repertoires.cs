namespace GreyBastion.Art;

/// <summary>The enemies that are neither ordinary people nor ordinary dead.</summary>
internal static class Repertoires
{
    /// <summary>Runs at people, swells, and bursts.</summary>
    public static Repertoire Boomer => new()
    {
        Idle = Rot.Boomer.Idle(),
        Run = new Blend("RunSpeed", (-1, Rot.Boomer.Shuffle()), (0, Rot.Boomer.Shamble()), (1, Rot.Boomer.Chase())),
        Attack = Hunger.Burst,
        Dead = Hunger.Die,
        Reactions = Hunger.Reactions,
    };

    /// <summary>What is left of a zombie, on the ground.</summary>
    public static Repertoire Crawler => new() { Idle = Art.Crawler.Idle, Run = Art.Crawler.Crawl, Attack = Art.Crawler.Attack, Dead = Art.Crawler.Die, Reactions = Hunger.Reactions };

    /// <summary>A dead giant; its mind asks for "OtherAction" by a switch, not by a trigger.</summary>
    public static Repertoire Tank => Of(Giant.Tank, "RunSpeed");

    /// <summary>Large people and large dead ones.</summary>
    public static Repertoire MiniBoss => Of(Giant.Brute, "RunSpeed");

    /// <summary>Robots, and the bosses that think like them: they walk or run by two switches.</summary>
    public static Repertoire Robot => Of(Giant.Robot, "Run");

    /// <summary>Bosses with a weapon: they know the whole combo of its style, and more time to wind it up.</summary>
    public static Repertoire Champion => Of(Giant.Champion, "RunSpeed") with
    {
        ActionState = "Action",
        Idle = Idles.Idle,
        Run = Going.Run,
        Around = new Blend("AttackType", Going.Guarded(0, 90), Going.Guarded(1, -90), Going.Guarded(2, 180), Going.Guarded(3, 0)) { IsChoice = true },
        Attack = new Blend("WeaponType", [.. Styles.All.Select(Blows.OfBoss)]) { IsChoice = true },
        Reactions = Reactions.OfWarriors,
    };

    private static Repertoire Of(Giant giant, string speed)
    {
        var reactions = new Reactions(giant.Name + "_", giant.Stance, 1.8f);
        return new()
        {
            Idle = giant.Idle(),
            Run = new Blend(speed, (-1, giant.Trample()), (0, giant.Stride()), (1, giant.Charge())),
            Around = new Blend("AttackType", giant.Circle(0, 90), giant.Circle(1, -90), giant.Circle(2, 180)) { IsChoice = true },
            Attack = GiantBlows.Attack(giant),
            Jump = GiantBlows.Jump(giant),
            Shooting = GiantShots.Shooting(giant),
            Action = GiantMoods.Action(giant),
            Rage = GiantMoods.Rage(giant, "Anger"),
            Change = GiantMoods.Change(giant),
            Appear = GiantMoods.Appear(giant),
            Reactions = reactions,
        };
    }
}
