[GameService]
public interface IMessageService
{
    void ShowMessage(string title, string message);
}
