/// <summary>What the inbox lists: a message of the backend, or one made here.</summary>
public interface IInboxMsgModel
{
    /// <summary>The same for an entry in every refresh; null for those that stay the same model.</summary>
    string? EntryId => null;

    string? GetImageUrl();

    /// <summary>The kind of item that shows it.</summary>
    Type GetUiCtrlType();
}
