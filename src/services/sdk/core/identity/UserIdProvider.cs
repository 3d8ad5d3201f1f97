namespace Brontal;

/// <summary>Under which id the game's backend knows the player.</summary>
public sealed class UserIdProvider(IMirandelPlayerPrefs prefs)
{
    private readonly StoredText stored = new(prefs, "BrontalProfile.UserId");

    /// <summary>With the new id, which is kept already.</summary>
    public event Action<string?>? OnUserIdChanged;

    public string? UserId => stored.Value;

    public void UserIdChanged(string? userId)
    {
        stored.Value = userId;
        OnUserIdChanged?.Invoke(userId);
    }
}
