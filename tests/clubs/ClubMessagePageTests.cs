/*
 * Checks how a page of club inbox messages turns into rows. Pages are merged one after another
 * into a ClubMessagePage, which gathers requests by requester, limits messages of unknown type and
 * names the rows that are too old. The page is given its time by the caller, so no host is needed.
 */
namespace Tests.Clubs;

public sealed class ClubMessagePageTests
{
    private static readonly DateTime Now = new(2027, 1, 10, 12, 0, 0, DateTimeKind.Utc);

    [Fact]
    public void WhoAsksAgainSharesHisRowAndGoesWithIt()
    {
        var page = new ClubMessagePage();
        page.MergeInboxMessagePaging(new InboxPagingModel { msgs = [Ask("1", "ann"), Ask("2", "ben"), Ask("3", "ann")] });
        page.MergeInboxMessagePaging(new InboxPagingModel { msgs = [Ask("4", "ann"), Letter("5", "club_managing_info")] });
        // Ann's messages 1, 3 and 4 share the row of the first, across both pages; with Ben and
        // the letter that makes three rows.
        Assert.Equal((3, "1", "2"), (page.Count, page[0]!.msgId, page[1]!.msgId));
        // Removing a row returns the ids of all its messages, so that none of them is left behind.
        Assert.Equal("1_3_4", page.RemoveAt(0));
        Assert.Equal(2, page.Count);
    }

    [Fact]
    public void OneLetterFromTheFutureIsEnough()
    {
        var page = new ClubMessagePage();
        page.MergeInboxMessagePaging(new InboxPagingModel { msgs = [Letter("1", "a later idea"), Ask("2", "ben"), Letter("3", "another one")] });
        // The first message of unknown type keeps its row, the second gets none, and the request
        // between them isn't affected.
        Assert.Equal(["1", "2"], Enumerable.Range(0, page.Count).Select(row => page[row]!.msgId));
    }

    /// <summary>
    /// The limit is inclusive: 168 hours are expired, 167 aren't. Requests stay, even after 80
    /// days.
    /// </summary>
    [Theory]
    [InlineData("club_managing_info", 7 * 24, true)]
    [InlineData("club_managing_info", 7 * 24 - 1, false)]
    [InlineData("club_members_lapsed", 8 * 24, true)]
    [InlineData("request", 80 * 24, false)]
    public void NewsAreOldAfterAWeek(string type, int hours, bool isExpired)
    {
        var page = new ClubMessagePage();
        page.MergeInboxMessagePaging(new InboxPagingModel { msgs = [Letter("1", type, hours)] });
        Assert.Equal(isExpired, page.Expired(Now).Count == 1);
    }

    private static InboxMessageModel Ask(string id, string requester) => new() { msgId = id, type = "request", data = $$"""{"requesterId":"{{requester}}"}""" };

    private static InboxMessageModel Letter(string id, string type, int hours = 0) =>
        new() { msgId = id, type = type, timestamp = Now.AddHours(-hours).ToString("MM/dd/yyyy HH:mm:ss", System.Globalization.CultureInfo.InvariantCulture) };
}
