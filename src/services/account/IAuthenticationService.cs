/// <summary>One way by which the player is known to an outside service.</summary>
public partial class LinkedIdentifier
{
    public string IdentifierType { get; set; } = "";

    public string IdentifierValue { get; set; } = "";
}

/// <summary>Signs the player in.</summary>
[GameService]
public interface IAuthenticationService
{
    string HashedUUID { get; }

    IReadOnlyList<LinkedIdentifier> LinkedIdentifiers { get; }

    bool TryGetLegacyFacebookId(out string? id);

    void CachePlayerHashedUUID(string hashedUUID, bool isSwitchedUser);

    void PerformAutoLogin();

    void Reset();
}

[GameService]
public interface ILorvaneAuthenticationService : IAuthenticationService
{
    /// <summary>By which services the player signs in, as events tell it.</summary>
    string GetAnalyticLoginTypes();
}
