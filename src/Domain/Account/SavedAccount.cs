namespace GreyBastion.Domain;

/// <summary>What this device remembers of the player's account on a server: the sign-in method and, encrypted, id and password.</summary>
public sealed class SavedAccount(int saveSlot)
{
    /// <summary>The last sign-in method.</summary>
    public SignInMethod Method
    {
        get => (SignInMethod)World.Current.Preferences.GetInt(MethodKey);
        set
        {
            World.Current.Preferences.Set(MethodKey, (int)value);
            World.Current.Preferences.Flush();
        }
    }

    private string MethodKey => $"LastLoginMethod{saveSlot}";

    private string FileName => $"account.server{saveSlot}";

    /// <summary>The stored id and password; null when there are none.</summary>
    public UserData? LoadUserLogin()
    {
        if (EncryptedFiles.Current.Load(FileName, out var json) != FileStatus.Loaded)
            return null;
        var login = new UserData();
        MyJsonConverter.JsonToClass(login, json.AsMemory());
        return login;
    }

    /// <summary>Stores an id and its password.</summary>
    public void SaveUserLogin(UserData login) => EncryptedFiles.Current.Save(FileName, MyJsonConverter.ToUtf8(login));

    /// <summary>Forgets the account. The save stays.</summary>
    public void DeleteLogin()
    {
        World.Current.Files.Delete(FileName);
        SignOut();
    }

    /// <summary>Ends the automatic sign-in. Id and password stay, because a guest has no other way back to his account.</summary>
    public void SignOut()
    {
        World.Current.Preferences.Delete(MethodKey);
        World.Current.Preferences.Flush();
    }
}
