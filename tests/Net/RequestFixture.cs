namespace GreyBastion.Tests;

/// <summary>A new player in front of the toasts and the waiting overlay, who sends requests and notes how they end.</summary>
public abstract class RequestFixture : IDisposable
{
    protected RequestFixture()
    {
        SaveDataManager.LoadUserProfile_Locally();
        SceneObject.Create("DontDestroy/MessageManager");
        Screen.Wait();
    }

    protected static UserProfile Profile => SaveDataManager.GetProfile();

    protected Screen Screen { get; } = new();

    protected List<bool> Outcomes { get; } = [];

    public void Dispose()
    {
        Screen.Dispose();
        GC.SuppressFinalize(this);
    }

    protected void Send(ActionType code, string data = "") => MessageManager.GetData(code, data, Outcomes.Add);

    protected bool Shows(int textId) => Screen.Words.Contains(GameLanguageManager.GetStringById(textId));
}
