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

    public override string ToString() => $"[ChatOperationError]{code} {message} {alertTitle} {alertMessage}";
}
