/*
 * Checks how chat pages, the player's own unsent lines and reactions come together on the client.
 * The cache tests feed hand-made pages to a ChatMessageCache and read its slots, which run from
 * the newest to the oldest. The reaction test goes through ChatV2Manager and looks at what reached
 * the server of ClubHost, which is built anew for each test.
 */
namespace Tests.Clubs;

public sealed class ChatTests : IDisposable
{
    private readonly ClubHost server = new();

    public void Dispose() => server.Dispose();

    [Fact]
    public void APageTellsWhatIsNewToThePlayer()
    {
        var cache = new ChatMessageCache();
        // 3 is the last message read, so of 5 4 3 2 only 5 and 4 are news.
        Assert.Equal("5 4", Told(cache.Add(Page("3", 5, 4, 3, 2))));
        // An empty page gives null, while a page without news gives an empty list, as the next
        // line shows.
        Assert.Null(cache.Add(Page("3")));
        Assert.Equal("", Told(cache.Add(Page("3", 5))));
        // What was never fetched is no news, however late it comes.
        Assert.Equal("7 6", Told(cache.Add(Page("5", 7, 6, 5, 1))));
        Assert.Equal("7 6 5 4 3 2 1", Told(cache.Slots));
        // Indexes count from the oldest message up, so with seven slots the newest has 6.
        Assert.Equal([6, 0], [cache.Slots[0].index, cache.Slots[^1].index]);

        static string Told(IEnumerable<ChatV2MessageSlotModel>? slots) => string.Join(' ', slots!.Select(static slot => slot.Msg.messageId));

        // The id is also the seconds digit of the time, so ids must stay below 10.
        static ChatMessagesPagingModel Page(string read, params int[] ids) => new()
        {
            lastReadMsg = new() { msgId = read },
            messages = [.. ids.Select(static id => new ChatMessageModel { messageId = $"{id}", clientTmpMsgId = $"{id}", lastUpdate = $"12/27/2026 17:00:0{id}.000" })],
        };
    }

    [Fact]
    public void OwnWordsStandOnTopUntilAPageBringsThem()
    {
        var cache = new ChatMessageCache();
        cache.Add(new() { messages = [Message("1", "a"), Message("0", "b")] });
        // Own lines have no message id yet; a page is matched to them by clientTmpMsgId.
        var (lost, sent) = (cache.AddOwn(Message(null, "c")), cache.AddOwn(Message(null, "d")));
        lost.Status = ChatV2SlotStatus.Failure;
        // The two own lines on top are passed over, since they have no id the server would know.
        Assert.Equal("1", cache.LatestMsgId);
        // Message 2 carries "d" and takes the place of the sent line. Nothing carries "c", so the
        // lost one stays on top.
        cache.Add(new() { messages = [Message("3", "e"), Message("2", "d")] });
        Assert.Equal([null, "3", "2", "1", "0"], cache.Slots.Select(static slot => slot.Msg.messageId));
        Assert.Same(lost, cache.Slots[0]);
        Assert.DoesNotContain(sent, cache.Slots);

        static ChatMessageModel Message(string? id, string sentAs) => new() { messageId = id, clientTmpMsgId = sentAs, userId = "me", lastUpdate = $"12/27/2026 17:00:0{id ?? "9"}.000" };
    }

    /// <summary>A kind of news is a text, or stands for itself where nobody has read the texts.</summary>
    [Theory]
    [InlineData("sys_chat_join", "Ana", "x__Ana", "Ana sys_chat_join")]
    [InlineData("sys_chat_join", "<size=900>Annabella", "x", "size=900An... sys_chat_join")]
    [InlineData("{0} fed {1} at {2}", "Ana", "x__<b>Ana__3", "<\u200Bb>Ana fed 3 at ")]
    public void NewsAreToldWithoutAnybodysMarkup(string kind, string name, string content, string told) =>
        Assert.Equal(told.Replace("sys_chat_join", Text.Inst.TranslateIfContains("sys_chat_join")), ChatTexts.News(new ChatMessageModel { sysType = kind, username = name, content = content })
            .Replace("<b><color=#ff7d54>", "").Replace("</color></b>", ""));

    [Fact]
    public void TheTapsOfASecondTravelTogether()
    {
        ClubsCachedDataCenter.Inst.MyClubId = "palms";
        var manager = new ChatV2Manager();
        manager.PostReaction("1", "Like", true, "chat");
        manager.PostReaction("2", "Love", true, "chat");
        manager.PostReaction("1", "Like", false, "chat");
        // Taps are gathered first; the request leaves some frames later.
        Assert.Empty(server.Sent);
        server.Step(90);
        var sent = Assert.Single(server.Sent);
        // The Like and its withdrawal both travel, in the order of the taps, and don't cancel each
        // other out.
        Assert.Matches("\"1\".*\"Like\".*true.*\"2\".*\"Love\".*true.*\"1\".*\"Like\".*false", sent);
        Assert.False(manager.IsPostingReactions);

        manager.PostReaction("1", "Sad", true, "chat");
        // Leaving the club before the request goes out drops the waiting tap, so the count stays
        // at one.
        ClubsCachedDataCenter.Inst.MyClubId = null;
        server.Step(90);
        Assert.Single(server.Sent);
    }
}
