/// <summary>Why the chat couldn't do something, with the texts of its alert.</summary>
public class ChatOperationError
{
    public string alertTitle;
    public string alertMessage;
    public string? code;
    public string? message;

    public ChatOperationError() : this(null)
    {
    }

    public ChatOperationError(ZOZNetworkError? zozError)
    {
        var reason = new ClubsOperationError(zozError);
        (alertTitle, alertMessage, code, message) = (reason.alertTitle, reason.alertMessage, reason.code, reason.message);
    }

    public ChatOperationError(string alertTitle_, string alertMessage_) => (alertTitle, alertMessage) = (alertTitle_, alertMessage_);

    /// <summary>Nothing written yet, and no right to read it any more, are answers like others.</summary>
    public bool IsFault => code is not (ZOZNetworkError.NOT_FOUND or ZOZNetworkError.AUTH_FAIL);

    public override string ToString() => $"[ChatOperationError]{code} {message} {alertTitle} {alertMessage}";
}
