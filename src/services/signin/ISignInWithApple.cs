namespace Vexo.SignInWithApple;

/// <summary>The log-in of a phone's maker.</summary>
public interface ISignInWithApple
{
    bool IsSupported { get; }

    Task<UserInfo> Login();

    /// <summary>Whether an earlier log-in still counts.</summary>
    Task<UserCredentialState> GetCredentialState(string userId);
}

/// <summary>How sure the maker is that a person has logged in.</summary>
public enum UserDetectionStatus
{
    LikelyReal = 0,
    Unknown = 1,
    Unsupported = 2,
}

public enum UserCredentialState
{
    Revoked = 0,
    Authorized = 1,
    NotFound = 2,
}

/// <summary>What the player has let the game know.</summary>
public enum AuthorizedScopes
{
    None = 0,
    Email = 1,
    FullName = 2,
}

public struct UserInfo
{
    public string? userId;
    public string? email;
    public string? displayName;
    public string? identityToken;
    public string? authorizationCode;
    public UserDetectionStatus userDetectionStatus;
    public AuthorizedScopes authorizedScopes;
}

public class SignInWithAppleException(string message) : Exception(message);

/// <summary>The player has changed his mind.</summary>
public class SignInWithAppleCancelledException : Exception;
