using static GreyBastion.Art.Ways;

namespace GreyBastion.Art;

/// <summary>People of the basement, and those who need protection upstairs.</summary>
internal static class TownsfolkMachine
{
    public static StateMachine Make() => new(
        [
            new("Body",
            [
                Stay("NPC_Idle", new Blend("CustomAnimatorRandomValue", Pastimes.Wait, Pastimes.Relax, Pastimes.Think) { IsChoice = true }),
                Stay("Idle", new Blend("CustomAnimatorRandomValue", Pastimes.Wait, Pastimes.Relax) { IsChoice = true }),
                Stay("IDLE_1", Pastimes.Wait), Stay("IDLE_2", Pastimes.Relax), Stay("IDLE_3", Pastimes.Think),
                Stay("NPC_Relax", Pastimes.Relax), Stay("NPC_Thinking", Pastimes.Think),
                Stay("NPC_Talk", Pastimes.Talk), Stay("NPC_Talk_Friend", Pastimes.Talk), Stay("TALK_1", Pastimes.Talk), Stay("TALK_2", Pastimes.Explain), Stay("TALK_3", Pastimes.Shrug),
                Stay("WeaponShop_Idle", Pastimes.KeepShop), Stay("InfoShop_Idle", Pastimes.Read),
                Stay("WORK_1", Pastimes.Hammer), Stay("WORK_2", Pastimes.Repair),
                Once("NPC_SayHi_Sir", Pastimes.Greet), Once("THANK_1", Pastimes.Thank), Once("THANK_2", Emotes.Wave("THANK_2")), Once("Upgrade", Pastimes.Show), Once("DrawCard", Pastimes.Show),
                Stay("Defend", new Blend("DefendType", Pastimes.Injured, Pastimes.Collect, Pastimes.Repair, Pastimes.Type) { IsChoice = true }),
                new("Run", new Blend("RunSpeed", Going.Plain(0, "Walk_0"), Going.Plain(0))) { Transitions = [To("NPC_Idle", "!Run") with { Fade = 0.2f }] },
                new("GetHit", Reactions.OfWarriors.GetHit) { Transitions = [Then("NPC_Idle")] },
                new("Dead", Reactions.OfWarriors.Dead) { Transitions = [Then("NPC_Idle", "!Dead")] },
            ])
            {
                FromAny = [To("Dead", "Dead")],
            },
        ],
        further: ["Run", "RunSpeed", "Dead", "GetHit", "DefendType", "CustomAnimatorRandomValue", "RandomValue", "GetHitType", "Axis_HitHorizontal", "Axis_HitVertical", "Gender"])
    {
        Defaults = { ["RunSpeed"] = 1 },
    };

    private static AnimationState Stay(string name, Motion motion) => new(name, motion) { Transitions = [To("Run", "Run") with { Fade = 0.2f }] };

    private static AnimationState Once(string name, Motion motion) => new(name, motion) { Transitions = [Then("NPC_Idle")] };
}
