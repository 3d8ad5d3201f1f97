public interface IClubsOperationError
{
    string? AlertTitle { get; }

    string? AlertMessage { get; }

    string? Code { get; }

    string? Message { get; }
}

/// <summary>Why a club operation failed, with the texts of its alert: keys, or words that stand as they are.</summary>
public partial class ClubsOperationError : IClubsOperationError
{
    /// <summary>The code when no perk event runs.</summary>
    public const string CLUB_NO_EVENT_ERROR = "CLUB_NO_EVENT_ERROR";

    public string alertTitle = ClubsText.GENERAL_CLUB_ERROR_TITLE;
    public string alertMessage = ClubsText.UNKNOWN_ERROR_MSG;
    public string? code;
    public string? message;

    public ClubsOperationError()
    {
    }

    /// <summary>What is missing or empty stays general.</summary>
    public ClubsOperationError(string? title, string? message, string? code)
    {
        if (!string.IsNullOrEmpty(title))
            alertTitle = title;
        if (!string.IsNullOrEmpty(message))
            alertMessage = message;
        if (!string.IsNullOrEmpty(code))
            this.code = code;
    }

    public ClubsOperationError(string alertTitle, string alertMessage) => (this.alertTitle, this.alertMessage) = (alertTitle, alertMessage);

    /// <summary>Without an error of the network, nobody knows why.</summary>
    public ClubsOperationError(ZOZNetworkError? error)
    {
        (code, message) = (error?.code, error?.message);
        (alertTitle, alertMessage) = code switch
        {
            ZOZNetworkError.TIMEOUT_ERROR_CODE => (ClubsText.TIMEOUT_TITLE, ClubsText.TIMEOUT_MSG),
            ZOZNetworkError.SERVER_BUSY => (alertTitle, ClubsText.SERVER_BUSY_MSG),
            ZOZNetworkError.NO_INTERNET => (alertTitle, ClubsText.NO_INTERNET_MSG),
            _ => (alertTitle, alertMessage),
        };
    }

    public string? AlertTitle => alertTitle;

    public string? AlertMessage => alertMessage;

    public string? Code => code;

    public string? Message => message;

    public override string ToString() => $"[ClubsOperationError]{code} {message} {alertTitle} {alertMessage}";
}
