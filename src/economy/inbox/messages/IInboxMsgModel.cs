/// <summary>What the inbox lists: a message of the backend, or one made here.</summary>
public interface IInboxMsgModel
{
    string? GetImageUrl();

    /// <summary>The kind of item that shows it.</summary>
    Type GetUiCtrlType();
}
