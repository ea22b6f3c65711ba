namespace GreyBastion.Desktop;

/// <summary>Adds the developer tools to a game.</summary>
public static class ToolsSetup
{
    /// <summary>Adds the frame rate, frame sync, simulated screen margins and the console with every page.</summary>
    public static void Add() =>
        World.Current.Add(
            new SceneObject("Tools")
            {
                SurvivesScenes = true,
                Components =
                [
                    new Fps(),
                    new FrameManager(),
                    new LinkTester(),
                    new SafeAreaSimulator(),
                    new DeveloperConsole(PageSample.All.Select(static page => (page.Name, page.Open))),
                ],
            }
        );
}
