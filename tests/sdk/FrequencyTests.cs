/*
 * Checks how many impressions a Frequency allows and when its next one is due. The class is its
 * own clock: server and device time both return `now`, so a test moves time by assigning that
 * field. Service builds a new FrequencyService on each access, so whatever is counted between
 * calls has to live in the Frequency and its Stats.
 */
using Brontal;
using Brontal.FrequencyCapping;
using Halcyra.Utils.Json;

namespace Tests.Sdk;

public sealed class FrequencyTests : IClockProvider
{
    private static readonly FrequencyOption ThreeADay = new(3, FrequencyUnit.DAY);
    private static readonly FrequencyOption OneAnHour = new(1, FrequencyUnit.HOUR);

    private DateTime now = new(2026, 1, 31, 10, 0, 0, DateTimeKind.Utc);

    private FrequencyService Service => new(new AtomicReference<IClockProvider>(this));

    [Fact]
    public void A_window_opens_with_an_impression_and_ends_after_its_time()
    {
        var frequency = new Frequency([ThreeADay]);
        var start = now;
        for (var i = 0; i < 3; i++, now = now.AddHours(1))
        {
            Assert.True(Service.CanDisplay(frequency));
            Service.AddImpression(frequency);
        }
        Assert.Equal(new NextOpportunity(NextOpportunityType.DATE_TIME, start.AddDays(1)), Service.NextOpportunity(frequency));
        // The three impressions fall at 0, 1 and 2 hours, and the day runs from the first of them.
        // At exactly one day the window is still closed; a second later it is open.
        now = start.AddDays(1);
        Assert.False(Service.CanDisplay(frequency));

        // Kept and read again, it counts on.
        var other = new Frequency([ThreeADay, OneAnHour]);
        other.Stats.MergeState(JsonText.Read<FrequencyState>(JsonText.Write(frequency.Stats))!);
        // The three impressions come over with the state, but the session count starts again at 0.
        Assert.Equal((false, 3, 0), (Service.CanDisplay(other), other.Stats.totalImpressions, other.Stats.SessionImpressions));
        now = now.AddSeconds(1);
        Assert.True(Service.CanDisplay(other));
    }

    [Theory]
    [InlineData(FrequencyOperator.AND, NextOpportunityType.NEVER, 5)]
    [InlineData(FrequencyOperator.OR, NextOpportunityType.DATE_TIME, 5)]
    [InlineData(FrequencyOperator.AND, NextOpportunityType.DATE_TIME, 9)]
    public void All_options_must_allow_or_one_is_enough(FrequencyOperator combination, NextOpportunityType next, int mostEver)
    {
        // Five impressions at one moment use up a total of 5 and the hourly one. AND then has no
        // next time, while OR can wait for the hour; with a total of 9 only the hour stands in the
        // way.
        var frequency = new Frequency([new FrequencyOption(mostEver, FrequencyUnit.TOTAL), OneAnHour], combination);
        for (var i = 0; i < 5; i++)
            Service.AddImpression(frequency);
        Assert.Equal((combination == FrequencyOperator.OR && mostEver > 5, next), (Service.CanDisplay(frequency), Service.NextOpportunity(frequency).Type));
        Assert.Equal(next == NextOpportunityType.NEVER ? null : now.AddHours(1), Service.NextOpportunity(frequency).NextTime);
    }

    [Fact]
    public void A_month_ends_with_a_shorter_one()
    {
        // 31 January has no counterpart in February, so the end falls on the 28th at the same
        // hour.
        Assert.Equal(new DateTime(2026, 2, 28, 10, 0, 0), FrequencyWindow.CalculateEnd(FrequencyUnit.MONTH, now, 1));
        Assert.Equal(now.AddDays(14), FrequencyWindow.CalculateEnd(FrequencyUnit.WEEK, now, 2));
    }

    DateTime IClockProvider.GetServerTime() => now;

    DateTime IClockProvider.GetDeviceTime() => now;
}
