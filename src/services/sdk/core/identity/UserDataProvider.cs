namespace Brontal;

/// <summary>What the player has told of himself. It is never stored.</summary>
public sealed record UserData(string? Username = null, string? Email = null, string? FirstName = null, string? LastName = null);

public sealed class UserDataProvider
{
    public event Action<UserData>? OnUserDataChanged;

    public UserData UserData { get; private set; } = new();

    public bool ExistsUserEmail() => !string.IsNullOrEmpty(UserData.Email);

    public void UserDataChanged(UserData told)
    {
        UserData = told;
        OnUserDataChanged?.Invoke(told);
    }
}
