/// <summary>
/// The sanctuary's purse, and what is earned elsewhere. Earned things are written down before they are sent, and sent again until the backend has them.
/// </summary>
public sealed partial class AnimalSanctuaryDataService
{
    private readonly HashSet<string> postsUnderWay = [];

    public void GetInventory(string? sanctuaryId, Action<IAnimalSanctuaryInventoryModel?, bool>? callback) =>
        _network.GetInventory(sanctuaryId, UserId, Purse(sanctuaryId, callback));

    public void UpdateInventory(string? sanctuaryId, Dictionary<string, int> deltas, string source, Action<IAnimalSanctuaryInventoryModel?, bool>? callback,
        string? requestId = null) => _network.UpdateInventory(sanctuaryId, UserId, deltas, source, Purse(sanctuaryId, callback), requestId);

    public void PostInventoryEarned(string? sanctuaryId, string itemId, int amount, string source, Action<IAnimalSanctuaryInventoryModel?, bool>? callback)
    {
        _localStorage.StoreInventoryEarned(itemId, amount, source);
        PostInventoryInStorage(sanctuaryId, callback);
    }

    public void PostDecoEarned(string decoString, string? sanctuaryId, string? habitatId, string? slotId, string? decoId,
        Action<IAnimalSanctuaryModel?, bool>? callback)
    {
        _localStorage.StoreDecoEarned(decoString, sanctuaryId, habitatId, slotId, decoId);
        PostDecosInStorage(callback);
    }

    private void ResendPendingItems(string? sanctuaryId)
    {
        if (_localStorage.HasPendingInventory())
            PostInventoryInStorage(sanctuaryId, null);
        if (_localStorage.HasPendingDecos())
            PostDecosInStorage(null);
    }

    private void PostInventoryInStorage(string? sanctuaryId, Action<IAnimalSanctuaryInventoryModel?, bool>? callback)
    {
        if (string.IsNullOrEmpty(sanctuaryId))
        {
            callback?.Invoke(null, false);
            return;
        }
        foreach (var (requestId, post) in _localStorage.GetInventoryPosts().ToArray())
            if (postsUnderWay.Add(requestId))
                _network.UpdateInventory(sanctuaryId, UserId, post.deltas, post.source, Purse(sanctuaryId, (inventory, success) =>
                {
                    postsUnderWay.Remove(requestId);
                    if (success)
                        _localStorage.ClearInventoryPost(requestId);
                    callback?.Invoke(inventory, success);
                }), requestId);
    }

    /// <summary>What was won before the sanctuary was known waits for it, and gets its ids then.</summary>
    private void PostDecosInStorage(Action<IAnimalSanctuaryModel?, bool>? callback)
    {
        foreach (var (text, deco) in _localStorage.GetDecosEarnedFromStorage()?.decos.ToArray() ?? [])
        {
            var habitatId = string.IsNullOrEmpty(deco.habitatId)
                ? _animalSanctuaryModel?.Habitats.GetValueOrDefault(text.Split(',')[0].Trim())?.HabitatId
                : deco.habitatId;
            if (habitatId == null && _animalSanctuaryModel == null)
            {
                callback?.Invoke(null, false);
                continue;
            }
            ConfirmPurchaseDeco(deco.sanctuaryId ?? _animalSanctuaryModel?.id, habitatId, deco.slotId, deco.decoId, (model, success) =>
            {
                if (success)
                    _localStorage.ClearDecoEarned(text);
                callback?.Invoke(model, success);
            });
        }
    }

    private Action<AnimalSanctuaryInventoryResponse?, bool> Purse(string? sanctuaryId, Action<IAnimalSanctuaryInventoryModel?, bool>? callback) =>
        (reply, success) =>
        {
            ProcessInventoryResponse(sanctuaryId, reply, success);
            callback?.Invoke(reply?.inventory, success);
        };
}
