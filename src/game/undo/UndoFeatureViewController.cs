/// <summary>The number of undos the player owns, beside the button.</summary>
public sealed class UndoFeatureViewController(IUndoFeatureView _view, IStoreInventory _inventory)
{
    public void Update()
    {
        var count = _inventory.GetInventoryCountForRewardType(RewardType.UNDO);
        _view.SetCountVisibility(count > 0);
        if (count > 0)
            _view.SetCountText(count.ToString());
    }
}
