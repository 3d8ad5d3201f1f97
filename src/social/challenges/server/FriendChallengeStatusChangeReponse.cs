/// <summary>How a change of a relay ended.</summary>
public sealed record FriendChallengeStatusChangeReponse(bool success, string errorMessage = "")
{
    /// <summary>
    /// The prefix and the constant's own name make up the value, here
    /// SERVER_SIDE_ERROR:ERROR_CHALLENGE_SLOTS_FULL. Renaming a constant thus changes the text that
    /// errors are compared with.
    /// </summary>
    public const string ERROR_CHALLENGE_SLOTS_FULL = FromServer + nameof(ERROR_CHALLENGE_SLOTS_FULL);
    public const string ERROR_CHALLENGE_WITH_FRIEND_ALREADY_IN_DIFFERENT_SLOT = FromServer + nameof(ERROR_CHALLENGE_WITH_FRIEND_ALREADY_IN_DIFFERENT_SLOT);
    public const string ERROR_NOT_CREATED = FromServer + nameof(ERROR_NOT_CREATED);
    public const string ERROR_NOT_UPDATED = FromServer + nameof(ERROR_NOT_UPDATED);
    public const string ERROR_NOT_FOUND = FromServer + nameof(ERROR_NOT_FOUND);
    /// <summary>
    /// For progress reports the network service turns this one into an empty error.
    /// </summary>
    public const string ERROR_INVALID_STATUS = FromServer + nameof(ERROR_INVALID_STATUS);
    public const string ERROR_INVALID_PARAMETERS = FromServer + nameof(ERROR_INVALID_PARAMETERS);
    public const string ERROR_INVALID_TASK = FromServer + nameof(ERROR_INVALID_TASK);
    public const string ERROR_ALREADY_REWARDED = FromServer + nameof(ERROR_ALREADY_REWARDED);
    public const string ERROR_UNKNOWN = FromServer + nameof(ERROR_UNKNOWN);
    public const string ERROR_CHALLENGE_CANCELED = FromServer + nameof(ERROR_CHALLENGE_CANCELED);
    /// <summary>
    /// Carries no server prefix, since NameNetworkError supplies it on this side.
    /// </summary>
    public const string NETWORK_ERROR = "network error";

    private const string FromServer = "SERVER_SIDE_ERROR:";
}
