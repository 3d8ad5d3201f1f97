/// <summary>
/// A counter that devices change by steps, so that no change is lost. A step is first pending here, then on its way, and with the next
/// copy from the server either in its value or, if the post never arrived, pending again.
/// </summary>
public class SyncIntData : SyncPrimitiveBaseData
{
    public int lastServerValue;
    public int clientPending;
    public int serverPending;
    public int min;
    public int max = int.MaxValue;

    /// <summary>
    /// The total seen here includes steps the server has not confirmed: 10 from the server, 3
    /// pending and 2 on their way give 15.
    /// </summary>
    public int Data => lastServerValue + clientPending + serverPending;

    public override bool IsDirty => clientPending != 0;

    public override bool NeedSyncBeforePost => serverPending != 0;

    /// <summary>False if the bounds cut the change short.</summary>
    public virtual bool ApplyDelta(int delta)
    {
        // Added as long, so that a step beyond the range of int is clamped instead of wrapping
        // round. Math.Clamp throws if min is above max.
        var wanted = (long)Data + delta;
        var allowed = Math.Clamp(wanted, min, max);
        if (wanted != allowed)
            HOKU.Warn($"failed to apply delta {delta} because {wanted} is not in range of [{min},{max}]", HOKU.Topic.SYNC_DATA);
        // Solved backwards from the allowed total, as the other two parts are not ours to change.
        // With server value 5, 2 on their way, 1 pending, max 10 and a delta of 4, wanted is 12,
        // allowed 10 and clientPending becomes 3.
        clientPending = (int)(allowed - lastServerValue - serverPending);
        TellObserver();
        return wanted == allowed;
    }

    /// <summary>The step that leads from here to a value.</summary>
    public void ChangeTo(int value)
    {
        if (value != Data)
            ApplyDelta(value - Data);
    }

    public override SyncPostDataPair ToPostJsonFormat(bool isGoingToFlush, bool onlyDirtyData)
    {
        if (onlyDirtyData && !IsDirty)
            return new SyncPostDataPair();
        // Posts the step, not the total, and leaves out what is already on its way, which would
        // otherwise count twice.
        var content = new Dictionary<string, object?> { [REAL_VALUE_MARK] = clientPending };
        if (min != 0)
            content.Add(nameof(min), min);
        if (max != int.MaxValue)
            content.Add(nameof(max), max);
        if (isGoingToFlush)
        {
            // Added rather than assigned, so that the steps of an earlier post still without an
            // answer are kept. Data stays the same.
            serverPending += clientPending;
            clientPending = 0;
            TellObserver();
        }
        return new SyncPostDataPair(Wrap(typeof(SyncIntData), content));
    }

    public override bool SyncServerData(object? serverData, bool isServerDataOld)
    {
        // An envelope without a value is accepted and changes nothing.
        if (TryGetContent(serverData, out var content) && !content.ContainsKey(REAL_VALUE_MARK))
            return true;
        if (!TryReadEnveloped<int>(serverData, "Number", out var value))
            return false;
        lastServerValue = value.Value;
        // An old copy lacks the steps on their way, so they become pending again; a newer one
        // already holds them. From 10 with 3 on their way, a new 13 gives 13, and an old 10 gives
        // 10 plus 3 pending.
        if (isServerDataOld)
            TakeBackUnconfirmed();
        serverPending = 0;
        return true;
    }

    public override void TakeBackUnconfirmed()
    {
        clientPending += serverPending;
        serverPending = 0;
    }

    public override void ForgetServer(object? oldServerData = null)
    {
        // Keeps the total and restates it as a step from the old server value, or from 0 without
        // one: a total of 15 over an old 10 leaves 5 pending. The right side is evaluated before
        // any field changes.
        var left = TryGetContent(oldServerData, out var content) && content.GetValueOrDefault(REAL_VALUE_MARK) is int value ? value : 0;
        (clientPending, lastServerValue, serverPending) = (Data - left, left, 0);
    }

    public override void OnServerDataConvertFailed(object? serverData)
    {
        base.OnServerDataConvertFailed(serverData);
        TakeBackUnconfirmed();
        TellObserver();
    }

    public override void OnSerialize(GamePrefs.SerializationHelper helper)
    {
        base.OnSerialize(helper);
        helper.SerializeField(nameof(lastServerValue), lastServerValue, 0);
        helper.SerializeField(nameof(clientPending), clientPending, 0);
        helper.SerializeField(nameof(serverPending), serverPending, 0);
        helper.SerializeField(nameof(min), min, 0);
        helper.SerializeField(nameof(max), max, int.MaxValue);
    }
}
