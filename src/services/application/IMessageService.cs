/// <summary>Tells the player something, or asks him, for the older parts of the application.</summary>
public interface IMessageService
{
    void ShowMessage(string title, string message);

    /// <summary>It is logged, too.</summary>
    void ShowError(string title, string message);

    /// <param name="answer">True for yes.</param>
    void QueryYesNo(string title, string message, Action<bool> answer);

    void QueryOkCancel(string title, string message, Action<bool> answer);

    void QueryAllow(string title, string message, Action<bool> answer);

    void QueryCustom(string title, string message, string noText, string yesText, Action<bool> answer);
}
