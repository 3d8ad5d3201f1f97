/// <summary>The letters to a club. All that come from the same person who wants to join share a row.</summary>
public class ClubMessagePage
{
    /// <summary>News for the leaders are old after a week.</summary>
    private const int DaysOfNews = 7;

    private static readonly string[] News = [InboxMessageModel.TYPE_CLUB_MEMBERS_LAPSED, InboxMessageModel.TYPE_CLUB_MANAGING_INFO];

    private readonly List<List<InboxMessageModel>> rows = [];

    /// <summary>Asks for the page that follows; null after the last one.</summary>
    public string? Cursor { get; private set; }

    public int Count => rows.Count;

    /// <summary>The letter that stands for a row.</summary>
    public InboxMessageModel? this[int row] => rows.ElementAtOrDefault(row)?[0];

    public void MergeInboxMessagePaging(InboxPagingModel page)
    {
        Cursor = page.cursor;
        foreach (var letter in page.msgs ?? [])
            if (letter.GetRequesterId() is { } requester && rows.Find(row => row[0].GetRequesterId() == requester) is { } row)
                row.Add(letter);
            else
                rows.Add([letter]);
        CullMessages();
    }

    /// <summary>Nothing more is asked for.</summary>
    public void End() => Cursor = null;

    public int IndexOf(InboxMessageModel letter) => rows.FindIndex(row => row[0] == letter);

    /// <summary>Answers the ids of the letters that went with it, as the server takes them.</summary>
    public string RemoveAt(int row)
    {
        var ids = string.Join('_', rows[row].Select(static letter => letter.msgId));
        rows.RemoveAt(row);
        return ids;
    }

    public List<InboxMessageModel> Expired(DateTime now) =>
        [.. rows.Select(static row => row[0]).Where(letter => News.Contains(letter.type) && (now - letter.GetCreatedTime()).TotalDays >= DaysOfNews)];

    /// <summary>One letter that this version can't show is enough to tell of a newer one.</summary>
    private void CullMessages()
    {
        var wasUnknownSeen = false;
        rows.RemoveAll(row => row.Exists(letter =>
        {
            var isUnknown = letter.GetUiCtrlType() == typeof(InboxUnknownMsgUIController);
            var isOneMore = isUnknown && wasUnknownSeen;
            wasUnknownSeen |= isUnknown;
            return isOneMore;
        }));
    }
}
