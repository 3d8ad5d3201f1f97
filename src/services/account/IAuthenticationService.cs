/// <summary>One way by which the player is known to an outside service.</summary>
public sealed class LinkedIdentifier
{
    public string IdentifierType { get; set; } = "";

    public string IdentifierValue { get; set; } = "";
}

/// <summary>Signs the player in.</summary>
public interface IAuthenticationService
{
    string HashedUUID { get; }

    IReadOnlyList<LinkedIdentifier> LinkedIdentifiers { get; }

    bool TryGetLegacyFacebookId(out string? id);

    /// <summary>The backend has said who plays. Another player than before leads to a restart.</summary>
    void CachePlayerHashedUUID(string hashedUUID, bool isSwitchedUser);

    void PerformAutoLogin();

    void Reset();

    /// <summary>The backend doesn't know the player any more, who gets a new account.</summary>
    void ResetWithoutRestart();
}

public interface ILorvaneAuthenticationService : IAuthenticationService
{
    /// <summary>By which services the player signs in, as events tell it.</summary>
    string GetAnalyticLoginTypes();

    /// <summary>Nobody else could find this save again.</summary>
    bool IsGuest();

    /// <summary>Ends a change of the player that the end of the program has cut off.</summary>
    void ForgetPlayerBefore();

    /// <summary>Brings a fresh login together with the save: it is linked to it, or leads to another.</summary>
    Task<AcceptLoginResult> ValidateLogin(IAuthenticationProvider provider, AuthCredentials credentials);
}

public enum AcceptLoginResult
{
    ACCEPTED,
    REJECTED,
    USER_CANCELLED,
}

/// <summary>A service that vouches for the player.</summary>
public interface IAuthenticationProvider
{
    string ProviderName { get; }

    string ProviderIdentifierType { get; }
}

/// <summary>What such a service gives, and the backend checks.</summary>
public sealed class AuthCredentials(string authenticatedId, params (string Name, string Value)[] fields)
{
    /// <summary>By which the service knows the player.</summary>
    public string AuthenticatedId => authenticatedId;

    public string ToJson() => $"{{{string.Join(',', fields.Select(static one => $"{Quoted(one.Name)}:{Quoted(one.Value)}"))}}}";

    private static string Quoted(string text) => System.Text.Json.JsonSerializer.Serialize(text);
}
