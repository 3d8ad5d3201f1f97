public class InboxPagingModel : ZOZMetaDataModel
{
    public InboxMessageModel[]? msgs;

    /// <summary>Asks for the page that follows.</summary>
    public string? cursor;
}
