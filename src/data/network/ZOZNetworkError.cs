/// <summary>A failure that the server told of, or that happened on the way.</summary>
[NotBuilt]
public partial class ZOZNetworkError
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

    public ZOZNetworkError(string? error, string? responseText) => message = error + responseText;

    public static ZOZNetworkError? TryCreateFromMetaInfo(ZOZMetaDataModel? model) =>
        model?.__CODE is null ? null : new ZOZNetworkError { code = model.__CODE, message = model.__MESSAGE };

    public void Report()
    {
    }

    public override string ToString() => $"{code} {message}";
}
