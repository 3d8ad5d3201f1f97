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

    /// <summary>
    /// By how much a run comes forward that seems to begin in the future. Nobody knows which of two clocks is wrong, so what was noted stays, and the run
    /// lasts as long as it should by the clock that holds now.
    /// </summary>
    /// <param name="early">How long it is until then.</param>
    public static long Lead(this SyncPrimitiveData<long> ahead, long early)
    {
        if (early <= 0 && ahead.Data != 0)
            ahead.Data = 0;
        else if (early > ahead.Data)
            ahead.Data = early;
        return ahead.Data;
    }
}
