/// <summary>A failure that the server told of, or that happened on the way.</summary>
public class ZOZNetworkError
{
    public const string UNKNOWN_ERROR_CODE = "520";
    public const string TIMEOUT_ERROR_CODE = "408";
    public const string CANCELED_ERROR_CODE = "499";
    public const string NOT_FOUND = "not found";
    public const string MISS_PARA = "missing parameter";
    public const string WRONG_CMD = "wrong operation";
    public const string AUTH_FAIL = "auth failure";
    public const string LIMIT_REACHED = "limit reached";
    public const string SERVER_BUSY = "server busy";
    public const string CLUB_NAME_TAKEN = "club name taken";
    public const string CLUB_FULL = "club full";
    public const string CLUB_MEMBER_MIS = "club member mismatch";
    public const string NOT_QUALIFIED = "not qualified";
    public const string INVALID_TARGET = "invalid target";
    public const string INVITE_NOT_AUTHORIZED = "invite not authorized";
    public const string NO_INTERNET = "Couldn't resolve host";
    public const string CANCELED = "Cancel";
    public const string NAME_RESOLUTION_FAIL = "Error: NameResolutionFailure";

    public string? code = UNKNOWN_ERROR_CODE;
    public string? message;

    public ZOZNetworkError()
    {
    }

    public ZOZNetworkError(string? error, string? responseText) => (code, message) = (Classify(error ?? ""), error + responseText);

    /// <summary>None if the server had nothing to complain of. An empty code is a complaint too.</summary>
    public static ZOZNetworkError? TryCreateFromMetaInfo(ZOZMetaDataModel? model) =>
        model?.__CODE is null ? null : new ZOZNetworkError { code = model.__CODE, message = model.__MESSAGE };

    /// <summary>
    /// Whether the server has said no for good. Any other error leaves open what it has done: what was asked stays noted and is asked again.
    /// </summary>
    public static bool IsRefusal(string? code) =>
        code is not (null or "" or TIMEOUT_ERROR_CODE or UNKNOWN_ERROR_CODE or CANCELED_ERROR_CODE or NO_INTERNET or SERVER_BUSY);

    /// <summary>Logs what nobody expects; a refusal of the server is for the player to hear.</summary>
    public void Report()
    {
        if (code == TIMEOUT_ERROR_CODE)
            HOKU.Warn(message, HOKU.Topic.ZOZ);
        else if (code == UNKNOWN_ERROR_CODE)
            HOKU.Error(message, HOKU.Topic.ZOZ);
    }

    public override string ToString() => $"{code} {message}";

    private static string Classify(string error)
    {
        if (error.Contains(TIMEOUT_ERROR_CODE, StringComparison.Ordinal))
            return TIMEOUT_ERROR_CODE;
        if (error.StartsWith(NO_INTERNET, StringComparison.Ordinal))
            return NO_INTERNET;
        return error.StartsWith(CANCELED, StringComparison.Ordinal) ? CANCELED_ERROR_CODE : UNKNOWN_ERROR_CODE;
    }
}
