/*
 * Checks which state the club's free gift is in, given its start, its 12 hours and those who
 * tapped, measured against the test host's clock.
 */
using System.Globalization;

namespace Tests.Clubs;

public sealed class GiftShopTests : IDisposable
{
    private readonly ClubHost host = new();

    public GiftShopTests() => LorvaneGlobals.Inst!.giftShopCfg = new GiftShopDBCfg();

    public void Dispose() => host.Dispose();

    /// <summary>Without a shop, 15 taps open it, and 12 hours after its 12 hours comes the next one.</summary>
    [Theory]
    [InlineData(-1, 3, false, FreeItemState.NONE)]
    [InlineData(0, 3, false, FreeItemState.READY_TO_UNLOCK)]
    [InlineData(12, 3, true, FreeItemState.UNLOCK_CLICKED)]
    [InlineData(5, 15, true, FreeItemState.READY_TO_CLAIM)]
    [InlineData(5, 16, true, FreeItemState.UNLOCK_CLICKED)]
    [InlineData(13, 15, false, FreeItemState.READY_TO_CLAIM)]
    [InlineData(13, 14, true, FreeItemState.FAILED_TO_UNLOCK)]
    [InlineData(24, 15, true, FreeItemState.NONE)]
    [InlineData(25, 15, true, FreeItemState.READY_TO_START)]
    public void TheFreeGiftOpensWhenEnoughHaveTapped(int hours, int taps, bool isMine, FreeItemState state)
    {
        // Negative hours put the start in the future. Exactly 12 hours still belongs to the gift's
        // time and exactly 24 to the pause after it, while 13 and 25 are past them. Once the time
        // is over, 15 taps can be claimed and 14 have failed.
        var start = host.Clock.Now.AddHours(-hours);
        // The user's own id replaces the first of the others, so taps remains the total.
        Assert.Equal(state, GiftShopManager.Inst.CheckAndChangeState(new ClubFreeGiftModel
        {
            startDate = Write(start), endDate = Write(start.AddHours(12)),
            clickedUserIds = [.. Enumerable.Range(0, taps).Select(one => one == 0 && isMine ? ClubHost.Me : $"{one}")],
        }));
    }

    private static string Write(DateTime time) => time.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);
}
