using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>What the hosts of the story's arenas say before the fight.</summary>
internal static class ArenaTalks
{
    /// <summary>Ysolde's advice before the first arena fight.</summary>
    public static IEnumerator<Wait> Ysolde(Cutscene scene)
    {
        AddHost(scene, NPCType.IntroNPC);
        yield return scene.Say(60171, IntroCutscenes.Ysolde, NPCType.IntroNPC);
        yield return scene.Say(60172, IntroCutscenes.Ysolde, NPCType.IntroNPC);
        yield return scene.Ask(60172);
        yield return scene.Say(60175, IntroCutscenes.Ysolde, NPCType.IntroNPC);
        yield return scene.Say(60176, IntroCutscenes.Ysolde, NPCType.IntroNPC);
    }

    /// <summary>Darkwalker's request before the second arena fight.</summary>
    public static IEnumerator<Wait> Darkwalker(Cutscene scene)
    {
        AddHost(scene, NPCType.ChipShop);
        yield return scene.Say(60871, StoryArena.Darkwalker);
        yield return scene.Say(60872, StoryArena.Darkwalker);
    }

    /// <summary>Puts the host before the player, talking.</summary>
    private static void AddHost(Cutscene scene, NPCType host)
    {
        var player = BattleManager.instance!.player!.Owner;
        var place = World.Current.WalkMap.Nearest(player.Position + player.Forward * 3);
        scene.FrameSpeaker(scene.AddSpeaker(host, place, player.Heading + 180), isClose: false);
    }
}
