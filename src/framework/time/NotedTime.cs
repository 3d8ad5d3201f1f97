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
}
