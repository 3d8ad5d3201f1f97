public interface IClubsOperationError
{
    string AlertTitle { get; }

    string AlertMessage { get; }

    string Code { get; }

    string Message { get; }
}

/// <summary>Why a club operation failed, with the texts of its alert.</summary>
public partial class ClubsOperationError : IClubsOperationError
{
    public string alertTitle = "";
    public string alertMessage = "";
    public string code = "";
    public string message = "";

    public string AlertTitle => alertTitle;

    public string AlertMessage => alertMessage;

    public string Code => code;

    public string Message => message;

    public override string ToString() => $"{code}: {message}";
}
