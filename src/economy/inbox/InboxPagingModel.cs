public partial class InboxPagingModel : ZOZMetaDataModel
{
    /// <summary>
    /// Empty rather than null, so a loop over it simply finds nothing.
    /// </summary>
    public InboxMessageModel[] msgs = [];
    public string cursor = "";
}
