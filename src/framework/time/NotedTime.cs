using System.Globalization;

/// <summary>Times that a clock running ahead has left in the player's records.</summary>
public static class NotedTime
{
    /// <summary>One that lies further ahead than its rule allows counts as now, from now on.</summary>
    public static long Corrected(this SyncPrimitiveData<long> time, long now, long mostAhead = 0)
    {
        if (time.Data > now + mostAhead)
            time.Data = now;
        return time.Data;
    }

    /// <summary>The same for a moment that is kept as text.</summary>
    public static DateTime Corrected(this SyncPrimitiveData<string> time, DateTime now)
    {
        var noted = TimeUtils.GetDateTimeFromString(time.Data, TimeUtils.DefaultTimeZone.UTC);
        if (noted <= now)
            return noted;
        time.Data = now.ToString(CultureInfo.InvariantCulture);
        return now;
    }
}
