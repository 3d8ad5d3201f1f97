using Halcyra.Utils.Json;

namespace Tests.Rewards;

public sealed class LetterTests
{
    [Fact]
    public void AnUnreadableLetterHidesNoOther()
    {
        var sink = Log.Sink;
        Log.Sink = static _ => { };
        var page = JsonText.Read<InboxPagingModel>("""{"msgs":[{"msgId":"a"},{"msgId":["odd"]},5,null,{"msgId":"b","archive":"maybe"},{"msgId":"c"}],"cursor":"2"}""")!;
        Log.Sink = sink;
        Assert.Equal(["a", "c"], page.msgs!.Select(static letter => letter.msgId));
        Assert.Equal("2", page.cursor);
    }

    [Fact]
    public void HalfALetterHidesNoOther()
    {
        var letter = new InboxMessageModel { data = """{"message":"Hi \ud83d!","title":"\ud83d\udc1a \\ud83d","senderName":"<size=999>A"}""" };
        Assert.Equal(["Hi \uFFFD!", "\U0001F41A \\ud83d", "size=999A"], new[] { "message", "title", "senderName" }.Select(letter.GetCSMsgData));
    }

    [Theory]
    [InlineData("5", 5)]
    [InlineData("\"12\"", 12)]
    [InlineData("-5", 0)]
    [InlineData("0", 0)]
    [InlineData("3000000000", 0)]
    [InlineData("1e300", 0)]
    [InlineData("true", 0)]
    [InlineData("[1]", 0)]
    [InlineData("null", 0)]
    public void OnlyAnAmountThatFitsIsPaid(string written, int paid) => Assert.Equal(paid, LetterAmount.Of(JsonText.Parse(written)));
}
