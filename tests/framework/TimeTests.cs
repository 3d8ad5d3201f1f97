using System.Globalization;

namespace Tests.Framework;

public sealed class TimeTests
{
    [Theory]
    [InlineData("12/25/2023 10:00:00 AM", "2023-12-25 18:00")]
    [InlineData("12/25/2023 10:00 PM", "2023-12-26 06:00")]
    [InlineData("2023-12-25 10:00 pm", "2023-12-26 06:00")]
    [InlineData("10/01/2023 09:00 PM", "2023-10-02 04:00")]
    [InlineData("12/01/2023 09:00 PM", "2023-12-02 05:00")]
    [InlineData("2023-07-25 10:00 PST", "2023-07-25 17:00")]
    [InlineData("2023-12-25 10:00:00 PDT", "2023-12-25 18:00")]
    [InlineData("2023-12-25 18:00 UTC", "2023-12-25 18:00")]
    [InlineData("2023-12-25 18:00 U", "2023-12-25 18:00")]
    [InlineData("2023-12-25T18:00:00Z", "2023-12-25 18:00")]
    [InlineData("2023-12-25T18:00:00+02:00", "2023-12-25 16:00")]
    [InlineData("Dec 25, 2023 10:00", "2023-12-25 18:00")]
    [InlineData("  12/25/2023   10:00  ", "2023-12-25 18:00")]
    [InlineData("03/10/2024 01:59", "2024-03-10 09:59")]
    [InlineData("03/10/2024 03:00", "2024-03-10 10:00")]
    [InlineData("11/03/2024 00:59", "2024-11-03 07:59")]
    [InlineData("11/03/2024 01:00", "2024-11-03 09:00")]
    [InlineData("soon", "0001-01-01 00:00")]
    [InlineData("", "0001-01-01 00:00")]
    public void Dates_are_pacific_unless_they_say_otherwise(string text, string utc)
    {
        var time = TimeUtils.GetDateTimeFromString(text);
        Assert.Equal(utc, time.ToString("yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture));
        Assert.Equal(time.Ticks > 0, TimeUtils.TryGetDateTimeFromString(text, out _));
    }

    /// <summary>An event with a wrong date would otherwise just never come.</summary>
    [Fact]
    public void A_date_that_nobody_can_read_is_told()
    {
        using var host = new GameHost();
        TimeUtils.GetDateTimeFromString("");
        Assert.Empty(host.Exceptions);
        TimeUtils.GetDateTimeFromString("13/45/2026 PST");
        Assert.Contains("13/45/2026 PST", Assert.Single(host.Exceptions));
    }

    [Theory]
    [InlineData("2024-03-10T09:59Z", "03/10 01:59")]
    [InlineData("2024-03-10T10:00Z", "03/10 03:00")]
    [InlineData("2024-07-01T12:00Z", "07/01 05:00")]
    [InlineData("2024-11-03T08:59Z", "11/03 01:59")]
    [InlineData("2024-11-03T09:00Z", "11/03 01:00")]
    public void The_pacific_clock_changes_at_the_right_hour(string utc, string pacific)
    {
        var time = TimeUtils.ConvertToPacificTime(TimeUtils.GetDateTimeFromString(utc));
        Assert.Equal(pacific, time.ToString("MM/dd HH:mm", CultureInfo.InvariantCulture));
    }

    [Theory]
    [InlineData("2.03:04:05", 4, "2d 3:04:05")]
    [InlineData("2.03:04:05", 3, "51:04:05")]
    [InlineData("2.03:04:05", 2, "3064:05")]
    [InlineData("2.03:04:05", 0, "")]
    [InlineData("0.00:04:05", 4, "4:05")]
    [InlineData("0.00:04:05", 1, "245")]
    [InlineData("0.00:00:05", 1, "05")]
    [InlineData("1.00:07:09", 4, "1d 0:07:09")]
    [InlineData("0.01:00:00", 4, "1:00:00")]
    [InlineData("0.00:00:59", 4, "0:59")]
    [InlineData("-0.00:03:07", 4, "0:00")]
    public void A_duration_reads_in_so_many_sections(string duration, int sections, string text)
    {
        using var host = WithTexts();
        Assert.Equal(text, TimeUtils.GetTimeString(TimeSpan.Parse(duration, CultureInfo.InvariantCulture), new() { maxTimeSections = sections }));
    }

    [Theory]
    [InlineData("2d 3:04:05", "2d")]
    [InlineData("3:04:05", "3:04:05")]
    [InlineData(ITimerTextUtils.Expired, "Ended")]
    public void A_pennant_has_room_for_one_word(string time, string text)
    {
        using var host = WithTexts();
        Assert.Equal(text, TimeUtils.ForPennant(time));
    }

    [Theory]
    [InlineData("2.03:04:05", TimeUtils.TimeFormatOptions.DisplayMode.Simple, "2d")]
    [InlineData("1.03:04:05", TimeUtils.TimeFormatOptions.DisplayMode.SimpleAbove1Day, "1d")]
    [InlineData("0.03:04:05", TimeUtils.TimeFormatOptions.DisplayMode.SimpleAbove1Day, "3:04:05")]
    [InlineData("0.03:04:05", TimeUtils.TimeFormatOptions.DisplayMode.SimpleAbove1Hour, "3h")]
    [InlineData("0.00:01:05", TimeUtils.TimeFormatOptions.DisplayMode.Simple, "1m")]
    [InlineData("0.00:00:12", TimeUtils.TimeFormatOptions.DisplayMode.Simple, "12s")]
    [InlineData("0.00:00:00", TimeUtils.TimeFormatOptions.DisplayMode.Simple, "now")]
    public void A_duration_reads_by_its_largest_unit(string duration, TimeUtils.TimeFormatOptions.DisplayMode mode, string text)
    {
        using var host = WithTexts();
        Assert.Equal(text, TimeUtils.GetTimeString(TimeSpan.Parse(duration, CultureInfo.InvariantCulture), new() { mode = mode }));
    }

    [Theory]
    [InlineData("en", "7/4/2026")]
    [InlineData("de", "4.7.2026")]
    [InlineData("fr", "04/07/2026")]
    public void A_date_has_the_order_of_the_players_language(string language, string text)
    {
        using var host = WithTexts();
        try
        {
            Text.Inst.SetLanguageAndReadyFlag(language);
            Assert.Equal(text, TimeUtils.ShortDate(new DateTime(2026, 7, 4)));
        }
        finally
        {
            Text.Inst.SetLanguageAndReadyFlag("en");
        }
    }

    [Fact]
    public void Real_time_runs_while_the_game_is_paused_and_follows_the_device_after_its_sleep()
    {
        using var host = new GameHost();
        var asleep = 4.0;
        RealTime.DeviceClock = () => Clock.RealTime + (Clock.Frame == 0 ? 0 : asleep);
        try
        {
            _ = RealTime.Inst;
            Clock.Scale = 0;
            host.Step();
            Assert.Equal((0.1f, 0f), (RealTime.DeltaTime, RealTime.DeltaFor(TimeCategory.Game)));
            host.Step(1, 0);
            Assert.True(RealTime.DeltaTime > 0);
            asleep = 60;
            host.Step();
            Assert.Equal(60.2f, RealTime.TimeNow, 3);
            asleep = 63;
            host.Step();
            Assert.Equal(60.3f, RealTime.TimeNow, 3);
        }
        finally
        {
            RealTime.DeviceClock = null;
        }
    }

    [Fact]
    public void A_countdown_is_written_for_whatever_has_an_end()
    {
        var texts = new TimerTextUtils(new TimeUtilsWrapper(), Neutral.Of<ICurrentTimeService>(), Neutral.Of<IQuestDisplaySnapshotManager>(),
            Neutral.Of<IMultiplierEventConfig>(), Neutral.Of<IZuvsTreasure>(), Neutral.Of<IStarRewardsSpecialEventConfig>(),
            Neutral.Of<IDozodUVezEventSyncService>(), Neutral.Of<IEndOfWorldLeaderboardManager>(), Neutral.Of<IBingoSyncDataService>(),
            Neutral.Of<IPowerStreakEventSyncService>());
        Assert.Equal(["2:03", "over", ""], new[] { 123, -5, 922337203686 }.Select(seconds => texts.GetTimerText(seconds, "over")));
        Assert.Equal(["", "over"], new[] { "", "soon" }.Select(end => texts.GetTimerText(end, "over")));
        Assert.Equal(["2:03", "2:03", ""], new[] { EventHubCardType.Bingo, EventHubCardType.RankedEvent_OptIn, EventHubCardType.LuckyZuv }
            .Select(type => texts.GetTimerText(new CardCreationEntry { CardType = type, OptInConfig = new EndsSoon() })));
    }

    private static GameHost WithTexts()
    {
        var host = new GameHost(static services => services.AddFactory(static _ => Resources.Load<Text>("Text")));
        GameContent.Open();
        return host;
    }

    private sealed class EndsSoon : OptInConfig
    {
        public override TimeSpan GetRemainingTime() => TimeSpan.FromSeconds(123);
    }
}
