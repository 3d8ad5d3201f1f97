/// <summary>The guests in their order: who sits, who was served, who comes next.</summary>
public interface IMokuBarCustomerSyncService
{
    List<CustomerStorageData>? GetActiveCustomersInSortedOrder();

    List<MokuBarCustomerConfig> GetActiveCustomersConfigForEvent();

    List<MokuBarCustomerConfig> GetAllCustomersConfigDataForActiveEvent();

    List<CustomerStorageData>? GetRewardedCustomers();

    void AddToActiveCustomersList(List<string> customerIds);

    void AddToRewardedCustomersList(string customerId);

    /// <param name="onComplete">Gets who takes the seat, or null.</param>
    void RemoveRewardedCustomerAndReplaceWithNextInQueue(List<MokuBarCustomerConfig> currActiveCustomers, int rewardedCustomerIndex,
        Action<MokuBarCustomerConfig?>? onComplete);

    /// <summary>
    /// Here customerToReplace is the newcomer who takes the seat, not the one who loses it. Null or
    /// empty leaves the seat vacant.
    /// </summary>
    void RemoveAndRepalaceNextCustomerToActivesList(string customerToRemove, string? customerToReplace);
}

public sealed class MokuBarCustomerSyncService(IMokuBarSyncData syncData, IMokuBarConfigWrapper config) : IMokuBarCustomerSyncService
{
    /// <summary>
    /// Seats count from 1, so -1 can't be mistaken for one.
    /// </summary>
    private const int Served = -1;

    /// <summary>
    /// Sorting is needed because a newcomer is appended to the stored list but inherits a seat
    /// number. After seat 1 of 1, 2, 3 changes hands, the list holds 2, 3, 1. Gives null when there
    /// is no progress data.
    /// </summary>
    public List<CustomerStorageData>? GetActiveCustomersInSortedOrder() =>
        Read(nameof(GetActiveCustomersInSortedOrder))?.activeCustomers.OrderBy(static one => one.positionInQueue).ToList();

    /// <summary>
    /// Guests without a config are dropped, so an index into this list need not be the seat number
    /// less one.
    /// </summary>
    public List<MokuBarCustomerConfig> GetActiveCustomersConfigForEvent() => Known((GetActiveCustomersInSortedOrder() ?? []).Select(static one => one.customerId));

    public List<MokuBarCustomerConfig> GetAllCustomersConfigDataForActiveEvent() => Known(config.GetActiveEventConfig()?.customerIds ?? []);

    public List<CustomerStorageData>? GetRewardedCustomers() => Read(nameof(GetRewardedCustomers))?.rewardedCustomers;

    /// <summary>
    /// Numbering starts at 1 on every call, whoever sits there already, so call it only while no
    /// one is seated, as SeatFirstCustomers does.
    /// </summary>
    public void AddToActiveCustomersList(List<string> customerIds) => Change(nameof(AddToActiveCustomersList), progress =>
        progress.activeCustomers.AddRange(customerIds.Select(static (id, place) => new CustomerStorageData { customerId = id, positionInQueue = place + 1 })));

    public void AddToRewardedCustomersList(string customerId) => Change(nameof(AddToRewardedCustomersList), progress =>
        progress.rewardedCustomers.Add(new CustomerStorageData { customerId = customerId, positionInQueue = Served }));

    /// <summary>
    /// The index is a position in the list passed in, not a seat number. A bad index is logged and
    /// onComplete is not called.
    /// </summary>
    public void RemoveRewardedCustomerAndReplaceWithNextInQueue(List<MokuBarCustomerConfig> currActiveCustomers, int rewardedCustomerIndex,
        Action<MokuBarCustomerConfig?>? onComplete)
    {
        if (rewardedCustomerIndex < 0 || rewardedCustomerIndex >= currActiveCustomers.Count)
        {
            HOKU.Error(" MokuBarCustomerSyncService => invalid customer index at ", HOKU.Topic.MOKU_BAR, $"{rewardedCustomerIndex}");
            return;
        }
        var served = currActiveCustomers[rewardedCustomerIndex].customerId;
        AddToRewardedCustomersList(served);
        // The next guest is the first in event order who is neither served nor seated. With A to E
        // in order, A, B and C seated and A just served, D comes next. When nobody is left, next
        // is null.
        HashSet<string> known = [.. (GetRewardedCustomers() ?? []).Concat(GetActiveCustomersInSortedOrder() ?? []).Select(static one => one.customerId)];
        var next = GetAllCustomersConfigDataForActiveEvent().Find(one => !known.Contains(one.customerId));
        // The new seating is saved before onComplete runs, so the callback can already read it.
        RemoveAndRepalaceNextCustomerToActivesList(served, next?.customerId);
        onComplete?.Invoke(next);
    }

    public void RemoveAndRepalaceNextCustomerToActivesList(string customerToRemove, string? customerToReplace)
    {
        if (customerToRemove.Length == 0)
        {
            HOKU.Error(" MokuBarCustomerSyncService => null customer id ", HOKU.Topic.MOKU_BAR);
            return;
        }
        Change(nameof(RemoveAndRepalaceNextCustomerToActivesList), progress =>
        {
            // If the guest isn't seated, no newcomer is added either, as there is no seat number
            // to pass on.
            if (progress.activeCustomers.Find(one => one.customerId == customerToRemove) is not { } leaving)
                return;
            progress.activeCustomers.Remove(leaving);
            if (!string.IsNullOrEmpty(customerToReplace))
                progress.activeCustomers.Add(new CustomerStorageData { customerId = customerToReplace, positionInQueue = leaving.positionInQueue });
        });
    }

    /// <summary>
    /// OfType drops the nulls that unknown ids give; the order of the ids is kept.
    /// </summary>
    private List<MokuBarCustomerConfig> Known(IEnumerable<string> ids) => [.. ids.Select(config.GetCustomerConfigForId).OfType<MokuBarCustomerConfig>()];

    private EventProgressData? Read(string operation)
    {
        var progress = syncData.GetEventProgressData();
        if (progress == null)
            HOKU.Error(" MokuBarCustomerSyncService => null sync progress data at ", HOKU.Topic.MOKU_BAR, operation + "()");
        return progress;
    }

    /// <summary>
    /// Each call reads its own copy, changes it and saves it whole. Don't call another changing
    /// method from inside change: the outer save would overwrite what the inner one stored.
    /// </summary>
    private void Change(string operation, Action<EventProgressData> change)
    {
        if (Read(operation) is not { } progress)
            return;
        change(progress);
        syncData.SaveEventProgressData(progress);
    }
}
